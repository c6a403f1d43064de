import { useEffect, useState } from 'react';

const secondsUntil = (end: number) => Math.max(0, Math.ceil((end - Date.now()) / 1000));

/** Seconds that are left of a span, at first until `firstEnd`; `start` begins it anew, with 0 it ends. */
export function useCountdown(firstEnd = 0): [left: number, start: (seconds: number) => void] {
  const [end, setEnd] = useState(firstEnd);
  const [left, setLeft] = useState(() => secondsUntil(firstEnd));
  const isRunning = left > 0;
  useEffect(() => {
    if (!isRunning) return;
    // A phone's clock may be put back meanwhile, and its timers rest while it is put away.
    const count = () => setLeft((last) => Math.min(Math.max(0, last - 1), secondsUntil(end)));
    const timer = setInterval(count, 1000);
    return () => clearInterval(timer);
  }, [isRunning, end]);
  const start = (seconds: number) => {
    setEnd(Date.now() + seconds * 1000);
    setLeft(seconds);
  };
  return [left, start];
}
