import type {Attachment} from './files';

/** The kind of contract that a hired job runs under. An invoice has the kind of its job. */
export enum AgreementType {
  /** A miscellaneous invoice. */
  None,
  MilestoneBased,
  TimeBased,
  EnterpriseBased,
  RecurringPaymentBased,
  /** Billed by task. */
  CustomContractBased,
  EnterpriseBasedCIS,
}

export const AgreementTypes: Record<AgreementType, string> = {
  [AgreementType.None]: 'No Agreement',
  [AgreementType.MilestoneBased]: 'Milestone Agreement',
  [AgreementType.TimeBased]: 'Hourly Agreement',
  [AgreementType.EnterpriseBased]: 'Enterprise Agreement',
  [AgreementType.RecurringPaymentBased]: 'Recurring Agreement',
  [AgreementType.CustomContractBased]: 'Task Based Agreement',
  [AgreementType.EnterpriseBasedCIS]: 'EnterpriseCIS Agreement',
};

/** Any other status is closed. */
export enum InvoiceStatus {
  Open,
}

export enum InvoicePaymentStatus {
  /** In full or in part. */
  Paid = 1,
}

export enum InvoiceParty {
  Freelancer,
  Employer,
}

/** How far a refund request or an arbitration has come. Named by what each code does to an invoice. */
export enum RefundStatus {
  None = 0,
  /** `RefundEventStatusID` tells whether there are arbitration results. */
  DependsOnEvent = 2,
  BlocksPayment = 3,
  /** The freelancer may still edit the invoice, but not delete it. */
  AllowsEditing = 4,
}

const endedInArbitration: unknown[] = [7, 8];
const withArbitrationResults = [RefundStatus.BlocksPayment, 5, ...endedInArbitration, 9];
const eventsWithArbitrationResults: unknown[] = [8, 12];

export const hasEndedInArbitration = (refundStatus?: number | null) => endedInArbitration.includes(refundStatus);

export const hasArbitrationResults = ({RefundStatusID, RefundEventStatusID}: InvoiceRecord) =>
  withArbitrationResults.includes(RefundStatusID) ||
  (RefundStatusID === RefundStatus.DependsOnEvent && eventsWithArbitrationResults.includes(RefundEventStatusID));

export const RecurringFrequency = {Weekly: 1, BiWeekly: 2, Monthly: 3, Quarterly: 4} as const;

export enum AutoPayMissReason {
  InsufficientFunds = 1,
  IdentityNotVerified = 2,
  PaymentFailed = 3,
}

/** Any other value means no. */
export enum Tax1099Answer {
  Yes = 1,
  NotApplicable = 2,
}

export enum FeedbackMark {
  Negative = -1,
  None = 0,
  Positive = 1,
}

/** Epoch milliseconds or a date text; empty when there is none. */
type ServerDate = number | string | null;

export interface InvoiceListQuery {
  pageNumber: number;
  searchTerm?: string;
  /** The days on which invoices were paid, as short dates: "Mar 05, 2024". */
  fromDate?: string | null;
  toDate?: string | null;
  invoiceType?: 'fixed' | 'recurring' | 'hourly' | 'misc' | 'task' | null;
  /** Archived invoices are listed only under "archived". */
  status?: 'paid' | 'auto-pay' | 'not-paid' | 'no-feedback-left' | 'private-transactions' | 'archived' | null;
}

/** A row of the invoice list. Its fields are named differently from those of `InvoiceRecord`. */
export interface InvoiceSummary {
  InvoiceId: number;
  /** The name of an `AgreementType`, or "Misc". */
  InvoiceType: string | null;
  JobTitle: string | null;
  FreelancerScreenName: string | null;
  FreelancerScreenIcon: string | null;
  EmployerScreenName: string | null;
  EmployerScreenIcon: string | null;
  /** See `InvoiceStatus`. */
  Status: number;
  InvoiceTotal: number;
  PaidAmount: number;
  DatePaid?: ServerDate;
  DateSentToEmployer: ServerDate;
  AutoPayDate?: ServerDate;
  AutoPaid?: boolean;
  IsDisputed?: boolean;
  IsPendingPayment?: boolean;
  PendingAmount: number;
  IsRefunded?: boolean;
  RefundAmount: number;
  /** See `RefundStatus`. */
  RefundStatusID: number;
  CreatedBy: InvoiceParty;
  /** `InvoiceParty.Employer` when the employer deleted or rejected it; otherwise 0 or absent. */
  DeletedBy?: number | null;
  FeedbackGiven: FeedbackMark;
}

interface InvoiceItem {
  ItemID: number;
  ItemDescription: string | null;
  Quantity: number;
  RatePerItem: number;
  Amount: number;
}

export interface TrackedTask {
  TaskTitle: string | null;
  /** Decimal hours: 1.5 is 1:30. */
  TrackedHour: number;
  RatePerHour: number;
}

