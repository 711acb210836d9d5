import {date} from '../../foundation/helpers/dates';
import type {JobRow} from '../../shell/services/records/jobs';

/** How prominently a job is posted. */
export enum JobType {
  Standard,
  Featured,
  Advantage,
}

/**
 * A posted job, as it is handed from screen to screen. Only the list of posted jobs has all of it: a notification
 * knows no more than the id.
 */
export interface JobInfo extends Partial<Omit<JobRow, 'Status'>> {
  /** "Under Review", "Not Approved" or another text; the work room hands over a number. */
  Status?: string | number;
  FollowedID?: number;
  IsProjectUnderDispute?: boolean;

  // What `processJobItem` adds.
  isFeatured?: boolean;
  quoteText?: string;
  postedDateText?: string;
  expiryDateText?: string;
  /** Some quote has not been opened yet. */
  isNew?: boolean;
}

/** Adds to the job what its card shows. */
export function processJobItem(job: JobInfo) {
  const {TotalQuotes = 0} = job;
  job.isFeatured = job.JobType === JobType.Featured;
  job.quoteText = TotalQuotes > 1 ? `${TotalQuotes} Quotes` : TotalQuotes === 1 ? '1 Quote' : 'No Quotes';
  job.postedDateText = date(job.DatePosted, 'shortDate');
  job.expiryDateText = date(job.DateExpiry, 'shortDate', 'en-US', true);
  job.isNew = job.NewQuotes === 1;
}
