import {useCallback, useRef, useState, type RefObject} from 'react';

/** State with a ref to its latest value, for closures from earlier renders: [value, ref, setter]. */
export function useRefState<Value>(initial: Value): [Value, RefObject<Value>, (next: Value) => void] {
  const [value, setValue] = useState(initial);
  const latest = useRef(initial);
  const set = useCallback((next: Value) => {
    latest.current = next;
    setValue(() => next);
  }, []);
  return [value, latest, set];
}
