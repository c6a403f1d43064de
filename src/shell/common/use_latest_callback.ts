import { useCallback, useRef } from 'react';

/**
 * Returns a function that is the same at each render, and calls the `run` of the latest render. Use it for the
 * callbacks of list rows, which are drawn again if a callback changes, and for effects in shared hooks. In other
 * effects `useEffectEvent` does the same, except in components made with `memo`.
 */
export function useLatestCallback<Args extends unknown[], Result>(
  run: (...args: Args) => Result,
): (...args: Args) => Result {
  const latest = useRef(run);
  latest.current = run;
  return useCallback((...args) => latest.current(...args), []);
}
