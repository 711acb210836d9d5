/*
 * Draws the bar at the foot of the invoice screen, in one version for each side. The employer gets
 * one thing, a payment status or the pay button, while the freelancer can get several buttons side
 * by side. The flags on the prepared invoice decide what appears, and nothing is worked out again
 * here.
 */
import {StyleSheet, Text} from 'react-native';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {BottomBar} from '@/foundation/controls/forms/BottomBar';
import {date} from '@/foundation/helpers/dates';
import {navigate} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {useRefund} from '../refund/useRefund';
import {EditInvoice} from '../wizard/EditInvoice';
import type {PreparedInvoice} from './prepareInvoiceDetails';

type Props = {invoice: PreparedInvoice};

/**
 * Pending is tested before paid, so an invoice with both flags shows the day the payment was
 * initiated. The button hands PayInvoices a list, here with a single id. CanPay is not consulted:
 * InvoiceDetails mounts this bar only if ShowBottomOptions is set.
 */
export const EmployerBottomOptions = ({invoice}: Props) => (
  <BottomBar>
    {invoice.IsPaymentPending ? (
      <Text style={styles.status}>Payment initiated on {date(invoice.PaymentInitiateDate, 'shortDate')}</Text>
    ) : invoice.isPaid ? (
      <Text style={styles.status}>Invoice Paid on {date(invoice.PaidDate, 'shortDate')}</Text>
    ) : (
      <RuvoButton
        title="Pay Invoice"
        onPress={() => navigate('PayInvoices', {invoiceIds: [invoice.InvoiceID]})}
        testID={TestIDType.Action + 'PayInvoice'}
      />
    )}
  </BottomBar>
);

/**
 * Each flag is tested on its own, though allowedActions grants canRefund without the other two.
 * After a rejection only the title changes to "Resend Invoice"; the press still goes through
 * EditInvoice. Deleting is passed up to the screen, which asks first.
 */
export function FreelancerBottomOptions({invoice, onDelete}: Props & {onDelete: () => void}) {
  const openRefund = useRefund();
  return (
    <BottomBar>
      {invoice.canRefund && (
        <RuvoOutlineButton
          title="Issue Refund"
          onPress={() => openRefund(invoice.InvoiceID)}
          testID={TestIDType.Action + 'OpenRefund'}
        />
      )}
      {invoice.CanDelete && (
        <RuvoOutlineButton
          title="Delete Invoice"
          buttonColor={RuvoColor.MILD_RED}
          onPress={onDelete}
          testID={TestIDType.Action + 'DeleteInvoice'}
        />
      )}
      {invoice.CanEdit && (
        <RuvoOutlineButton
          title={invoice.IsEmpDeleteReject ? 'Resend Invoice' : 'Edit Invoice'}
          onPress={() => EditInvoice(invoice)}
          testID={TestIDType.Action + 'EditInvoice'}
        />
      )}
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  status: {...TextStyle.REGULAR_LARGE, flex: 1, paddingVertical: 13, textAlign: 'center'},
});
