import { useCallback, useRef } from 'react';

/**
 * Returns a function that stays the same at each render, and calls the latest `run`. For rows that are drawn again
 * when their callbacks change, and for effects in shared hooks. Other effects use `useEffectEvent`, which doesn't
 * see later renders of a component made with `memo`.
 */
export function useLatestCallback<Args extends unknown[], Result>(
  run: (...args: Args) => Result,
): (...args: Args) => Result {
  const latest = useRef(run);
  latest.current = run;
  return useCallback((...args) => latest.current(...args), []);
}
