/*
 * Drives the WorkRoom screen with the native web view replaced by a plain View, so the tests call
 * its props as the web view would. Before each test a room for job 7 is shown but not yet loaded;
 * arriveAt then plays a finished page load, askFor sends another page through the app event, and
 * mayLoad returns the screen's verdict on an address.
 */
import {fireEvent, screen} from '@testing-library/react-native';
import {fireEvent as fireAppEvent, registerEvent, removeEvent} from '@/foundation/platform/appEvents';
import {goBack, navigate, navigationRef} from '@/foundation/platform/navigation';
import {settings} from '@/foundation/platform/settings';
import {fakeServer, refused} from '@/testing/fakeServer';
import {settle, showScreen} from '@/testing/showScreen';

/**
 * Jest hoists jest.mock above the imports and lets its factory use outer variables only if their
 * names start with "mock", hence this name and the require calls inside.
 */
const mockReload = jest.fn();
jest.mock('react-native-webview', () => {
  const {createElement, useImperativeHandle} = require('react');
  const {View} = require('react-native');
  return {
    WebView({ref, ...props}: {ref: unknown}) {
      useImperativeHandle(ref, () => ({reload: mockReload, injectJavaScript() {}}));
      return createElement(View, props);
    },
  };
});

const room = (page = '', job = 7) => `${settings.BASE}/workroom/${job}${page}`;
const site = () => screen.getByTestId('ViewSite');
const mayLoad = (url: string): boolean => site().props.onShouldStartLoadWithRequest({url, isTopFrame: true});
const askFor = (workRoomURl: string, projectTitle = '') =>
  settle(() => fireAppEvent('UpdateWorkRoom', 'WorkRoom', {workRoomURl, projectTitle}));
const left = jest.fn();

async function arriveAt(url: string, navigationType = 'click') {
  // The address change has to come before loadEnd, as in a real load; navigationType tells a click
  // from a step through the history.
  await fireEvent(site(), 'navigationStateChange', {url, navigationType});
  await fireEvent(site(), 'loadEnd', {nativeEvent: {url}});
  await settle();
}

beforeEach(async () => {
  // mockReload and left are shared by the tests, so their recorded calls must be cleared for the
  // exact counts below to hold.
  jest.clearAllMocks();
  fakeServer({'GET jobs/7/details': refused('This job is gone')});
  registerEvent('ResetWorkRoomActivity', 'Test', left);
  await showScreen('WorkRoom', {workRoomURl: room(), projectTitle: 'Logo', JobId: 7});
});
afterEach(() => removeEvent('ResetWorkRoomActivity', 'Test'));

test('a page that is asked for during the sign-in follows the first one; from then on the log-in page is refused', async () => {
  await arriveAt(`${settings.BASE}/login.aspx`);
  await askFor(room('/agreement/3'));
  expect(site().props.source.uri).toContain('/login.aspx');
  expect(mayLoad(`${settings.BASE}/login.aspx`)).toBe(true);

  // Reaching the room ends the sign-in: the agreement page held back until now becomes the source,
  // and the log-in page is no longer allowed.
  await arriveAt(room());
  expect(site().props.source.uri).toBe(room('/agreement/3'));
  expect(screen.queryByTestId('ViewLoader')).toBeNull();
  expect(mayLoad(`${settings.BASE}/login.aspx`)).toBe(false);
});

test('the page reloads after payments, when it is asked for again, and when it comes out of the history', async () => {
  await arriveAt(room());
  for (const event of ['ReloadWorkRoom', 'InvoicePayment', 'AddFundsVaultra'] as const)
    await settle(() => fireAppEvent(event));
  await settle(() => navigate('WorkRoom', {workRoomURl: room(), projectTitle: 'Logo', JobId: 7}));
  // Three events and the repeated navigate already make four reloads, so this step back to /files
  // adds none; the step back to the room's own page makes the fifth.
  await arriveAt(room('/files'), 'backforward');
  expect(mockReload).toHaveBeenCalledTimes(4);
  await arriveAt(room(), 'backforward');
  expect(mockReload).toHaveBeenCalledTimes(5);
});

test("another job's page makes it that job's room, and both jobs' rows are refreshed once", async () => {
  await arriveAt(room());
  await askFor(room('/vaultra', 8), 'Menu');
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({JobId: 8, projectTitle: 'Menu'});
  await settle(goBack);
  expect(left.mock.calls).toEqual([[{JobId: 7}], [{JobId: 8}]]);
});

test('a room that never loaded has cleared no activity', async () => {
  await settle(goBack);
  expect(left).not.toHaveBeenCalled();
});

test('quotes that cannot be opened say why, and the room stays', async () => {
  await arriveAt(room());
  // The refusal to load is immediate, while the details request it starts fails later; settle lets
  // that finish before the message is looked for.
  await settle(() => expect(mayLoad(`${settings.BASE}/hire/quotes/7`)).toBe(false));
  expect(screen.getByText('This job is gone')).toBeVisible();
  expect(navigationRef.getCurrentRoute()?.name).toBe('WorkRoom');
});
