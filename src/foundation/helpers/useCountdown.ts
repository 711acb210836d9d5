import {useEffect, useState} from 'react';

/** Counts down the seconds, starting on mount. */
export function useCountdown(seconds: number) {
  const [end, setEnd] = useState(() => Date.now() + seconds * 1000);
  const [now, setNow] = useState(Date.now);
  // Derived from the clock, because timers pause while the user looks for the code in another app.
  const secondsLeft = Math.max(0, Math.ceil((end - now) / 1000));
  const isRunning = secondsLeft > 0;

  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [isRunning]);

  return {
    secondsLeft,
    restart() {
      setNow(Date.now());
      setEnd(Date.now() + seconds * 1000);
    },
  };
}
