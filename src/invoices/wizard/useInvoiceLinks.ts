import {CreateInvoiceService} from '@/api/CreateInvoiceService';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, type ApiErrorResult} from '@/api/http/clients';
import type {AwardedProject} from '@/api/records/createInvoice';
import {isSameId} from '@/foundation/helpers/ids';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {navigate} from '@/foundation/platform/navigation';
import {isEmployer} from '@/foundation/theme/constants';
import {invoiceNotFound, readInvoice} from '../shared/readInvoice';
import {editParams} from './EditInvoice';
import {milestoneStart, miscellaneousStart, type CreateInvoiceParams} from './invoiceDraft';
import {prepareAwardedProject} from './jobs/prepareAwardedProject';

const HANDLING_FEE_PERCENT = 2.9;
const jobNotFound: ApiErrorResult = {Error: {ErrorCode: 404, ErrorMessage: 'Job not found'}};

interface JobLink {
  projectId: number;
  /** Absent unless the link names one. */
  freelancerId?: number;
}
interface MilestoneLink {
  projectId: number;
  invoiceId: number;
  isEdit: boolean;
}
type Opening = Promise<CreateInvoiceParams | ApiErrorResult>;

async function getSelectedJob({projectId, freelancerId}: JobLink): Promise<AwardedProject | ApiErrorResult> {
  if (isEmployer) {
    if (!freelancerId) return jobNotFound;
    const answer = await CreateInvoiceService.getAwardedProjectForEmployer(projectId, freelancerId);
    if (hasFailed(answer)) return answer;
    if (!answer.data?.ProjectID) return jobNotFound;
    return {...prepareAwardedProject(answer.data), FreelancerID: freelancerId, IsForEmployer: true};
  }
  const answer = await CreateInvoiceService.getAwardedProjects(0, 1, {searchText: String(projectId)});
  if (hasFailed(answer)) return answer;
  // The search also finds other employers' jobs that have these digits in their title or id.
  const job = answer.data.AwardedProjects?.find(({ProjectID}) => isSameId(ProjectID, projectId));
  return job ? prepareAwardedProject(job) : jobNotFound;
}

async function newInvoiceParams(link: JobLink): Opening {
  const selectedJob = await getSelectedJob(link);
  if ('Error' in selectedJob) return selectedJob;
  if (!isEmployer && selectedJob.AgreementType) {
    return {routeName: 'SelectInvoiceToCreate', selectedJob, agreementType: selectedJob.AgreementType};
  }
  const start = miscellaneousStart(isEmployer ? HANDLING_FEE_PERCENT : 0);
  return {routeName: 'CreateTaskOrMiscellaneousInvoice', selectedJob, ...start};
}

async function milestoneInvoiceParams({projectId, invoiceId, isEdit}: MilestoneLink): Opening {
  const selectedJob = await getSelectedJob({projectId});
  if ('Error' in selectedJob) return selectedJob;
  if (isEdit) {
    const invoice = await readInvoice(invoiceId);
    return hasFailed(invoice) ? invoice : editParams(invoice.data);
  }
  const summary = await CreateInvoiceService.getProjectInvoices(projectId, 1);
  if (hasFailed(summary)) return summary;
  const milestone = summary.data.MilestoneBasedInvoices?.find(({InvoiceID}) => isSameId(InvoiceID, invoiceId));
  if (!milestone) return invoiceNotFound;
  return {routeName: 'CreateMilestoneOrRecurringInvoice', selectedJob, ...milestoneStart(milestone)};
}

/** The work room's links into the wizard. Each looks its job up behind the progress modal. */
export function useInvoiceLinks() {
  const modal = useModal();
  const showError = useShowError();

  async function open(opening: Opening) {
    const params = await withProgress(modal, opening);
    if ('Error' in params) showError(params);
    else navigate('CreateInvoice', params);
  }

  return {
    openNewInvoice: (link: JobLink) => open(newInvoiceParams(link)),

    /** Only a freelancer can change a milestone's invoice. An employer gets to read it. */
    openMilestoneInvoice: (link: MilestoneLink) =>
      isEmployer ? navigate('InvoiceDetails', {invoiceId: link.invoiceId}) : open(milestoneInvoiceParams(link)),
  };
}
