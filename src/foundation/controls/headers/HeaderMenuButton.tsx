import {use} from 'react';
import {Pressable, StyleSheet, View} from 'react-native';
import {DefaultImages, TestIDType} from '../../theme/constants';
import {RuvoIcon} from '../../theme/RuvoIcon';
import {RuvoImage} from '../../theme/RuvoImage';
import {RuvoColor} from '../../theme/theme';
import {HeaderShellContext} from './headerShell';

/** The user's avatar, which opens the drawer and has a badge while there are alerts. */
export function HeaderMenuButton() {
  const {userPicture, hasAlerts, openDrawer} = use(HeaderShellContext);
  return (
    <Pressable
      role="button"
      aria-label={hasAlerts ? 'Menu, with alerts' : 'Menu'}
      style={hasAlerts && styles.roomForBadge}
      onPress={openDrawer}
      testID={TestIDType.Action + 'HeaderMenu'}
    >
      <RuvoImage uri={userPicture} fallbackImage={DefaultImages.defaultUserImg} imgStyle={styles.picture} />
      {hasAlerts && (
        <View style={styles.badge}>
          <RuvoIcon name="report" size={12} color={RuvoColor.DARK_ORANGE} />
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  picture: {width: 40, height: 40, borderRadius: 4, borderWidth: 1, borderColor: RuvoColor.GREY300},
  roomForBadge: {paddingEnd: 8, paddingVertical: 8},
  badge: {
    position: 'absolute',
    top: 0,
    end: 0,
    padding: 2,
    borderWidth: 1,
    borderColor: RuvoColor.GREY200,
    borderRadius: 9,
    backgroundColor: RuvoColor.WHITE,
  },
});
