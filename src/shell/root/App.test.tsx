import {getDrawerStatusFromState} from '@react-navigation/drawer';
import {fireEvent as press, render, screen} from '@testing-library/react-native';
import {act} from 'react';
import {fireEvent} from '@/foundation/platform/appEvents';
import {getStoreVersion} from '@/foundation/platform/appStore';
import {goBack, navigate, navigationRef, NavigationService, push} from '@/foundation/platform/navigation';
import {TokenKeychain} from '@/foundation/platform/secureSlots';
import {getItem, setItem} from '@/foundation/platform/storage';
import {fakeServer, later, makeToken, ok} from '@/testing/fakeServer';
import {store} from '../store/store';
import {workflowActions} from '../store/workflows';
import {App} from './App';
import {settle} from '@/testing/showScreen';

/** The focused stack with its parameters: `Feed/Jobs > ViewJobDetails{"ProjectID":7}`. */
function where() {
  let state: any = navigationRef.getRootState();
  while (state.type !== 'stack') state = state.routes[state.index].state;
  const tab = (route: any) => (route.state ? `/${route.state.routes[route.state.index].name}` : '');
  return state.routes.map((r: any) => r.name + tab(r) + (r.params ? JSON.stringify(r.params) : '')).join(' > ');
}

const goneJob = (id: number) => ({[`GET jobs/${id}/details`]: ok({}), [`GET jobs/${id}/qna/all/`]: ok({})});

/** Tests run as the freelancer edition. */
const token = makeToken({SID: '2001', role: ['2']});
const account = {
  'GET accounts/freelancer/getfreelancerdetails/2001': ok({ScreenName: 'Tomás Rivera'}),
  'GET payments/getcashaccountbalance': ok({Data: {CashAccountBalance: 12.5}}),
  'GET accounts/contactus/accountinfo': ok({Data: {}}),
  'GET invoices/filter/': ok({Data: {Invoices: [], TotalCount: 0}}),
  'GET freelancer/jobs/messages/inboxsent/internal/1/20': ok({Data: []}),
  'GET files/getgroupid': ok({Data: 1}),
  ...goneJob(7),
  ...goneJob(8),
  ...goneJob(9),
};

async function open({isLoggedIn}: {isLoggedIn: string}) {
  fakeServer(account);
  await settle(() => store.dispatch({type: workflowActions.LOGOUT}));
  await setItem('isLoggedIn', isLoggedIn);
  await setItem('LocalNotification', '{}');
  await TokenKeychain.setInternetCredentials('_accessToken', token);
  await render(<App />);
  await settle();
}

test.each([
  ['true', 'Feed/FindWork'],
  ['', 'Login'],
])('with "isLoggedIn" stored as "%s" the app opens at %s', async (isLoggedIn, route) => {
  await open({isLoggedIn});
  expect(where()).toBe(route);
  expect(await getItem('LocalNotification')).toBeNull();
});

test('screens are reached by name from anywhere', async () => {
  await open({isLoggedIn: 'true'});
  const thread = {
    JobId: 3,
    SenderId: 4,
    SenderName: 'Helena',
    JobTitle: 'Logo',
    conversionType: 2,
    activeTabIndex: 0,
  } as const;
  const steps: [() => unknown, string][] = [
    [
      () => navigate('ViewJobDetails', {ProjectID: 7, editJob: true}),
      'Feed/FindWork > ViewJobDetails{"ProjectID":7,"editJob":true}',
    ],
    [
      () => navigate('WorkRoom', {} as any),
      'Feed/FindWork > ViewJobDetails{"ProjectID":7,"editJob":true} > WorkRoom{}',
    ],
    [() => navigate('ViewJobDetails', {ProjectID: 8}), 'Feed/FindWork > ViewJobDetails{"ProjectID":8}'],
    [
      () => push('ViewJobDetails', {ProjectID: 9}),
      'Feed/FindWork > ViewJobDetails{"ProjectID":8} > ViewJobDetails{"ProjectID":9}',
    ],
    // A tab of the other edition.
    [() => navigate('Hire'), 'Feed/FindWork > ViewJobDetails{"ProjectID":8} > ViewJobDetails{"ProjectID":9}'],
    [() => goBack(), 'Feed/FindWork > ViewJobDetails{"ProjectID":8}'],
    [
      () => navigate('MessageThread', thread),
      `Feed/FindWork > ViewJobDetails{"ProjectID":8} > MessageThread${JSON.stringify(thread)}`,
    ],
    [() => navigate('Messages'), 'Feed/Messages'],
    [() => navigate('Payment'), 'Feed/Payment'],
    [() => goBack(), 'Feed/FindWork'],
    [() => NavigationService.reset('UnderMaintenance'), 'UnderMaintenance'],
    [() => NavigationService.reset('Feed'), 'Feed/FindWork'],
  ];
  for (const [step, expected] of steps) {
    await settle(step);
    expect(where()).toBe(expected);
  }
});