/** The billed time of one team member on an hourly invoice. */
export interface TeamMemberTime {
  TeamMemberID: number;
  TeamMemberName: string | null;
  TeamMemberScreenIcon: string | null;
  /** Hours and minutes, the minutes not padded: "12:5". */
  FormattedTotalTrackedHour: string | null;
  TotalAmount: number;
  TaskCount: number | null;
  MaxHourPerWeek: number | null;
  /** The first `Value` is the hourly rate. */
  TimeTrackedInfo: {Value: number}[] | null;
  TaskWiseTimeTrackedInfo: TrackedTask[] | null;
  /** `Day` 0 is Sunday. */
  DayWiseTimeTrackedInfo: {Day: number; TrackedHour: number}[] | null;
}

export interface ExtendAutoPayInfo {
  CanEmployerExtend?: boolean;
  IsEmployerInExtendWindow?: boolean;
  IsAutoPayDateLocked?: boolean;
  HasEmployerExtended?: boolean;
  ExtensionAvailableDate?: ServerDate;
  /** An `AutoPayMissReason`, or 0 for none. */
  AutoPaymentMissReason?: number | null;
}

/** One invoice, the same for both sides. Amounts are US dollars; a percentage of 2.9 means 2.9 %. */
export interface InvoiceRecord {
  InvoiceID: number;
  ProjectID: number;
  ProjectTitle: string | null;
  /** The freelancer's id. */
  RuvoID: number;
  /** The employer's id. */
  CompanyID: number;
  /** These three describe the other party: a freelancer finds the employer here. */
  FreelancerScreenName: string | null;
  FreelancerScreenIcon: string | null;
  FreelancerAddress?: {State: string | null; Country: string | null} | null;
  EmployerName: string | null;
  EmployerScreenIcon: string | null;
  CategoryID: number;
  CategoryName: string | null;
  /** The agreement's title. */
  Title?: string | null;

  AgreementType: AgreementType;
  IsEnterpriseInvoice?: boolean;
  MilestoneName?: string | null;
  MilestoneAmount?: number;
  DueDate?: string | null;
  /** The description of a recurring payment. */
  Description?: string | null;
  RecurringAmount?: number;
  /** See `RecurringFrequency`; an unknown value counts as quarterly. */
  RecurringFrequency?: number;
  /** The billing period, each end in three words: "Mar 5 2024". */
  FromDate?: string | null;
  ToDate?: string | null;
  /** An hourly invoice with one line for all hours. */
  OverrideStatus?: boolean;
  /** 0 unless it carries forward the balance of an invoice that was paid in part. */
  ParentInvoiceID: number;
  ParentInvoices?: {InvoiceId: number}[] | null;
  /** The lines in addition to the milestone, the recurring payment or the hours. */
  InvoiceItems?: InvoiceItem[] | null;
  TimeTrackedInfo?: TeamMemberTime[] | null;

  /** The lines plus the job fee. */
  SubTotalAmount: number;
  DiscountAmount: number;
  PreviousPaidAmount: number;
  /** `SubTotalAmount` less the discount and what was paid before. The employer owes the handling fee on top. */
  TotalAmount: number;
  EMPHandlingFeePercent: number;
  EMPHandlingFeeAmount: number;
  /** The job fee. */
  EMPProjectFeeEstPercentage: number;
  EMPProjectFeeEst: number;
  /** These three are without the handling fee. */
  PaidAmount: number;
  PendingAmount: number;
  RefundAmount: number;

  /** See `InvoicePaymentStatus`. */
  PaymentStatus: number;
  /** See `InvoiceStatus`. An open invoice may be paid, rejected, edited or deleted; a closed one archived. */
  Status: number;
  AutoPaid?: boolean;
  PaidDate?: ServerDate;
  IsPaymentPending?: boolean;
  PaymentInitiateDate?: ServerDate;
  DateSentToEmployer: ServerDate;
  PrivateTransactions?: boolean;
  /** See `Tax1099Answer`. */
  TaxService1099: number;
  /** A date-time text; empty without auto-pay. */
  AutopayDate?: string | null;
  ExtendAutoPayInfo?: ExtendAutoPayInfo | null;

  IsDeleted?: boolean;
  /** `InvoiceParty.Employer` when the employer deleted or rejected it; otherwise 0 or absent. */
  DeletedBy?: number | null;
  CreatedBy: InvoiceParty;
  IsCompanyDeleted?: boolean;
  /** Blocks paying, rejecting and deleting. */
  Dispute?: boolean;
  /** Blocks archiving. */
  IsDisputed?: boolean;
  /** Archived by the employer. */
  CompanyArchived?: boolean;
  /** Archived by the freelancer. */
  ProView?: boolean;
  Refunded?: boolean;
  IsRefundAvailable?: boolean;
  /** See `RefundStatus`. */
  RefundStatusID: number;
  RefundEventStatusID?: number | null;
  FeedbackGiven: FeedbackMark;
  FeedbackCommentsGiven?: string | null;
  FeedbackDate?: ServerDate;

  Note?: string | null;
  Attachments?: Attachment[] | null;
  PurchaseOrderNumber?: string | null;
  PurchaseOrderId?: number | null;
  POAttachments?: Attachment[] | null;
}

export interface InvoiceRefundDetails {
  /** The most that may be refunded: the sum of the other two. */
  MaxAvailableAmount: number;
  MaxAmountFromCashAccount: number;
  /** The transaction fees that are refunded too. */
  projectFeeAmount: number;
}
