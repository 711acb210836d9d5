import {findPlayer} from '../media/YoutubeVimeoPlayerModal';
import {getLinkAddress} from './links';
import {toDisplayText} from './displayText';
import {isDivEmpty, removeHtmlTags} from './text';
import {getPlayerAddress, isValidVideoUrl} from './videoLinks';

// Each of these takes milliseconds, and many seconds once its pattern backtracks.
test.each<[string, string, (text: string) => unknown]>([
  ['removeHtmlTags', '<', removeHtmlTags],
  ['isDivEmpty', '<', isDivEmpty],
  ['toDisplayText', `a${'\u0301'.repeat(12)}`, toDisplayText],
  ['getLinkAddress', 'a@', getLinkAddress],
  ['getPlayerAddress', 'vimeo.com/', getPlayerAddress],
  ['isValidVideoUrl', 'vimeo.', isValidVideoUrl],
  ['findPlayer', 'youtube.com/', findPlayer],
  ['findPlayer', 'vimeo.com/', findPlayer],
])('%s is quick on 200,000 characters of "%s"', (_, piece, read) => {
  const start = jest.getRealSystemTime();
  read(''.padEnd(200_000, piece));
  expect(jest.getRealSystemTime() - start).toBeLessThan(2000);
});

test('an endless link leads nowhere', () => {
  expect(getLinkAddress('a.com/'.padEnd(100_000, 'a'))).toBeUndefined();
});
