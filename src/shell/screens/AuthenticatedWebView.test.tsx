import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {settings} from '@/foundation/platform/settings';
import {fakeServer} from '@/testing/fakeServer';
import {AuthenticatedWebView} from './AuthenticatedWebView';

const {BASE} = settings;
const logIn = `${BASE}/login.aspx?ReturnURL=`;
const room = `${BASE}/workroom/7?tab=files&day=2`;
// Starts like the site's URL, but has another host.
const foreign = `${new URL(BASE).origin}@evil.test/site`;

async function open(urlToLoad: string) {
  fakeServer({});
  const callback = jest.fn();
  const webView = {current: null as any};
  await render(
    <AuthenticatedWebView
      webViewRef={webView}
      urlToLoad={urlToLoad}
      loadedUrl={false}
      onLoadEnd={callback}
      onMessage={callback}
      onShouldStartLoadWithRequest={(url) => !callback(url)}
      onNavigationStateChange={(url) => callback(url)}
      onFileDownload={callback}
    />,
  );
  await act(() => jest.advanceTimersByTimeAsync(0));
  webView.current = {injectJavaScript: jest.fn()};
  const signIn = webView.current.injectJavaScript;
  return {callback, signIn, page: () => screen.getByTestId('ViewSite')};
}

test.each([
  {about: 'the log-in page', url: logIn + room, hasToken: true},
  {about: 'a page of the site', url: room, hasToken: false},
  {about: 'a page that names the log-in page', url: `${BASE}/help?next=${logIn}${room}`, hasToken: false},
  {about: "somebody else's log-in page", url: `${foreign}/login.aspx?ReturnURL=${room}`, hasToken: false},
])('$about gets the token: $hasToken', async ({url, hasToken}) => {
  const {page} = await open(url);
  const {uri, headers} = page().props.source;
  if (!hasToken) expect({uri, headers}).toEqual({uri: url});
  else {
    expect(uri).toMatch(/&token=e30\..+&base=/);
    expect(uri.startsWith(url) && uri.endsWith(`&base=${BASE}`)).toBe(true);
    expect(headers).toEqual({isMobileApp: '1'});
  }
});

test('the sign-in script runs only on the log-in page that we opened, and callers never see the token', async () => {
  const {page, callback, signIn} = await open(logIn + room);
  const {source, onShouldStartLoadWithRequest, onNavigationStateChange} = page().props;
  onShouldStartLoadWithRequest({url: source.uri, isTopFrame: true});
  onNavigationStateChange({url: source.uri});
  await fireEvent(page(), 'loadEnd', {nativeEvent: {url: source.uri}});
  expect(callback.mock.calls).toEqual(Array(3).fill([`${logIn}${room}&base=${BASE}`]));

  for (const url of [`${logIn}${foreign}&token=e30.e30.x&base=${BASE}`, source.uri.replace(BASE, foreign), room])
    await fireEvent(page(), 'loadEnd', {nativeEvent: {url}});
  expect(signIn).toHaveBeenCalledTimes(1);
  expect(signIn.mock.lastCall[0]).toContain(`location.replace("${room}")`);
});

test('the log-in page never forwards to another site', async () => {
  const {page, signIn} = await open(logIn + foreign);
  await fireEvent(page(), 'loadEnd', {nativeEvent: {url: page().props.source.uri}});
  expect(signIn).not.toHaveBeenCalled();
});

test("only the site's pages can post messages or start downloads, and only web URLs load", async () => {
  const {page, callback} = await open(room);
  const postMessage = (url: string, data: string) => page().props.onMessage({nativeEvent: {url, data}});
  const download = (downloadUrl: string) => page().props.onFileDownload({nativeEvent: {downloadUrl}});
  const finishLoading = (url: string) => fireEvent(page(), 'loadEnd', {nativeEvent: {url}});

  await finishLoading(foreign);
  postMessage(foreign, 'foreign');
  download(`${BASE}/plan.pdf`);
  await finishLoading(room);
  callback.mockClear();
  postMessage(room, 'ready');
  download('file:///etc/hosts');
  download('https://files.example/plan.pdf');
  expect(callback.mock.calls).toEqual([['ready'], ['https://files.example/plan.pdf']]);

  const mayLoad = (url: string, isTopFrame = true) => page().props.onShouldStartLoadWithRequest({url, isTopFrame});
  expect([mayLoad(foreign), mayLoad('about:blank', false)]).toEqual([true, true]);
  expect([mayLoad('about:blank'), mayLoad('file:///etc/hosts'), mayLoad('tel:123')]).toEqual([false, false, false]);
});
