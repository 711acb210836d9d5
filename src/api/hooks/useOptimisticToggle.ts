import {useRef} from 'react';
import {hasFailed, type Answer} from '../http/clients';
import {useShowError} from './useShowError';

interface Toggle<Id> {
  /** Writes the value to local state: at once, and again with the old value if the request fails. */
  apply: (isOn: boolean, id: Id) => void;
  send: (isOn: boolean, id: Id) => Promise<Answer<unknown>>;
  onSuccess?: (isOn: boolean, id: Id) => void;
}

/**
 * For a star, heart or switch that follows the press at once. A failure rolls it back and shows its text.
 *
 *     const setWatched = useOptimisticToggle({apply: setIsWatched, send: (isOn) => JobsService.watch(jobId, isOn)});
 *     <Star onPress={() => setWatched(!isWatched)} />
 *
 * One hook serves all rows of a list: pass the row's id as the second argument.
 */
export function useOptimisticToggle<Id extends number | string | void = void>({apply, send, onSuccess}: Toggle<Id>) {
  const showError = useShowError();
  const inFlight = useRef(new Set<Id>());

  async function toggle(isOn: boolean, id: Id) {
    // A second request could overtake the first and leave the server with the opposite value.
    if (inFlight.current.has(id)) return;
    inFlight.current.add(id);
    apply(isOn, id);
    const answer = await send(isOn, id);
    inFlight.current.delete(id);

    if (hasFailed(answer)) {
      apply(!isOn, id);
      showError(answer);
    } else onSuccess?.(isOn, id);
  }

  return (isOn: boolean, id: Id) => void toggle(isOn, id);
}
