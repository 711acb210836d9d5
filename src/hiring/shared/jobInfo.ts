import {date} from '@/foundation/helpers/dates';
import {parseDate} from '@/foundation/helpers/parseDate';
import type {JobRow} from '@/api/records/jobs';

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

/** In milliseconds. The server sends seconds, milliseconds or a written date. */
export function readPostingDate(value?: number | string) {
  const text = String(value);
  if (!/^\d+$/.test(text)) return parseDate(text).getTime();
  return Number(text) * (text.length < 12 ? 1000 : 1);
}

export const writeQuoteCount = (count: number) =>
  count > 1 ? `${count} Quotes` : count === 1 ? '1 Quote' : 'No Quotes';

/** Adds to the job what its card shows. */
export function processJobItem(job: JobInfo) {
  job.isFeatured = job.JobType === JobType.Featured;
  job.quoteText = writeQuoteCount(job.TotalQuotes ?? 0);
  job.postedDateText = date(readPostingDate(job.DatePosted), 'shortDate');
  job.expiryDateText = date(job.DateExpiry, 'shortDate', 'en-US', true);
  job.isNew = job.NewQuotes === 1;
}
