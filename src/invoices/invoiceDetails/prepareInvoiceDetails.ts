import {
  AgreementType,
  FeedbackMark,
  hasArbitrationResults,
  InvoicePaymentStatus,
  Tax1099Answer,
  type InvoiceRecord,
  type TeamMemberTime,
} from '@/api/records/invoices';
import {date} from '@/foundation/helpers/dates';
import {getRoundOffValue} from '@/foundation/helpers/money';
import {frequencyName} from '../shared/frequencyName';
import {moneyText} from '../shared/moneyText';
import {allowedActions, employerVerdict} from './allowedActions';
import {describeAutoPay} from './autoPay';
import {arbitrationUrl, type Viewer} from './viewer';

export type PreparedInvoice = ReturnType<typeof prepareInvoiceDetails>;

export interface StatusLine {
  /** Absent when all there is to say is `refundedText`. */
  kind?: 'paid' | 'rejected';
  text?: string;
  refundedText?: string;
}

function paidLine(invoice: InvoiceRecord, isEmployer: boolean): StatusLine {
  const {PaidAmount, Refunded, RefundAmount} = invoice;
  const refund = RefundAmount > 0 ? `Refunded ${moneyText(RefundAmount)}` : 'Refunded';
  if (Refunded && !(PaidAmount > 0)) return {refundedText: refund};

  const paid = isEmployer ? PaidAmount * (1 + invoice.EMPHandlingFeePercent / 100) : PaidAmount;
  return {
    kind: 'paid',
    text: (invoice.AutoPaid ? 'Auto Paid ' : 'Paid ') + (PaidAmount === invoice.TotalAmount ? '' : moneyText(paid)),
    refundedText: Refunded ? ` | ${refund}` : undefined,
  };
}

function statusLine(invoice: InvoiceRecord, isEmployer: boolean): StatusLine | undefined {
  if (invoice.PaymentStatus === InvoicePaymentStatus.Paid) return paidLine(invoice, isEmployer);
  if (!invoice.IsDeleted) return undefined;
  const verdict = !isEmployer && employerVerdict(invoice);
  return {kind: 'rejected', text: verdict ? `${verdict} by employer` : 'Rejected'};
}

/** The lines between the items and the total. The employer's subtotal includes the job fee, the freelancer's does not. */
function amountLines(invoice: InvoiceRecord, isEmployer: boolean) {
  const {SubTotalAmount, DiscountAmount, EMPProjectFeeEst, EMPProjectFeeEstPercentage, EMPHandlingFeePercent} = invoice;
  const line = (label: string, amount: number) => ({label, value: moneyText(amount)});
  // After a partial payment, the invoice for the rest still has the amounts of the first one. Its discount and job fee
  // are part of the balance that it carries forward.
  const isRest = !!invoice.ParentInvoiceID;
  const discount = !isRest && DiscountAmount > 0 && {label: 'Discount', value: `- ${moneyText(DiscountAmount)}`};
  const jobFee =
    !isRest && EMPProjectFeeEstPercentage > 0 && line(`Job Fee (${EMPProjectFeeEstPercentage}%)`, EMPProjectFeeEst);
  const handlingFee =
    EMPHandlingFeePercent > 0 && line(`Handling Fee (${EMPHandlingFeePercent}%)`, invoice.EMPHandlingFeeAmount);
  const ownSubtotal = SubTotalAmount - DiscountAmount - (isEmployer ? 0 : EMPProjectFeeEst);
  const subtotal = line('Subtotal', isRest ? invoice.TotalAmount : ownSubtotal);

  const lines = isEmployer
    ? [discount, jobFee, subtotal, handlingFee]
    : [discount, invoice.AgreementType !== AgreementType.None && subtotal, jobFee];
  return lines.filter((entry) => !!entry);
}

const taxAnswers: Record<number, string | undefined> = {
  [Tax1099Answer.Yes]: 'Yes ',
  [Tax1099Answer.NotApplicable]: 'N/A ',
};

const periodOf = ({FromDate, ToDate}: InvoiceRecord) => (FromDate && ToDate ? `${FromDate} to ${ToDate}` : '');

/** What the invoice is for, under its agreement. */
function extraText(invoice: InvoiceRecord) {
  const period = periodOf(invoice);
  switch (invoice.AgreementType) {
    case AgreementType.MilestoneBased:
      return [invoice.MilestoneName, invoice.DueDate].filter(Boolean).join(' - due ');
    case AgreementType.RecurringPaymentBased: {
      const frequency = frequencyName(invoice.RecurringFrequency ?? 0);
      return `${frequency} Recurring Payment${period && ` for ${period}`}`;
    }
    case AgreementType.TimeBased:
      return period && `Billing Period - ${period}`;
    default:
      return '';
  }
}

/** "12:5" becomes "12:05". */
function padMinutes(member: TeamMemberTime): TeamMemberTime {
  const parts = (member.FormattedTotalTrackedHour ?? '').split(':');
  return {
    ...member,
    FormattedTotalTrackedHour: parts.map((part, i) => (i === 1 ? part.padStart(2, '0') : part)).join(':'),
  };
}

/** The record with every text and flag that the details screen shows or acts on. */
export function prepareInvoiceDetails(invoice: InvoiceRecord, viewer: Viewer) {
  const {isEmployer} = viewer;
  const isPaid = invoice.PaymentStatus === InvoicePaymentStatus.Paid;
  const actions = allowedActions(invoice, isEmployer);
  const period = invoice.AgreementType === AgreementType.MilestoneBased ? '' : periodOf(invoice);
  const parentIds = (invoice.ParentInvoices ?? []).map(({InvoiceId}) => InvoiceId).join(', ');
  const amountDue = getRoundOffValue(
    invoice.SubTotalAmount - invoice.DiscountAmount - (invoice.PreviousPaidAmount ?? 0),
  );
  const totalAmountToShow = moneyText(invoice.TotalAmount + (isEmployer ? invoice.EMPHandlingFeeAmount : 0));

  return {
    ...invoice,
    ...actions,
    Note: invoice.Note?.trim(),
    TimeTrackedInfo: invoice.TimeTrackedInfo?.map(padMinutes),

    isPaid,
    dateSent: `${isEmployer ? 'Received' : 'Sent'} ${date(invoice.DateSentToEmployer, 'shortDate')}`,
    totalAmountToShow,
    fromToDate: period && `from ${period}`,
    statusLine: statusLine(invoice, isEmployer),
    processingText: invoice.IsPaymentPending ? `Processing ${moneyText(invoice.PendingAmount)} ` : '',
    isFeedbackGiven: [FeedbackMark.Positive, FeedbackMark.Negative].includes(invoice.FeedbackGiven),
    arbitrationUrl: hasArbitrationResults(invoice) ? arbitrationUrl(invoice, viewer) : '',

    ShowPurchaseOrder: isEmployer || !!invoice.PurchaseOrderNumber,
    tax1099Text: `1099 Applied: ${taxAnswers[invoice.TaxService1099] ?? 'No'} `,
    extraText: extraText(invoice),
    carryForwardText: parentIds && `Carry forward balance amount from invoices ${parentIds} (including Job fee)`,
    amountLines: amountLines(invoice, isEmployer),
    InvoiceTotalText: isEmployer ? totalAmountToShow : moneyText(amountDue),
    /** Without the handling fee: the most that a partial payment can be. */
    amountDue,
    autoPay: describeAutoPay(invoice, viewer),
    ShowBottomOptions: isEmployer
      ? !!invoice.IsPaymentPending || isPaid || actions.CanPay
      : actions.canRefund || actions.CanDelete || actions.CanEdit,
  };
}
