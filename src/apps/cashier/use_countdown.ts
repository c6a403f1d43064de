import { useEffect, useState } from 'react';

/** Seconds that are left of a span, at first until `firstEnd`; `start` begins it anew, with 0 it ends. */
export function useCountdown(firstEnd = 0): [left: number, start: (seconds: number) => void] {
  const [end, setEnd] = useState(firstEnd);
  const [now, setNow] = useState(Date.now);
  const left = Math.max(0, Math.ceil((end - now) / 1000));
  const isRunning = left > 0;
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [isRunning]);
  const start = (seconds: number) => {
    setNow(Date.now());
    setEnd(Date.now() + seconds * 1000);
  };
  return [left, start];
}