test('the tab bar hides while invoices are selected', async () => {
  await open({isLoggedIn: 'true'});
  expect(screen.getByRole('button', {name: 'Find Work', selected: true})).toBeVisible();
  await settle(() => fireEvent('showHideToolbar', '', false));
  expect(screen.queryByText('Find Work')).toBeNull();
  await settle(() => fireEvent('showHideToolbar', '', true));
  await press.press(screen.getByText('Payments'));
  await settle();
  expect(where()).toBe('Feed/Payment');
});

test('"Log Out" asks first, then leaves nothing of the session', async () => {
  await open({isLoggedIn: 'true'});
  // Without animations the opened drawer still counts as hidden.
  const logOut = () => screen.getByText('Log Out', {includeHiddenElements: true});
  await press.press(screen.getByRole('button', {name: 'Menu'}));
  await settle();
  await press.press(logOut());
  await settle();
  await press.press(screen.getByTestId('ActionConfirmNo'));
  await settle();
  expect(where()).toBe('Feed/FindWork');

  await press.press(logOut());
  await settle();
  await press.press(screen.getByTestId('ActionConfirmYes'));
  await settle();
  expect(where()).toBe('Login');
  expect(screen.queryByText('Are you sure you want to log out?')).toBeNull();
  expect(screen.queryByText('Tomás Rivera')).toBeNull();
  expect(await TokenKeychain.getInternetCredentials('_accessToken')).toBeUndefined();
});

test("a wizard's exit question closes with the session", async () => {
  await open({isLoggedIn: 'true'});
  await settle(() => navigate('AddEditService'));
  await settle(() => press.changeText(screen.getByTestId('InputTitle'), 'Signs'));
  await settle(() => press.press(screen.getByTestId('ActionHeaderCross')));
  expect(screen.getByText('Exit')).toBeVisible();
  await settle(() => store.dispatch({type: workflowActions.LOGOUT}));
  await settle();
  expect(where()).toBe('Login');
  expect(screen.queryByText('Exit')).toBeNull();
});

test('the maintenance screen probes the site every five minutes', async () => {
  await open({isLoggedIn: 'true'});
  const busy = {status: 503, body: ''};
  const {requests} = fakeServer({
    'GET accounts/contactus/accountinfo': [busy, {status: 0, body: ''}, {status: 401, body: ''}],
  });
  await settle(() => NavigationService.reset('UnderMaintenance'));
  for (const [asked, route] of [
    [1, 'UnderMaintenance'],
    [2, 'UnderMaintenance'],
    [3, 'Feed/FindWork'],
  ]) {
    expect(requests).toHaveLength(Number(asked) - 1);
    await act(() => jest.advanceTimersByTimeAsync(300_000));
    await settle();
    expect([requests.length, where()]).toEqual([asked, route]);
  }
});

test('the maintenance screen closes the drawer', async () => {
  await open({isLoggedIn: 'true'});
  const drawerStatus = () => getDrawerStatusFromState(navigationRef.getRootState() as never);
  await settle(() => press.press(screen.getByRole('button', {name: 'Menu'})));
  expect(drawerStatus()).toBe('open');
  await settle(() => NavigationService.reset('UnderMaintenance'));
  expect(drawerStatus()).toBe('closed');
});

test.each(['before', 'during'])('a mandatory update found %s maintenance is shown after it', async (when) => {
  const lookUp = later<Awaited<ReturnType<typeof getStoreVersion>>>();
  jest.mocked(getStoreVersion).mockReturnValueOnce(lookUp.promise);
  const findUpdate = () => settle(() => lookUp.answer({version: '2.0.0', needsUpdate: true, updateType: 'major'}));
  const offer = () => screen.queryByText('Upgrade to the latest version');
  await open({isLoggedIn: 'true'});
  await settle();
  await settle();
  if (when === 'before') {
    await findUpdate();
    expect(offer()).toBeVisible();
  }
  await settle(() => NavigationService.reset('UnderMaintenance'));
  await findUpdate();
  expect(offer()).toBeNull();

  await act(() => jest.advanceTimersByTimeAsync(300_000));
  await settle();
  expect(where()).toBe('Feed/FindWork');
  expect(offer()).toBeVisible();
});
