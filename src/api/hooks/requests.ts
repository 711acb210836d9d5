import {useCallback, useEffect, useRef} from 'react';

/**
 * For searches and other questions that the user can change while an answer is under way. Each `ask` cancels the one
 * before it; an answer that nobody waits for any more, also because the screen has closed, arrives as undefined.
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

/** For requests that run side by side: gives each of them the token that is cancelled when the screen closes. */
export function useCancelOnClose() {
  const screen = useRef<AbortController>(undefined);
  useEffect(() => () => screen.current?.abort(), []);

  return useCallback(() => {
    // In strict mode a screen closes once for practice.
    if (!screen.current || screen.current.signal.aborted) screen.current = new AbortController();
    return screen.current.signal;
  }, []);
}
