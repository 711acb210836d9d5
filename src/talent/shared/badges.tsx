import {StyleSheet, Text, View} from 'react-native';
import {RatingChip} from '@/foundation/controls/display/RatingChip';
import {SeparatorDot} from '@/foundation/controls/display/SeparatorDot';
import {currency} from '@/foundation/helpers/money';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {TextStyle} from '@/foundation/theme/theme';

/** Earnings of the last 12 months; nothing for a freelancer without any. */
export const Earnings = ({earningThisYear}: {earningThisYear?: number | null}) =>
  !!earningThisYear &&
  earningThisYear > 0 && (
    <View style={styles.earnings} testID={TestIDType.View + 'Earnings'}>
      <RuvoIcon name="dollar" size={18} />
      <Text style={TextStyle.REGULAR_MEDIUM}>{currency(earningThisYear, 0, false)}/yr</Text>
    </View>
  );

/** The share of positive feedback, shown after `Earnings`; nothing for a freelancer without any. */
export const Feedback = ({rating}: {rating?: number | null}) =>
  !!rating &&
  rating > 0 && (
    <View style={styles.feedback}>
      <SeparatorDot />
      <RatingChip text={`${rating}%`} testID={TestIDType.Text + 'Ratings'} />
    </View>
  );

const styles = StyleSheet.create({
  earnings: {flexDirection: 'row', alignItems: 'center', gap: 4, marginEnd: 8},
  feedback: {flexDirection: 'row', alignItems: 'center', gap: 8},
});
