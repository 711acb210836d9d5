import {
  hasEndedInArbitration,
  InvoiceParty,
  InvoiceStatus,
  RefundStatus,
  type InvoiceSummary,
} from '@/api/records/invoices';
import {date, getFormattedDate} from '@/foundation/helpers/dates';
import {currency} from '@/foundation/helpers/money';
import {parseDate} from '@/foundation/helpers/parseDate';
import {moneyText} from '../shared/moneyText';

export type InvoiceRow = ReturnType<typeof prepareInvoiceRow>;

const typeTexts: Record<string, string | undefined> = {
  Misc: 'Misc. Invoice',
  MilestoneBased: 'Milestone Invoice',
  TimeBased: 'Hourly Invoice',
  CustomContractBased: 'Task Invoice',
  RecurringPaymentBased: 'Recurring Invoice',
};

function typeText({InvoiceType, IsRefunded, RefundStatusID}: InvoiceSummary) {
  if (InvoiceType === 'Misc' && IsRefunded && hasEndedInArbitration(RefundStatusID)) return 'Arbitration Release';
  return typeTexts[InvoiceType ?? ''];
}

const rejectionsByCreator = {
  [InvoiceParty.Freelancer]: 'Rejected by employer',
  [InvoiceParty.Employer]: 'Deleted by employer',
};

function rejectionText({InvoiceType, DeletedBy, CreatedBy, IsDisputed}: InvoiceSummary) {
  if (DeletedBy !== InvoiceParty.Employer || IsDisputed) return undefined;
  if (InvoiceType === 'Misc') return rejectionsByCreator[CreatedBy];
  return InvoiceType === 'CustomContractBased' ? 'Deleted by employer' : 'Rejected by employer';
}

function refundText({RefundAmount, IsRefunded}: InvoiceSummary) {
  if (RefundAmount > 0) return `${moneyText(RefundAmount)} Refunded`;
  return IsRefunded ? 'Refunded' : undefined;
}

const isPayable = (invoice: InvoiceSummary) =>
  invoice.Status === InvoiceStatus.Open &&
  invoice.DeletedBy !== InvoiceParty.Employer &&
  invoice.RefundStatusID !== RefundStatus.BlocksPayment &&
  !invoice.IsDisputed &&
  !invoice.IsPendingPayment &&
  !invoice.IsRefunded;

/** Everything that a row shows, worked out once when its page arrives. */
export function prepareInvoiceRow(invoice: InvoiceSummary, {isEmployer, now}: {isEmployer: boolean; now: number}) {
  const {PaidAmount, InvoiceTotal, AutoPayDate, IsPendingPayment} = invoice;
  const isPaid = PaidAmount > 0;
  const isFullyPaid = isPaid && PaidAmount === InvoiceTotal;

  return {
    ...invoice,
    screenName: isEmployer ? invoice.FreelancerScreenName : invoice.EmployerScreenName,
    screenIcon: isEmployer ? invoice.FreelancerScreenIcon : invoice.EmployerScreenIcon,
    isFullyPaid,
    isLate: !!AutoPayDate && parseDate(AutoPayDate).getTime() <= now,
    paidText: isPaid && !isFullyPaid ? `${moneyText(PaidAmount)} Paid ` : undefined,
    dateText: isPaid
      ? `${isFullyPaid ? 'Paid' : 'on'} ${date(invoice.DatePaid, 'shortDate')}`
      : `${isEmployer ? 'Received' : 'Sent'} ${date(invoice.DateSentToEmployer, 'shortDate')}`,
    IsPayable: isPayable(invoice),
    RefundText: refundText(invoice),
    EmpRejectedText: rejectionText(invoice),
    InvoiceTypeText: typeText(invoice),
    InvoiceTotalText: moneyText(InvoiceTotal),
    PendingPaymentText: IsPendingPayment ? `Payment Pending ${currency(invoice.PendingAmount)}` : undefined,
    AutoPayDateText: AutoPayDate && !IsPendingPayment ? getFormattedDate(AutoPayDate, 'MMM DD') : undefined,
  };
}
