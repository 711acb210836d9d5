/*
 * Lists the facts of the invoice, then the billed lines and the sum, in one collapsible section.
 * Most texts come ready-made from the prepared invoice, and a fact without a value is left out.
 * The expanded state belongs to the parent and passes through to Section.
 */
import {StyleSheet, Text} from 'react-native';
import {openRuvoWebSite} from '@/foundation/helpers/site';
import {settings} from '@/foundation/platform/settings';
import {isEmployer, TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {InvoiceSum} from '../shared/InvoiceSum';
import {InvoiceLines} from './InvoiceLines';
import type {PreparedInvoice} from './prepareInvoiceDetails';
import {Section, type Expandable} from '../shared/Section';

/**
 * isExpanded and onToggle come in through Expandable and travel on in `section`.
 */
interface Props extends Expandable {
  invoice: PreparedInvoice;
  onPressPurchaseOrder: () => void;
}

/**
 * Kept outside the component because it depends on nothing in the invoice; the address is put
 * together at the press, from the current settings.BASE.
 */
const openTaxHelp = () => openRuvoWebSite({url: `${settings.BASE}/help/employer/1099-services-employer/`});

/**
 * The purchase order line acts as a button for the employer alone; for the freelancer it has
 * neither a role nor a press handler. The `!!` turns an empty string into false, since React
 * Native does not allow bare text outside a Text. "Learn More" follows tax1099Text with no space
 * between, so that text has to bring its own.
 */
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

    <InvoiceSum amountLines={invoice.amountLines} total={invoice.InvoiceTotalText} category={invoice.CategoryName} />
  </Section>
);

const styles = StyleSheet.create({
  fact: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  value: {color: RuvoColor.BLACK},
  link: {color: RuvoColor.PRIMARY},
});
