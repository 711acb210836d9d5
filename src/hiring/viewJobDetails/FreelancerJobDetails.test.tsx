/*
 * Runs the job screen as a freelancer against a fake server, with app events standing in for
 * notifications. Most of the cases concern timing: answers held back with later() are released
 * after other things have happened, to show that stale data is dropped and nothing is announced
 * too early. Routes given an array answer successive requests in order, which is how a test tells
 * a first load from a reload. The user, the event listeners and the navigation are shared with the
 * app's own code.
 */
import {fireEvent, screen} from '@testing-library/react-native';
import {
  fireEvent as fireAppEvent,
  getEventRegistered,
  registerEvent,
  removeEvent,
} from '@/foundation/platform/appEvents';
import {navigate, navigationRef} from '@/foundation/platform/navigation';
import {fakeServer, later, ok, refused} from '@/testing/fakeServer';
import {settle, showScreen} from '@/testing/showScreen';
import {setUser, setUserDetail} from '@/shell/store/slices';
import {store} from '@/shell/store/store';

const press = (testID: string) => settle(() => fireEvent.press(screen.getByTestId(testID)));
const noBoard = ok({Data: {ProjectMessages: []}});

/**
 * By default the job is open and three bids are left, so a quote can be sent. `more` is spread
 * last and can override any of this, also with null.
 */
const details = (JobId: number, CompanyId: number, more: object = {}) =>
  ok({
    Data: {
      JobId,
      CompanyId,
      JobTitle: `Job ${JobId}`,
      IsOpen: true,
      NumQuotes: 0,
      FreelancerAvailableBids: 3,
      Budget: {BudgetType: 0},
      Skills: [],
      ...more,
    },
  });
/**
 * Unlike the job details, the employer's fields are at the top of the body, not under Data.
 */
const employer = (CompanyID: number) =>
  ok({CompanyID, DisplayName: `Company ${CompanyID}`, ScreenIcon: '', Country: 'Canada'});

/**
 * Spread first into the routes of each test, so that a later entry with the same key replaces it.
 */
const person = {
  'GET profile/GetFLProfileDetails/7': ok({Data: {IDVStatus: true}}),
  'GET employer/details/1/1/5': employer(1),
  'GET employer/details/2/1/5': employer(2),
  'GET jobs/11/qna/all/': noBoard,
  'GET jobs/12/qna/all/': noBoard,
};

// Id 7 matches the profile route above. The email and country matter too: without them the user
// counts as still loading, and no place restriction would show for a job in Texas.
beforeEach(() => {
  store.dispatch(setUser({RuvoID: 7} as never));
  store.dispatch(setUserDetail({Email: 'a@b.ca', Country: {Value: 'Canada'}} as never));
});

test('nothing of one job stays when a notification brings another', async () => {
  // Holds back the second answer for job 11 until the screen has moved on to job 12.
  const late = later();
  // Gives job 11 a status line and a "why" button, two things that job 12 must not inherit.
  const inTexas = {LocationOption: 1, Locations: [{Key: 'Texas'}], IsFreelancerInvited: true};
  fakeServer({
    ...person,
    'GET jobs/11/details': [details(11, 1, inTexas), late.promise],
    'GET jobs/12/details': details(12, 2),
  });
  await showScreen('ViewJobDetails', {ProjectID: 11, CompanyID: 1});
  expect(screen.getByText('Company 1')).toBeVisible();
  expect(screen.getByTestId('TextJDStatus')).toBeVisible();
  expect(screen.getByTestId('ActionJDWhy')).toBeVisible();

  // Starts a reload of job 11, which stays unanswered while the next line swaps the job on the
  // open screen.
  await settle(() => fireAppEvent('OnJobDetails', undefined, {JobId: '11'}));
  await settle(() => navigate('ViewJobDetails', {ProjectID: 12, CompanyID: 2}));
  // The old answer arrives last. If it were accepted, the title would go back to "Job 11".
  await settle(() => late.answer(details(11, 1, inTexas)));
  expect(screen.getByTestId('TextJDTitle')).toHaveTextContent('Job 12');
  expect(screen.getByText('Company 2')).toBeVisible();
  expect(screen.queryByTestId('TextJDStatus')).toBeNull();
  expect(screen.queryByTestId('ActionJDWhy')).toBeNull();
});

test('a similar job shows its own employer', async () => {
  // The list entry names no company, so the employer has to come from the details of job 12.
  const SimilarProjects = [{ProjectID: 12, ProjectName: 'Icons', DatePosted: 1700000000, Budget: {BudgetType: 0}}];
  fakeServer({
    ...person,
    'GET jobs/11/details': details(11, 1, {SimilarProjects}),
    'GET jobs/12/details': details(12, 2),
  });
  await showScreen('ViewJobDetails', {ProjectID: 11, CompanyID: 1});
  await press('ActionJDSimilar');
  expect(screen.getByText('Company 2')).toBeVisible();
});

