import { useCallback, useRef } from 'react';

/**
 * Returns a function that never changes, and calls the `run` of the latest render. Use it for the callbacks of list
 * rows, which are drawn again if a callback changes.
 *
 * In an effect, prefer `useEffectEvent`. But in components made with `memo`, and in hooks that they use, React Native's
 * `useEffectEvent` keeps calling the function of the first render, so use this hook there too.
 */
export function useLatestCallback<Args extends unknown[], Result>(
  run: (...args: Args) => Result,
): (...args: Args) => Result {
  const latest = useRef(run);
  latest.current = run;
  return useCallback((...args) => latest.current(...args), []);
}
