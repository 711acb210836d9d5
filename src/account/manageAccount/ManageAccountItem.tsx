/*
 * Draws one pressable menu row with an icon, a title, an optional warning icon and a chevron. It
 * holds no state and leaves the action to the caller.
 */
import {Pressable, StyleSheet, Text} from 'react-native';
import {RuvoIcon, type IconName} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

interface Props {
  icon: IconName;
  title: string;
  /**
   * Its presence also changes the spoken label, because the icon alone tells a screen reader
   * nothing: "ID Verification" becomes "ID Verification, needs attention".
   */
  rightIcon?: IconName;
  rightIconColor?: string;
  onPress: () => void;
  testID: string;
}

export const ManageAccountItem = ({icon, title, rightIcon, rightIconColor, onPress, testID}: Props) => (
  <Pressable
    role="button"
    aria-label={rightIcon ? `${title}, needs attention` : title}
    onPress={onPress}
    style={({pressed}) => [styles.row, pressed && styles.pressed]}
    testID={testID}
  >
    <RuvoIcon name={icon} size={24} />
    <Text style={styles.title}>{title}</Text>
    {rightIcon && <RuvoIcon name={rightIcon} size={18} color={rightIconColor} />}
    <RuvoIcon name="chevron-right" size={18} color={RuvoColor.GREY400} />
  </Pressable>
);

/**
 * The title takes the free width, which pushes the warning icon and the chevron to the right edge.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 52, paddingHorizontal: 16},
  pressed: {backgroundColor: RuvoColor.GREY100},
  title: {...TextStyle.REGULAR_LARGE, flex: 1},
});