test('a job is reloaded by an event with its id, whatever its type', async () => {
  // The second answer has an AppliedDate, so "View Quote" appears only if the job was really
  // requested again.
  const {requests} = fakeServer({
    ...person,
    'GET jobs/11/details': [details(11, 1), details(11, 1, {AppliedDate: '1700000000000'})],
  });
  await showScreen('ViewJobDetails', {ProjectID: 11, CompanyID: 1});
  const before = requests.length;
  // An event about job 12 must not cause a request while job 11 is shown. The next event carries
  // the id as the string '11', although the screen was opened with a number.
  await settle(() => fireAppEvent('OnQuoteUpdate', undefined, {JobId: 12}));
  expect(requests).toHaveLength(before);
  // A return value would suppress the system notification.
  await settle(() => expect(getEventRegistered('OnJobDetails', 'ViewJobDetails')!({JobId: '11'})).toBeUndefined());
  expect(screen.getByText('View Quote')).toBeVisible();
});

test('questions count from the last answer of the employer until the user has read them', async () => {
  // The employer is company 1. Its last message is the second of the four, so the two after it,
  // from 5 and 6, are counted.
  const ProjectMessages = [5, 1, 5, 6].map((SenderId) => ({SenderId}));
  const reply = later();
  fakeServer({
    ...person,
    'GET jobs/11/details': reply.promise,
    'GET jobs/11/qna/all/': ok({Data: {ProjectMessages}}),
  });
  await showScreen('ViewJobDetails', {ProjectID: 11, CompanyID: 1});
  // The questions have arrived before the job here, so the count must also come out right in that
  // order.
  await settle(() => reply.answer(details(11, 1)));
  expect(screen.getByTestId('ActionJDQnA')).toHaveTextContent(/2/);
  await settle(() => fireAppEvent('UpdateMessageList'));
  expect(screen.getByTestId('ActionJDQnA')).not.toHaveTextContent(/2/);
});

test('the watch list tells what the server said, and takes one press at a time', async () => {
  const listener = jest.fn();
  // The listener records what other screens would be told about the watch list.
  registerEvent('updateJobItem', 'test', listener);
  const reply = later();
  const {requests} = fakeServer({
    ...person,
    'GET jobs/11/details': details(11, 1),
    'POST freelancer/jobs/addToWatchlist/': [refused('The list is full'), reply.promise],
  });
  await showScreen('ViewJobDetails', {ProjectID: 11, CompanyID: 1});
  // A function, because the pressed state has to be read from the screen again after each change.
  const star = () => screen.getByTestId('ActionJDWatchList').props['aria-pressed'];
  await press('ActionJDWatchList');
  expect(screen.getByTestId('TextSnackBar')).toHaveTextContent('The list is full');
  // A refusal leaves the star off and tells the listeners nothing.
  expect([star(), listener.mock.calls]).toEqual([false, []]);

  const before = requests.length;
  await press('ActionJDWatchList');
  // The second press comes while the first is unanswered, and must not send a request of its own.
  await press('ActionJDWatchList');
  expect(requests).toHaveLength(before + 1);
  expect(screen.queryByText(/successfully/)).toBeNull();
  await settle(() => reply.answer(ok()));
  expect(screen.getByTestId('TextSnackBar')).toHaveTextContent("Job was successfully added to 'Watchlist'");
  // The listener was called once in all, with the new state, after the server had agreed.
  expect([star(), listener.mock.calls]).toEqual([true, [[{jobId: 11, isAddedToWatchList: true}]]]);
  // Listeners are kept outside the screen, so this one would outlast the test.
  removeEvent('updateJobItem', 'test');
});

// None of the rows has bids left. That stops an ordinary quote with a message, but neither
// answering an open invitation (JobStatus 8) nor opening a quote already sent.
test.each([
  ['without bids', {FreelancerAvailableBids: 0}, 'You require additional bids to send a quote'],
  ['invited without bids', {FreelancerAvailableBids: 0, IsFreelancerInvited: true, JobStatus: 8}, 'SendQuote'],
  ['with a quote', {FreelancerAvailableBids: 0, AppliedDate: '1700000000000', QuoteId: 4}, 'FLQuoteDetails'],
])('the button for a freelancer %s', async (_, job, result) => {
  // The quote's details are never answered; the test needs the route that opens, not its content.
  const quote = {'GET freelancer/quotedetails/4': later().promise, 'GET search/common/quotes/4/notes/': ok({Data: []})};
  fakeServer({...person, ...quote, 'GET jobs/11/details': details(11, 1, job)});
  await showScreen('ViewJobDetails', {ProjectID: 11, CompanyID: 1});
  await press('ActionJDPrimary');
  expect([navigationRef.getCurrentRoute()?.name, screen.queryByTestId('TextSnackBar')?.props.children]).toContain(
    result,
  );
});

