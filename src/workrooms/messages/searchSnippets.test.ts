import {calculateSentancesToShow} from './searchSnippets';

/** A text whose digits tell their position, with the word laid over it at these positions. */
function message(length: number, word: string, ...positions: number[]) {
  const digits = '0123456789'.repeat(10).slice(0, length);
  return positions.reduce((text, at) => text.slice(0, at) + word + text.slice(at + word.length), digits);
}

test.each([
  ['a hit near the start', message(54, 'Invoice', 16), 'invoice', ['0123456789012345**Invoice**345....']],
  ['a hit deep inside', message(89, 'invoice', 54), 'invoice', ['....5678901234567890123**invoice**....']],
  [
    'close hits share a line',
    message(82, 'cat', 4, 17, 49),
    'cat',
    ['0123**cat**7890123456**cat**012345....', '0123456789012345678**cat**2345....'],
  ],
  ['a short message, with a line break', 'Cat\nfood', 'cat', ['**Cat** food']],
  ['two hits that fill the line', message(40, 'cat', 0, 27), 'cat', ['**cat**345678901234567890123456**cat**']],
  [
    'a hit that ends a line gets no line of its own',
    message(30, 'cat', 0, 10, 27),
    'cat',
    ['**cat**3456789**cat**34567890123456**cat**'],
  ],
  ['overlapping hits', 'baaad', 'aa', ['b**aa**ad']],
  ['asterisks in the message', '2**3 cats', 'cat', ['2∗∗3 **cat**s']],
  ['a letter that grows in lower case', 'İzmir cat', 'cat', ['İzmir **cat**']],
  ['no hit', 'dog', 'cat', []],
])('%s', (_, text, searchText, lines) => {
  expect(calculateSentancesToShow(30, text, searchText)).toEqual(lines);
});

test('a search text longer than the line', () => {
  expect(calculateSentancesToShow(10, 'Please send the invoice now', 'send the invoic')).toEqual(['**..Please..**']);
});

test('a flood of hits fills only a few lines', () => {
  expect(calculateSentancesToShow(30, 'logo '.repeat(20_000), 'logo').length).toBeLessThan(10);
});
