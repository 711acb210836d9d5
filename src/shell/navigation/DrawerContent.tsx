import {useDrawerStatus} from '@react-navigation/drawer';
import {DrawerActions, useNavigationState} from '@react-navigation/native';
import {useEffect} from 'react';
import {Pressable, ScrollView, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useSelector} from 'react-redux';
import {RuvoOutlineIconButton} from '@/foundation/controls/buttons/RuvoOutlineIconButton';
import {currency} from '@/foundation/helpers/money';
import {openRuvoWebSite} from '@/foundation/helpers/site';
import {appVersion} from '@/foundation/platform/appStore';
import {navigate, navigationRef} from '@/foundation/platform/navigation';
import {settings} from '@/foundation/platform/settings';
import {useBackKey} from '@/foundation/platform/useBackKey';
import {useFocusInside} from '@/foundation/platform/useFocusInside';
import {showConfirmationPopup} from '@/foundation/overlays/dialogs';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {DefaultImages, isEmployer, TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {useNotifications} from '../notifications/useNotifications';
import {onPressPostAJob} from '../postJobGate';
import {selectAlerts, selectCashAccountBalance, selectUser, selectUserDetail} from '../store/slices';
import {useAppDispatch} from '../store/store';
import {workflowActions} from '../store/workflows';
import {DrawerItem, type DrawerItemProps} from './DrawerItem';
import {useAlertSheet} from './useAlertSheet';
import {useIdentifyUser} from './useIdentifyUser';
import {useRecoveryFollowUp} from './useRecoveryFollowUp';

const closeDrawer = () => navigationRef.dispatch(DrawerActions.closeDrawer());

/** Navigating to a route closes the drawer automatically. */
function useMenu(showAlerts: () => void): DrawerItemProps[] {
  const {idvRejected} = useSelector(selectUserDetail);
  const alerts = useSelector(selectAlerts);

  function closeAnd(proceed: () => void) {
    closeDrawer();
    proceed();
  }
  return [
    isEmployer
      ? {title: 'Post a Job', leftIcon: 'manage', name: 'SDPostJob', onPress: () => closeAnd(onPressPostAJob)}
      : {title: 'Find Work', leftIcon: 'find-jobs', name: 'SDFindJobs', onPress: () => navigate('FindWork')},
    {title: 'Messages', leftIcon: 'messages', name: 'SDMessages', onPress: () => navigate('Messages')},
    {
      title: isEmployer ? 'Manage Account' : 'Profile & Account',
      leftIcon: 'account',
      name: isEmployer ? 'SDManageAcc' : 'SDProNAcc',
      rightIcon: idvRejected ? {name: 'report', color: RuvoColor.DARK_ORANGE} : undefined,
      onPress: () => navigate('ManageAccount'),
    },
    {title: 'Get Support', leftIcon: 'support', name: 'SDGetSupport', onPress: () => navigate('ContactUs')},
    {
      title: 'Help Center',
      leftIcon: 'help',
      name: 'SDHelp',
      onPress: () =>
        openRuvoWebSite({title: 'Help & Support', url: `${settings.BASE}/help/employer/`, openPostJob: true}),
    },
    {
      title: 'Alerts',
      leftIcon: 'report',
      name: 'Alerts',
      count: alerts.length,
      onPress: () => closeAnd(showAlerts),
    },
  ];
}

/** The drawer's menu. It stays mounted for the whole session, even while closed. */
export function DrawerContent() {
  const {top, bottom} = useSafeAreaInsets();
  const {ScreenIcon, ScreenName} = useSelector(selectUser);
  const balance = useSelector(selectCashAccountBalance);
  const dispatch = useAppDispatch();
  const sheet = useBottomSheet();
  useNotifications();
  const isUnderMaintenance = useNavigationState(({routes}) => routes[0].state?.routes[0].name === 'UnderMaintenance');
  const {showAlerts} = useAlertSheet(isUnderMaintenance);
  const menu = useMenu(showAlerts);
  const isClosed = useDrawerStatus() === 'closed';
  const frame = useFocusInside(!isClosed);
  useIdentifyUser();
  useRecoveryFollowUp(isUnderMaintenance);
  // Unlike navigating, resetting the stack leaves the drawer open.
  useEffect(() => {
    if (isUnderMaintenance) closeDrawer();
  }, [isUnderMaintenance]);
  useBackKey(() => {
    if (!isClosed) closeDrawer();
    return !isClosed;
  });

  function logOut() {
    sheet.close();
    dispatch({type: workflowActions.LOGOUT});
  }

  return (
    <View
      ref={frame}
      tabIndex={-1}
      aria-hidden={isClosed}
      collapsable={false}
      onAccessibilityEscape={closeDrawer}
      style={[CommonStyles.flex, {paddingTop: top, paddingBottom: bottom}, styles.menuFrame, isClosed && styles.closed]}
    >
      <View style={styles.user}>
        <RuvoImage uri={ScreenIcon} fallbackImage={DefaultImages.defaultUserImg} imgStyle={styles.picture} />
        <Text numberOfLines={2} style={styles.name} testID={TestIDType.Text + 'SDScreenName'}>
          {ScreenName}
        </Text>
        <Text style={styles.role} testID={TestIDType.Text + 'SDRole'}>
          Owner
        </Text>
        <View style={styles.cash}>
          <Text style={TextStyle.REGULAR_MEDIUM}>Cash Account: </Text>
          <Text
            role="link"
            style={styles.balance}
            onPress={() => navigate('CashAccountHistory')}
            testID={TestIDType.Action + 'SDCashAcc'}
          >
            {currency(balance)}
          </Text>
        </View>
      </View>
      <ScrollView style={CommonStyles.flex} contentContainerStyle={styles.menu} keyboardShouldPersistTaps="handled">
        {menu.map((item) => (
          <DrawerItem key={item.name} {...item} />
        ))}
      </ScrollView>
      <View style={styles.app}>
        <Text style={styles.version} testID={TestIDType.Text + 'SDVersion'}>
          App Version {appVersion}
        </Text>
        <Text
          role="link"
          style={styles.privacy}
          onPress={() =>
            openRuvoWebSite({title: 'Privacy Policy', url: `${settings.BASE}/privacy-policy/`, openPostJob: true})
          }
          testID={TestIDType.Action + 'SDPrivacy'}
        >
          Privacy Policy
        </Text>
      </View>
      <View style={styles.report}>
        <RuvoOutlineIconButton
          icon="report"
          title="Report an Issue"
          onPress={() => navigate('ReportIssue')}
          testID={TestIDType.Action + 'SDReportIssue'}
        />
      </View>
      <Pressable
        role="button"
        style={styles.logOut}
        onPress={() =>
          showConfirmationPopup(sheet, 'Logout', 'Are you sure you want to log out?', logOut, 'Logout', 230)
        }
        testID={TestIDType.Action + 'SDLogout'}
      >
        <RuvoIcon name="logout" color={RuvoColor.GREY400} style={styles.logOutIcon} />
        <Text style={TextStyle.MEDIUM_MEDIUM}>Log Out</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  menuFrame: {outlineWidth: 0},
  // Keep the Tab key out of the closed drawer on the web. Hidden only after the closing animation.
  closed: {visibility: 'hidden', transitionProperty: 'visibility', transitionDuration: '300ms'} as ViewStyle,
  user: {
    alignItems: 'center',
    paddingTop: 20,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: RuvoColor.GREY200,
  },
  picture: {width: 72, height: 72},
  name: {...TextStyle.MEDIUM_LARGE, marginTop: 20, textAlign: 'center'},
  role: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  cash: {flexDirection: 'row', alignItems: 'center'},
  balance: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.PRIMARY, paddingVertical: 12},
  menu: {paddingVertical: 8},
  app: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 16},
  version: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400},
  privacy: {...TextStyle.REGULAR_SMALL, textDecorationLine: 'underline', paddingVertical: 12},
  report: {flexDirection: 'row', paddingHorizontal: 16, paddingBottom: 12},
  logOut: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    padding: 16,
    borderTopWidth: 1,
    borderTopColor: RuvoColor.GREY200,
  },
  // The width of the menu's icons, so that the titles align.
  logOutIcon: {width: 30},
});
