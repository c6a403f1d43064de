import { useEffect, useState } from 'react';

/** Counts down seconds. `start(60)` begins a countdown of 60 seconds, and `start(0)` stops the countdown. */
export function useCountdown(): [seconds: number, start: (seconds: number) => void] {
  const [endTime, setEndTime] = useState(0);
  const [seconds, setSeconds] = useState(0);
  const isRunning = seconds > 0;
  useEffect(() => {
    if (!isRunning) return;
    const count = () => {
      const untilEnd = Math.ceil((endTime - Date.now()) / 1000);
      // Counts down each second even if the clock was set back, and catches up after the phone was put away.
      setSeconds((last) => Math.max(0, Math.min(last - 1, untilEnd)));
    };
    const timer = setInterval(count, 1000);
    return () => clearInterval(timer);
  }, [isRunning, endTime]);
  const start = (seconds: number) => {
    setEndTime(Date.now() + seconds * 1000);
    setSeconds(seconds);
  };
  return [seconds, start];
}
