import {useSyncExternalStore} from 'react';

/** In milliseconds. */
const DOUBLE_TAP = 500;

let isIgnoring = false;
let timer: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

function setIgnoring(next: boolean) {
  isIgnoring = next;
  listeners.forEach((listener) => listener());
}

/**
 * Call it when something else comes to lie under the finger. Buttons then take no touch for half a second, so that the
 * second tap of a double tap cannot press one that the user has not seen. Navigation and overlays already call it.
 */
export function ignoreSecondTap() {
  clearTimeout(timer);
  timer = setTimeout(() => setIgnoring(false), DOUBLE_TAP);
  setIgnoring(true);
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
const read = () => isIgnoring;

export const useIsIgnoringTaps = () => useSyncExternalStore(subscribe, read, read);
