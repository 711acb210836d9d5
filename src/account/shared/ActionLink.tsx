import {ActivityIndicator, Pressable, StyleSheet, Text, type StyleProp, type ViewStyle} from 'react-native';
import {keepsFocus} from '@/foundation/helpers/keepsFocus';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon, type IconName} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

interface Props {
  title: string;
  /** For screen readers, where several links of a screen share a title. */
  label?: string;
  icon?: IconName;
  isLoading?: boolean;
  onPress: () => void;
  /** The test ID suffix of the button and of its title. */
  name: string;
  style?: StyleProp<ViewStyle>;
}

/** A small text button, such as "Edit" at the end of a value. */
export const ActionLink = ({title, label = title, icon, isLoading, onPress, name, style}: Props) => (
  <Pressable
    {...keepsFocus}
    role="button"
    aria-label={label}
    aria-busy={isLoading}
    onPress={() => onPress()}
    style={({pressed}) => [styles.link, style, pressed && styles.pressed]}
    testID={TestIDType.Action + name}
  >
    {icon && <RuvoIcon name={icon} size={18} color={RuvoColor.PRIMARY} />}
    {isLoading ? (
      <ActivityIndicator color={RuvoColor.PRIMARY} />
    ) : (
      <Text style={styles.title} testID={TestIDType.Text + name}>
        {title}
      </Text>
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  link: {flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, alignSelf: 'flex-start'},
  pressed: {opacity: 0.4},
  title: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.PRIMARY},
});
