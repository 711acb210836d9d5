import {useRef} from 'react';
import type {ScrollView, View} from 'react-native';

/** Lets the message render first, or the page may be too short to scroll to it. */
const RENDER_DELAY = 200;
const MARGIN = 16;

/**
 * Scrolls to a part of a step that shows an error. "Continue" is always in view, but its messages may not be.
 * `page` is the `StepFrame`'s ref; `trackPart` gives the props for a direct child `View` of the frame.
 */
export function useReveal<Part extends string>() {
  const page = useRef<ScrollView>(null);
  const parts = useRef(new Map<Part, View | null>());

  function scrollTo(part: Part) {
    // Measured now: in browsers `onLayout` misses a view that only moves.
    parts.current.get(part)?.measure((_, y) => page.current?.scrollTo({y: y - MARGIN}));
  }

  return {
    page,
    trackPart: (part: Part) => ({collapsable: false, ref: (view: View | null) => void parts.current.set(part, view)}),
    reveal: (part: Part) => void setTimeout(scrollTo, RENDER_DELAY, part),
  };
}
