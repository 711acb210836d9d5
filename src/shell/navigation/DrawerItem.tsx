import {Pressable, StyleSheet, Text, View} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon, type IconName} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

export interface DrawerItemProps {
  title: string;
  leftIcon: IconName;
  onPress: () => void;
  /** The test ID, after the `Action` prefix. */
  name: string;
  rightIcon?: {name: IconName; color: string};
  /** The number in the row's badge. */
  count?: number;
}

export const DrawerItem = ({title, leftIcon, onPress, name, rightIcon, count}: DrawerItemProps) => (
  <Pressable
    role="button"
    style={({pressed}) => [styles.row, pressed && styles.pressed]}
    onPress={onPress}
    testID={TestIDType.Action + name}
  >
    <RuvoIcon name={leftIcon} size={30} color={RuvoColor.GREY300} />
    <Text style={styles.title}>{title}</Text>
    {rightIcon && <RuvoIcon name={rightIcon.name} size={18} color={rightIcon.color} />}
    {!!count && (
      <View style={styles.badge}>
        <Text style={styles.count}>{count}</Text>
      </View>
    )}
    <RuvoIcon name="chevron-right" size={22} color={RuvoColor.PRIMARY} />
  </Pressable>
);

const styles = StyleSheet.create({
  // Half of the 25-point gap on each side belongs to the touch target.
  row: {flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 55, paddingHorizontal: 16},
  pressed: {backgroundColor: RuvoColor.GREY100},
  title: {...TextStyle.MEDIUM_MEDIUM, flex: 1, marginStart: 12},
  badge: {
    minWidth: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 10,
    backgroundColor: RuvoColor.DARK_ORANGE,
  },
  count: {...TextStyle.MEDIUM_SMALL, color: RuvoColor.WHITE},
});
