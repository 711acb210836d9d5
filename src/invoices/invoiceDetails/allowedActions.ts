import {AgreementType, type InvoiceRecord} from '@/api/records/invoices';

const {None, MilestoneBased, TimeBased, RecurringPaymentBased, CustomContractBased} = AgreementType;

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

const isEmployersOwn = ({CreatedBy}: InvoiceRecord) => CreatedBy === 1;

/** Open, and neither a payment nor a dispute is under way. */
const isAtRest = ({Status, Dispute, IsPaymentPending}: InvoiceRecord) => Status === 0 && !Dispute && !IsPaymentPending;

function employerActions(invoice: InvoiceRecord): Actions {
  if (invoice.PaymentStatus === 1) return {};
  const {AgreementType: kind, DeletedBy, Refunded} = invoice;
  const isUndecided = isAtRest(invoice) && invoice.RefundStatusID !== 3;
  return {
    CanPay: isUndecided && !invoice.IsDeleted && DeletedBy !== 1,
    canPayInPart: !Refunded,
    canReject:
      isUndecided &&
      !Refunded &&
      !invoice.ParentInvoiceID &&
      !isEmployersOwn(invoice) &&
      kind !== CustomContractBased &&
      !invoice.CompanyArchived,
    CanDelete:
      kind === None && isEmployersOwn(invoice) && DeletedBy !== 1 && !invoice.Dispute && !invoice.IsPaymentPending,
  };
}

function canFreelancerEdit(invoice: InvoiceRecord) {
  const isTask = invoice.AgreementType === CustomContractBased;
  if (invoice.IsDeleted && invoice.DeletedBy === 1 && invoice.CreatedBy === 0 && !isTask) return true;
  return (
    invoice.Status === 0 &&
    [0, 4].includes(invoice.RefundStatusID ?? 0) &&
    !invoice.DeletedBy &&
    !invoice.IsPaymentPending &&
    !invoice.IsCompanyDeleted &&
    !invoice.ParentInvoiceID &&
    !(isTask && isEmployersOwn(invoice))
  );
}

function canFreelancerDelete(invoice: InvoiceRecord) {
  if (!isAtRest(invoice) || invoice.RefundStatusID > 0) return false;
  const isUntouched = invoice.DeletedBy !== 1 && !invoice.IsEnterpriseInvoice;
  if (invoice.AgreementType === CustomContractBased) return isUntouched && !isEmployersOwn(invoice);
  return !invoice.ProView && (invoice.AgreementType !== None || isUntouched);
}

/** Whether the employer rejected or deleted the invoice; undefined if neither, or while it is disputed. */
export function employerVerdict({DeletedBy, IsDisputed, AgreementType: kind, CreatedBy}: InvoiceRecord) {
  if (DeletedBy !== 1 || IsDisputed) return undefined;
  if (kind === None) return (['Rejected', 'Deleted'] as const)[CreatedBy];
  return kind === CustomContractBased ? 'Deleted' : 'Rejected';
}

function freelancerActions(invoice: InvoiceRecord): Actions {
  // A refund takes the place of all other buttons.
  if (invoice.IsRefundAvailable) return {canRefund: true};
  if (invoice.PaymentStatus === 1) return {};
  const isRejected = employerVerdict(invoice) === 'Rejected';
  const isOrdinaryKind = [None, MilestoneBased, TimeBased, RecurringPaymentBased].includes(invoice.AgreementType);
  return {
    CanEdit: isRejected || canFreelancerEdit(invoice),
    CanDelete: (isRejected && isOrdinaryKind) || canFreelancerDelete(invoice),
    IsEmpDeleteReject: isRejected,
  };
}

/** What this edition's user may do with the invoice. */
export function allowedActions(invoice: InvoiceRecord, isEmployer: boolean) {
  const isArchived = !!(isEmployer ? invoice.CompanyArchived : invoice.ProView);
  return {
    ...nothing,
    ...(isEmployer ? employerActions(invoice) : freelancerActions(invoice)),
    isArchived,
    showArchive: !isArchived && !invoice.IsDisputed && invoice.Status !== 0,
    showUnarchive: isArchived && !(isEmployer && invoice.DeletedBy === 1),
    canGiveFeedback: invoice.PaymentStatus === 1 && invoice.PaidAmount > 0 && !invoice.PrivateTransactions,
  };
}
