import {screen} from '@testing-library/react-native';
import {popToTop} from '@/foundation/platform/navigation';
import {getItem, setItem} from '@/foundation/platform/storage';
import {bodiesOf, isSignedIn, pressId, signOut} from '@/testing/account';
import {fakeServer, ok, refused} from '@/testing/fakeServer';
import {press, settle, showScreen, type} from '@/testing/showScreen';
import {decodeBlockers} from './blockers';

const deletion = 'DELETE accounts/freelancer/deleteaccount';
const wait = (seconds: number) => settle(() => jest.advanceTimersByTimeAsync(seconds * 1000 - 600));

beforeEach(signOut);

test.each([
  {edition: 'employer', blockers: ['CV', 'V', 'C', 'CV', 'CV', 'CV', 'CV']},
  {edition: 'freelancer', blockers: ['CV', 'V', 'C', 'T', 'CVT', 'VT', 'CT']},
])('the codes 1 to 7 name cash, Vaultra and transfers for an $edition', ({edition, blockers}) => {
  const decoded = blockers.map((_, i) => {
    const {hasCashAccount, hasVaultra, hasTransaction} = decodeBlockers(i + 1, edition === 'employer');
    return [hasCashAccount && 'C', hasVaultra && 'V', hasTransaction && 'T'].filter(Boolean).join('');
  });
  expect(decoded).toEqual(blockers);
});

test('a reason and the password delete the account; the countdown then signs out', async () => {
  const {requests} = fakeServer({
    'GET accounts/freelancer/candeleteaccount': ok(0),
    'GET accounts/freelancer/getdeleteaccountreasons': ok([
      {Key: 4, Value: 'Too dear'},
      {Key: 9, Value: 'Other'},
    ]),
    [deletion]: [refused('Wrong password'), ok(false), ok()],
  });
  await setItem('_deviceAuthEnabled', 'true');
  await showScreen('DeleteAccountReasons');
  await press('Continue');
  expect(screen.getByText('Please select a reason for leaving us.')).toBeVisible();
  await press('Other');
  await type('Tell us why you’re leaving', '  ');
  await press('Continue');
  expect(screen.getByText('Please enter a reason for leaving')).toBeVisible();
  expect(screen.queryByTestId('ErrorBanner')).toBeNull();

  await type('Tell us why you’re leaving', ' Retired ');
  await press('Continue');
  await pressId('ActionDADeleteAcc');
  expect(screen.getByText('Password cannot be empty.')).toBeVisible();
  await type('Enter Password', ' secret');
  await pressId('ActionDADeleteAcc');
  expect(screen.getByText('Wrong password')).toBeVisible();
  await pressId('ActionDADeleteAcc');
  expect(screen.getByText('Something went wrong')).toBeVisible();
  expect(await getItem('_deviceAuthEnabled')).toBe('true');

  await pressId('ActionDACancel');
  await press('Too dear');
  await press('Continue');
  await type('Enter Password', 'secret');
  await pressId('ActionDADeleteAcc');
  const asOther = {Key: 9, Password: ' secret', Value: 'Retired'};
  expect(bodiesOf(requests, deletion)).toEqual([asOther, asOther, {Key: 4, Password: 'secret'}]);
  expect(await getItem('_deviceAuthEnabled')).toBe('false');

  await settle();
  expect(screen.getByText(/^[45] Seconds$/)).toBeVisible();
  await wait(4);
  expect(screen.getByText(/^[01] Second$/)).toBeVisible();
  expect(isSignedIn()).toBe(true);
  await wait(2);
  expect(isSignedIn()).toBe(false);
});

test('a countdown whose screen is gone signs nobody out', async () => {
  fakeServer({});
  await showScreen('PostDeletion');
  await settle(popToTop);
  await wait(10);
  expect(isSignedIn()).toBe(true);
});
