import {screen} from '@testing-library/react-native';
import {fireEvent as fireAppEvent} from '@/foundation/platform/appEvents';
import {navigationRef} from '@/foundation/platform/navigation';
import {fakeServer, ok, page, refused} from '@/testing/fakeServer';
import {postJobRoutes} from '@/testing/postJob';
import {press, settle, showScreen} from '@/testing/showScreen';
import type {JobInfo} from '../shared/jobInfo';

jest.mock('@/foundation/platform/settings', () => ({
  settings: {...jest.requireActual('@/foundation/platform/settings').settings, USER_TYPE: '1'},
}));

const route = (tab: number) => `GET employer/GetJobsForHire/?sortType=0&pageNumber=1&jobType=${tab}`;

const logo: JobInfo = {ProjectID: 1, Title: 'Logo', TotalQuotes: 3, NewQuotes: 1, IsOpen: true};
const menu: JobInfo = {ProjectID: 2, Title: 'Menu', IsJobRejected: true, JobRejectionID: 8, JobType: 1};

test.each([
  ['a new job', undefined, {requests: 1, shown: ['Menu', 'Archive (2)']}],
  ['an archived job', {forArchive: true, isArchive: true}, {requests: 1, shown: ['Menu', 'Archive (3)']}],
  ['a job brought back', {forArchive: true, isArchive: false}, {requests: 1, shown: ['Menu', 'Archive (1)']}],
  [
    'a closed job',
    {isReplace: true, jobId: '1', replaceObj: {IsOpen: false}},
    {requests: 0, shown: [/^Closed for quotes/, '3 Quotes']},
  ],
  ['a job of another list', {isReplace: true, jobId: 7, replaceObj: {Title: 'New'}}, {requests: 0, shown: ['Logo']}],
] as const)('the list follows %s', async (_, change, {requests: expected, shown}) => {
  const {requests} = fakeServer({[route(0)]: [page(logo), page(logo, menu)], [route(1)]: page(menu, menu)});
  await showScreen('Hire');
  const before = requests.length;
  await settle(() => fireAppEvent('LoadHireJobs', undefined, change));
  expect(requests).toHaveLength(before + expected);
  for (const text of shown) expect(screen.getByText(text)).toBeVisible();
});

test('a rejected job says why and can be edited; once approved, it opens its quotes', async () => {
  fakeServer({
    [route(0)]: [page(menu), page({...menu, IsJobRejected: false})],
    [route(1)]: page(),
    ...postJobRoutes(2),
    'GET employer/jobs/2/quotes/filter/': ok({Data: {Results: []}}),
    'GET whatsapp/getwhatsappverificationstatus/': ok({}),
    'GET accounts/getbannedcountrylist': ok([]),
  });
  await showScreen('Hire');
  await press('Menu');
  expect(screen.getByTestId('TextRejectReason')).toHaveTextContent(/your job "Menu", because .* school or homework/);
  await press('Edit Job');
  expect(screen.getByText('Edit Job Post')).toBeVisible();

  await settle(() => navigationRef.goBack());
  await settle(() => screen.getByTestId('ListRuvo').props.refreshControl?.props.onRefresh());
  await press('Menu');
  expect(navigationRef.getCurrentRoute()?.name).toBe('EmpQuoteList');
});

test('a refused first load shows the reason instead of the empty list', async () => {
  fakeServer({[route(0)]: [refused('Please try later'), page(logo)], [route(1)]: page()});
  await showScreen('Hire');
  expect(screen.getByTestId('ViewLoadFailed')).toHaveTextContent(/Please try later/);
  expect(screen.queryByTestId('ErrorNoJobs')).toBeNull();
  await press('Try again');
  expect(screen.getByText('Logo')).toBeVisible();
});
