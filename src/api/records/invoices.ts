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

/** Epoch milliseconds or a date text; empty when there is none. */
type ServerDate = number | string | null;

/** 0 none, 1 thumbs up, -1 thumbs down. */
type FeedbackMark = number;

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
  /** 0 while it is open for payment. */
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
  /** 3 blocks payment; 7 and 8 are releases by arbitration. */
  RefundStatusID: number;
  /** 0 the freelancer, 1 the employer. */
  CreatedBy: number;
  /** 1 when the employer deleted or rejected it. */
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
  /** 0 none, 1 too little in Vaultra, 2 identity not verified, 3 the payment failed. */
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
  /** 1 weekly, 2 every two weeks, 3 monthly, otherwise quarterly. */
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

  /** 1 when paid, also in part. */
  PaymentStatus: number;
  /** 0 open: it may be paid, rejected, edited or deleted. Otherwise closed: it may be archived. */
  Status: number;
  AutoPaid?: boolean;
  PaidDate?: ServerDate;
  IsPaymentPending?: boolean;
  PaymentInitiateDate?: ServerDate;
  DateSentToEmployer: ServerDate;
  PrivateTransactions?: boolean;
  /** 1 yes, 2 not applicable, otherwise no. */
  TaxService1099: number;
  /** A date-time text; empty without auto-pay. */
  AutopayDate?: string | null;
  ExtendAutoPayInfo?: ExtendAutoPayInfo | null;

  IsDeleted?: boolean;
  /** 1 when the employer deleted or rejected it. */
  DeletedBy?: number | null;
  /** 0 the freelancer, 1 the employer. */
  CreatedBy: number;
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
  /** Together they tell how far a refund request or an arbitration has come; 0 when there is none. */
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
