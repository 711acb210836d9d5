import {Pressable, StyleSheet, type StyleProp, type ViewStyle} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon, type IconName} from '@/foundation/theme/RuvoIcon';
import {RuvoColor} from '@/foundation/theme/theme';

interface Props {
  icon: IconName;
  label: string;
  /** The test ID suffix. */
  name: string;
  onPress: () => void;
  disabled?: boolean;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export const IconButton = ({icon, label, name, onPress, disabled, color = RuvoColor.PRIMARY, style}: Props) => (
  <Pressable
    role="button"
    aria-label={label}
    disabled={disabled}
    onPress={() => onPress()}
    style={({pressed}) => [styles.button, pressed && styles.pressed, style]}
    testID={TestIDType.Action + name}
  >
    <RuvoIcon name={icon} color={disabled ? RuvoColor.GREY300 : color} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: {width: 40, height: 44, alignItems: 'center', justifyContent: 'center'},
  pressed: {opacity: 0.5},
});
