import {StyleSheet} from 'react-native';
import {CardStyles, RuvoColor} from '@/foundation/theme/theme';

export const checkoutStyles = StyleSheet.create({
  page: {flexGrow: 1, gap: 24},
  /** What is being paid must not change on screen while the request runs. */
  whilePaying: {pointerEvents: 'none'},
  section: {gap: 12},
  box: {...CardStyles.outlinedCard, gap: 12, padding: 16},
  rule: {borderTopWidth: 1, borderTopColor: RuvoColor.GREY200},
});
