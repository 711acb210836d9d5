import {Platform, StyleSheet} from 'react-native';
import {RuvoColor, TextStyle} from '../theme/theme';

/** The box around a field that is typed into: red with an error, blue while it has the focus. */
export function fieldBox(hasError: boolean, isFocused: boolean) {
  return [
    fieldStyles.box,
    isFocused && fieldStyles.focused,
    {borderColor: hasError ? RuvoColor.DARK_RED : isFocused ? RuvoColor.PRIMARY : RuvoColor.GREY300},
  ];
}

export const fieldStyles = StyleSheet.create({
  box: {backgroundColor: RuvoColor.WHITE, borderWidth: 1, borderRadius: 4},
  // Browsers are used without a pointer too: a ring shows the focus beside an error as well.
  focused: Platform.OS === 'web' ? {boxShadow: `0 0 0 3px ${RuvoColor.PRIMARY}33`} : {},
  // The line height pushes the text of a one-line field out of the middle on iPhones.
  text: {...TextStyle.REGULAR_LARGE, lineHeight: undefined, outlineStyle: 'none' as 'solid', outlineWidth: 0},
  error: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.MILD_RED, flexShrink: 1},
});
