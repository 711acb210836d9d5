import {StyleSheet, Text, TouchableOpacity, type StyleProp, type ViewStyle} from 'react-native';
import {TestIDType} from '../theme/constants';
import {RuvoColor, TextStyle} from '../theme/theme';

interface Props {
  title: string;
  onPress?: () => void;
  disabled?: boolean;
  /** The test ID suffix: "SignUp" gives "ActionSignUp" for the button and "TextSignUp" for its title. */
  name: string;
  textName?: string;
  style?: StyleProp<ViewStyle>;
}

/** A text-only button with an enlarged touch target. */
export function TextLink({title, onPress, disabled, name, textName = name, style}: Props) {
  return (
    <TouchableOpacity
      style={[styles.link, style]}
      onPress={onPress}
      disabled={disabled}
      testID={TestIDType.Action + name}
      accessibilityRole="button"
    >
      <Text style={[styles.text, disabled && styles.disabled]} testID={TestIDType.Text + textName}>
        {title}
      </Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  link: {minHeight: 44, justifyContent: 'center', alignSelf: 'center'},
  text: {...TextStyle.MEDIUM_LARGE, color: RuvoColor.PRIMARY, textAlign: 'center'},
  disabled: {color: RuvoColor.GREY400},
});
