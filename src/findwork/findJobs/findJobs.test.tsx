import {fireEvent, screen} from '@testing-library/react-native';
import {Base64} from 'js-base64';
import {fireEvent as fireAppEvent} from '@/foundation/platform/appEvents';
import {fakeServer, later, ok, refused} from '@/testing/fakeServer';
import {press, settle, showScreen} from '@/testing/showScreen';

const job = (ProjectID: number, more: object = {}) => ({ProjectID, Title: `Job ${ProjectID}`, ...more});
const found = (...Results: object[]) => ok({Data: {Results}});
const suggested = (...keys: string[]) => ok({Data: keys.map((Key) => ({Key, Value: Key.toLowerCase()}))});

/** `paths` lists the search paths that were requested. */
function searchServer(routes: Parameters<typeof fakeServer>[0] = {}) {
  const two = found(job(1), job(2));
  const {requests} = fakeServer({'GET search/job': two, 'GET search/job/leads': two, ...routes});
  const paths = () =>
    requests
      .filter(({route}) => route.startsWith('GET search/job'))
      .map(({route}) => Base64.decode(decodeURIComponent(route.split('query=')[1])));
  return {paths};
}

const box = () => screen.getByTestId('InputSearch');
async function search(text: string) {
  await settle(() => fireEvent.changeText(box(), text));
  await settle(() => fireEvent(box(), 'submitEditing'));
}
async function pressAll(...texts: string[]) {
  for (const text of texts) await press(text);
}

test('chips, text and order make up the path; a sort order goes with its payment term, and all go with the list', async () => {
  const {paths} = searchServer({'GET search/services/suggestedskills': suggested()});
  await showScreen('FindWork');
  await pressAll('More Filters', 'Not Viewed', 'Minimum $5,000', 'Featured Jobs', 'Apply Filters');
  expect(screen.getByLabelText('More Filters, 2')).toBeVisible();
  await pressAll('Payment Term', 'Hourly', 'Apply Filters', 'Newest', 'Hourly Rate - Lowest First');
  await search(' UI/UX ');
  const more = '/minspend/5000/show/notviewed/show/featured';
  expect(paths().at(-1)).toBe(`/d/jobs/bud/hrly${more}/skill/UI%252fUX/srt/ratelow/`);

  await pressAll('Payment Term', 'Fixed Price', 'Apply Filters');
  expect(paths().at(-1)).toBe(`/d/jobs/bud/fixed${more}/skill/UI%252fUX/`);

  await pressAll('Invitations', 'Newest', 'Invited Jobs - Latest First');
  expect(paths().at(-1)).toBe('/d/jobs/srt/invitation/leadType/invited/');
  expect(box().props.value).toBe('');
  expect(screen.queryByText('Skill')).toBeNull();
});

test('only the newest text gets suggestions, and none does once it was submitted', async () => {
  const [slow, tooLate] = [later(), later()];
  const {paths} = searchServer({
    'GET search/services/suggestedskills?query=des': slow.promise,
    'GET search/services/suggestedskills?query=design': suggested('Logo Design'),
    'GET search/services/suggestedskills?query=tax': tooLate.promise,
  });
  await showScreen('FindWork');
  await settle(() => fireEvent.changeText(box(), 'des'));
  await settle(() => fireEvent.changeText(box(), 'design'));
  await settle(() => slow.answer(suggested('Desk Research')));
  expect(screen.queryByText('Desk Research')).toBeNull();

  await press('Logo Design');
  expect(box().props.value).toBe('Logo Design');
  await search('tax');
  await settle(() => tooLate.answer(suggested('Sales Tax')));
  expect(screen.queryByText('Sales Tax')).toBeNull();

  await search('tax');
  await search('$$');
  expect(screen.getByText('Invalid search term. Please try again.')).toBeVisible();
  expect(paths()).toEqual(['/d/jobs/', '/d/jobs/skill/logo-design/', '/d/jobs/skill/tax/']);
});

test('a redirect chooses the category; another one to the same category fails instead of looping', async () => {
  const redirect = refused('/d/jobs/c/legal/', 301);
  const {paths} = searchServer({
    'GET search/job': [found(job(1)), redirect],
    'GET search/services/suggestedskills': suggested(),
  });
  await showScreen('FindWork');
  await search('Legal');
  await settle();
  expect(paths()).toEqual(['/d/jobs/', '/d/jobs/skill/Legal/', '/d/jobs/c/legal/']);
  expect(box().props.value).toBe('');
  expect(screen.getByLabelText('Skill, on')).toBeVisible();
  expect(screen.getByTestId('ViewLoadFailed')).toBeVisible();
});

test.each([
  {list: 'Find a Job', change: {removeFromLead: true}, stays: true},
  {list: 'Job Matches', change: {removeFromLead: true}, stays: false},
  {list: 'Invitations', change: {isAddedToWatchList: false}, stays: true},
  {list: 'Watchlist', change: {isAddedToWatchList: false}, stays: false},
] as const)('on $list, after $change the job stays: $stays', async ({list, change, stays}) => {
  searchServer({'GET search/job/leads': [found(job(1), job(2)), found(job(2))]});
  await showScreen('FindWork');
  await press(list);
  await settle(() => fireAppEvent('updateJobItem', undefined, {jobId: 1, ...change}));
  expect(!!screen.queryByText('Job 1')).toBe(stays);
});

test('a card shows its terms, and follows the quote count and the star of its details', async () => {
  const hourly = {BudgetType: 2, Minrate: 15.4, Maxrate: null, HoursPerWeek: 20, Duration: '1-3 months'};
  const texts = {Title: 'R&amp;D', DescriptionShort: 'Menu &amp; sign'};
  searchServer({'GET search/job': found(job(1, {...hourly, ...texts, Payment: 12500.4, TotalApplied: 0}))});
  await showScreen('FindWork');
  for (const text of ['R&D', 'Menu & sign', 'Min $15', '20 hrs/wk', '12,500 Spent', 'No Quotes']) {
    expect(screen.getByText(text)).toBeVisible();
  }
  await settle(() => fireAppEvent('updateJobItem', undefined, {jobId: 1, quoteText: '1 Quote', totalApplied: 1}));
  await settle(() => fireAppEvent('updateJobItem', undefined, {jobId: 1, isAddedToWatchList: true}));
  expect(screen.getByText('1 Quote')).toBeVisible();
  expect(screen.getByLabelText('On your watchlist')).toBeVisible();
});

test('a notification about matches switches to their list, one about an invitation does not; either reloads its own', async () => {
  const {paths} = searchServer();
  await showScreen('FindWork');
  await settle(() => fireAppEvent('OnInvited'));
  await settle(() => fireAppEvent('OnFoundMatchedJobs'));
  await settle(() => fireAppEvent('OnFoundMatchedJobs'));
  await press('Invitations');
  await settle(() => fireAppEvent('OnInvited'));
  const [matches, invitations] = ['/d/jobs/leadType/matches/', '/d/jobs/leadType/invited/'];
  expect(paths()).toEqual(['/d/jobs/', matches, matches, invitations, invitations]);
});
