import {useEffect, useEffectEvent, useState} from 'react';
import {useNewestAnswer} from './requests';
import {hasFailed, type Answer, type CancelToken} from '../http/clients';

/**
 * What the last successful answer held. It is asked for when the screen opens and when `reason` changes; without a
 * request there is nothing to ask for.
 */
export function useLoaded<Data>(request: (token: CancelToken) => Promise<Answer<Data>> | false, reason: unknown) {
  const ask = useNewestAnswer();
  const [data, setData] = useState<Data>();
  const load = useEffectEvent(() => {
    ask(async (token) => request(token)).then((answer) => {
      if (answer && !hasFailed(answer)) setData(answer.data);
    });
  });
  useEffect(() => load(), [reason]);
  return data;
}
