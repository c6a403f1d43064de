import { useCallback, useRef } from 'react';

/**
 * Returns a function that never changes, and calls the `run` of the latest render. Use it for the callbacks of list
 * rows, which are drawn again if a callback changes.
 *
 * In an effect, prefer `useEffectEvent`, except in components made with `memo` and in hooks that they use: there it keeps
 * calling the function of the first render.
 */
export function useLatestCallback<Args extends unknown[], Result>(
  run: (...args: Args) => Result,
): (...args: Args) => Result {
  const latest = useRef(run);
  latest.current = run;
  return useCallback((...args) => latest.current(...args), []);
}
