import {render, screen} from '@testing-library/react-native';
import {embeddedAddress} from '@/testing/embeddedAddress';
import {EmbeddedPage} from './EmbeddedPage';

jest.mock('./settings', () => ({
  settings: {...jest.requireActual('./settings').settings, BASE: 'https://www.ruvo.example'},
}));

test.each([
  'https://www.ruvo.example/pay',
  'http://RUVO.example:8080/',
  'https://ruvo.example./',
  'https://help.ruvo.example/',
  'https://a.com@ruvo.example/',
  String.raw`https:\\ruvo.example\@a.com/`,
  'https://%72uvo.example/',
  'https://ｒuvo。example/',
  'https://ru\u00advo.example/',
  'javascript:steal()//https://a.com/',
  'blob:https://a.com/1',
  'about:blank',
])('%s is not embedded', async (uri) => {
  await render(<EmbeddedPage uri={uri} />);
  expect(screen.toJSON()).toBeNull();
});

test.each([
  ['https://notruvo.example/ruvo.example', 'https://notruvo.example/ruvo.example'],
  ['https://a.com/?"><script>', 'https://a.com/?%22%3E%3Cscript%3E'],
  ['https://a.com&sol;@b.com/', 'https://a.com&sol%3B@b.com/'],
])('%s is framed as %s', async (uri, framed) => {
  await render(<EmbeddedPage uri={uri} />);
  expect(embeddedAddress()).toBe(framed);
});

test('an embedded page gets no camera, and cannot move on to the site or to another app', async () => {
  await render(<EmbeddedPage uri="https://a.com/" />);
  const {source, onShouldStartLoadWithRequest, mediaCapturePermissionGrantType} =
    screen.getByTestId('ViewEmbeddedPage').props;
  const mayLoad = (url: string) => onShouldStartLoadWithRequest({url});

  expect(mediaCapturePermissionGrantType).toBe('deny');
  expect(source.html).toContain('sandbox="allow-scripts allow-same-origin allow-presentation"');
  expect([source.baseUrl, 'https://b.com/'].map(mayLoad)).toEqual([true, true]);
  expect(['https://www.ruvo.example/pay', 'tel:123'].map(mayLoad)).toEqual([false, false]);
});
