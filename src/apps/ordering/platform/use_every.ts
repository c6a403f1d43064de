import { useEffect, useRef } from 'react';

/** Runs again and again, for as long as it is on. */
export function useEvery(milliseconds: number, isOn: boolean, run: () => void) {
  const latest = useRef(run);
  latest.current = run;
  useEffect(() => {
    if (!isOn) return;
    const timer = setInterval(() => latest.current(), milliseconds);
    return () => clearInterval(timer);
  }, [milliseconds, isOn]);
}
