import {useEffect, useState, useSyncExternalStore, type PropsWithChildren} from 'react';
import {useBackKey} from '../platform/useBackKey';

/** The components that currently block back navigation. */
let holders: readonly object[] = [];
const listeners = new Set<() => void>();

function subscribe(tell: () => void) {
  listeners.add(tell);
  return () => void listeners.delete(tell);
}
const isHeld = () => holders.length > 0;

/**
 * While `isPreventingBack` is true, the back key, the header's arrow, the swipe and closing a sheet are all blocked.
 * Each caller sets and clears only its own block, which is also released on unmount.
 */
export function useBackHandler() {
  const isPreventingBack = useSyncExternalStore(subscribe, isHeld, isHeld);
  const [setPreventingBack] = useState(() => {
    const me = {};
    return (isPreventing: boolean) => {
      if (holders.includes(me) === isPreventing) return;
      holders = isPreventing ? [...holders, me] : holders.filter((holder) => holder !== me);
      listeners.forEach((tell) => tell());
    };
  });
  useEffect(() => () => setPreventingBack(false), [setPreventingBack]);
  return {isPreventingBack, setPreventingBack};
}

/** Blocks every way of leaving while `isPreventing` is true, usually while a request is being sent. */
export function usePreventBack(isPreventing: boolean) {
  const {setPreventingBack} = useBackHandler();
  useEffect(() => setPreventingBack(isPreventing), [isPreventing, setPreventingBack]);
}

function SwallowBackKey() {
  useBackKey(() => true);
  return null;
}

/** Wraps the app once. */
export function BackHandlerProvider({children}: PropsWithChildren) {
  const {isPreventingBack} = useBackHandler();
  return (
    <>
      {children}
      {isPreventingBack && <SwallowBackKey />}
    </>
  );
}
