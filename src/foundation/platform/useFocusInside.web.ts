import {useEffect, useRef} from 'react';
import type {View} from 'react-native';
import type {useFocusInside as Native} from './useFocusInside';

export const useFocusInside: typeof Native = (isOpen) => {
  const view = useRef<View>(null);
  useEffect(() => {
    if (!isOpen) return;
    const before = document.activeElement as HTMLElement | null;
    view.current?.focus();
    return () => before?.focus();
  }, [isOpen]);
  return view;
};
