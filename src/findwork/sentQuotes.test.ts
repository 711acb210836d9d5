import {fakeServer, ok} from '@/testing/fakeServer';
import {QuotesService} from '@/api/QuotesService';
import {getQuoteStatusDescription} from './quoteStatus';

test.each([
  {
    why: 'an archived quote is named in the body of a DELETE',
    ask: () => QuotesService.archiveQuote(9),
    route: 'DELETE freelancer/quotes/archive',
    text: '[9]',
  },
  {
    why: 'so is a removed lead',
    ask: () => QuotesService.removeJobFromLeads(7),
    route: 'DELETE freelancer/jobs/removeJobFromLeads/',
    text: '[7]',
  },
  {why: 'accepting sends no body', ask: () => QuotesService.acceptJob(7), route: 'PUT freelancer/jobs/7/accept/'},
  {
    why: 'a query goes out as it was built',
    ask: () => QuotesService.getQuoteList('searchTerm=a%26b&sortType=2'),
    route: 'GET freelancer/quotes/filter?searchTerm=a%26b&sortType=2',
  },
])('$why', async ({ask, route, text = null}) => {
  const {requests} = fakeServer({[route]: ok()});
  await ask();
  expect(requests).toMatchObject([{route, text}]);
});

const noon = Date.UTC(2024, 0, 5, 17);
test.each([
  [{QuoteStatus: 3, DateAccepted: noon}, 'Hired on Jan 05, 2024. Job accepted.'],
  [{QuoteStatus: 3, DateAccepted: ''}, 'Job accepted.'],
  [{QuoteStatus: 4, QuoteSentDate: String(noon)}, 'Quote sent on Jan 05, 2024'],
  [{QuoteStatus: 17, QuoteDeclinedDate: noon}, 'Previously declined on Jan 05, 2024'],
  [{QuoteStatus: 7}, 'Previously declined'],
  [{QuoteStatus: 99}, undefined],
])('the status of %j', (quote, description) => {
  expect(getQuoteStatusDescription(quote).description).toBe(description);
});
