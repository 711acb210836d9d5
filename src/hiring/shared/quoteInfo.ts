import {date} from '@/foundation/helpers/dates';
import {currency, toCurrency} from '@/foundation/helpers/money';
import type {IconName} from '@/foundation/theme/RuvoIcon';
import {RuvoColor} from '@/foundation/theme/theme';
import type {ReceivedQuote} from '@/api/records/jobs';
import {QuoteStatus} from '@/api/records/quotes';

/** The coloured status tile of a quote that is no longer open. */
interface HiringTile {
  ShowDate?: boolean;
  DateBgColor?: string;
  DateIcon?: IconName;
  DateText?: string;
}

/** A received quote with the display fields that `prepareQuote` adds. */
export interface QuoteInfo extends ReceivedQuote, HiringTile {
  /** The kind of agreement: "Fixed Price". */
  ProposalTypeText: string;
  /** Its price: "$1,500.00", "$25/hr"; empty for a placeholder. */
  ProposalTypeValue: string;
  /** The skills that match the job come first. */
  AllSkills: string[];
}

const kinds: Record<ReceivedQuote['ProposalType'], {text: string; price: (quote: ReceivedQuote) => string}> = {
  FixedCost: {text: 'Fixed Price', price: ({QuoteAmount}) => currency(QuoteAmount)},
  Hourly: {text: 'Hourly', price: ({QuoteRate}) => `${toCurrency(QuoteRate, -1)}/hr`},
  PlaceHolder: {text: 'Placeholder Bid', price: () => ''},
  CustomContract: {text: 'Task Based', price: () => 'Billed Per Task'},
  RecurringPayment: {text: 'Recurring', price: ({QuoteAmount}) => currency(QuoteAmount)},
};

function getHiringTile(quote: ReceivedQuote): HiringTile {
  const tile = (DateBgColor: string, text: string, day: number, DateIcon?: IconName): HiringTile => ({
    ShowDate: true,
    DateBgColor,
    DateIcon,
    DateText: `${text} ${date(day, 'shortDate')}`,
  });
  switch (quote.QuoteStatus) {
    case QuoteStatus.Accepted:
      return tile(RuvoColor.TILE_GREEN, 'Hired', quote.HiredDate, 'hired');
    case QuoteStatus.AwaitingAcceptance:
      return tile(RuvoColor.ORANGE, 'Selected', quote.SelectedDate, 'check');
    case QuoteStatus.HireCancelled:
      return tile(RuvoColor.GREY400, 'Hire cancelled', quote.AwardCanceledDate);
    case QuoteStatus.HireDeclined:
      return tile(RuvoColor.GREY400, 'Job declined', quote.AwardDeclinedDate);
    default:
      return {};
  }
}

export function prepareQuote(quote: ReceivedQuote): QuoteInfo {
  const kind = kinds[quote.ProposalType] as (typeof kinds)['Hourly'] | undefined;
  return {
    ...quote,
    ...getHiringTile(quote),
    ProposalTypeText: kind?.text ?? '',
    ProposalTypeValue: kind?.price(quote) ?? '',
    AllSkills: [...(quote.MatchedSkills ?? []), ...(quote.Skills ?? [])],
  };
}
