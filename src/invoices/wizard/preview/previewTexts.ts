import {AgreementType, RecurringFrequency} from '@/api/records/invoices';
import {currency} from '@/foundation/helpers/money';
import {isEmployer} from '@/foundation/theme/constants';
import {frequencyName} from '../../shared/frequencyName';
import {formatDay} from '../billingDays';
import {dueDateOf, storedPeriodOf, type InvoiceDraft} from '../invoiceDraft';
import {invoiceFigures} from '../invoiceFigures';

/** The line under the total, and the one that opens the details. */
export function periodTexts({agreementType, selectedInvoice, miscellaneousBillItems, fromDate, toDate}: InvoiceDraft) {
  const stored = storedPeriodOf(selectedInvoice);
  switch (agreementType) {
    case AgreementType.MilestoneBased:
      return {details: `${miscellaneousBillItems[0].Description} - due ${dueDateOf(selectedInvoice)}`};
    case AgreementType.RecurringPaymentBased: {
      const frequency = frequencyName(selectedInvoice.RecurringFrequency ?? RecurringFrequency.Weekly);
      return {period: `from ${stored}`, details: `${frequency} Recurring Payment for ${stored}`};
    }
    case AgreementType.TimeBased:
      return {period: `from ${stored}`, details: `Billing Period - ${stored}`};
    default: {
      const picked = [fromDate, toDate].map((day) => day && formatDay.shown(day)).join(' to ');
      return {period: `from ${picked}`, details: `Billing Period: ${picked}`};
    }
  }
}

export function amountLines(draft: InvoiceDraft) {
  const {discount, net, feePercent, fee} = invoiceFigures(draft);
  const feeLabel = `${isEmployer ? 'Handling' : 'Job'} Fee(${feePercent}%)`;
  return [
    ...(discount > 0 ? [{label: 'Discount', value: `- ${currency(discount)}`}] : []),
    {label: 'Subtotal', value: currency(net)},
    ...(feePercent > 0 ? [{label: feeLabel, value: currency(fee)}] : []),
  ];
}
