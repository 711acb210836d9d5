import {date} from '@/foundation/helpers/dates';
import type {IconName} from '@/foundation/theme/RuvoIcon';
import {RuvoColor} from '@/foundation/theme/theme';
import {QuoteStatus, type SentQuote} from '@/api/records/quotes';

export interface StatusDescription {
  description?: string;
  icon?: IconName;
  bgColor?: string;
}
/** A quote, or a job that carries the status of the freelancer's quote. */
type WithStatus = Partial<Pick<SentQuote, 'QuoteStatus' | 'DateAccepted' | 'QuoteDeclinedDate'>> & {
  QuoteSentDate?: number | string;
};

// Grey: closed without work. Green: hired. Orange: waiting for a response.
const closed = (description: string) => ({description, bgColor: RuvoColor.GREY400});
const won = (description: string) => ({description, icon: 'hired', bgColor: RuvoColor.TILE_GREEN}) as const;
const waiting = (description: string) => ({description, icon: 'check', bgColor: RuvoColor.DARK_ORANGE}) as const;

/** The label and colour of a sent quote's status. Empty for an unknown status. */
export function getQuoteStatusDescription(quote: WithStatus): StatusDescription {
  switch (quote.QuoteStatus) {
    case QuoteStatus.JobClosed:
    case QuoteStatus.JobEnded:
      return closed('Job closed');
    case QuoteStatus.JobDeleted:
      return closed('This job has been deleted');
    case QuoteStatus.Accepted: {
      const hired = date(quote.DateAccepted, 'shortDate');
      return won(hired ? `Hired on ${hired}. Job accepted.` : 'Job accepted.');
    }
    case QuoteStatus.Sent:
      return waiting(`Quote sent on ${date(quote.QuoteSentDate, 'shortDate')}`);
    case QuoteStatus.AwaitingAcceptance:
      return waiting('Hiring confirmed. Awaiting acceptance.');
    case QuoteStatus.Declined:
    case QuoteStatus.HireDeclined: {
      const declined = date(quote.QuoteDeclinedDate, 'shortDate');
      return closed(`Previously declined${declined && ` on ${declined}`}`);
    }
    case QuoteStatus.HireCancelled:
      return closed('This job was awarded but cancelled');
    case QuoteStatus.AutoAccepted:
      return won('Automatically accepted');
    case QuoteStatus.EmployerGone:
      return closed('This employer has closed their account');
    default:
      return {};
  }
}
