import {Pressable, StyleSheet, Text} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

interface Props {
  title: string;
  /** The test ID suffix. */
  name: string;
  onPress: () => void;
  onPressIn?: () => void;
}

/** A small outlined button, as wide as its title: "+ 2 Attachments". */
export const PillButton = ({title, name, onPress, onPressIn}: Props) => (
  <Pressable
    role="button"
    hitSlop={6}
    onPress={() => onPress()}
    onPressIn={() => onPressIn?.()}
    style={({pressed}) => [styles.button, pressed && styles.pressed]}
    testID={TestIDType.Action + name}
  >
    <Text style={styles.title}>{title}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    alignSelf: 'flex-start',
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: RuvoColor.PRIMARY,
    borderRadius: 17,
  },
  pressed: {opacity: 0.5},
  title: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.PRIMARY},
});
