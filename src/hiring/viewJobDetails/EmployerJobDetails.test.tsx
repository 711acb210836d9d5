/*
 * Runs the job screen as an employer against a fake server and checks which actions a job offers
 * and what they lead to. Tests go through showJob, which registers the routes and opens job 11,
 * and then press buttons and look at the texts or the current route. The user and role live in the
 * app's shared store, so they are dispatched before the screen is opened.
 */
import {fireEvent, screen, within} from '@testing-library/react-native';
import {goBack, navigationRef} from '@/foundation/platform/navigation';
import {fakeServer, ok, refused} from '@/testing/fakeServer';
import {editableJob, postJobRoutes} from '@/testing/postJob';
import {press, settle, showScreen} from '@/testing/showScreen';
import {setUser, setUserRole} from '@/shell/store/slices';
import {store} from '@/shell/store/store';

// Jest lifts this call above the imports, so modules that read the settings while loading already
// get USER_TYPE '1'. The other settings stay real.
jest.mock('@/foundation/platform/settings', () => ({
  settings: {...jest.requireActual('@/foundation/platform/settings').settings, USER_TYPE: '1'},
}));

async function showJob(job: object, routes = {}) {
  // The fields of `job` come last and win over the defaults; `routes` does the same below, so a
  // test can replace even the details of job 11.
  const Data = {JobId: 11, JobTitle: 'Logo', IsOpen: true, IsApproved: true, Budget: {}, Skills: [], ...job};
  fakeServer({
    'GET jobs/11/details': ok({Data}),
    'GET jobs/11/qna/all/': ok({Data: {ProjectMessages: []}}),
    ...postJobRoutes(11),
    ...routes,
  });
  await showScreen('ViewJobDetails', {ProjectID: 11});
}

// Each row gives a role, the fields that differ from an open, approved job, and the menu entries
// in order. Role 9 differs from role 1 in lacking "Repost Job".
test.each([
  [1, {}, ['Extend by 7 days', 'Repost Job', 'Archive Job', 'Close for quotes']],
  [9, {}, ['Extend by 7 days', 'Archive Job', 'Close for quotes']],
  [1, {IsOpen: false, IsApproved: false}, ['Re Open', 'Archive Job']],
  [1, {IsArchived: true, IsApproved: false}, ['Remove from Archive', 'Repost Job']],
  [1, {IsArchived: true, ProjectAction: 2}, ['Remove from Archive']],
])('somebody with role %i can do with a job %j: %j', async (role, job, entries) => {
  store.dispatch(setUserRole(role));
  await showJob(job);
  await settle(() => fireEvent.press(screen.getByTestId('ActionHeaderMore')));
  const buttons = within(screen.getByLabelText('Action')).getAllByRole('button');
  // The arrays are compared whole, so an extra, absent or misplaced entry fails. The pattern /./
  // finds the one text inside each button.
  expect(buttons.map((button) => within(button).getByText(/./).props.children)).toEqual([...entries, 'Cancel']);
});

const HOUR = 3_600_000;
const hoursAgo = (hours: number) => Date.now() - hours * HOUR;
const asked = 'Edit or Repost Job?';
// DatePosted is a function so that the age is measured when the test runs, not when the table is
// built. The 24-hour rows sit on the limit: time passing, and rounding seconds down, can only make
// the job older. The same age is given in three formats because each must be understood.
test.each([
  ['24 hours ago, in milliseconds,', {DatePosted: () => hoursAgo(24)}, asked],
  ['24 hours ago, in seconds,', {DatePosted: () => Math.floor(hoursAgo(24) / 1000)}, asked],
  ['24 hours ago, as a written date,', {DatePosted: () => new Date(hoursAgo(24)).toISOString()}, asked],
  ['23 hours ago', {DatePosted: () => hoursAgo(23)}, 'PostJobBasic'],
  ['long ago and not approved', {DatePosted: () => hoursAgo(99), IsApproved: false}, 'PostJobBasic'],
])('"Edit" for a job posted %s', async (_, {DatePosted, ...job}, result) => {
  await showJob({...job, DatePosted: DatePosted()});
  await press('Edit');
  // One of the two must match: the sheet's title while the route stays the same, or the route
  // "PostJobBasic" while no sheet is open.
  expect([navigationRef.getCurrentRoute()?.name, screen.queryByText(asked)?.props.children]).toContain(result);
});

test('a job that could not be closed is not posted again', async () => {
  // The answers are used in order: the first attempt to close is refused, the second succeeds.
  // Months count from 0 in Date.UTC, so this is 5 January.
  const close = [refused('Someone is being hired'), ok({Data: {DateExpires: Date.UTC(2024, 0, 5), Status: 0}})];
  // 1700000000 is in seconds and lies years back, so "Edit" asks the question instead of opening
  // the form.
  await showJob({DatePosted: 1700000000}, {'POST employer/jobs/11/0': close});
  await press('Edit');
  await press('Close & Repost');
  expect(screen.getByTestId('TextSnackBar')).toHaveTextContent('Someone is being hired');
  // After the refusal the job must still look open, and the user must still be on its page.
  expect(screen.queryByText('Closed for Quotes')).toBeNull();
  expect(navigationRef.getCurrentRoute()?.name).toBe('ViewJobDetails');

  await press('Edit');
  await press('Close & Repost');
  expect(screen.getByText('Repost a Job')).toBeVisible();
});

test('a close answered without data counts as done', async () => {
  const job = (IsOpen: boolean) => ok({Data: {JobId: 11, JobTitle: 'Logo', IsOpen}});
  // The close is answered without Data, so it brings no new status or date. The second details
  // answer has the job closed, as a reload would find it.
  await showJob({}, {'GET jobs/11/details': [job(true), job(false)], 'POST employer/jobs/11/0': ok({})});
  await settle(() => fireEvent.press(screen.getByTestId('ActionHeaderMore')));
  await press('Close for quotes');
  await press('Confirm');
  expect(screen.getByText('Closed for Quotes')).toBeVisible();
});

test('of the similar jobs, an employer can change only their own', async () => {
  // The signed-in company is 1. Job 12 belongs to company 2 and job 13 to company 1, which is what
  // decides whether editing is offered.
  store.dispatch(setUser({CompanyID: 1}));
  const similar = (ProjectID: number) => ({ProjectID, ProjectName: `Similar ${ProjectID}`, Budget: {}});
  const other = {JobTitle: 'Logo', IsOpen: true, IsApproved: false, Budget: {}, Skills: []};
  await showJob(
    {CompanyId: 1, SimilarProjects: [similar(12), similar(13)]},
    {
      'GET jobs/12/details': ok({Data: {...other, JobId: 12, CompanyId: 2}}),
      'GET jobs/12/qna/all/': ok({Data: {ProjectMessages: []}}),
      ...postJobRoutes(13, editableJob({JobTitle: 'Job 13'})),
      'GET jobs/13/details': ok({Data: {...other, JobId: 13, CompanyId: 1}}),
      'GET jobs/13/qna/all/': ok({Data: {ProjectMessages: []}}),
    },
  );
  await press('Similar 12');
  expect(screen.getByText('Job ID: 12')).toBeVisible();
  expect(screen.queryByText('Edit')).toBeNull();
  expect(screen.queryByTestId('ActionHeaderMore')).toBeNull();

  // Back to job 11, whose list also holds job 13.
  await settle(() => goBack());
  await press('Similar 13');
  await press('Edit');
  expect(screen.getByLabelText('Job Title')).toHaveDisplayValue('Job 13');
});
