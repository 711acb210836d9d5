import type {JobHit} from '@/api/records/freelancers';
import {BudgetType} from '@/api/records/jobs';
import {date} from '@/foundation/helpers/dates';
import {decodeEntities} from '@/foundation/helpers/entities';
import {currency} from '@/foundation/helpers/money';
import {formatQuoteCount, parsePostingDate} from '@/hiring/shared/jobInfo';
import {formatRates, getBadges} from '@/hiring/viewJobDetails/jobRecord';

function describeTerms({
  BudgetType: type,
  BudgetAmountShortDescription,
  Minrate,
  Maxrate,
  HoursPerWeek,
  Duration,
}: JobHit) {
  if (!type) return ['Fixed Price or Hourly'];
  if (type === BudgetType.FixedPrice) return ['Fixed Price', BudgetAmountShortDescription];
  const rates = formatRates({MinRate: Minrate ?? 0, MaxRate: Maxrate ?? 0}) || 'No rate specified';
  return ['Hourly', rates, HoursPerWeek && `${HoursPerWeek} hrs/wk`, Duration];
}

/** Adds the card's display fields, once per page. */
export const prepareJobListing = (job: JobHit) => ({
  ...job,
  Title: decodeEntities(job.Title ?? ''),
  DescriptionShort: decodeEntities(job.DescriptionShort ?? ''),
  Skills: job.Skills ?? [],
  badges: getBadges(job),
  postedText: date(parsePostingDate(job.DatePosted), 'timeAgo'),
  quotesText: formatQuoteCount(job.TotalApplied),
  paymentTerms: describeTerms(job).filter((text) => !!text),
  PaymentText: job.Payment > 0 ? `${currency(job.Payment, 0, false)} Spent` : undefined,
  FeedbackText: job.Feedbackscore > 0 ? `${job.Feedbackscore}%` : undefined,
});

export type JobListing = ReturnType<typeof prepareJobListing>;
