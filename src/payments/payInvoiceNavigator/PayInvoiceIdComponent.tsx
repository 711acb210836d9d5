import {StyleSheet, Text, View} from 'react-native';
import {currency} from '@/foundation/helpers/money';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';
import type {CheckoutData} from '../checkout/checkoutData';
import {textStyles} from '../shared/textStyles';

/** What is being paid, and the total. */
export const PayInvoiceIdComponent = ({data: {ItemSummary: items, TotalPayableAmount}}: {data: CheckoutData}) => (
  <View style={styles.block}>
    <Text style={textStyles.note} testID={TestIDType.Text + 'InvoiceID'}>
      {items.length === 1 ? `ID: ${items[0].Key}` : `${items.length} Invoices Selected`}
    </Text>
    <Text style={TextStyle.SEMIBOLD_XXLARGE} testID={TestIDType.Text + 'InvoiceAmount'}>
      {currency(TotalPayableAmount)}
    </Text>
  </View>
);

const styles = StyleSheet.create({block: {alignItems: 'center', gap: 4, paddingTop: 8}});
