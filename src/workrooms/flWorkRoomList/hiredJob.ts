import {navigate} from '@/foundation/platform/navigation';
import type {IconName} from '@/foundation/theme/RuvoIcon';
import {RuvoColor} from '@/foundation/theme/theme';
import {hasEndedInArbitration} from '@/api/records/invoices';
import {QuoteStatus} from '@/api/records/quotes';
import {HireAcceptance, HiredJobStatus, type FLWorkRoomItem} from '@/api/records/workRooms';
import {getQuoteStatusDescription} from '@/findwork/quoteStatus';
import {openWorkRoom, type WorkRoomPage} from '../shared/openWorkRoom';

interface Banner {
  title: string;
  bgColor: string;
  icon?: IconName;
}

const banners = {
  cancelled: {title: 'Cancelled by employer.', bgColor: RuvoColor.GREY400},
  declined: {title: 'You declined this job.', bgColor: RuvoColor.GREY400},
  removed: {title: 'Job Removed.', bgColor: RuvoColor.GREY400},
  awaiting: {title: 'Awaiting Acceptance.', bgColor: RuvoColor.DARK_ORANGE, icon: 'waiting'},
  completed: {title: 'Work Completed', bgColor: RuvoColor.TILE_GREEN, icon: 'check'},
} satisfies Record<string, Banner>;

export const isCompleted = (job: FLWorkRoomItem) => job.JobStatus === HiredJobStatus.Completed;
const isDeclined = (job: FLWorkRoomItem) => job.ProAccepted === HireAcceptance.NotAccepted && !!job.DateAccepted;

/** The banner at the foot of the card; none for a job that is under way. */
export function getExtraDetails(job: FLWorkRoomItem): Banner | undefined {
  if (job.CompanyCanceled) return banners.cancelled;
  if (isDeclined(job)) return banners.declined;
  if (job.Deleted) return banners.removed;
  if (job.ProAccepted === HireAcceptance.NotAccepted) return banners.awaiting;
  return isCompleted(job) ? banners.completed : undefined;
}

/** Takes the place of the balance. */
export function getArbitrationText({Dispute, IsCompanyDeleted, RefundStatus}: FLWorkRoomItem) {
  if (hasEndedInArbitration(RefundStatus)) return IsCompanyDeleted === false ? 'Job Ended In Arbitration' : undefined;
  return Dispute && !IsCompanyDeleted ? 'In Arbitration' : undefined;
}

/** Opens the room if the freelancer has one, else what there is to see of the job. A cancelled or removed one has nothing. */
export function openJob(job: FLWorkRoomItem, page: WorkRoomPage, list: {screenName?: string; isArchived: boolean}) {
  const {ProjectID, CompanyID} = job;
  const banner = getExtraDetails(job);
  if (job.IsCompanyDeleted) navigate('ViewJobDetails', {ProjectID, CompanyDeleted: true});
  else if (!banner || isCompleted(job)) openWorkRoom(ProjectID, job.Title, page);
  else if (banner === banners.awaiting) {
    navigate('FLQuoteDetails', {
      quoteInfo: {
        NotFromQuoteList: true,
        NotesCount: 0,
        QuoteId: job.ResponseID,
        QuoteStatus: QuoteStatus.AwaitingAcceptance,
        SubmittedBy: list.screenName ?? '',
        CompanyID,
        IsArchived: list.isArchived,
        ProjectID,
        ProjectTitle: job.Title ?? '',
        EmployerScreenName: job.CompanyScreenName ?? '',
        IsFeatured: false,
        PostedText: '',
        QuotesText: '',
        BiddingName: '',
        BidAmount: '',
        QuoteStatusDescription: getQuoteStatusDescription({QuoteStatus: QuoteStatus.AwaitingAcceptance}),
      },
    });
  } else if (isDeclined(job)) navigate('ViewJobDetails', {ProjectID, CompanyID});
}
