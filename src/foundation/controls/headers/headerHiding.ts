export interface Scrolled {
  /** The scroll offset, the viewport's height and the content's height. */
  offset: number;
  visible: number;
  content: number;
}

interface Header {
  isShown: boolean;
  height: number;
  /** The offset of the last decision. The next one needs 50 points of distance, to avoid flicker. */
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
  // The bounce at the end of a list does not count as scrolling up.
  const isAtEnd = offset + visible >= content;
  return !isAtEnd && offset + 50 < anchor ? turn : stay;
}

export const whenScrollingEnds = ({offset}: Scrolled, {isShown}: Header): Decision => ({
  isShown: isShown || offset < 100,
  anchor: offset,
});
