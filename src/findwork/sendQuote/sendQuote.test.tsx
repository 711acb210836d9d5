import {fireEvent, screen} from '@testing-library/react-native';
import {isScreenOpen, navigate, navigationRef} from '@/foundation/platform/navigation';
import {settings} from '@/foundation/platform/settings';
import {fakeServer} from '@/testing/fakeServer';
import {settle, showScreen} from '@/testing/showScreen';

const jobPage = `${settings.BASE}/work/detail/9`;
const form = `${jobPage}?apply=true`;

async function showForm() {
  fakeServer({});
  await showScreen('SendQuote', {sendQuoteWebUrl: form, projectTitle: 'Logo', JobId: 9});
  return screen.getByTestId('ViewSite');
}

test('the log-in page is refused once the form is ready', async () => {
  const page = await showForm();
  const mayLogIn = () => page.props.onShouldStartLoadWithRequest({url: `${settings.BASE}/login.aspx`});
  expect(mayLogIn()).toBe(true);
  await settle(() => fireEvent(page, 'message', {nativeEvent: {url: form, data: 'apiLoaded'}}));
  expect(mayLogIn()).toBe(false);
});

test('a sent quote closes the form, and not the screen above it, however often the job’s page is reported', async () => {
  const {onNavigationStateChange} = (await showForm()).props;
  const {key} = navigationRef.getCurrentRoute()!;
  await settle(() => navigate('WebViewScreen', {url: settings.BASE}));
  await settle(() => [jobPage, jobPage].forEach((url) => onNavigationStateChange({url})));
  expect(isScreenOpen(key)).toBe(false);
  expect(navigationRef.getCurrentRoute()?.name).toBe('WebViewScreen');
});
