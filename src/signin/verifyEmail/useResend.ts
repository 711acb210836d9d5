import {useState} from 'react';
import {useCountdown} from '../shared/useCountdown';

const MAX_RESENDS = 3;

/** When another code may be asked for: half a minute after the last one, and three times at most. */
export function useResend() {
  const [resends, setResends] = useState(0);
  // The link counts from 30 down to 0, each for a second.
  const {secondsLeft, restart} = useCountdown(31);
  const isWaiting = secondsLeft > 0;
  const hasLeft = resends < MAX_RESENDS;

  return {
    title: isWaiting && hasLeft ? `Resend Code (${secondsLeft - 1} Seconds)` : 'Resend Code',
    isAllowed: hasLeft && !isWaiting,
    count() {
      setResends(resends + 1);
      restart();
    },
  };
}
