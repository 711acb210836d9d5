import {RecurringFrequency} from '@/api/records/invoices';
import {ProposalType, type SentQuote} from '@/api/records/quotes';
import {date} from '@/foundation/helpers/dates';
import {currency} from '@/foundation/helpers/money';
import {formatQuoteCount, parsePostingDate} from '@/hiring/shared/jobInfo';
import {getQuoteStatusDescription, type StatusDescription} from '../quoteStatus';

export enum BidType {
  FixedPrice = 1,
  Hourly,
  Placeholder,
  Recurring,
  TaskBased,
}

/** A sent quote with its display fields. Job details and the work-room list know only some of them. */
export interface QuoteInfo
  extends
    Pick<SentQuote, 'QuoteId' | 'ProjectID' | 'ProjectTitle'>,
    Partial<Omit<SentQuote, 'QuoteId' | 'ProjectID' | 'ProjectTitle' | 'BidAmount'>> {
  /** The record is too thin to show before the terms have loaded. */
  NotFromQuoteList?: boolean;
  PostedText?: string;
  QuotesCount?: number;
  QuotesText?: string;
  /** "$1,850.00"; empty for a quote without an amount. */
  BidAmount?: string;
  BiddingName?: string;
  IsPremium?: boolean;
  QuoteStatusDescription?: StatusDescription;
}

const bidNames: Partial<Record<number, string>> = {
  [BidType.FixedPrice]: 'Fixed Price',
  // Hourly work is billed by the week.
  [BidType.Hourly]: 'Per Week',
  [BidType.Placeholder]: 'Placeholder Bid',
  [BidType.TaskBased]: 'Task Based',
};
const frequencyNames: Partial<Record<number, string>> = {
  [RecurringFrequency.Weekly]: 'Per Week',
  [RecurringFrequency.BiWeekly]: 'Per Bi-Week',
  [RecurringFrequency.Monthly]: 'Per Month',
  [RecurringFrequency.Quarterly]: 'Per Quarter',
};

export const getBidType = (bidType: number, frequency = 0) =>
  bidType === BidType.Recurring ? frequencyNames[frequency] : bidNames[bidType];

export const formatBidAmount = (amount: number) => (amount ? currency(amount) : '');

export const formatPostingDate = (posted?: number) => date(parsePostingDate(posted), 'timeAgo');

export function prepareQuoteItem(quote: SentQuote): QuoteInfo {
  const employer = [quote.EmployerScreenName, quote.City, quote.Province, quote.Country].filter(Boolean).join(', ');
  return {
    ...quote,
    PostedText: formatPostingDate(quote.ProjectPostedDate),
    QuotesCount: quote.TotalQuotesForProject,
    QuotesText: formatQuoteCount(quote.TotalQuotesForProject),
    QuoteStatusDescription: getQuoteStatusDescription(quote),
    BidAmount: formatBidAmount(quote.BidAmount),
    BiddingName: getBidType(quote.BidType, quote.Frequency),
    EmployerScreenName: employer && `By ${employer}`,
    IsPremium: quote.ProposalType !== ProposalType.Ordinary,
  };
}
