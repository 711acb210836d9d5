import {StyleSheet, Text, TouchableOpacity, type StyleProp, type ViewStyle} from 'react-native';
import {TestIDType} from '../theme/constants';
import {RuvoColor, TextStyle} from '../theme/theme';

interface Props {
  title: string;
  onPress?: () => void;
  disabled?: boolean;
  /** Of the test identifiers: "ActionSignUp" the button, "TextSignUp" its title. */
  name: string;
  textName?: string;
  style?: StyleProp<ViewStyle>;
}

/** A button that is only a coloured text, with room for a finger around it. */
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
