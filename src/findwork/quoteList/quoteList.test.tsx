import {fireEvent, screen} from '@testing-library/react-native';
import {fireEvent as fireAppEvent} from '@/foundation/platform/appEvents';
import {fakeServer, later, ok, refused} from '@/testing/fakeServer';
import {press, settle, showScreen} from '@/testing/showScreen';

const route = 'GET freelancer/quotes/filter';
const quote = (id: number, more: object = {}) => ({
  QuoteId: id,
  ProjectID: id + 100,
  ProjectTitle: `Job ${id}`,
  BidType: 1,
  BidAmount: 250,
  ProposalType: 1,
  ...more,
});
const list = (Results: object[], {type = 'negotiation', total = Results.length, submitters = [] as object[]} = {}) =>
  ok({
    Data: {
      Results,
      PageData: {LastResult: Results.length, TotalResults: total, SubmittedBys: submitters},
      Query: {QuotesFilterType: type},
    },
  });

function quoteServer(routes: Parameters<typeof fakeServer>[0]) {
  const {requests} = fakeServer(routes);
  const queries = () => requests.filter((one) => one.route.startsWith(route)).map((one) => one.route.split('?')[1]);
  return {queries};
}
async function pressAll(...texts: string[]) {
  for (const text of texts) await press(text);
}

test('the server chooses the first list, and paging on in that list’s order loses no quote', async () => {
  const {queries} = quoteServer({
    [`${route}?`]: list([quote(1), quote(3)], {type: 'all', total: 3}),
    [`${route}?sortType=2&quotesFilter=all`]: list([quote(1), quote(2)], {type: 'all', total: 3}),
    [`${route}?pagenumber=2&sortType=2&quotesFilter=all`]: list([quote(3)], {type: 'all'}),
  });
  await showScreen('Quotes');
  expect(screen.getByRole('tab', {name: /All Quotes/, selected: true})).toBeVisible();
  expect(screen.getByText('Quote Date (Newest First)')).toBeVisible();
  await settle(() => fireEvent(screen.getByTestId('ListRuvo'), 'endReached'));
  expect(screen.getAllByText(/^Job \d/)).toHaveLength(3);
  expect(queries().filter((query) => !query.includes('pagenumber'))).toHaveLength(2);
});

test('choices are kept by their codes when the server changes the list and its submitters', async () => {
  const [ann, bob] = [
    {Key: 'Ann', Value: 1},
    {Key: 'Bob', Value: 2},
  ];
  const two = [quote(1), quote(2)];
  const {queries} = quoteServer({
    [route]: ({route: sent}) =>
      list(two, {
        submitters: sent.includes('submittedBys') ? [ann] : [ann, bob],
        type: sent.includes('QuoteStatus') ? 'all' : 'negotiation',
      }),
  });
  await showScreen('Quotes');
  await pressAll('Response Date (Newest First)', 'Quote Date (Oldest First)');
  await pressAll('Submitted By', 'Bob', 'Apply Filters', 'Submitted By', 'Ann', 'Apply Filters');
  await pressAll('Quote Status', 'Priority', 'Apply Filters');
  await pressAll('Agreement Terms', 'Recurring', 'Fixed Price (Milestones)', 'Apply Filters');
  expect(queries().at(-1)).toBe('agreementTypes=4,1&QuoteStatus=9&submittedBys=2,1&sortType=3&quotesFilter=all');

  await press('All Quotes');
  await settle(() => fireEvent.changeText(screen.getByTestId('InputSearch'), ' R&D plan '));
  await settle(() => fireEvent(screen.getByTestId('InputSearch'), 'submitEditing'));
  expect(queries().at(-1)).toBe('sortType=2&searchTerm=R%26D%20plan&quotesFilter=all');
});

test('among priority quotes, a cleared flag removes the quote at once, and a refusal brings it back', async () => {
  const answer = later();
  quoteServer({
    [route]: list([quote(1, {IsPriority: true})]),
    'POST freelancer/quotes/unpriority': answer.promise,
  });
  await showScreen('Quotes');
  await pressAll('Quote Status', 'Priority', 'Apply Filters');
  await settle(() => fireEvent.press(screen.getByLabelText('Remove priority')));
  expect(screen.queryByText('Job 1')).toBeNull();
  await settle(() => answer.answer(refused('Not now')));
  expect(screen.getByText('Not now')).toBeVisible();
  expect(screen.getByLabelText('Remove priority')).toBeVisible();
});

test('an edited quote gets its new amount, also when its job is not the first hit', async () => {
  quoteServer({
    [`${route}?`]: list([quote(1), quote(2)]),
    [`${route}?searchTerm=102&quotesFilter=negotiation`]: list([quote(1, {BidAmount: 1}), quote(2, {BidAmount: 1850})]),
  });
  await showScreen('Quotes');
  await settle(() => fireAppEvent('OnQuoteUpdate', undefined, {JobId: '102'}));
  expect(screen.getByTestId('ViewQuote0')).toHaveTextContent(/\$250\.00/);
  expect(screen.getByTestId('ViewQuote1')).toHaveTextContent(/\$1,850\.00/);
});
