import {StyleSheet, Text, View} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

interface Props {
  /** Discount, subtotal and fees. */
  amountLines: {label: string; value: string}[];
  total: string;
  /** Shown under the total. */
  footnote?: string | false;
  category?: string | null;
}

/** What follows an invoice's lines: how they add up, and the category. */
export const InvoiceSum = ({amountLines, total, footnote, category}: Props) => (
  <>
    <View style={styles.amounts} testID={TestIDType.View + 'AmountLines'}>
      {amountLines.map(({label, value}) => (
        <View key={label} style={styles.amount}>
          <Text style={styles.grey}>{label}</Text>
          <Text style={styles.grey}>{value}</Text>
        </View>
      ))}
      <View style={[styles.amount, styles.total]}>
        <Text style={TextStyle.BOLD_LARGE}>Invoice Total</Text>
        <Text style={TextStyle.BOLD_LARGE}>{total}</Text>
      </View>
    </View>
    {!!footnote && <Text style={styles.grey}>{footnote}</Text>}
    <View style={styles.category}>
      <Text style={TextStyle.MEDIUM_MEDIUM}>Category</Text>
      <Text style={styles.grey}>{category}</Text>
    </View>
  </>
);

const styles = StyleSheet.create({
  grey: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  amounts: {gap: 8},
  amount: {flexDirection: 'row', justifyContent: 'space-between', gap: 12},
  total: {paddingTop: 10, marginTop: 2, borderTopWidth: 1, borderTopColor: RuvoColor.GREY200},
  category: {gap: 2, marginTop: 8},
});
