/*
 * Takes one sheet through a series of refused names to an accepted one, with a fake server that
 * knows two names. It checks the message shown for each refusal, the single name finally saved,
 * and that text already typed isn't replaced when the stored name changes.
 */
import {screen} from '@testing-library/react-native';
import {Base64} from 'js-base64';
import {bodiesOf, signOut} from '@/testing/account';
import {fakeServer, ok, refused} from '@/testing/fakeServer';
import {press, settle, showScreen, type} from '@/testing/showScreen';
import {setUser} from '@/shell/store/slices';
import {store} from '@/shell/store/store';

// Runs the screen under the user type it is meant for and leaves the other settings real.
jest.mock('@/foundation/platform/settings', () => ({
  settings: {...jest.requireActual('@/foundation/platform/settings').settings, USER_TYPE: '1'},
}));

const save = 'PUT account/screenidentity/name';
/**
 * The name travels in the path, so it is Base64 encoded and then escaped, as Base64 can contain
 * '/', '+' and '='. For example, 'Webb' becomes 'V2ViYg==' and then 'V2ViYg%3D%3D'.
 */
const exists = (name: string) => `GET account/screennameexists/${encodeURIComponent(Base64.encode(name))}`;
const storeName = (ScreenName: string) => settle(() => store.dispatch(setUser({ScreenName})));

beforeEach(signOut);

test('a screen name is checked on the phone, then on the server, then saved', async () => {
  const {requests} = fakeServer({
    [exists('Webb')]: ok(true),
    [exists('Lind')]: [refused('Try later'), ok(false)],
    [save]: ok(),
  });
  await showScreen('EmpScreenIdentity');
  await press('Change');
  // The name arrives after the sheet has opened, and the untouched field must pick it up.
  await storeName('Brandt');
  expect(screen.getByDisplayValue('Brandt')).toBeVisible();

  // The first three names are refused on the phone. 'Webb' is reported as taken, and for 'Lind'
  // the availability request itself is refused.
  for (const [name, message] of [
    [' Bra ', 'Screen name must have atleast 4 characters'],
    [' Brandt ', 'This is your current screen name'],
    ['Br"andt', 'Please remove | and " characters'],
    ['Webb', 'Name is already taken. Please select a different name.'],
    [' Lind ', 'Try later'],
  ]) {
    await type('Screen Name', name);
    await press('Confirm');
    expect(screen.getByText(message)).toBeVisible();
  }
  expect(screen.queryByTestId('ErrorBanner')).toBeNull();

  // The stored name changes after ' Lind ' was typed. The typed text must win, and the retry gets
  // the second answer, which says the name is free.
  await storeName('Brandt Interiors');
  await press('Confirm');
  expect(bodiesOf(requests, save)).toEqual(['Lind']);
  expect(screen.getByText('Success! Your Screen Identity has been updated.')).toBeVisible();
  expect(screen.getAllByText('Lind').at(-1)).toBeVisible();
});
