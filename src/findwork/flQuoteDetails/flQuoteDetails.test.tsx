import {fireEvent, screen} from '@testing-library/react-native';
import {hasUnsavedWork} from '@/foundation/overlays/unsavedWork';
import {fireEvent as fireAppEvent, registerEvent, removeEvent} from '@/foundation/platform/appEvents';
import {goBack, isScreenOpen, navigate, navigationRef} from '@/foundation/platform/navigation';
import {settings} from '@/foundation/platform/settings';
import {setUser} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {fakeServer, later, lost, ok, refused} from '@/testing/fakeServer';
import {press, pressTwice, settle, showScreen, type} from '@/testing/showScreen';

const never = later().promise;

async function showQuote(quote: object, routes: Parameters<typeof fakeServer>[0] = {}, params: object = {}) {
  const server = fakeServer({
    'GET freelancer/quotedetails/5': ok({AgreementType: 'placeholder_bid', IsPriorityQuote: true}),
    'GET search/common/quotes/5/notes/': ok({Data: null}),
    'GET employer/details/3/1/5': ok({CompanyID: 3, ScreenName: 'Acme'}),
    ...routes,
  });
  const quoteInfo = {QuoteId: 5, ProjectID: 9, CompanyID: 3, ProjectTitle: 'Logo', ...quote};
  await showScreen('FLQuoteDetails', {quoteInfo, ...params});
  return server;
}
const buttons = () =>
  ['Message', 'Decline', 'Accept', 'EditQuote', 'EnterWorkRoom'].filter((id) => screen.queryByTestId(`Action${id}`));

beforeEach(() => void store.dispatch(setUser({RuvoID: 7} as never)));

test.each([
  [{QuoteStatus: 1, IsMessagingAvailable: true}, ['Message', 'EditQuote']],
  [{QuoteStatus: 4}, ['EditQuote']],
  [{QuoteStatus: 15}, ['Message']],
  [{QuoteStatus: 20, IsMessagingAvailable: true}, []],
  [{QuoteStatus: 21}, ['Message', 'EnterWorkRoom']],
])('%j offers %j', async (quote, offered) => {
  await showQuote(quote);
  expect(buttons()).toEqual(offered);
});

test('a locked account cannot edit its quote', async () => {
  store.dispatch(setUser({RuvoID: 7, IsAccountLocked: true} as never));
  await showQuote({QuoteStatus: 4});
  expect(screen.getByTestId('ActionEditQuote')).toBeDisabled();
});

test('an accept is sent once and excludes declining; the hired state outlasts a reload of the terms', async () => {
  const answer = later();
  const {requests} = await showQuote({QuoteStatus: 5}, {'PUT freelancer/jobs/9/accept/': answer.promise});
  await press('Accept');
  await pressTwice(screen.getByText('Yes, Accept'));
  expect(screen.getByTestId('ActionDecline')).toBeDisabled();
  await settle(() => answer.answer(ok()));
  expect(requests.filter(({route}) => route.startsWith('PUT'))).toHaveLength(1);
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'WorkRoom',
    params: {workRoomURl: expect.stringMatching(/\/workroom\/9\/agreement\/create$/)},
  });

  await settle(goBack);
  await settle(() => fireAppEvent('OnQuoteUpdate', undefined, {JobId: 9}));
  expect(screen.getByText(/^Hired on .+\. Job accepted\.$/)).toBeVisible();
  expect(buttons()).toEqual(['Message', 'EnterWorkRoom']);
});

test('a hire that the job above it brings to light can be accepted here', async () => {
  const job = {JobId: 9, JobTitle: 'Logo', QuoteId: 5, QuoteStatus: 5, AppliedDate: '1', HiredDate: '2'};
  await showQuote(
    {QuoteStatus: 4},
    {
      'GET jobs/9/details': ok({Data: job}),
      'GET jobs/9/qna/all/': ok({Data: {}}),
      'GET profile/GetFLProfileDetails/7': ok({Data: {}}),
    },
  );
  expect(buttons()).toEqual(['EditQuote']);
  await settle(() => navigate('ViewJobDetails', {ProjectID: 9, CompanyID: 3}));
  await settle(goBack);
  expect(screen.getByText('Hiring confirmed. Awaiting acceptance.')).toBeVisible();
  expect(buttons()).toEqual(['Message', 'Decline', 'Accept']);
});

test('after an accept whose answer was lost, the lists reload and the quote shows how it stands', async () => {
  const reload = jest.fn();
  registerEvent('fetchFLQuotes', 'test', reload);
  await showQuote(
    {QuoteStatus: 5},
    {
      'PUT freelancer/jobs/9/accept/': [refused('Not now'), lost],
      'GET freelancer/quotes/filter': ok({Data: {Results: [null, {QuoteId: 5, QuoteStatus: 3}]}}),
    },
  );
  await press('Accept');
  await press('Yes, Accept');
  expect(reload).not.toHaveBeenCalled();
  await press('Accept');
  await press('Yes, Accept');
  removeEvent('fetchFLQuotes', 'test');
  expect(reload).toHaveBeenCalledTimes(1);
  expect(screen.getByText('No answer from Ruvo. Check your connection.')).toBeVisible();
  expect(screen.getByText('Job accepted.')).toBeVisible();
  expect(buttons()).toEqual(['Message', 'EnterWorkRoom']);
});

