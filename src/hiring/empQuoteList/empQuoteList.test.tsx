import {fireEvent, screen} from '@testing-library/react-native';
import {fireEvent as fireAppEvent, registerEvent, removeEvent} from '@/foundation/platform/appEvents';
import {goBack, navigate, navigationRef} from '@/foundation/platform/navigation';
import {fakeServer, lost, ok} from '@/testing/fakeServer';
import {settle, showScreen} from '@/testing/showScreen';
import type {ReceivedQuote} from '@/api/records/jobs';

const quote = (QuoteId: number, ScreenName: string, more: Partial<ReceivedQuote> = {}) => ({
  QuoteId,
  RuvoId: QuoteId + 2000,
  ScreenName,
  ProposalType: 'FixedCost',
  QuoteAmount: 100,
  QuoteStatus: 4,
  EarningsAllTime: 0,
  ...more,
});
const quotes = (...Results: object[]) => ok({Data: {Results, PageData: {TopSkills: [], TopLocations: []}}});

const lookUps = {
  'GET jobs/1/details': ok({Data: {JobId: 1, JobTitle: 'Logo'}}),
  'GET whatsapp/getwhatsappconnectstatus': ok({Data: {}}),
  'GET accounts/getbannedcountrylist': ok([]),
  'GET employer/jobs/1/quotes/filter/?QuoteType=Archived': quotes(quote(9, 'Noor')),
};
const route = 'GET employer/jobs/1/quotes/filter/';
const jobInfo = {ProjectID: 1, Title: 'Logo', TotalQuotes: 2};
const names = () => ['Aiko', 'Tomás', 'Lena'].filter((name) => screen.queryByText(name));

test.each([
  ['an archived quote', 'fetchQuoteList', {forArchive: true, isArchived: true, quoteId: 1}, ['Tomás'], 2, 0],
  ['a quote brought back', 'fetchQuoteList', {forArchive: true, isArchived: false}, ['Aiko', 'Tomás'], 0, 0],
  ['a hire', 'fetchQuoteList', undefined, ['Aiko', 'Tomás', 'Lena'], 1, 1],
  ['a push for this job', 'OnQuoteUpdates', {JobId: '1', NoOfQuotes: '1'}, ['Aiko', 'Tomás', 'Lena'], 1, 1],
  ['a push for another job', 'OnQuoteUpdates', {JobId: '7', NoOfQuotes: '1'}, ['Aiko', 'Tomás'], 1, 0],
] as const)('the list follows %s', async (_, event, change, shown, archived, asked) => {
  const first = [quote(1, 'Aiko'), quote(2, 'Tomás')];
  const {requests} = fakeServer({...lookUps, [route]: [quotes(...first), quotes(...first, quote(3, 'Lena'))]});
  await showScreen('EmpQuoteList', {jobInfo});
  const before = requests.length;
  let answer;
  await settle(() => (answer = fireAppEvent(event, 'QuoteList', change)));
  expect(names()).toEqual(shown);
  expect(screen.getByText(`Archive (${archived})`)).toBeVisible();
  expect(requests).toHaveLength(before + asked);
  // True suppresses the system notification.
  expect(answer).toBe(event === 'OnQuoteUpdates' && asked ? true : undefined);
});

test('a new quote opens with its latest price, and the job loses its dot', async () => {
  fakeServer({
    ...lookUps,
    'GET freelancer/quotedetails/1': ok({}),
    'GET search/common/service/aboutus/2001': ok({Data: {}}),
    'GET search/common/account/reviews/2001': ok({Data: {}}),
    [route]: [quotes(quote(1, 'Aiko', {IsNew: true})), quotes(quote(1, 'Aiko', {IsNew: true, QuoteAmount: 250}))],
  });
  await showScreen('EmpQuoteList', {jobInfo});
  await settle(() => fireAppEvent('fetchQuoteList'));
  expect(screen.getByText('$250.00')).toBeVisible();
  const listener = jest.fn();
  registerEvent('LoadHireJobs', 'test', listener);
  await settle(() => fireEvent.press(screen.getByText('Aiko')));
  removeEvent('LoadHireJobs', 'test');
  expect(listener).toHaveBeenCalledWith({isReplace: true, jobId: 1, replaceObj: {NewQuotes: 0}});
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'QuoteDetails',
    params: {quoteInfo: {QuoteAmount: 250}},
  });
});

