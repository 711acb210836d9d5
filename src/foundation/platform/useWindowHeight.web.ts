import {useSyncExternalStore} from 'react';
import type {useWindowHeight as Native} from './useWindowHeight';

function subscribe(listener: () => void) {
  window.addEventListener('resize', listener);
  return () => window.removeEventListener('resize', listener);
}

// On the web, useWindowDimensions excludes the keyboard.
export const useWindowHeight: typeof Native = () =>
  useSyncExternalStore(
    subscribe,
    () => window.innerHeight,
    () => 0,
  );
