import { useEffect } from 'react';
import { useSteady } from '#shell/common/use_steady.ts';

/** Runs again and again, for as long as it is on. */
export function useEvery(milliseconds: number, isOn: boolean, run: () => void) {
  const runLatest = useSteady(run);
  useEffect(() => {
    if (!isOn) return;
    const timer = setInterval(runLatest, milliseconds);
    return () => clearInterval(timer);
  }, [milliseconds, isOn]);
}
