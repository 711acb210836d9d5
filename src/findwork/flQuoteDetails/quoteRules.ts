import {RecurringFrequency} from '@/api/records/invoices';
import type {QuoteTerms} from '@/api/records/jobs';
import type {MessageThreadData} from '@/api/records/messages';
import {QuoteStatus} from '@/api/records/quotes';
import {isDivEmpty, toSingleLine} from '@/foundation/helpers/text';
import {formatQuoteCount} from '@/hiring/shared/jobInfo';
import {prepareTerms, type ShownTerms} from '@/hiring/shared/quoteTerms';
import {BidType, formatBidAmount, formatPostingDate, getBidType, type QuoteInfo} from '../shared/quoteInfo';

/** Maps the terms to the quote list's bid codes. They don't always name an amount. */
function readBid(terms: QuoteTerms): {type: BidType; amount?: number; frequency?: number} {
  switch (terms.AgreementType) {
    case 'fixed_price': {
      const amounts = terms.Milestones?.map(({Amount}) => Amount) ?? [];
      return {type: BidType.FixedPrice, amount: amounts.length ? amounts.reduce((sum, one) => sum + one) : undefined};
    }
    case 'hrly':
      return {type: BidType.Hourly, amount: terms.TeamMembers?.[0]?.RatePerHour};
    case 'recurring_price': {
      const payment = terms.RecurringPayments?.[0];
      return {
        type: BidType.Recurring,
        amount: payment?.Amount,
        frequency: payment && RecurringFrequency[payment.Frequency],
      };
    }
    case 'task_based':
      return {type: BidType.TaskBased};
    default:
      return {type: BidType.Placeholder};
  }
}

/** The quote as its loaded terms describe it. They are newer than the record that opened the screen. */
export function withTerms(quote: QuoteInfo, terms: QuoteTerms): QuoteInfo {
  const {type, amount, frequency} = readBid(terms);
  // After an edit to another kind of agreement, the old amount would be wrong.
  const fallback: Partial<QuoteInfo> = quote.BidType === type ? quote : {};
  return {
    ...quote,
    IsFeatured: terms.IsFeatured,
    IsPremium: terms.IsPremium,
    IsPriority: terms.IsPriorityQuote,
    PostedText: terms.ProjectPostedDate ? formatPostingDate(terms.ProjectPostedDate) : quote.PostedText,
    QuotesCount: terms.NumQuotes ?? 0,
    QuotesText: formatQuoteCount(terms.NumQuotes ?? 0),
    BiddingName: getBidType(type, frequency) ?? fallback.BiddingName,
    BidAmount: amount === undefined ? fallback.BidAmount : formatBidAmount(amount),
  };
}

export function getShownTerms({ScopeOfWork, SubmittedBy}: QuoteInfo, terms: QuoteTerms): ShownTerms {
  const hasScope = !!terms.ScopeOfWork && !isDivEmpty(terms.ScopeOfWork);
  return {...prepareTerms(hasScope ? terms : {...terms, ScopeOfWork: ScopeOfWork ?? ''}), SubmittedBy};
}

export type QuoteAction = 'message' | 'answerHire' | 'edit' | 'enterWorkRoom';

export function getQuoteActions({QuoteStatus: status, IsMessagingAvailable}: QuoteInfo): QuoteAction[] {
  switch (status) {
    case QuoteStatus.JobClosed:
    case QuoteStatus.Sent:
      return IsMessagingAvailable ? ['message', 'edit'] : ['edit'];
    case QuoteStatus.AwaitingAcceptance:
      return ['message', 'answerHire'];
    case QuoteStatus.Accepted:
    case QuoteStatus.AutoAccepted:
      return ['message', 'enterWorkRoom'];
    case QuoteStatus.HireCancelled:
      return ['message'];
    default:
      return [];
  }
}

const bidsByMembership: Partial<Record<number, number>> = {2: 5, 3: 4};

/** What the freelancer has to read before writing to an employer who has not hired them; nothing if it is free. */
export function getMessageNotice(thread: MessageThreadData) {
  const {CanSendProjectMessage: canContinue, BidsAvailable, MembershipType} = thread;
  const charge = thread.ChargableMessageString ?? '';
  const reason = toSingleLine(thread.BlockedText);
  if (canContinue && !charge && !reason) return undefined;
  return {
    title: BidsAvailable ? `Send Message for ${bidsByMembership[MembershipType] ?? 3} Bids?` : 'More Bids Required',
    message: canContinue ? charge : reason,
    canContinue,
  };
}
