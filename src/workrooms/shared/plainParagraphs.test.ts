import {plainParagraphs} from './plainParagraphs';

test.each([
  ['Hello', ['Hello']],
  ['<p>One,\n  two</p> <p></p><div>Three</div>', ['One, two', 'Three']],
  ['<p>One</p>two', undefined],
  ['<p>One <b>two</b></p>', undefined],
  ['<p>R&amp;D</p>', undefined],
])('%j', (html, paragraphs) => {
  expect(plainParagraphs(html)).toEqual(paragraphs);
});

test.each(['<p>a</p>', 'a'])('a flood of %j is left to the renderer, which limits it', (piece) => {
  expect(plainParagraphs(piece.repeat(10_000))).toBeUndefined();
});