test('after a hire or its cancelling whose answer was lost, no screen shows the old state', async () => {
  const aiko = (QuoteStatus: number) => quotes(quote(1, 'Aiko', {QuoteStatus, ProposalType: 'PlaceHolder'}));
  fakeServer({
    ...lookUps,
    'GET freelancer/quotedetails/1': ok({}),
    'GET search/common/service/aboutus/2001': ok({Data: {}}),
    'GET search/common/account/reviews/2001': ok({Data: {}}),
    'POST employer/jobs/award': lost,
    'POST employer/jobs/quotes/1/cancelaward/1': lost,
    [route]: [aiko(4), aiko(5), lost, aiko(15)],
  });
  const tap = (testID: string) => settle(() => fireEvent.press(screen.getByTestId(testID)));
  await showScreen('EmpQuoteList', {jobInfo});
  await settle(() => fireEvent.press(screen.getByText('Aiko')));
  await tap('ActionHire');
  await tap('ActionHFHire');
  await tap('ActionHFCancel');
  await tap('ActionCancelHire');
  await tap('ActionCHConfirm');
  await tap('ActionCHCancel');
  await settle(goBack);
  expect(names()).toEqual([]);
  await tap('ActionTryAgain');
  expect(screen.getByText(/^Hire cancelled/)).toBeVisible();
});

test('a notification leads from the quotes of one job to those of another, with its title', async () => {
  fakeServer({
    ...lookUps,
    [route]: quotes(quote(1, 'Aiko')),
    'GET employer/jobs/2/quotes/filter/': quotes(quote(3, 'Lena')),
    'GET jobs/2/details': ok({Data: {JobId: 2, JobTitle: 'Shop sign'}}),
  });
  await showScreen('EmpQuoteList', {jobInfo});
  await settle(() => navigate('EmpQuoteList', {jobInfo: {ProjectID: 2}}));
  expect(names()).toEqual(['Lena']);
  expect(screen.getByText('Shop sign')).toBeVisible();
});

test.each([
  [{Data: {Results: null, PageData: null}}, 'ViewNoQuotes'],
  [{}, 'ViewLoadFailed'],
  [false, 'ViewLoadFailed'],
])('the body %j shows %s', async (body, view) => {
  fakeServer({...lookUps, [route]: ok(body)});
  await showScreen('EmpQuoteList', {jobInfo});
  expect(screen.getByTestId(view)).toBeVisible();
});

test('new quotes are announced while the list is scrolled down, not once it has restarted at the top', async () => {
  fakeServer({...lookUps, [route]: quotes(quote(1, 'Aiko'))});
  await showScreen('EmpQuoteList', {jobInfo});
  const hear = () => settle(() => fireAppEvent('OnQuoteUpdates', 'QuoteList', {JobId: '1', NoOfQuotes: '2'}));
  const nativeEvent = {contentOffset: {y: 900}};
  await settle(() => fireEvent(screen.getByTestId('ListRuvo'), 'momentumScrollEnd', {nativeEvent}));
  await hear();
  expect(screen.getByText('2 New Quotes')).toBeVisible();
  await settle(() => fireEvent.press(screen.getByTestId('TabArchived')));
  await hear();
  expect(screen.queryByText('2 New Quotes')).toBeNull();
});

test('the filters stay while the quotes of a job known only by its id are re-sorted', async () => {
  const PageData = {TopSkills: [], TopLocations: [{Id: 5, Key: 'Oslo', Count: 2}]};
  const first = ok({Data: {Results: [quote(1, 'Aiko'), quote(2, 'Tomás')], PageData}});
  fakeServer({...lookUps, [route]: [first, new Promise(() => {})]});
  await showScreen('EmpQuoteList', {jobInfo: {ProjectID: 1}});
  await settle(() => fireEvent.press(screen.getByTestId('ActionSort')));
  await settle(() => fireEvent.press(screen.getByText('Oldest')));
  expect(names()).toEqual([]);
  expect(screen.getByTestId('ActionQuoteType')).toBeVisible();
});
