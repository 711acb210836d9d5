import {StyleSheet} from 'react-native';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

export const textStyles = StyleSheet.create({
  /** The heading of a section that follows another one. */
  heading: {...TextStyle.BOLD_LARGE, marginTop: 32},
  /** The label above a box or field, like that of `RuvoLabelTextInput`. */
  label: {...TextStyle.MEDIUM_MEDIUM, marginTop: 16, marginBottom: 8},
  note: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
