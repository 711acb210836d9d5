import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useSelector} from 'react-redux';
import {showConfirmationPopup} from '../../foundation/services/dialogs';
import {useBottomSheet} from '../../foundation/services/OverlayProvider';
import {DefaultImages, TestIDType} from '../../foundation/theme/constants';
import {RuvoIcon} from '../../foundation/theme/RuvoIcon';
import {RuvoImage} from '../../foundation/theme/RuvoImage';
import {CommonStyles, RuvoColor, TextStyle} from '../../foundation/theme/theme';
import {useNotifications} from '../notifications/useNotifications';
import {selectUser} from '../store/slices';
import {useAppDispatch} from '../store/store';
import {workflowActions} from '../store/workflows';

/** The side menu. */
export function DrawerContent() {
  const {top, bottom} = useSafeAreaInsets();
  const {ScreenIcon, ScreenName} = useSelector(selectUser);
  const dispatch = useAppDispatch();
  const sheet = useBottomSheet();
  useNotifications();

  function logOut() {
    sheet.close();
    dispatch({type: workflowActions.LOGOUT});
  }

  return (
    <View style={[CommonStyles.flex, {paddingTop: top, paddingBottom: bottom}]}>
      <View style={styles.user}>
        <RuvoImage uri={ScreenIcon} fallbackImage={DefaultImages.defaultUserImg} imgStyle={styles.picture} />
        <Text style={styles.name} testID={TestIDType.Text + 'SDScreenName'}>
          {ScreenName}
        </Text>
        <Text style={styles.role} testID={TestIDType.Text + 'SDRole'}>
          Owner
        </Text>
      </View>
      <View style={CommonStyles.flex} />
      <Pressable
        role="button"
        style={styles.logOut}
        onPress={() =>
          showConfirmationPopup(sheet, 'Logout', 'Are you sure you want to log out?', logOut, 'Logout', 230)
        }
        testID={TestIDType.Action + 'SDLogout'}
      >
        <RuvoIcon name="logout" color={RuvoColor.GREY400} />
        <Text style={TextStyle.MEDIUM_MEDIUM}>Log Out</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  user: {alignItems: 'center', padding: 20, borderBottomWidth: 1, borderBottomColor: RuvoColor.GREY200},
  picture: {width: 72, height: 72},
  name: {...TextStyle.MEDIUM_LARGE, marginTop: 20, textAlign: 'center'},
  role: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  logOut: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderTopWidth: 1,
    borderTopColor: RuvoColor.GREY200,
  },
});
