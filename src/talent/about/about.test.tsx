import {screen} from '@testing-library/react-native';
import {setUserDetail} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {embeddedAddress} from '@/testing/embeddedAddress';
import {fakeServer, ok, refused} from '@/testing/fakeServer';
import {press, settle, showScreen, type} from '@/testing/showScreen';

jest.mock('react-native-webview', () => ({WebView: require('react-native').View}));

async function open(...replies: ReturnType<typeof ok>[]) {
  const {requests} = fakeServer({'PUT profile/updateembeddedvideo': replies});
  await showScreen('About');
  await settle(() => store.dispatch(setUserDetail({Name: 'Ada Quill'})));
  return requests;
}

async function confirm(text: string) {
  await press('Ada Quill');
  await type('Paste link here...', text);
  await press('Confirm');
}

test.each([
  [' https://www.youtube.com/watch?v=a-1&t=5 ', 'https://www.youtube.com/embed/a-1?playsinline=1&fs=1'],
  ['youtube.com/shorts/a-1', 'https://www.youtube.com/embed/a-1?playsinline=1&fs=1'],
  ['vimeo.com/76979871', 'https://player.vimeo.com/video/76979871'],
  ['<iframe src="//prezi.com/e?a=1&amp;b=2"></iframe>', 'https://prezi.com/e?a=1&b=2'],
])('%j is saved trimmed and plays from %s', async (text, address) => {
  const requests = await open(ok());
  await confirm(text);
  expect(requests.at(-1)!.text).toBe(JSON.stringify(text.trim()));
  expect(embeddedAddress()).toBe(address);
});

test('a refused link takes the video away, and an unknown one is not sent', async () => {
  const requests = await open(ok(), refused('This video is private'));
  await confirm('youtu.be/first');
  await confirm('youtu.be/second');
  expect(screen.getByText('This video is private')).toBeOnTheScreen();
  expect(embeddedAddress()).toBeUndefined();

  await confirm('vimeo.com/1 ');
  expect(screen.getByText('Invalid embed code or video url')).toBeOnTheScreen();
  expect(requests.filter(({route}) => route.startsWith('PUT'))).toHaveLength(2);
});
