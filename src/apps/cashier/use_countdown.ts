import { useEffect, useState } from 'react';

const secondsUntil = (end: number) => Math.max(0, Math.ceil((end - Date.now()) / 1000));

/**
 * Counts down the seconds until the time `firstEnd`. `start(60)` begins a new countdown of 60 seconds, and `start(0)`
 * stops the countdown.
 */
export function useCountdown(firstEnd = 0): [seconds: number, start: (seconds: number) => void] {
  const [end, setEnd] = useState(firstEnd);
  const [seconds, setSeconds] = useState(() => secondsUntil(firstEnd));
  const isRunning = seconds > 0;
  useEffect(() => {
    if (!isRunning) return;
    // Counts down each second even if the clock was set back, and catches up after the phone was put away.
    const count = () => setSeconds((last) => Math.min(Math.max(0, last - 1), secondsUntil(end)));
    const timer = setInterval(count, 1000);
    return () => clearInterval(timer);
  }, [isRunning, end]);
  const start = (seconds: number) => {
    setEnd(Date.now() + seconds * 1000);
    setSeconds(seconds);
  };
  return [seconds, start];
}
