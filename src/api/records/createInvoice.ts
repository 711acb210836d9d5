import type {Nullable} from './answers';
import type {AgreementType} from './invoices';

/** A job that the freelancer was hired for. A freelancer finds the employer in it, an employer the freelancer. */
export interface AwardedProject extends Nullable<{
  ProjectTitle: string;
  EmployerName: string;
  EmployerScreenIcon: string;
  FreelancerName: string;
  FreelancerScreenIcon: string;
  /** The server sends three words, "Mar 5 2024". The app replaces them by the line that the job's card shows. */
  AwardedDate: string;
  /** "2024-3-5-14-30-0" */
  AwardedDateUTC: string;
  AgreementType: AgreementType;
  CategoryID: number;
}> {
  /** Absent for a new job, which is created together with its first invoice. */
  ProjectID?: number;

  // Added by the app.
  AgreementTitle?: string;
  /** The employer's billing code; only on a new job. */
  BillingCode?: string;
  /** These two are set only in the employer edition. */
  FreelancerID?: number;
  IsForEmployer?: boolean;
}

export interface PastEmployer {
  /** A row of the list may lack it. In the answer to a billing code it is absent or 0 when nobody has that code. */
  EmployerID?: number | null;
  ScreenName: string | null;
  ScreenImage: string | null;
  BillingCode: string | null;
}

export interface JobMilestone {
  MilestoneID: number;
  MilestoneName: string | null;
  FormattedAmount: string | null;
  DueDate: string | null;
  DueDateWithYear?: string | null;
  /** 0 to 100. */
  CompletionPercentage: number | null;
  /** Absent until the milestone has an invoice. */
  InvoiceID?: number | null;
  /** Includes the job fee. */
  TotalAmount: number | string;
  EmpJobFeePercent: number;
}

export interface WorkRoomTask {
  TaskID: number;
  Title: string | null;
  /** "03/05/2024", possibly followed by a time; empty when there is none. */
  DueDate?: string | null;
  /** Truthy when the task is complete. */
  TaskStatus?: unknown;
  TotalInvoiceCount: number | null;
}

export interface TaskPage {
  LstTasks: WorkRoomTask[] | null;
  TotalPageCount: number;
}

/** What can be billed in one job. */
export type ReviewInvoiceSummary = Nullable<{
  /** The milestones that have an invoice. */
  MilestoneBasedInvoices: JobMilestone[];
  UnderProgressMilestones: JobMilestone[];
  NextDueMilestone: JobMilestone[];
  /** Only the first page of tasks. */
  TaskList: TaskPage;
  EmpJobFeePercent: number;
}>;

// Request bodies. Each endpoint spells its keys and writes its days in its own way. A file group is null when nothing
// was uploaded. Amounts are after the discount and without the job fee, unless a comment says otherwise.

export interface InvoiceItemBody {
  Quantity: number;
  ItemDescription: string;
  RatePerItem: number;
  /** "0" for a new line. */
  ItemID: string;
}

export interface NewMiscInvoice {
  BillingCode?: string;
  JobId?: number;
  /** Midnight UTC, in ISO 8601. */
  FromDate: string;
  ToDate: string;
  Note: string;
  MediaId: number | null;
  CategoryId: number;
  WorkItems: {Description: string; Quantity: number; RatePerItem: number}[];
  Discount: number;
  /** Empty without a billing code. */
  JobTitle: string;
  /** Only with a billing code: 1 iOS, 2 Android. */
  JobPostingSource?: 1 | 2;
}

export interface NewTaskInvoice {
  TaskId?: number;
  ProjectId?: number;
  FreelancerID?: number;
  /** Includes the job fee. */
  InvoiceAmount: number;
  InvoiceItems: InvoiceItemBody[];
  /** "2024-03-05" */
  FromDate: string;
  ToDate: string;
  InvoiceTemplateName: '';
  Discount: string;
  Notes: string;
  AttachmentGroupId: number | null;
}

export interface MiscOrTaskInvoiceUpdate {
  /** "05-Mar-2024" */
  BillingStartDate: string;
  BillingEndDate: string;
  InvoiceItems: InvoiceItemBody[];
  DeletedItemIDs: number[];
  DeletedFileIds: number[] | null;
  Notes: string;
  CategoryID: number;
  Discount: string;
  InvoiceTotal: number;
  AttachmentGroupId: number | null;
}

interface AgreementInvoiceUpdate {
  InvoiceAmount: number;
  Discount: number;
  Notes: string;
  CategoryId: number;
  AttachmentGroupId: number | null;
  DeletedFileIds: number[] | null;
}

export interface TimeBasedInvoiceUpdate extends AgreementInvoiceUpdate {
  /** `TotalHour` in decimal hours. */
  TrackedTime: {TeamMemberID?: number; RatePerHour: number; TotalHour: number}[];
}

export interface MilestoneOrRecurringInvoiceUpdate extends AgreementInvoiceUpdate {
  DeletedTaskIds: [];
  /** The lines in addition to the milestone or the recurring payment. */
  InvoiceItems: InvoiceItemBody[] | null;
  DeletedItemIds: number[] | null;
  /** Files to take over from a miscellaneous invoice. */
  FileIds: number[] | null;
}

export interface EmployerMilestoneInvoice {
  AttachmentGroupId: number | null;
  Notes: string;
}

export interface EmployerMiscInvoice extends EmployerMilestoneInvoice {
  ProjectID?: number;
  /** "05-Mar-2024" */
  BillingStartDate: string;
  BillingEndDate: string;
  CategoryId: number;
  InvoiceItems: {ItemDescription: string; Quantity: number; RatePerItem: number; Amount: number}[];
  FreelancerID?: number;
}
