import {StyleSheet} from 'react-native';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

export const textStyles = StyleSheet.create({
  /** Opens a section below another one. */
  heading: {...TextStyle.BOLD_LARGE, marginTop: 32},
  /** Above a box or field, like the label of `RuvoLabelTextInput`. */
  label: {...TextStyle.MEDIUM_MEDIUM, marginTop: 16, marginBottom: 8},
  note: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