test('a late answer about the status does not undo an accept that has succeeded meanwhile', async () => {
  const status = later();
  await showQuote(
    {QuoteStatus: 5},
    {'PUT freelancer/jobs/9/accept/': [lost, ok()], 'GET freelancer/quotes/filter': status.promise},
  );
  await press('Accept');
  await press('Yes, Accept');
  await press('Accept');
  await press('Yes, Accept');
  await settle(goBack);
  await settle(() => status.answer(ok({Data: {Results: [{QuoteId: 5, QuoteStatus: 5}]}})));
  expect(buttons()).toEqual(['Message', 'EnterWorkRoom']);
});

test('a decline closes this screen, not one that has opened above it meanwhile', async () => {
  const answer = later();
  await showQuote({QuoteStatus: 5}, {'PUT freelancer/jobs/9/decline/': answer.promise});
  const {key} = navigationRef.getCurrentRoute()!;
  await press('Decline');
  await press('Yes, Decline');
  await settle(() => navigate('WebViewScreen', {url: settings.BASE}));
  await settle(() => answer.answer(ok()));
  expect(isScreenOpen(key)).toBe(false);
  expect(navigationRef.getCurrentRoute()?.name).toBe('WebViewScreen');
});

test('a message that costs bids needs a yes, and opens without the employer’s record', async () => {
  const thread = {CanSendProjectMessage: true, BidsAvailable: true, MembershipType: 2, ChargableMessageString: 'Sure?'};
  await showQuote(
    {QuoteStatus: 4, IsMessagingAvailable: true},
    {
      'GET employer/details/3/1/5': refused('Gone'),
      'GET employer/jobs/9/messages/freelancer/7/-1': ok({Data: thread}),
      'GET files/getgroupid': never,
    },
  );
  await press('Message');
  expect(screen.getByText('Send Message for 5 Bids?')).toBeVisible();
  await press('Cancel');
  expect(navigationRef.getCurrentRoute()?.name).toBe('FLQuoteDetails');
  await press('Message');
  await press('Continue');
  expect(navigationRef.getCurrentRoute()).toMatchObject({name: 'MessageThread', params: {JobId: 9, SenderId: 3}});
});

test('a `null` among the applicants is left out', async () => {
  await showQuote(
    {},
    {
      'GET freelancer/quotedetails/5': ok({NumQuotes: 2}),
      'GET jobs/applications/9': ok({Data: [null, {ScreenName: 'Ann'}]}),
    },
  );
  await press('2 Quotes');
  expect(screen.getByText('Ann')).toBeVisible();
});

test('a refused note stays in its box, also while another tab shows; a saved one joins the list', async () => {
  const {requests} = await showQuote(
    {},
    {'POST search/common/quotes/note/add/': [refused('Try later'), ok({Data: {DatePosted: 1, Note: 'Call Ann'}})]},
  );
  await press('My Notes (0)');
  await type('Add a Note', ' Call Ann\n');
  await press('Add Note');
  expect(screen.getByText('Try later')).toBeVisible();
  await press('Details');
  expect(hasUnsavedWork()).toBe(true);
  await press('My Notes (0)');
  await press('Add Note');
  expect(requests.at(-1)?.body).toEqual({quoteid: 5, note: 'Call Ann'});
  expect(screen.getByTestId('ViewNote')).toHaveTextContent(/Call Ann/);
  expect(screen.getByText('My Notes (1)')).toBeVisible();
  expect(screen.getByTestId('ActionAddNote')).toBeDisabled();
});

test.each([
  {presses: 1, events: [[{quoteId: 5, priorityQuoteFilterApplied: true}]]},
  {presses: 2, events: []},
])('under the priority filter, the list hears of $presses presses on closing', async ({presses, events}) => {
  const routes = {'POST freelancer/quotes/priority': ok(), 'POST freelancer/quotes/unpriority': ok()};
  await showQuote({}, routes, {priorityQuoteFilterApplied: true});
  const listener = jest.fn();
  registerEvent('updatePriorityQuote', 'test', listener);
  for (let i = 0; i < presses; i++) await settle(() => fireEvent.press(screen.getByTestId('ActionPriority')));
  expect(listener).not.toHaveBeenCalled();
  await settle(goBack);
  removeEvent('updatePriorityQuote', 'test');
  expect(listener.mock.calls).toEqual(events);
});

test('the job’s sheet loads once, says why its Q&A is closed and names the tax form', async () => {
  const job = {JobId: 9, JobTitle: 'Logo', W9RequiredText: 'W9', Budget: {BudgetType: 2, MinRate: 0, MaxRate: 45}};
  const {requests} = await showQuote(
    {},
    {
      'GET jobs/9/details': [refused('Busy'), ok({Data: job})],
      'GET jobs/9/qna/all/': ok({Data: {ProjectMessages: null, QuestionBlockedReason: '<p>Closed\n  for now</p>'}}),
    },
  );
  const open = () => settle(() => fireEvent.press(screen.getByTestId('ActionQuoteJob')));
  await open();
  expect(screen.getByText('Busy')).toBeVisible();
  await open();
  for (const text of ['Closed for now', 'No rate specified', 'W9 required'])
    expect(screen.getByText(text)).toBeVisible();
  await open();
  expect(requests.filter(({route}) => route === 'GET jobs/9/details')).toHaveLength(2);
});
