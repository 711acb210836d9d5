import {fireEvent, screen} from '@testing-library/react-native';
import type {DeviceLogin} from '@/api/records/account';
import {pressId, signOut} from '@/testing/account';
import {fakeServer, ok, refused} from '@/testing/fakeServer';
import {press, settle, showScreen} from '@/testing/showScreen';
import {prepareDeviceRow} from './deviceRow';

const login = (id: number, fields = {}) =>
  ({DeviceLoginID: id, Device: 'Desktop', OS: `PC ${id}`, Status: 2, CanLoggedOut: true, ...fields}) as DeviceLogin;
const range = (from: number, to: number) => Array.from({length: to - from + 1}, (_, i) => from + i);
const pageOf = (ids: number[]) => ok({Data: ids.map((id) => login(id))});
const shownIds = () => screen.queryAllByText(/^PC \d+$/).map(({children}) => Number(String(children[0]).slice(3)));
const scrollToEnd = () => settle(() => fireEvent(screen.getByTestId('ListDevices'), 'endReached'));

beforeEach(signOut);

test.each([
  [
    {Device: 'Mobile', OS: null, Browser: null},
    {deviceString: 'Mobile', loginDetails: '', browserIcon: undefined},
  ],
  [
    {Device: 'Android App', OS: '13', Browser: 'App'},
    {deviceString: 'Android13', loginDetails: 'Android'},
  ],
  [
    {Device: 'IOS App', OS: ''},
    {deviceString: 'iOS', loginDetails: 'iPhone'},
  ],
  [{Browser: 'Chrome Safari'}, {loginDetails: 'Chrome Safari', browserIcon: expect.stringContaining('chrome')}],
  [
    {Status: 7, IsCurrentDevice: true},
    {statusText: 'Failed', showCheckbox: false},
  ],
  [
    {Status: 0, LoginTimestamp: '1704485220000'},
    {statusText: 'Attempted', loggedInTime: 'Jan 05, 2024 3:07 PM'},
  ],
])('a row of %j', (fields, shown) => expect(prepareDeviceRow(login(1, fields))).toMatchObject(shown));

test('ticked devices are logged out in their order; a refusal keeps rows and ticks, another filter drops the ticks', async () => {
  const {requests} = fakeServer({
    'GET getmydevices/0/1/20/': pageOf([1, 2, 3]),
    'GET getmydevices/4/1/20/': pageOf([1, 2, 3, 4]),
    'PUT logoutmydevices/3,1': [refused('Try later'), ok()],
  });
  await showScreen('DeviceLogs');
  await pressId('Check1');
  await pressId('DDLogType');
  await press('All');
  await pressId('Check2');
  await pressId('Check0');
  for (const shown of ['Try later', 'Logged out successfully']) {
    await press('Logout (2 Devices)');
    await press('Confirm');
    expect(screen.getByText(shown)).toBeVisible();
  }
  // The server still lists them under "All", so reading again would bring them back.
  expect(requests.at(-1)?.route).toBe('PUT logoutmydevices/3,1');
  expect(shownIds()).toEqual([2, 4]);
  expect(screen.queryByTestId('ActionLogoutDevice')).toBeNull();
});

test('no active device is skipped after more than a page of them was logged out', async () => {
  let active = range(1, 45);
  const gone = range(1, 22);
  const read = (page: number) => () => pageOf(active.slice((page - 1) * 20, page * 20));
  fakeServer({
    'GET getmydevices/0/1/20/': read(1),
    'GET getmydevices/0/2/20/': read(2),
    [`PUT logoutmydevices/${gone.join(',')}`]: () => ((active = range(23, 45)), ok()),
  });
  await showScreen('DeviceLogs');
  await scrollToEnd();
  for (const id of gone) await fireEvent.press(screen.getByTestId(`Check${id - 1}`));
  await press('Logout (22 Devices)');
  await press('Confirm');
  await settle();
  await scrollToEnd();
  expect(shownIds()).toEqual(active);
});
