import {Platform, StyleSheet} from 'react-native';
import {RuvoColor, TextStyle} from '../../theme/theme';

/** The style of an input's box: red on error, blue while focused. */
export function fieldBox(hasError: boolean, isFocused: boolean) {
  return [
    fieldStyles.box,
    isFocused && fieldStyles.focused,
    {borderColor: hasError ? RuvoColor.DARK_RED : isFocused ? RuvoColor.PRIMARY : RuvoColor.GREY300},
  ];
}

export const fieldStyles = StyleSheet.create({
  box: {backgroundColor: RuvoColor.WHITE, borderWidth: 1, borderRadius: 4},
  // A focus ring for keyboard users, visible with the error border too.
  focused: Platform.OS === 'web' ? {boxShadow: `0 0 0 3px ${RuvoColor.PRIMARY}33`} : {},
  text: {
    ...TextStyle.REGULAR_LARGE,
    // On iOS a line height pushes the text of a single-line input off centre.
    lineHeight: undefined,
    // Hides the browser's own focus ring. Phones have none, and cannot parse this value.
    ...(Platform.OS === 'web' && {outlineStyle: 'none' as 'solid'}),
  },
  error: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.MILD_RED, flexShrink: 1},
});
