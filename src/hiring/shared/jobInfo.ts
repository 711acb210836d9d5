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
 * A posted job, as passed in route params. Only the posted-jobs list fills every field; a notification has just
 * the id.
 */
export interface JobInfo extends Partial<Omit<JobRow, 'Status'>> {
  /** "Under Review", "Not Approved" or another text; the work room passes a number. */
  Status?: string | number;
  FollowedID?: number;
  IsProjectUnderDispute?: boolean;

  // Added by `processJobItem`.
  isFeatured?: boolean;
  quoteText?: string;
  postedDateText?: string;
  expiryDateText?: string;
  /** Some quote has not been opened yet. */
  isNew?: boolean;
}

/** Returns epoch milliseconds. The server sends seconds, milliseconds or a date string. */
export function parsePostingDate(value?: number | string) {
  const text = String(value);
  if (!/^\d+$/.test(text)) return parseDate(text).getTime();
  return Number(text) * (text.length < 12 ? 1000 : 1);
}

export const formatQuoteCount = (count: number) =>
  count > 1 ? `${count} Quotes` : count === 1 ? '1 Quote' : 'No Quotes';

/** Adds the card's display fields, in place. */
export function processJobItem(job: JobInfo) {
  job.isFeatured = job.JobType === JobType.Featured;
  job.quoteText = formatQuoteCount(job.TotalQuotes ?? 0);
  job.postedDateText = date(parsePostingDate(job.DatePosted), 'shortDate');
  job.expiryDateText = date(job.DateExpiry, 'shortDate', 'en-US', true);
  job.isNew = job.NewQuotes === 1;
}
