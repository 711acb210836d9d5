import {screen} from '@testing-library/react-native';
import {getItem, setItem} from '@/foundation/platform/storage';
import {bodiesOf, isSignedIn, pressId, signOut} from '@/testing/account';
import {fakeServer, later, lost, ok, refused} from '@/testing/fakeServer';
import {press, settle, showScreen, type} from '@/testing/showScreen';
import {checkNewPassword, checkUsername} from './credentialRules';

const read = {'GET account/username': ok({Username: 'tomas'})};
const refusedFields = (fields: object) => ({status: 400, body: {Error: fields}});

beforeEach(async () => {
  await signOut();
  await setItem('_deviceAuthEnabled', 'true');
});

test.each([
  ['tomas', 'This is your current username'],
  ['Tomas', false],
  ['tom', 'Must contain at least 4 characters.'],
  ['tomás', 'You can only use ._~!@#$% as special characters'],
  ['to mas', 'You can only use ._~!@#$% as special characters'],
  ['t._~!@#$%9', false],
])('the user name %s: %s', (name, message) => expect(checkUsername(name, 'tomas')).toBe(message));

test('a new password has to meet every criterion', () => {
  const weak = ['Abcde1|', 'abcdef1|', 'ABCDEF1|', 'Abcdefg|', 'Abcdef1_', 'Abc\tdef1|'];
  expect(['Abcdef1|', 'Abcdef1"', ...weak].filter(checkNewPassword)).toEqual(weak);
});

test('a refused user name stays in its sheet; an accepted one ends the biometric log-in', async () => {
  const {requests} = fakeServer({
    ...read,
    'PUT account/username': [
      refusedFields({Password: 'No', Username: 'Taken'}),
      refusedFields({Username: 'Taken'}),
      ok(),
    ],
  });
  await showScreen('UsernamePassword');
  await pressId('ActionChangeUser');
  await press('Update');
  expect(screen.getByText('Please fill in the required information')).toBeVisible();
  expect(screen.queryByTestId(/^ErrorInput/)).toBeNull();

  await type('Enter New Username', ' rivera ');
  await type('Current Password', ' secret');
  await press('Update');
  expect(screen.getByText('Incorrect password. Please try again.')).toBeVisible();
  expect(screen.queryByText('Taken')).toBeNull();
  await press('Update');
  expect(screen.getByText('Taken')).toBeVisible();
  expect(await getItem('_deviceAuthEnabled')).toBe('true');

  await press('Update');
  expect(bodiesOf(requests, 'PUT account/username').at(-1)).toEqual({Username: 'rivera', Password: ' secret'});
  expect(screen.getByText('Username updated successfully')).toBeVisible();
  expect(screen.getByText('rivera')).toBeVisible();
  expect(await getItem('_deviceAuthEnabled')).toBe('false');
});

test('a user name that was changed although the answer was lost shows, and ends the biometric log-in', async () => {
  fakeServer({
    'GET account/username': [ok({Username: 'tomas'}), ok({Username: 'rivera'})],
    'PUT account/username': lost,
  });
  await showScreen('UsernamePassword');
  await pressId('ActionChangeUser');
  await type('Enter New Username', 'rivera');
  await type('Current Password', 'secret');
  await press('Update');
  expect(screen.getByText('Something went wrong.')).toBeVisible();
  expect(screen.getByText('rivera')).toBeVisible();
  expect(await getItem('_deviceAuthEnabled')).toBe('false');
});

test('an account without a user name can be given one', async () => {
  fakeServer({'GET account/username': ok({Username: null})});
  await showScreen('UsernamePassword');
  await pressId('ActionChangeUser');
  expect(screen.getByLabelText('Enter New Username')).toHaveDisplayValue('');
});

test('a password that is accepted after "Cancel" still signs the user out', async () => {
  const reply = later();
  const {requests} = fakeServer({'GET account/username': refused('Busy'), 'PUT account/password': reply.promise});
  await showScreen('UsernamePassword');
  expect(screen.getByTestId('ViewLoadFailed')).toBeVisible();
  await pressId('ActionChangePwd');
  await type('Enter Current Password', 'Old#2026');
  await type('Set New Password', 'Old#2026');
  await press('Update');
  expect(screen.getByText('New password cannot be same as current password')).toBeVisible();
  await type('Set New Password', 'New2026x');
  expect(screen.getByLabelText('One special character: not met')).toBeVisible();
  await press('Update');
  expect(screen.getByText(/^Password does not match the criteria/)).toBeVisible();

  await type('Set New Password', 'New#2026');
  await press('Update');
  await press('Cancel');
  expect(screen.queryByText('Change Password')).toBeNull();
  await settle(() => reply.answer(ok()));
  expect(bodiesOf(requests, 'PUT account/password')).toEqual([{CurrentPassword: 'Old#2026', NewPassword: 'New#2026'}]);
  expect(await getItem('_deviceAuthEnabled')).toBe('false');
  expect(isSignedIn()).toBe(false);
});

test.each([
  {reply: refusedFields({CurrentPassword: 'No'}), shown: 'Incorrect password. Please try again.', staysOpen: true},
  {reply: refusedFields({NewPassword: 'Used before'}), shown: 'Used before', staysOpen: true},
  {reply: ok(false), shown: 'Something went wrong.', staysOpen: false},
])('a password change that fails says "$shown" and keeps the session', async ({reply, shown, staysOpen}) => {
  fakeServer({...read, 'PUT account/password': reply});
  await showScreen('UsernamePassword');
  await pressId('ActionChangePwd');
  await type('Enter Current Password', 'Old#2026');
  await type('Set New Password', 'New#2026');
  await press('Update');
  expect(screen.getByText(shown)).toBeVisible();
  expect(!!screen.queryByText('Change Password')).toBe(staysOpen);
  expect([isSignedIn(), await getItem('_deviceAuthEnabled')]).toEqual([true, 'true']);
});
