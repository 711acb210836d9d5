import {getQuoteStatusDescription} from '@/findwork/quoteStatus';
import type {FreelancerProfile} from '@/api/records/freelancers';
import type {EmployerDetails} from '@/api/records/account';
import type {UserDetail} from '@/shell/store/slices';
import {JobType} from '../shared/jobInfo';
import {QuoteStatus} from '../shared/quoteInfo';
import type {ViewedJob} from './jobRecord';

/** `JobStatus`, where it matters to the freelancer who reads the job. */
export enum Standing {
  /** Takes "Report Job" away. */
  Unreportable = 1,
  /** Takes "Share Job" away. */
  Unshareable = 3,
  HireDeclined = 7,
  /** An invitation that can still be declined. */
  Invited = 8,
}

interface Application {
  primaryText: 'Send Quote' | 'View Quote';
  /** How it stands, in a line above the button. */
  jobApplicationStatus: string;
  disabled: boolean;
}

const sendQuote = (disabled: boolean, jobApplicationStatus = ''): Application => ({
  primaryText: 'Send Quote',
  jobApplicationStatus,
  disabled,
});
/** Stays possible on a closed job and with a locked account. */
const viewQuote = (jobApplicationStatus: string): Application => ({
  primaryText: 'View Quote',
  jobApplicationStatus,
  disabled: false,
});

/** What the freelancer can do about the job. */
export function getApplication(job: ViewedJob, isAccountLocked = false): Application {
  const isClosed = !job.IsOpen || isAccountLocked;
  if (!job.AppliedDate) {
    const hasDeclined = job.IsFreelancerInvited && !job.InvitationDeclinedKey && job.JobStatus !== Standing.Invited;
    return hasDeclined ? sendQuote(true, isClosed ? '' : 'Previously declined.') : sendQuote(isClosed);
  }
  // The date of a hire stays when the employer takes the hire back.
  if (!job.HiredDate || job.QuoteStatus === QuoteStatus.HireCancelled) return viewQuote("You've applied to this job.");
  if (job.IsHired) return viewQuote('Job accepted.');
  if (job.JobStatus === Standing.HireDeclined || job.QuoteStatus === QuoteStatus.Declined)
    return sendQuote(true, 'Previously declined.');
  return viewQuote('Hiring confirmed. Awaiting acceptance.');
}

/** The freelancer's own quote, as its screen wants it. */
export const describeQuote = (job: ViewedJob, SubmittedBy?: string) => ({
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
  FreelancerProfile,
  'IDVStatus' | 'IsIDVNotRequired' | 'MembershipTypeId' | 'OverAllEarning'
>;
type Employer = Pick<EmployerDetails, 'HasVerifiedPaymentMethod' | 'IDVStatus' | 'InvoicesPaid'>;

const isEstablished = ({HasVerifiedPaymentMethod, IDVStatus, InvoicesPaid}: Employer) =>
  HasVerifiedPaymentMethod || IDVStatus || InvoicesPaid > 0;

const isQualified = ({IDVStatus, IsIDVNotRequired, MembershipTypeId, OverAllEarning}: Qualification) =>
  IDVStatus || IsIDVNotRequired || MembershipTypeId > 1 || OverAllEarning >= 1000;

function isInPlace({LocationOption, Locations, TimeZones}: ViewedJob, {Country, Timezone}: UserDetail) {
  if (!LocationOption) return true;
  if (LocationOption === 1) {
    const country = Country?.Value?.toLowerCase();
    return !!country && !!Locations?.some(({Key}) => Key.toLowerCase().includes(country));
  }
  const zone = Timezone?.Value;
  return !!zone && !!TimeZones?.some((wanted) => wanted.includes(zone));
}

/** "idv": the employer takes quotes from proven freelancers only. Nothing when the freelancer may apply. */
export function whyNotApply(
  job: ViewedJob,
  employer: Employer,
  freelancer: Qualification,
  person: UserDetail,
): 'idv' | 'location' | undefined {
  if (isEstablished(employer) && !isQualified(freelancer)) return 'idv';
  // Every account has an e-mail address: without one the record is still on its way.
  if (person.Email !== undefined && !isInPlace(job, person)) return 'location';
}
