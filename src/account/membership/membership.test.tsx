/*
 * Checks the membership screen's two links to the rest of the app: reloading the alerts on
 * leaving, and opening the app's own payment methods screen in place of a link. The web view is
 * replaced by a plain view, so the tests call its handlers themselves.
 */
import {fireEvent, screen} from '@testing-library/react-native';
import {goBack, navigate, navigationRef} from '@/foundation/platform/navigation';
import {settings} from '@/foundation/platform/settings';
import {bodiesOf, signOut} from '@/testing/account';
import {fakeServer, later, ok} from '@/testing/fakeServer';
import {settle, showScreen} from '@/testing/showScreen';

// Jest moves this call above the imports, so the factory has to require what it needs itself.
jest.mock('react-native-webview', () => {
  const {createElement} = require('react');
  // The ref is left out of the props passed on, so the screen's web view ref stays unset and no
  // script is injected.
  return {WebView: ({ref, ...props}: {ref: unknown}) => createElement(require('react-native').View, props)};
});

const site = () => screen.getByTestId('ViewSite');
const follow = (url: string) => settle(() => site().props.onShouldStartLoadWithRequest({url, isTopFrame: true}));

beforeEach(signOut);

test('leaving reloads the alerts, but only once the page has loaded', async () => {
  const {requests} = fakeServer({'GET accounts/getalerts': ok([])});
  await showScreen('Membership');
  const reloads = () => bodiesOf(requests, 'GET accounts/getalerts').length;
  // Alerts may already have been requested while the screen was opening, so the test compares
  // against this count rather than zero.
  const atStart = reloads();
  await settle(goBack);
  expect(reloads()).toBe(atStart);

  await settle(() => navigate('Membership'));
  // The end of loading is what makes the screen listen for its removal, so this second visit adds
  // exactly one reload.
  await fireEvent(site(), 'loadEnd', {nativeEvent: {url: `${settings.BASE}/pro/profilebuild.aspx?tab=8`}});
  await settle();
  await settle(goBack);
  expect(reloads()).toBe(atStart + 1);
});

test("only the site's own link opens the transfer methods", async () => {
  // The payment methods are never delivered in this test, since only the route reached matters.
  fakeServer({'GET payments/paymentmethods/getuserpaymethods': later().promise});
  await showScreen('Membership');
  // The path is the right one but the origin is foreign, so the route must stay. The same path
  // under the site's own address then opens the screen.
  await follow('https://elsewhere.test/payments/transfer-methods');
  expect(navigationRef.getCurrentRoute()?.name).toBe('Membership');
  await follow(`${settings.BASE}/payments/transfer-methods`);
  expect(navigationRef.getCurrentRoute()?.name).toBe('ViewAllPayMethods');
});
