import {useRef} from 'react';
import type {ScrollView} from 'react-native';

/** `page` is for the step's `FormFrame`. On a small screen, what appears at its end lies below the fold. */
export function useScrollingPage() {
  const page = useRef<ScrollView>(null);
  // Waits until the new content has been laid out.
  const showEnd = () => void setTimeout(() => page.current?.scrollToEnd(), 100);
  return {page, showEnd};
}
