import {whenScrollingEnds, whileScrolling} from './headerHiding';

/**
 * Scrolls a 5,000-point list in a 600-point viewport through the offsets; returns those at which the header changed.
 */
function changes(offsets: number[], {isShown = true, anchor = 0, content = 5000} = {}) {
  let header = {isShown, anchor, height: 80};
  return offsets.filter((offset) => {
    const before = header.isShown;
    header = {...header, ...whileScrolling({offset, visible: 600, content}, header)};
    return header.isShown !== before;
  });
}

test.each([
  {case: 'hides beyond 150', offsets: [50, 120, 150, 151, 300], changed: [151]},
  {case: 'stays over a short list', offsets: [151, 300], content: 500, changed: []},
  {case: 'returns 50 points up', offsets: [960, 950, 949], isShown: false, anchor: 1000, changed: [949]},
  {case: 'hides again 50 points down', offsets: [700, 600, 640, 650, 651], anchor: 800, changed: [651]},
  {case: 'forgives trembling', offsets: [1000, 1030, 990, 1020], isShown: false, anchor: 1000, changed: []},
  {case: 'ignores the bounce at the end', offsets: [4490, 4420, 4400], isShown: false, anchor: 4500, changed: []},
  {case: 'returns at the top', offsets: [140, 80, 79], isShown: false, anchor: 160, changed: [79]},
])('the header $case', ({offsets, changed, ...list}) => {
  expect(changes(offsets, list)).toEqual(changed);
});

test.each([
  {offset: 80, isShown: true},
  {offset: 100, isShown: false},
])('a hidden header is shown: $isShown, when scrolling ends at $offset', ({offset, isShown}) => {
  const scrolled = {offset, visible: 600, content: 5000};
  expect(whenScrollingEnds(scrolled, {isShown: false, anchor: 500, height: 80})).toEqual({isShown, anchor: offset});
});
