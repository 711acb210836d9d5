/*
 * Sets a title and its amount, formatted as currency, side by side in one shared tone.
 */
import {StyleSheet, Text, View} from 'react-native';
import {currency} from '@/foundation/helpers/money';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

interface Props {
  title: string;
  amount: number;
  /**
   * Taken from the keys of `tones`, so a tone added there is accepted here at once.
   */
  tone?: keyof typeof tones;
  numberOfLines?: number;
  testID?: string;
  amountTestID?: string;
}

/** A line of a bill. However long the title, the amount stays whole at the right edge. */
export const AmountRow = ({title, amount, tone = 'plain', numberOfLines, testID, amountTestID}: Props) => (
  <View style={styles.row} testID={testID}>
    <Text numberOfLines={numberOfLines} style={[tones[tone], styles.title]}>
      {title}
    </Text>
    <Text style={[tones[tone], styles.amount]} testID={amountTestID}>
      {currency(amount)}
    </Text>
  </View>
);

/**
 * The title takes the width the amount leaves, then wraps or is cut at `numberOfLines`. Digits of
 * equal width keep amounts aligned from row to row.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 16},
  title: {flex: 1},
  amount: {fontVariant: ['tabular-nums']},
});

const tones = StyleSheet.create({
  plain: TextStyle.REGULAR_MEDIUM,
  muted: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  credit: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREEN},
  total: TextStyle.MEDIUM_LARGE,
});
