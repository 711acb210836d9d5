import {getQuoteStatusDescription} from '@/findwork/quoteStatus';
import type {FreelancerProfileDetails} from '@/api/records/freelancers';
import type {EmployerDetails} from '@/api/records/account';
import {LocationType} from '@/api/records/jobs';
import {QuoteStatus} from '@/api/records/quotes';
import type {UserDetail} from '@/shell/store/slices';
import {JobType} from '../shared/jobInfo';
import type {ViewedJob} from './jobRecord';

/** The values of `JobStatus` that change what the freelancer can do. */
export enum FreelancerJobStatus {
  /** Hides "Report Job". */
  Unreportable = 1,
  /** Hides "Share Job". */
  Unshareable = 3,
  HireDeclined = 7,
  /** An invitation that can still be declined. */
  Invited = 8,
}

interface Application {
  primaryText: 'Send Quote' | 'View Quote';
  /** The status line above the button. */
  jobApplicationStatus: string;
  disabled: boolean;
}

const sendQuote = (disabled: boolean, jobApplicationStatus = ''): Application => ({
  primaryText: 'Send Quote',
  jobApplicationStatus,
  disabled,
});
/** Stays enabled on a closed job and with a locked account. */
const viewQuote = (jobApplicationStatus: string): Application => ({
  primaryText: 'View Quote',
  jobApplicationStatus,
  disabled: false,
});

/** The state of the freelancer's primary button. */
export function getApplication(job: ViewedJob, isAccountLocked = false): Application {
  const isClosed = !job.IsOpen || isAccountLocked;
  if (!job.AppliedDate) {
    const hasDeclined =
      job.IsFreelancerInvited && !job.InvitationDeclinedKey && job.JobStatus !== FreelancerJobStatus.Invited;
    return hasDeclined ? sendQuote(true, isClosed ? '' : 'Previously declined.') : sendQuote(isClosed);
  }
  // The server keeps `HiredDate` after a cancelled hire.
  if (!job.HiredDate || job.QuoteStatus === QuoteStatus.HireCancelled) return viewQuote("You've applied to this job.");
  if (job.IsHired) return viewQuote('Job accepted.');
  if (job.JobStatus === FreelancerJobStatus.HireDeclined || job.QuoteStatus === QuoteStatus.HireDeclined)
    return sendQuote(true, 'Previously declined.');
  return viewQuote('Hiring confirmed. Awaiting acceptance.');
}

/** The `quoteInfo` param of `FLQuoteDetails`. */
export const toSentQuote = (job: ViewedJob, SubmittedBy?: string) => ({
  NotFromQuoteList: true,
  NotesCount: 0,
  QuoteId: job.QuoteId,
  QuoteStatus: job.QuoteStatus,
  SubmittedBy,
  CompanyID: job.CompanyId,
  IsArchived: job.IsQuoteArchived,
  ProjectID: job.JobId,
  ProjectTitle: job.JobTitle,
  EmployerScreenName: job.EmployerScreenName,
  IsFeatured: job.JobType === JobType.Featured,
  PostedText: job.postedText,
  BiddingName: '',
  BidAmount: '',
  QuoteStatusDescription: getQuoteStatusDescription({QuoteStatus: job.QuoteStatus, QuoteSentDate: job.AppliedDate}),
  IsMessagingAvailable: job.IsMessagingAvailable,
});

/** The facts about the freelancer that established employers ask for. */
export type Qualification = Pick<
  FreelancerProfileDetails,
  'IDVStatus' | 'IsIDVNotRequired' | 'MembershipTypeId' | 'OverAllEarning'
>;
type Employer = Pick<EmployerDetails, 'HasVerifiedPaymentMethod' | 'IDVStatus' | 'InvoicesPaid'>;

const isEstablished = ({HasVerifiedPaymentMethod, IDVStatus, InvoicesPaid}: Employer) =>
  HasVerifiedPaymentMethod || IDVStatus || !!InvoicesPaid;

const UNPAID_MEMBERSHIP = 1;

const isQualified = ({IDVStatus, IsIDVNotRequired, MembershipTypeId, OverAllEarning}: Qualification) =>
  IDVStatus || IsIDVNotRequired || MembershipTypeId > UNPAID_MEMBERSHIP || OverAllEarning >= 1000;

function matchesLocation({LocationOption, Locations, TimeZones}: ViewedJob, {Country, Timezone}: UserDetail) {
  if (!LocationOption) return true;
  if (LocationOption === LocationType.ByLocation) {
    const country = Country?.Value?.toLowerCase();
    return !!country && Locations.some(({Key}) => Key.toLowerCase().includes(country));
  }
  const zone = Timezone?.Value;
  return !!zone && TimeZones.some((wanted) => wanted.includes(zone));
}

/** Why the freelancer may not send a quote, if at all. "idv": the employer requires a qualification. */
export function getApplyRestriction(
  job: ViewedJob,
  employer: Employer,
  freelancer: Qualification,
  person: UserDetail,
): 'idv' | 'location' | undefined {
  if (isEstablished(employer) && !isQualified(freelancer)) return 'idv';
  // Without `Email` the user details have not loaded yet.
  if (person.Email !== undefined && !matchesLocation(job, person)) return 'location';
}
