import { useRef } from 'react';

/** Time within which a second press counts as part of a double press, in milliseconds. */
export const DOUBLE_PRESS = 300;

let pausedAt = Number.NEGATIVE_INFINITY;

/**
 * Ignores presses for a moment, when something new lies under the finger: a scene, a sheet, the next step or the
 * next photo. The second press of a double press isn't meant for it.
 */
export function pausePresses() {
  pausedAt = performance.now();
}

export const arePressesPaused = () => performance.now() - pausedAt < DOUBLE_PRESS;

/**
 * Throttles the presses of a button. `passes` returns false if the last accepted press was less than `throttle`
 * milliseconds ago.
 */
export function usePressThrottle(throttle = 0) {
  const last = useRef<number | null>(null);
  return {
    last,
    passes(): boolean {
      // Unlike the phone's clock, this one can't be set back.
      const now = performance.now();
      if (last.current !== null && now - last.current < throttle) return false;
      last.current = now;
      return true;
    },
  };
}
