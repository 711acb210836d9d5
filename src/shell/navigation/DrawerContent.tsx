import {Alert, Pressable, StyleSheet, Text, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';
import {useSelector} from 'react-redux';
import {DefaultImages, TestIDType} from '../../foundation/theme/constants';
import {RuvoIcon} from '../../foundation/theme/RuvoIcon';
import {RuvoImage} from '../../foundation/theme/RuvoImage';
import {CommonStyles, RuvoColor, TextStyle} from '../../foundation/theme/theme';
import {selectUser} from '../store/slices';
import {useAppDispatch} from '../store/store';
import {workflowActions} from '../store/workflows';

/** The side menu. */
export function DrawerContent() {
  const {ScreenIcon, ScreenName} = useSelector(selectUser);
  const dispatch = useAppDispatch();

  const confirmLogOut = () =>
    Alert.alert('Logout', 'Are you sure you want to log out?', [
      {text: 'Cancel', style: 'cancel'},
      {text: 'Logout', onPress: () => dispatch({type: workflowActions.LOGOUT})},
    ]);

  return (
    <SafeAreaView edges={['top', 'bottom']} style={CommonStyles.flex}>
      <View style={styles.user}>
        <RuvoImage
          uri={ScreenIcon || DefaultImages.defaultUserImg}
          fallbackImage={DefaultImages.defaultUserImg}
          imgStyle={styles.picture}
        />
        <Text style={styles.name} testID={TestIDType.Text + 'SDScreenName'}>
          {ScreenName}
        </Text>
        <Text style={styles.role} testID={TestIDType.Text + 'SDRole'}>
          Owner
        </Text>
      </View>
      <View style={CommonStyles.flex} />
      <Pressable role="button" style={styles.logOut} onPress={confirmLogOut} testID={TestIDType.Action + 'SDLogout'}>
        <RuvoIcon name="logout" size={24} color={RuvoColor.GREY400} />
        <Text style={TextStyle.MEDIUM_MEDIUM}>Log Out</Text>
      </Pressable>
    </SafeAreaView>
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
