import { useCallback, useRef } from 'react';

/**
 * The same function at each draw, which runs what the latest one gave: for rows that are drawn anew when their
 * callbacks change, and for the effects of shared hooks. A component's own take `useEffectEvent`, which would know only
 * the first draw of a component made by `memo`.
 */
export function useSteady<Args extends unknown[], Result>(
  run: (...args: Args) => Result,
): (...args: Args) => Result {
  const latest = useRef(run);
  latest.current = run;
  return useCallback((...args) => latest.current(...args), []);
}
