import {useCallback, useRef, useState, type RefObject} from 'react';

/** A state value that functions made earlier can read too: [value to draw, reference to the latest value, setter]. */
export function useRefState<Value>(initial: Value): [Value, RefObject<Value>, (next: Value) => void] {
  const [value, setValue] = useState(initial);
  const latest = useRef(initial);
  const set = useCallback((next: Value) => {
    latest.current = next;
    setValue(() => next);
  }, []);
  return [value, latest, set];
}
