/*
 * Decides whether an address met in a work room opens one of the app's own screens. The returned
 * function parses the address with readWorkRoomLink, and follow turns the result into a
 * navigation, an invoice flow or, for quotes, a request and then a navigation. The boolean comes
 * back at once, without waiting for that request, so true means the link was taken over and not
 * that a screen has opened.
 */
import {withProgress} from '@/foundation/overlays/dialogs';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {Sentry} from '@/foundation/platform/crashReports';
import {navigate} from '@/foundation/platform/navigation';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import {JobsService} from '@/api/JobsService';
import type {JobDetailsRecord} from '@/api/records/jobs';
import type {JobInfo} from '@/hiring/shared/jobInfo';
import {useInvoiceLinks} from '@/invoices/wizard/useInvoiceLinks';
import {setWorkRoomJobId} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {readWorkRoomLink, type WorkRoomLink} from './workRoomLinks';

/** The list of posted jobs has its own names for some of the fields. */
const toJobInfo = (job: JobDetailsRecord) =>
  ({
    BiddingType: job.BiddingType,
    CanSendProjectMessage: job.CanSendProjectMessage,
    DateExpiry: job.DateExpires,
    DatePosted: job.DatePosted,
    FollowedID: job.FollowedID,
    IsApproved: job.IsApproved,
    IsArchived: job.IsArchived,
    IsJobPostedUsingBillingCode: job.IsJobPostedUsingBillingCode,
    IsJobRejected: job.IsJobRejected,
    IsOpen: job.IsOpen,
    IsProjectUnderDispute: job.IsProjectUnderDispute,
    IsSystemArchived: job.IsSystemArchived,
    JobMatch: job.JobMatch,
    JobRejectionDetail: job.JobRejectionDetail,
    JobRejectionID: job.JobRejectionID,
    JobRejectionReason: job.JobRejectionReason,
    JobType: job.JobType,
    NewQuestions: job.NewQuestions,
    NewQuotes: job.NewQuotes,
    ProjectAction: job.ProjectAction,
    ProjectID: job.JobId,
    Status: job.JobStatus,
    TinyURL: job.JobTinyUrl,
    Title: job.JobTitle,
    TopMatch: job.TopMatch,
    TotalQuotes: job.NumQuotes,
  }) satisfies JobInfo & Record<string, unknown>;

/** Returns a function that opens the app's own screen for a link of the room. False: the web view is to load it. */
export function useWorkRoomLinks(jobId: number) {
  const dispatch = useAppDispatch();
  const modal = useModal();
  const showError = useShowError();
  const {openNewInvoice, openMilestoneInvoice} = useInvoiceLinks();

  async function openQuotes(id: number) {
    // The quote list is handed the job's record, so that is fetched first. On a failed answer the
    // error is shown and navigate is never reached, which leaves the user in the room.
    const answer = unwrap(await withProgress(modal, JobsService.viewJobDetails(id)));
    if (hasFailed(answer)) return showError(answer);
    navigate('EmpQuoteList', {jobInfo: toJobInfo(answer.data)});
  }

  function follow(link: WorkRoomLink) {
    // 'nowhere' has no case: nothing opens, yet takeOver still returns true, so the web view
    // doesn't load the page either. An address with hire/quotes but no job id ends this way.
    switch (link.to) {
      case 'invoiceList':
        navigate('Payment');
        return dispatch(setWorkRoomJobId(jobId));
      case 'invoice':
        return link.invoiceId && navigate('InvoiceDetails', {invoiceId: link.invoiceId});
      case 'payInvoices':
        return navigate('PayInvoices', {encryptedData: link.encryptedData});
      case 'newInvoice':
        return openNewInvoice(link);
      case 'milestoneInvoice':
        // A milestone link carries just an invoice id and the edit flag, so the project is this
        // room's job. A newInvoice link brings its own projectId.
        return openMilestoneInvoice({...link, projectId: jobId});
      case 'support':
        return navigate('ContactUs');
      case 'addFunds':
        return navigate('AddFundsInVaultra', {encryptedData: link.encryptedData});
      case 'favourites':
        return navigate('Find Talent', {isFavorite: true});
      case 'quotes':
        return openQuotes(link.jobId);
      case 'findTalent':
        return navigate('Find Talent');
    }
  }

  return function takeOver(url: string) {
    const link = readWorkRoomLink(url);
    // /pay/invoices/abc matches the invoice rule without yielding an id. It is reported and left
    // to the web view; an id of 0 counts as absent too.
    if (link?.to === 'invoice' && !link.invoiceId) {
      Sentry.captureEvent({
        message: 'Trying to open invoice details without invoice id',
        extra: {url, fromWorkRoom: true},
      });
      return false;
    }
    if (link) follow(link);
    return !!link;
  };
}
