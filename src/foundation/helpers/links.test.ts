import {settings} from '../platform/settings';
import {
  getExtension,
  getHttpsURL,
  getLinkAddress,
  getQueryParamsFromURL,
  isSiteOrigin,
  isWebAddress,
  safeFileName,
  trimExtensionFromFileName,
} from './links';
import {transformCloudinaryImg} from './pictures';
import {getRoleNumberFromDecodedToken} from './roles';
import {extractVideoSource, isValidVideoUrl} from './videoLinks';

test.each([
  ['http://a.com', 'https://a.com'],
  ['a.com', 'https://a.com'],
  ['https://a.com', 'https://a.com'],
  [undefined, undefined],
])('%s opens as %s', (address, secure) => {
  expect(getHttpsURL(address)).toBe(secure);
});

test.each([
  [' a.com/b?c=d ', 'https://a.com/b?c=d'],
  ['a.com:8080/b', 'https://a.com:8080/b'],
  ['http://localhost/b', 'http://localhost/b'],
  ['mailto:helena@a.com', 'mailto:helena@a.com'],
  ['tel:+351123', 'tel:+351123'],
  ['https://a.com/my offer.pdf', 'https://a.com/my%20offer.pdf'],
  ['//a.com/b', 'https://a.com/b'],
  ['mailto:helena@a.com?subject=The\n menu', 'mailto:helena@a.com?subject=The%20menu'],
  ...[
    '',
    'hello',
    'two words.com',
    'https://two words.com',
    '/help.html',
    '//',
    'javascript:alert(1)//a.com',
    'JavaScript:a.b',
    'data:text/html,a.b',
  ].map((text) => [text, undefined]),
  ...['file:///a.com/b', 'intent://a.com', 'ftp://a.com', 'java\nscript:a.com', 'https://', 'mailto:'].map((text) => [
    text,
    undefined,
  ]),
])('a link typed as "%s" leads to %s', (text, address) => {
  expect(getLinkAddress(text!)).toBe(address);
});

test.each([
  ['https://a.com/?a=1&b&c=%20=x', {a: '1', b: undefined, c: '%20'}],
  ['https://a.com/?', {}],
  ['a=1', {}],
])('the query of %s', (address, pairs) => {
  expect(getQueryParamsFromURL(address)).toEqual(pairs);
});

test('the type of a file is read from its name or address', () => {
  expect(['a.tar.gz', 'https://a.com/b.JPG?x=.y#.z', 'none'].map(getExtension)).toEqual(['gz', 'JPG', 'none']);
  expect(['a.tar.gz', 'v1.2/none', 'none'].map(trimExtensionFromFileName)).toEqual(['a.tar', 'v1.2/none', 'none']);
});

test.each([
  ['../../x', 'x'],
  ['..\\..\\x.pdf', 'x.pdf'],
  ['.htaccess', 'htaccess'],
  ['a\u0000b\n.pdf', 'ab.pdf'],
  ['Offer v1.2.pdf', 'Offer v1.2.pdf'],
  ['folder/..', ''],
])('the untrusted file name "%s" is stored as "%s"', (name, stored) => {
  expect(safeFileName(name)).toBe(stored);
});

test('a URL that merely starts like our site is not our site', () => {
  const {origin} = new URL(settings.BASE);
  expect([`${origin}/a`, `${origin}.evil.com/`, `${origin}@evil.com/`, 'about:blank', ''].map(isSiteOrigin)).toEqual([
    true,
    false,
    false,
    false,
    false,
  ]);
  expect(['https://a.com', 'HTTP://a.com', 'javascript:1', 'file:///a', 'a.com'].map(isWebAddress)).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
});

test.each([
  ['look: https://www.youtube.com/watch?v=aB-1_x&t=3', {type: 'youtube', url: 'youtube.com/watch?v=aB-1_x'}],
  ['https://youtube.com/shorts/aB1', {type: 'youtube', url: 'youtube.com/shorts/aB1'}],
  ['<iframe src="https://www.youtube.com/embed/aB1"></iframe>', {type: 'youtube', url: 'youtube.com/embed/aB1'}],
  ['https://vimeo.com/123', {type: 'video', url: 'https://vimeo.com/123'}],
  ['WWW.Vimeo.com/123', {type: 'video', url: 'WWW.Vimeo.com/123'}],
  ['see https://vimeo.com/123', undefined],
  ['https://vimeo.com.evil.com/123', undefined],
  ['site.com/videos/', {type: 'video', url: 'site.com/videos/'}],
  ['javascript:alert(1)//videos/', undefined],
  ['java\tscript:alert(1)//videos/', undefined],
  ['<iframe data-src="a" src="//maps.com/1">', {type: 'iframe', url: '//maps.com/1'}],
  ['<iframe src="javascript:alert(1)">', undefined],
  ['<iframe>', undefined],
  ['hello', undefined],
])('a pasted "%s" plays %j', (text, source) => {
  expect(extractVideoSource(text)).toEqual(source);
});

test.each([
  ['https://www.youtube.com/watch?v=a_b-1&t=3#x', true],
  ['youtu.be/a', true],
  ['<iframe src="a">', true],
  ['https://example.com/a', false],
  ['vimeo 123', false],
  ['', false],
  [`vimeo${'a-'.repeat(5000)}!`, false],
])('%.60s can be played: %s', (text, isValid) => {
  expect(isValidVideoUrl(text)).toBe(isValid);
});

test('an image URL gets the new size in place of its old one', () => {
  const avatar = ['w_96', 'h_96', 'f_auto', 'dpr_2'];
  const at = (path: string) => `https://pictures/ruvo/image/upload/${path}`;
  expect(transformCloudinaryImg(at('f_auto,w_48/static/a.png'), avatar)).toBe(
    at('w_96,h_96,f_auto,dpr_2/static/a.png'),
  );
  expect(transformCloudinaryImg(at('v17/a.png'), avatar)).toBe(at('w_96,h_96,f_auto,dpr_2/v17/a.png'));
  for (const url of ['https://a.com/a.png', at('f_auto'), '']) expect(transformCloudinaryImg(url, avatar)).toBe(url);
});

test("the role is the token's first one, with all its digits", () => {
  const long = 'http://schemas.microsoft.com/ws/2008/06/identity/claims/role';
  expect([{role: '12'}, {role: ['9', '1']}, {[long]: '3'}].map(getRoleNumberFromDecodedToken)).toEqual([12, 9, 3]);
});
