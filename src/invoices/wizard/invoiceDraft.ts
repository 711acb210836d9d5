import type {Nullable} from '@/api/records/answers';
import type {AwardedProject, JobMilestone, WorkRoomTask} from '@/api/records/createInvoice';
import {AgreementType} from '@/api/records/invoices';
import {getRoundOffValue} from '@/foundation/helpers/money';
import {ALL_CATEGORIES, type Category} from '@/foundation/tables/categories';
import type {StoredFile} from '@/widgets/uploads/uploadQueue';
import {parseBillingDay, type BillingDay} from './billingDays';
import {fixedBillItem, getEmptyInvoiceBillItem, type InvoiceBillItem} from './lines/billItems';

/** What the wizard starts from: a stored invoice, a milestone's or a task's row, or only a fee. */
export type SelectedInvoice = Nullable<{
  InvoiceID: number;
  TaskID: number;
  /** The job fee; in the employer edition the handling fee. */
  EmpJobFeePercent: number;
  Note: string;
  Discount: number;
  Attachments: StoredFile[];
  FromDate: string;
  ToDate: string;
  DueDate: string;
  DueDateWithYear: string;
  RecurringFrequency: number;
  AgreementType: AgreementType;
  MilestoneName: string;
  TotalAmount: number | string;
  /** The invoice began as a miscellaneous one. */
  MiscToMilestone: boolean;
  /** It was converted while being edited, so the old invoice's details screen is under the wizard. */
  UpdatedToMilestone: boolean;
}>;

export interface InvoiceStart {
  agreementType: AgreementType;
  selectedInvoice: SelectedInvoice;
  miscellaneousBillItems: InvoiceBillItem[];
}

export interface CreateInvoiceParams extends Partial<InvoiceStart> {
  /** The first step. Without it the user first chooses a job. */
  routeName?:
    | 'SelectInvoiceToCreate'
    | 'CreateTaskOrMiscellaneousInvoice'
    | 'CreateMilestoneOrRecurringInvoice'
    | 'EditTimeBasedInvoice';
  selectedJob?: AwardedProject;
  isEditMode?: boolean;
}

/** Everything about the invoice except its files, which the upload queue holds. */
export interface InvoiceDraft extends InvoiceStart {
  selectedJob: AwardedProject;
  isEditMode: boolean;
  /** Dollars, as typed. */
  discount: string;
  notes: string;
  fromDate?: BillingDay;
  toDate?: BillingDay;
  selectedCategory?: Category;
  deletedInvoiceItemIds: number[];
}

const categoryOf = ({CategoryID}: AwardedProject) => ALL_CATEGORIES.find(({Id}) => Id === Number(CategoryID));

export function newDraft({
  selectedJob = {},
  agreementType = AgreementType.None,
  selectedInvoice = {},
  miscellaneousBillItems = [],
  isEditMode = false,
}: CreateInvoiceParams = {}): InvoiceDraft {
  return {
    selectedJob,
    agreementType,
    selectedInvoice,
    miscellaneousBillItems,
    isEditMode,
    discount: String(selectedInvoice.Discount || ''),
    notes: selectedInvoice.Note ?? '',
    fromDate: parseBillingDay(selectedInvoice.FromDate),
    toDate: parseBillingDay(selectedInvoice.ToDate),
    selectedCategory: categoryOf(selectedJob),
    deletedInvoiceItemIds: [],
  };
}

export const miscellaneousStart = (EmpJobFeePercent = 0): InvoiceStart => ({
  agreementType: AgreementType.None,
  selectedInvoice: {EmpJobFeePercent},
  miscellaneousBillItems: [getEmptyInvoiceBillItem()],
});

export const taskStart = ({TaskID, Title}: WorkRoomTask, EmpJobFeePercent?: number | null): InvoiceStart => ({
  agreementType: AgreementType.CustomContractBased,
  selectedInvoice: {TaskID, EmpJobFeePercent},
  miscellaneousBillItems: [{Description: Title ?? '', Quantity: '1', Rate: '', Total: 0}],
});

/** A milestone is billed without its job fee, which the preview adds again. Only these two fees are taken out. */
const feeFactors: Record<number, number | undefined> = {2.5: 1.025, 5: 1.05};

export function milestoneStart(milestone: JobMilestone): InvoiceStart {
  const total = Number(milestone.TotalAmount);
  const factor = feeFactors[milestone.EmpJobFeePercent];
  return {
    agreementType: AgreementType.MilestoneBased,
    selectedInvoice: milestone,
    miscellaneousBillItems: [fixedBillItem(milestone.MilestoneName, factor ? getRoundOffValue(total / factor) : total)],
  };
}

export const dueDateOf = ({DueDateWithYear, DueDate}: SelectedInvoice) => DueDateWithYear || DueDate || '';

/** The billing period of an hourly or a recurring invoice, in the server's words. */
export const storedPeriodOf = ({FromDate, ToDate}: SelectedInvoice) =>
  FromDate && ToDate ? `${FromDate} to ${ToDate}` : '';
