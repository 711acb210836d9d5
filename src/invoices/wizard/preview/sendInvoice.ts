import {CreateInvoiceService} from '@/api/CreateInvoiceService';
import type {Answer, ApiErrorResult} from '@/api/http/clients';
import type {InvoiceItemBody} from '@/api/records/createInvoice';
import {AgreementType} from '@/api/records/invoices';
import {isIOS} from '@/foundation/theme/constants';
import type {QueuedFile, UploadState} from '@/widgets/uploads/uploadQueue';
import {formatDay} from '../billingDays';
import {toDecimalHours} from '../hours/hoursText';
import type {InvoiceDraft} from '../invoiceDraft';
import {invoiceFigures} from '../invoiceFigures';
import type {InvoiceBillItem} from '../lines/billItems';

// The steps before the preview have validated the category, and the dates that a request needs.

type Files = Pick<UploadState, 'files' | 'groupId' | 'removedFiles'>;

const factorsOf = ({Quantity, Rate}: InvoiceBillItem) => ({Quantity: Number(Quantity), RatePerItem: Number(Rate)});

const toItem = (line: InvoiceBillItem): InvoiceItemBody => ({
  ...factorsOf(line),
  ItemDescription: line.Description,
  ItemID: String(line.ItemID ?? 0),
});

const idsOf = (files: readonly QueuedFile[]) => files.flatMap(({FileID}) => FileID ?? []);
const nullIfEmpty = <Item>(list: Item[]) => (list.length ? list : null);

const billingPeriod = ({fromDate, toDate}: InvoiceDraft) => ({
  BillingStartDate: formatDay.dayFirst(fromDate!),
  BillingEndDate: formatDay.dayFirst(toDate!),
});

const notSupported: ApiErrorResult = {
  Error: {ErrorCode: 400, ErrorMessage: "This invoice can't be sent from the app."},
};

/** Creates or saves a freelancer's invoice. Fails for an enterprise invoice, which the app has no request for. */
export async function sendFreelancerInvoice(
  draft: InvoiceDraft,
  {files, groupId, removedFiles}: Files,
  freelancerId?: number,
): Promise<Answer> {
  const {agreementType, selectedJob, selectedInvoice, notes: Notes, deletedInvoiceItemIds} = draft;
  const {lines, discount, net, total} = invoiceFigures(draft);
  const invoiceId = selectedInvoice.InvoiceID!;
  const CategoryId = draft.selectedCategory!.Id;
  const AttachmentGroupId = groupId || null;
  const DeletedFileIds = nullIfEmpty(idsOf(removedFiles));
  const underAgreement = {InvoiceAmount: net, Discount: discount, Notes, CategoryId, AttachmentGroupId, DeletedFileIds};

  function besideFixedAmount() {
    const {MiscToMilestone} = selectedInvoice;
    return {
      ...underAgreement,
      DeletedTaskIds: [] as [],
      DeletedFileIds: MiscToMilestone ? null : DeletedFileIds,
      InvoiceItems: nullIfEmpty(lines.slice(1).map(toItem)),
      DeletedItemIds: nullIfEmpty(deletedInvoiceItemIds),
      FileIds: MiscToMilestone ? idsOf(files.filter(({IsLocal}) => !IsLocal)) : null,
    };
  }

  function createMiscellaneous() {
    const {BillingCode, ProjectID, ProjectTitle} = selectedJob;
    return CreateInvoiceService.createMiscInvoice({
      BillingCode,
      JobId: ProjectID,
      FromDate: formatDay.utcMidnight(draft.fromDate!),
      ToDate: formatDay.utcMidnight(draft.toDate!),
      Note: Notes,
      MediaId: AttachmentGroupId,
      CategoryId,
      WorkItems: lines.map((line) => ({Description: line.Description, ...factorsOf(line)})),
      Discount: discount,
      JobTitle: (BillingCode && ProjectTitle) || '',
      ...(!!BillingCode && {JobPostingSource: isIOS ? 1 : 2}),
    });
  }

  const createForTask = () =>
    CreateInvoiceService.createTaskInvoice({
      TaskId: selectedInvoice.TaskID!,
      ProjectId: selectedJob.ProjectID,
      FreelancerID: freelancerId,
      InvoiceAmount: total,
      InvoiceItems: lines.map(toItem),
      FromDate: formatDay.yearFirst(draft.fromDate!),
      ToDate: formatDay.yearFirst(draft.toDate!),
      InvoiceTemplateName: '',
      Discount: String(discount),
      Notes,
      AttachmentGroupId,
    });

  const updateMiscOrTask = () =>
    CreateInvoiceService.updateMiscOrTaskInvoice(invoiceId, {
      ...billingPeriod(draft),
      InvoiceItems: lines.map(toItem),
      DeletedItemIDs: deletedInvoiceItemIds,
      DeletedFileIds,
      Notes,
      CategoryID: CategoryId,
      Discount: String(discount),
      InvoiceTotal: net,
      AttachmentGroupId,
    });

  switch (agreementType) {
    case AgreementType.None:
      return draft.isEditMode ? updateMiscOrTask() : createMiscellaneous();
    case AgreementType.CustomContractBased:
      return draft.isEditMode ? updateMiscOrTask() : createForTask();
    case AgreementType.MilestoneBased:
      return CreateInvoiceService.updateMilestoneInvoice(invoiceId, besideFixedAmount());
    case AgreementType.RecurringPaymentBased:
      return CreateInvoiceService.updateRecurringInvoice(invoiceId, besideFixedAmount());
    case AgreementType.TimeBased:
      return CreateInvoiceService.updateTimeBasedInvoice(invoiceId, {
        ...underAgreement,
        TrackedTime: lines.map(({TeamMemberID, Rate, Quantity}) => ({
          TeamMemberID,
          RatePerHour: Number(Rate),
          TotalHour: toDecimalHours(Quantity),
        })),
      });
    default:
      return notSupported;
  }
}

/** Creates an employer's invoice: that of the milestone, when one is given, instead of the lines. */
export function sendEmployerInvoice(draft: InvoiceDraft, {groupId}: Files, milestoneId?: number) {
  const body = {AttachmentGroupId: groupId || null, Notes: draft.notes};
  if (milestoneId) return CreateInvoiceService.createMilestoneInvoiceForEmp(milestoneId, body);
  return CreateInvoiceService.createMiscInvoiceForEmp({
    ...body,
    ...billingPeriod(draft),
    ProjectID: draft.selectedJob.ProjectID,
    FreelancerID: draft.selectedJob.FreelancerID,
    CategoryId: draft.selectedCategory!.Id,
    InvoiceItems: invoiceFigures(draft).lines.map((line) => ({
      ItemDescription: line.Description,
      ...factorsOf(line),
      Amount: line.Total,
    })),
  });
}
