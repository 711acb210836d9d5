/*
 * Runs the API access screen against a fake server and checks what the user sees in each state.
 * The tests cover the states without a button, a new request after a denial, and a new request
 * while credentials exist.
 */
import {screen} from '@testing-library/react-native';
import {bodiesOf, pressId, signOut} from '@/testing/account';
import {fakeServer, ok, refused} from '@/testing/fakeServer';
import {press, showScreen, type} from '@/testing/showScreen';

const status = 'GET account/getapiaccessstatus';
const send = 'POST account/requestapiaccess';
/**
 * By default a granted record; each test overrides only the fields it is about.
 */
const access = (fields: object) =>
  ok({CanAccessApiTab: true, Status: 1, ClientKey: 'key-7', ClientSecret: 's3cret', ...fields});

beforeEach(signOut);

// The first row sets both flags and expects the lock to win. Status 9 is unknown to the app and
// must end as a failed load.
test.each([
  {fields: {IsUserAccountLocked: true, CanAccessApiTab: false}, shown: /currently locked/},
  {fields: {CanAccessApiTab: false}, shown: /ID Verification completed/},
  {fields: {Status: 0}, shown: 'Request Received'},
  {fields: {Status: 9}, shown: 'This could not be loaded'},
])('$fields offers only the documentation', async ({fields, shown}) => {
  fakeServer({[status]: access(fields)});
  await showScreen('APIs');
  expect(screen.getByText(shown)).toBeVisible();
  // The pattern covers the client ID and both "Request Access" and "Request Again", but not the
  // title "Request Received".
  expect(screen.queryByText(/key-7|Request A/)).toBeNull();
  expect(screen.getByText('View API Documentation')).toBeVisible();
});

test('after a denial the form opens at once, and keeps its texts until the request is taken', async () => {
  // Listed answers are used in turn: the second status answers the reload after sending, and the
  // first send is refused.
  const {requests} = fakeServer({
    [status]: [access({Status: 2, ReasonDenied: 'Too vague'}), access({Status: 0})],
    [send]: [refused('No'), ok()],
  });
  await showScreen('APIs');
  expect(screen.getByText('Reason: Too vague')).toBeVisible();
  await press('Request Again');
  await type('Application Name', '123');
  // Both checks fail here, one for missing letters and one for missing text.
  await press('Send Request');
  expect(screen.getByText('Please include at least one letter')).toBeVisible();
  expect(screen.getByText('Please enter description')).toBeVisible();

  await type('Application Name', ' Books ');
  await type('Describe Your Application', ' 1.\nReads invoices ');
  await press('Send Request');
  expect(screen.getByText('Something went wrong. Please try again.')).toBeVisible();
  // Nothing is typed again, so this also shows that the texts survived the refusal.
  await press('Send Request');
  // Index 1 is the second send, which puts the rejected "123" attempt outside the count: it never
  // reached the server.
  expect(bodiesOf(requests, send)[1]).toEqual({Name: ' Books ', Description: '1.\nReads invoices'});
  expect(screen.getByText('Request Received')).toBeVisible();
});

test('a grant hides its secret until asked, and warns before a new request', async () => {
  fakeServer({[status]: access({})});
  await showScreen('APIs');
  expect(screen.queryByText('s3cret')).toBeNull();
  await pressId('ActionRevealSecret');
  expect(screen.getByText('s3cret')).toBeVisible();
  await press('Request Again');
  // The warning has to come before the form.
  expect(screen.queryByText('Send Request')).toBeNull();
  await press('Continue');
  expect(screen.getByText('Send Request')).toBeVisible();
});
