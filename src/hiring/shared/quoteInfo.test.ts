import type {ReceivedQuote} from '@/api/records/jobs';
import {prepareQuote} from './quoteInfo';

const noon = Date.UTC(2024, 0, 5, 17);

test.each<[Partial<ReceivedQuote>, string, string]>([
  [{ProposalType: 'FixedCost', QuoteAmount: 1500}, 'Fixed Price', '$1,500.00'],
  [{ProposalType: 'RecurringPayment', QuoteAmount: 99.5}, 'Recurring', '$99.50'],
  [{ProposalType: 'Hourly', QuoteRate: 25}, 'Hourly', '$25/hr'],
  [{ProposalType: 'Hourly', QuoteRate: 32.5}, 'Hourly', '$32.50/hr'],
  [{ProposalType: 'CustomContract'}, 'Task Based', 'Billed Per Task'],
  [{ProposalType: 'PlaceHolder', QuoteAmount: 10}, 'Placeholder Bid', ''],
  [{ProposalType: 'Barter' as 'Hourly'}, '', ''],
])('the price of %j', (quote, text, price) => {
  expect(prepareQuote(quote as ReceivedQuote)).toMatchObject({ProposalTypeText: text, ProposalTypeValue: price});
});

test.each<[Partial<ReceivedQuote>, string | undefined]>([
  [{QuoteStatus: 3, HiredDate: noon}, 'Hired Jan 05, 2024'],
  [{QuoteStatus: 5, SelectedDate: noon}, 'Selected Jan 05, 2024'],
  [{QuoteStatus: 15, SelectedDate: 1, AwardCanceledDate: noon}, 'Hire cancelled Jan 05, 2024'],
  [{QuoteStatus: 17, AwardDeclinedDate: noon}, 'Job declined Jan 05, 2024'],
  [{QuoteStatus: 4, HiredDate: noon}, undefined],
])('the hiring state of %j', (quote, text) => {
  expect(prepareQuote(quote as ReceivedQuote).DateText).toBe(text);
});
