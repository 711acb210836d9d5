export interface Scrolled {
  /** How far the list is scrolled, what it shows of its content, and how high that is. */
  offset: number;
  visible: number;
  content: number;
}

interface Header {
  isShown: boolean;
  height: number;
  /** Where the last decision fell. Only 50 points away from it the next one may fall, so that nothing flickers. */
  anchor: number;
}

type Decision = Pick<Header, 'isShown' | 'anchor'>;

export function whileScrolling({offset, visible, content}: Scrolled, {isShown, height, anchor}: Header): Decision {
  const stay = {isShown, anchor};
  const follow = {isShown, anchor: offset};
  const turn = {isShown: !isShown, anchor: offset};

  if (offset <= 150) return !isShown && offset < height ? turn : stay;
  if (offset > anchor) {
    if (!isShown) return follow;
    return content > visible && offset > anchor + 50 ? turn : stay;
  }
  if (isShown) return follow;
  // Phones bounce back at the end of a list; that is not scrolling up.
  const isAtEnd = offset + visible >= content;
  return !isAtEnd && offset + 50 < anchor ? turn : stay;
}

export const whenScrollingEnds = ({offset}: Scrolled, {isShown}: Header): Decision => ({
  isShown: isShown || offset < 100,
  anchor: offset,
});
