import {StyleSheet, Text, View} from 'react-native';
import {openRuvoWebSite} from '@/foundation/helpers/site';
import {settings} from '@/foundation/platform/settings';
import {isEmployer, TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {InvoiceLines} from './InvoiceLines';
import type {PreparedInvoice} from './prepareInvoiceDetails';
import {Section, type Expandable} from './Section';

interface Props extends Expandable {
  invoice: PreparedInvoice;
  onPressPurchaseOrder: () => void;
}

const openTaxHelp = () => openRuvoWebSite({url: `${settings.BASE}/help/employer/1099-services-employer/`});

export const DetailsSection = ({invoice, onPressPurchaseOrder, ...section}: Props) => (
  <Section title="Details" name="InvoiceDetails" {...section}>
    {!!invoice.PrivateTransactions && <Text style={TextStyle.MEDIUM_MEDIUM}>Private Transaction</Text>}
    {invoice.ShowPurchaseOrder && (
      <Text
        role={isEmployer ? 'button' : undefined}
        onPress={isEmployer ? onPressPurchaseOrder : undefined}
        style={styles.fact}
        testID={TestIDType.Action + 'PurchaseOrder'}
      >
        Purchase Order Number:{' '}
        <Text style={isEmployer ? styles.link : styles.value}>{invoice.PurchaseOrderNumber || 'Add PO#'}</Text>
      </Text>
    )}
    <Text style={styles.fact}>
      {invoice.tax1099Text}
      <Text role="link" onPress={openTaxHelp} style={styles.link}>
        Learn More
      </Text>
    </Text>
    {!!invoice.Title && (
      <Text style={styles.fact}>
        Agreement Title: <Text style={styles.value}>{invoice.Title}</Text>
      </Text>
    )}
    {!!invoice.extraText && <Text style={styles.fact}>{invoice.extraText}</Text>}

    <InvoiceLines invoice={invoice} />

    <View style={styles.amounts} testID={TestIDType.View + 'AmountLines'}>
      {invoice.amountLines.map(({label, value}) => (
        <View key={label} style={styles.amount}>
          <Text style={styles.fact}>{label}</Text>
          <Text style={styles.fact}>{value}</Text>
        </View>
      ))}
      <View style={[styles.amount, styles.total]}>
        <Text style={TextStyle.BOLD_LARGE}>Invoice Total</Text>
        <Text style={TextStyle.BOLD_LARGE}>{invoice.InvoiceTotalText}</Text>
      </View>
    </View>

    <View style={styles.category}>
      <Text style={TextStyle.MEDIUM_MEDIUM}>Category</Text>
      <Text style={styles.fact}>{invoice.CategoryName}</Text>
    </View>
  </Section>
);

const styles = StyleSheet.create({
  fact: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  value: {color: RuvoColor.BLACK},
  link: {color: RuvoColor.PRIMARY},
  amounts: {gap: 8},
  amount: {flexDirection: 'row', justifyContent: 'space-between', gap: 12},
  total: {paddingTop: 10, marginTop: 2, borderTopWidth: 1, borderTopColor: RuvoColor.GREY200},
  category: {gap: 2, marginTop: 8},
});
