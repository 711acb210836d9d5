import {toDisplayText} from './displayText';
import {decodeEntities} from './entities';
import {
  containsAtleastOneAlphaNumeric,
  containsOnlySpecialChar,
  formatBytes,
  getUniqueListBy,
  isDivEmpty,
  isValidAmount,
  parseKeyword,
  removeDiacritics,
  removeHtmlTags,
} from './text';

test.each([
  ['', true],
  ['.', true],
  ['12.', true],
  ['1234567.89', true],
  ['12345678', false],
  ['1.234', false],
  ['-1', false],
  ['1,000', false],
])('an amount of at most 7 whole digits may read "%s": %s', (text, isValid) => {
  expect(isValidAmount(text, 7)).toBe(isValid);
});

test('without a limit an amount has any number of whole digits', () => {
  expect(isValidAmount('123456789012.5')).toBe(true);
  expect(isValidAmount('1.2.3')).toBe(false);
});

test.each([
  ['!!', true],
  ['', false],
  ['a!', false],
  ['! !', false],
])('"%s" is made of special characters only: %s', (text, isSpecial) => {
  expect(containsOnlySpecialChar(text)).toBe(isSpecial);
});

test('a title needs a letter or digit and stays on one line', () => {
  expect(['-- a --', '--', 'a\nb'].map(containsAtleastOneAlphaNumeric)).toEqual([true, false, false]);
});

test('rich text with only tags and spaces is empty; missing text is not', () => {
  expect(['<p> </p>', '<p>a</p>', '', undefined].map(isDivEmpty)).toEqual([true, false, false, false]);
  expect(removeHtmlTags('<p>Fish <b>&amp;</b> chips</p><> <3')).toBe('Fish &amp; chips <3');
});

test.each([
  ['R&amp;D &lt;3', 'R&D <3'],
  ['&amp;lt;b&amp;gt;', '&lt;b&gt;'],
  ['Caf&eacute;&nbsp;&#201;lo&#xEF;se &ndash; &yuml;', 'Café\u00a0Éloïse – ÿ'],
  ['Q&A; &constructor; &#9999999; &', 'Q&A; &constructor; &#9999999; &'],
  [`a${'&#769;'.repeat(1000)}`, `a${'\u0301'.repeat(12)}`],
])('the entities in "%.40s" are decoded once', (text, decoded) => {
  expect(decodeEntities(text)).toBe(decoded);
});

test.each([
  [0, undefined, '0 Bytes'],
  [NaN, undefined, '0 Bytes'],
  [0.5, undefined, '0.5 Bytes'],
  [1536, undefined, '1.5 KB'],
  [1536, 0, '2 KB'],
  [1536, -1, '2 KB'],
  [1048576, undefined, '1 MB'],
  [5242881, undefined, '5 MB'],
])('%s bytes with %s decimals are %s', (bytes, decimals, text) => {
  expect(formatBytes(bytes, decimals)).toBe(text);
});

test('the last duplicate is kept, at the position of the first', () => {
  const list = [
    {id: 1, name: 'old'},
    {id: 2, name: 'other'},
    {id: 1, name: 'new'},
  ];
  expect(getUniqueListBy(list, 'id')).toEqual([list[2], list[1]]);
});

test.each([
  [' web / mobile-app ', 'web-%252f-mobile--app'],
  ['c#  and \\', 'c%23-and-%25255c'],
])('the search text "%s" is encoded as %s', (words, path) => {
  expect(parseKeyword(words)).toBe(path);
});

test('accents are dropped, their letters stay', () => {
  expect(removeDiacritics('Tomás Åkesson')).toBe('Tomas Akesson');
});

test.each([
  ['accents', '\u0301\u0316'],
  ['accents parted by invisible characters', '\u0301\u200b'],
  ['accents parted by half emojis', '\u0301\ud83d'],
  ['skin tones', '🏽'],
  ['Thai vowels', '\u0e33'],
])('a tower of %s is cut', (_, marks) => {
  expect(toDisplayText(`a${marks.repeat(50_000)} b`)).toMatch(/^a.{12} b$/u);
});

test('scripts and emojis that stack marks are displayed whole', () => {
  const text = `${'Việt'.normalize('NFD')} น้ำ ཧྐྵྨླྺྼྻྂ မြို့ שָּׁלוֹם می‌خواهم 👩🏽‍❤️‍💋‍👨🏻 🏴󠁧󠁢󠁳󠁣󠁴󠁿 1️⃣`;
  expect(toDisplayText(text)).toBe(text);
});