// Three ways to fail: an error answer, a success without a job, and a job with a string where a
// list of attachments belongs.
test.each([
  ['refused', refused('Please try later'), 'Please try later'],
  ['deleted', ok({Data: null}), 'This job is not available anymore.'],
  ['misshapen', details(11, 1, {Attachments: 'none'}), 'Something went wrong'],
])('a %s job shows the failure view, and "Try again" also brings its employer', async (_, reply, reason) => {
  // The employer's first request is refused as well, so "Company 1" can appear only if "Try again"
  // repeats that request along with the job's.
  fakeServer({
    ...person,
    'GET jobs/11/details': [reply, details(11, 1)],
    'GET employer/details/1/1/5': [refused('Please try later'), employer(1)],
  });
  await showScreen('ViewJobDetails', {ProjectID: 11, CompanyID: 1});
  expect(screen.getByTestId('ErrorLoadFailed')).toHaveTextContent(reason);
  await press('ActionTryAgain');
  expect(screen.getByTestId('TextJDTitle')).toHaveTextContent('Job 11');
  expect(screen.getByText('Company 1')).toBeVisible();
});

test('a job renders with null for everything that can be absent', async () => {
  const absent = ['Skills', 'Budget', 'Attachments', 'Locations', 'TimeZones', 'SimilarProjects', 'JobDescriptionHtml'];
  // Turns the names into {Skills: null, Budget: null, ...}, which overrides the defaults in
  // details().
  fakeServer({
    ...person,
    'GET jobs/11/details': details(11, 1, Object.fromEntries(absent.map((field) => [field, null]))),
    'GET jobs/11/qna/all/': ok({Data: {ProjectMessages: null}}),
    'GET employer/details/1/1/5': ok({CompanyID: 1, DisplayName: 'Company 1', ScreenIcon: null, Feedbacks: null}),
  });
  await showScreen('ViewJobDetails', {ProjectID: 11, CompanyID: 1});
  expect(screen.getByText('Anywhere')).toBeVisible();
  expect(screen.getByText('Company 1')).toBeVisible();
});

test('a freelancer from outside the wanted country can open the quote once hired', async () => {
  const inTexas = {LocationOption: 1, Locations: [{Key: 'Texas'}]};
  // A hire still has the location that shuts this user out; the added dates and quote must
  // outweigh it.
  const hired = {...inTexas, AppliedDate: '1700000000000', HiredDate: '1700000000000', QuoteStatus: 5, QuoteId: 4};
  fakeServer({...person, 'GET jobs/11/details': [details(11, 1, inTexas), details(11, 1, hired)]});
  await showScreen('ViewJobDetails', {ProjectID: 11, CompanyID: 1});
  expect(screen.getByTestId('ActionJDWhy')).toBeVisible();

  // Reloads the job, which now comes back as hired.
  await settle(() => fireAppEvent('OnJobDetails', undefined, {JobId: '11'}));
  expect(screen.queryByTestId('ActionJDWhy')).toBeNull();
  expect(screen.getByText('View Quote')).toBeEnabled();
});

test.each([true, false])('a late Q&A does not push the page down (open for questions: %s)', async (isOpen) => {
  const board = later();
  fakeServer({
    ...person,
    'GET jobs/11/details': details(11, 1, {CanSendProjectMessage: isOpen}),
    'GET jobs/11/qna/all/': board.promise,
  });
  // Gives the Q&A button first and the title second, as two booleans.
  const shown = () => ['ActionJDQnA', 'TextJDTitle'].map((testID) => !!screen.queryByTestId(testID));
  await showScreen('ViewJobDetails', {ProjectID: 11, CompanyID: 1});
  // If questions are allowed, the button is certain and the page can show at once. If not, the
  // button depends on whether there are messages, so the whole page waits: [false, false].
  expect(shown()).toEqual([isOpen, isOpen]);
  // One message is enough to show the button, even on a job closed for questions.
  await settle(() => board.answer(ok({Data: {ProjectMessages: [{SenderId: 5}]}})));
  expect(shown()).toEqual([true, true]);
});

test('an invitation is not declined by a 200 with a false body', async () => {
  fakeServer({
    ...person,
    'GET jobs/11/details': details(11, 1, {IsFreelancerInvited: true, JobStatus: 8}),
    'POST freelancer/jobs/11/messages/send': ok(false),
  });
  await showScreen('ViewJobDetails', {ProjectID: 11, CompanyID: 1});
  await press('ActionJDSecondary');
  await settle(() => fireEvent.changeText(screen.getByTestId('InputDIReason'), 'Away until March'));
  await press('ActionDIDecline');
  expect(screen.getByTestId('TextSnackBar')).toHaveTextContent('Something went wrong');
  // The sheet must still be open with its text, so that the user can try again without retyping.
  expect(screen.getByTestId('InputDIReason')).toHaveDisplayValue('Away until March');
});
