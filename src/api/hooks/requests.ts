import {useCallback, useEffect, useRef} from 'react';
import {errorFacts, Sentry} from '@/foundation/platform/crashReports';
import {unexpectedAnswer} from '../http/clients';

/** Loaders read the answer's fields as they are typed; a body of another shape throws, and counts as a failed load. */
export function failOnMalformed(error: unknown) {
  Sentry.captureEvent({message: 'An answer could not be read', extra: {error: errorFacts(error)}});
  return unexpectedAnswer();
}

/**
 * For searches and other requests that the user can outrun. Each `ask` cancels the previous one; the answer to a
 * cancelled request, also after the component has unmounted, arrives as undefined.
 *
 *     const ask = useNewestAnswer();
 *     const answer = await ask((cancelToken) => JobsService.search(text, cancelToken));
 *     if (!answer) return;
 */
export function useNewestAnswer() {
  const running = useRef<AbortController>(undefined);
  useEffect(() => () => running.current?.abort(), []);

  return useCallback(async <Answer>(send: (cancelToken: AbortSignal) => Promise<Answer>) => {
    running.current?.abort();
    const mine = (running.current = new AbortController());
    const answer = await send(mine.signal);
    return mine.signal.aborted ? undefined : answer;
  }, []);
}

/** For parallel requests: returns `getUnmountSignal`, whose signal aborts when the component unmounts. */
export function useCancelOnClose() {
  const screen = useRef<AbortController>(undefined);
  useEffect(() => () => screen.current?.abort(), []);

  return useCallback(() => {
    // StrictMode runs the cleanup once on mount.
    if (!screen.current || screen.current.signal.aborted) screen.current = new AbortController();
    return screen.current.signal;
  }, []);
}
