import {useSyncExternalStore} from 'react';
import type {useWindowHeight as Native} from './useWindowHeight';

function subscribe(tell: () => void) {
  window.addEventListener('resize', tell);
  return () => window.removeEventListener('resize', tell);
}

// React Native's own window ends at the keyboard here.
export const useWindowHeight: typeof Native = () =>
  useSyncExternalStore(
    subscribe,
    () => window.innerHeight,
    () => 0,
  );
