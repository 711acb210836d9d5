import {StyleSheet} from 'react-native';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';

export const stepStyles = StyleSheet.create({
  /** A heading with its field. */
  group: {gap: 8},
  heading: TextStyle.MEDIUM_LARGE,
  note: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  link: {color: RuvoColor.PRIMARY},
  card: {...CardStyles.outlinedCard, gap: 12, padding: 12},
  row: {flexDirection: 'row', alignItems: 'center', gap: 12},
  spread: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12},
  /** The texts beside a picture or a radio button. */
  texts: {flex: 1, gap: 2},
  /** For a part that brings its own side padding. */
  edgeToEdge: {marginHorizontal: -16},
  sheetBody: {gap: 16, paddingHorizontal: 16, paddingBottom: 16},
});
