/*
 * Renders the account menu from a table of groups, where each row names its icon, title and target
 * route. Rows that don't apply to the user's edition are dropped once, when the module loads, and
 * what remains is drawn as bordered groups whose rows navigate on press. The one part that depends
 * on stored data is the warning icon on the ID verification row.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useSelector} from 'react-redux';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {navigate, type RouteName} from '@/foundation/platform/navigation';
import {isEmployer, TestIDType} from '@/foundation/theme/constants';
import type {IconName} from '@/foundation/theme/RuvoIcon';
import {RuvoColor} from '@/foundation/theme/theme';
import {selectUserDetail} from '@/shell/store/slices';
import {ManageAccountItem} from './ManageAccountItem';

/**
 * A row for employers turns into false in the other edition. The const assertion keeps each route
 * as a literal, while the satisfies check rejects unknown routes and icons. Within a group the
 * routes must differ, because they serve as React keys; the name becomes the end of the row's test
 * ID.
 */
const allGroups = [
  [
    isEmployer && {title: 'Screen Identity', icon: 'username', route: 'EmpScreenIdentity', name: 'Profile'},
    {title: 'Feedback', icon: 'thumb-up', route: 'ManageFeedback', name: 'Feedback'},
    {title: 'Social Networks', icon: 'social', route: 'SocialNetworks', name: 'Social'},
  ],
  [
    {title: 'Account Security', icon: 'security', route: 'EditAccountSecurity', name: 'AccSec'},
    {title: 'ID Verification', icon: 'tick-circle', route: 'IDV', name: 'IDV'},
    {title: 'Username & Password', icon: 'usernameandpass', route: 'UsernamePassword', name: 'UserPwd'},
    {title: 'Contact Information', icon: 'phone', route: 'ContactInformation', name: 'Contact'},
  ],
  [
    {title: 'Cash Account', icon: 'cash', route: 'CashAccountHistory', name: 'CashAcc'},
    isEmployer && {title: 'Payment Methods', icon: 'transfermethods', route: 'ViewAllPayMethods', name: 'Payment'},
  ],
  [
    {title: 'APIs', icon: 'apis', route: 'APIs', name: 'API'},
    {title: 'Device Logs', icon: 'logs', route: 'DeviceLogs', name: 'Device'},
    {title: 'Email Preferences', icon: 'mail', route: 'EmailPreferences', name: 'Email'},
    {title: 'Delete Account', icon: 'delete-outline', route: 'DeleteAccountReasons', name: 'Delete'},
  ],
] as const satisfies ({title: string; icon: IconName; route: RouteName; name: string} | false)[][];
/**
 * Removes the false entries, so rendering can destructure each row. An employer gets 3, 4, 2 and 4
 * rows, others 2, 4, 1 and 4. No group ends up empty, which would leave a bare border line.
 */
const groups = allGroups.map((rows) => rows.filter((row) => !!row));

/** The menu of account settings. */
export function ManageAccount() {
  // When set, the ID verification row gets a report icon on its right. The other rows get no such
  // icon, so the colour they are also given has no effect.
  const {idvRejected} = useSelector(selectUserDetail);
  // Added to the bottom padding of the list so that the last row can scroll clear of the system
  // area: an inset of 34 gives 50.
  const {bottom} = useSafeAreaInsets();

  return (
    <View style={styles.screen}>
      <BackButtonHeader title={isEmployer ? 'Manage Account' : 'Profile & Account'} />
      <ScrollView contentContainerStyle={{paddingBottom: bottom + 16}}>
        {groups.map((rows, i) => (
          <View key={i} style={styles.group}>
            {rows.map(({title, icon, route, name}) => (
              <ManageAccountItem
                key={route}
                icon={icon}
                title={title}
                rightIcon={route === 'IDV' && idvRejected ? 'report' : undefined}
                rightIconColor={RuvoColor.DARK_ORANGE}
                onPress={() => navigate(route)}
                testID={TestIDType.Action + name}
              />
            ))}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: RuvoColor.WHITE},
  group: {paddingVertical: 8, borderBottomWidth: 1, borderBottomColor: RuvoColor.GREY200},
});
