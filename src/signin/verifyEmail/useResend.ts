import {useEffect, useState} from 'react';

const WAIT = 31_000;
const MAX_RESENDS = 3;

/** When another code may be asked for: half a minute after the last one, and three times at most. */
export function useResend() {
  const [resends, setResends] = useState(0);
  const [sentAt, setSentAt] = useState(Date.now);
  const [now, setNow] = useState(sentAt);
  // By the clock, which goes on while the user looks for the code in another app.
  const secondsLeft = Math.ceil((sentAt + WAIT - now) / 1000);
  const isWaiting = secondsLeft > 0;
  const hasLeft = resends < MAX_RESENDS;

  useEffect(() => {
    if (!isWaiting) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [isWaiting, sentAt]);

  return {
    title: isWaiting && hasLeft ? `Resend Code (${secondsLeft - 1} Seconds)` : 'Resend Code',
    isAllowed: hasLeft && !isWaiting,
    count() {
      setResends(resends + 1);
      setSentAt(Date.now());
      setNow(Date.now());
    },
  };
}
