import { useEffect } from 'react';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';

/** Calls `run` again and again at this interval while `isOn` is true. */
export function useEvery(milliseconds: number, isOn: boolean, run: () => void) {
  const runLatest = useLatestCallback(run);
  useEffect(() => {
    if (!isOn) return;
    const timer = setInterval(runLatest, milliseconds);
    return () => clearInterval(timer);
  }, [milliseconds, isOn]);
}
