import {StyleSheet} from 'react-native';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';

/** What job cards, quote cards and their skeletons have in common. */
export const cardStyles = StyleSheet.create({
  frame: {...CardStyles.elavatedCard, marginHorizontal: 16, marginBottom: 12},
  content: {gap: 12, padding: 16},
  caption: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400},
});
