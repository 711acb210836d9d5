/*
 * Decides which actions an invoice offers to the user, from the record's status, kind, creator and
 * deletion marks. allowedActions is the way in: it starts from a set of refusals, lays the rules
 * of the employer or the freelancer over it, and adds archiving and feedback, which both sides
 * share. The functions are pure and only read the record. employerVerdict is exported too, and the
 * freelancer's rules build on it.
 */
import {
  AgreementType,
  InvoiceParty,
  InvoicePaymentStatus,
  InvoiceStatus,
  RefundStatus,
  type InvoiceRecord,
} from '@/api/records/invoices';

const {None, MilestoneBased, TimeBased, RecurringPaymentBased, CustomContractBased} = AgreementType;

/**
 * Each action is refused by default, so a side's rules may return just the ones they grant, or an
 * empty object for none.
 */
const nothing = {
  CanPay: false,
  canPayInPart: false,
  canReject: false,
  /** For the employer an entry of the menu, for the freelancer a button. */
  CanDelete: false,
  CanEdit: false,
  /** Editing sends a rejected invoice again. */
  IsEmpDeleteReject: false,
  canRefund: false,
};
type Actions = Partial<typeof nothing>;

const isEmployersOwn = ({CreatedBy}: InvoiceRecord) => CreatedBy === InvoiceParty.Employer;
const isFreelancersOwn = ({CreatedBy}: InvoiceRecord) => CreatedBy === InvoiceParty.Freelancer;
/** Rejecting counts as deleting. */
const isDeletedByEmployer = ({DeletedBy}: InvoiceRecord) => DeletedBy === InvoiceParty.Employer;

/** Open, and neither a payment nor a dispute is under way. */
const isAtRest = ({Status, Dispute, IsPaymentPending}: InvoiceRecord) =>
  Status === InvoiceStatus.Open && !Dispute && !IsPaymentPending;

function employerActions(invoice: InvoiceRecord): Actions {
  // A paid invoice leaves the employer none of these actions; the defaults in `nothing` fill in
  // the refusals.
  if (invoice.PaymentStatus === InvoicePaymentStatus.Paid) return {};
  const {AgreementType: kind, Refunded} = invoice;
  const isUndecided = isAtRest(invoice) && invoice.RefundStatusID !== RefundStatus.BlocksPayment;
  // canReject and CanDelete cannot both hold, since one needs an invoice that the employer did not
  // create and the other needs one that they did. An open, undisputed invoice of kind None that
  // the employer created, with no deletion, payment or refund, gives CanPay and CanDelete true and
  // canReject false.
  return {
    CanPay: isUndecided && !invoice.IsDeleted && !isDeletedByEmployer(invoice),
    canPayInPart: !Refunded,
    canReject:
      isUndecided &&
      !Refunded &&
      !invoice.ParentInvoiceID &&
      !isEmployersOwn(invoice) &&
      kind !== CustomContractBased &&
      !invoice.CompanyArchived,
    CanDelete:
      kind === None &&
      isEmployersOwn(invoice) &&
      !isDeletedByEmployer(invoice) &&
      !invoice.Dispute &&
      !invoice.IsPaymentPending,
  };
}

function canFreelancerEdit(invoice: InvoiceRecord) {
  const isTask = invoice.AgreementType === CustomContractBased;
  // An invoice of the freelancer's own that the employer turned down may be edited again. This has
  // to come before the general rule, which refuses anything with a DeletedBy.
  if (invoice.IsDeleted && isDeletedByEmployer(invoice) && isFreelancersOwn(invoice) && !isTask) return true;
  // A missing refund status counts as None and so does not stand in the way of editing.
  return (
    invoice.Status === InvoiceStatus.Open &&
    [RefundStatus.None, RefundStatus.AllowsEditing].includes(invoice.RefundStatusID ?? RefundStatus.None) &&
    !invoice.DeletedBy &&
    !invoice.IsPaymentPending &&
    !invoice.IsCompanyDeleted &&
    !invoice.ParentInvoiceID &&
    !(isTask && isEmployersOwn(invoice))
  );
}

function canFreelancerDelete(invoice: InvoiceRecord) {
  if (!isAtRest(invoice) || invoice.RefundStatusID > RefundStatus.None) return false;
  const isUntouched = !isDeletedByEmployer(invoice) && !invoice.IsEnterpriseInvoice;
  // A task can be deleted if the employer neither created nor deleted it and it is no enterprise
  // invoice.
  if (invoice.AgreementType === CustomContractBased) return isUntouched && !isEmployersOwn(invoice);
  // Outside of tasks, only kind None has to be untouched. An enterprise invoice that is open,
  // unarchived and free of refunds can thus be deleted if it is milestone-based, but not if its
  // kind is None.
  return !invoice.ProView && (invoice.AgreementType !== None || isUntouched);
}

const verdictsByCreator = {[InvoiceParty.Freelancer]: 'Rejected', [InvoiceParty.Employer]: 'Deleted'} as const;

/** Whether the employer rejected or deleted the invoice; undefined if neither, or while it is disputed. */
export function employerVerdict(invoice: InvoiceRecord) {
  const {IsDisputed, AgreementType: kind, CreatedBy} = invoice;
  if (!isDeletedByEmployer(invoice) || IsDisputed) return undefined;
  // For kind None the creator decides: turning down a freelancer's invoice is a rejection, while
  // withdrawing the employer's own is a deletion. For the other kinds the creator plays no part.
  if (kind === None) return verdictsByCreator[CreatedBy];
  return kind === CustomContractBased ? 'Deleted' : 'Rejected';
}

function freelancerActions(invoice: InvoiceRecord): Actions {
  // A refund takes the place of all other buttons.
  if (invoice.IsRefundAvailable) return {canRefund: true};
  // Comes after the refund test, so that a paid invoice can still offer a refund.
  if (invoice.PaymentStatus === InvoicePaymentStatus.Paid) return {};
  const isRejected = employerVerdict(invoice) === 'Rejected';
  const isOrdinaryKind = [None, MilestoneBased, TimeBased, RecurringPaymentBased].includes(invoice.AgreementType);
  // A rejection opens editing whatever canFreelancerEdit says, but opens deleting only for the
  // four ordinary kinds; any other has to pass canFreelancerDelete.
  return {
    CanEdit: isRejected || canFreelancerEdit(invoice),
    CanDelete: (isRejected && isOrdinaryKind) || canFreelancerDelete(invoice),
    IsEmpDeleteReject: isRejected,
  };
}

/** What this edition's user may do with the invoice. */
export function allowedActions(invoice: InvoiceRecord, isEmployer: boolean) {
  // Each side has its own mark, so one party can archive an invoice while it stays in the other's
  // list.
  const isArchived = !!(isEmployer ? invoice.CompanyArchived : invoice.ProView);
  // The order of the spreads matters: the side's rules must come after `nothing` to override its
  // refusals. showArchive and showUnarchive are never both true, as they need opposite values of
  // isArchived. An employer cannot bring back an invoice that they deleted, and feedback needs an
  // amount above 0 to have been paid.
  return {
    ...nothing,
    ...(isEmployer ? employerActions(invoice) : freelancerActions(invoice)),
    isArchived,
    showArchive: !isArchived && !invoice.IsDisputed && invoice.Status !== InvoiceStatus.Open,
    showUnarchive: isArchived && !(isEmployer && isDeletedByEmployer(invoice)),
    canGiveFeedback:
      invoice.PaymentStatus === InvoicePaymentStatus.Paid && invoice.PaidAmount > 0 && !invoice.PrivateTransactions,
  };
}
