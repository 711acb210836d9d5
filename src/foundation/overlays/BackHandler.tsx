import {useEffect, useState, useSyncExternalStore, type PropsWithChildren} from 'react';
import {useBackKey} from '../platform/useBackKey';

/** The components that currently block back navigation. */
let blockers: readonly object[] = [];
const listeners = new Set<() => void>();

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
const isBlocked = () => blockers.length > 0;

/**
 * While `isPreventingBack` is true, the back key, the header's arrow, the swipe and closing a sheet are all blocked.
 * Each caller sets and clears only its own block, which is also released on unmount.
 */
export function useBackHandler() {
  const isPreventingBack = useSyncExternalStore(subscribe, isBlocked, isBlocked);
  const [setPreventingBack] = useState(() => {
    const token = {};
    return (isPreventing: boolean) => {
      if (blockers.includes(token) === isPreventing) return;
      blockers = isPreventing ? [...blockers, token] : blockers.filter((blocker) => blocker !== token);
      listeners.forEach((listener) => listener());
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
