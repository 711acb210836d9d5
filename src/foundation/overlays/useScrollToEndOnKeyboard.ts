import {useEffect, useRef} from 'react';
import type {ScrollView} from 'react-native';
import {useKeyboardHeight} from '../platform/useKeyboardHeight';

/** The ref for a scroll view whose text field is at its end: keeps that field above the keyboard. */
export function useScrollToEndOnKeyboard(delay = 100) {
  const page = useRef<ScrollView>(null);
  const keyboard = useKeyboardHeight();
  useEffect(() => {
    if (!keyboard) return;
    const timer = setTimeout(() => page.current?.scrollToEnd(), delay);
    return () => clearTimeout(timer);
  }, [keyboard, delay]);
  return page;
}
