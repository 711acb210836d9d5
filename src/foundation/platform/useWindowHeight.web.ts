import {useSyncExternalStore} from 'react';
import type {useWindowHeight as Native} from './useWindowHeight';

function subscribe(tell: () => void) {
  window.addEventListener('resize', tell);
  return () => window.removeEventListener('resize', tell);
}

// On the web, useWindowDimensions excludes the keyboard.
export const useWindowHeight: typeof Native = () =>
  useSyncExternalStore(
    subscribe,
    () => window.innerHeight,
    () => 0,
  );
