import {StyleSheet} from 'react-native';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

export const textStyles = StyleSheet.create({
  heading: TextStyle.MEDIUM_XLARGE,
  note: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  /** The label above a field that has none of its own. */
  label: {...TextStyle.MEDIUM_MEDIUM, marginTop: 24, marginBottom: 8},
});
