import {useState} from 'react';
import {useCountdown} from '@/foundation/helpers/useCountdown';

const MAX_RESENDS = 3;

/** Allows a resend 30 seconds after the last code, at most three times. */
export function useResend() {
  const [resends, setResends] = useState(0);
  // 31, because the link shows 30 down to 0 for a second each.
  const {secondsLeft, restart} = useCountdown(31);
  const isWaiting = secondsLeft > 0;
  const hasResendsLeft = resends < MAX_RESENDS;

  return {
    title: isWaiting && hasResendsLeft ? `Resend Code (${secondsLeft - 1} Seconds)` : 'Resend Code',
    isAllowed: hasResendsLeft && !isWaiting,
    count() {
      setResends(resends + 1);
      restart();
    },
  };
}
