import { useRef } from 'react';

/** Presses that follow one another within so many milliseconds are one that was made twice. */
export const DOUBLE_PRESS = 300;

let pausedAt = Number.NEGATIVE_INFINITY;

/**
 * Something else lies under the finger now: a scene, a sheet, the next step or the next photo. The second press of a
 * double one isn't meant for it, so for a moment no button takes any.
 */
export function pausePresses() {
  pausedAt = performance.now();
}

export const arePressesPaused = () => performance.now() - pausedAt < DOUBLE_PRESS;

/**
 * For a button with a `throttle`: a press passes when none came before, or at least `throttle` milliseconds after the last
 * one that passed.
 */
export function usePressThrottle(throttle = 0) {
  const last = useRef<number | null>(null);
  return {
    last,
    passes(): boolean {
      // Somebody may set the phone's clock back; this one only runs on.
      const now = performance.now();
      if (last.current !== null && now - last.current < throttle) return false;
      last.current = now;
      return true;
    },
  };
}
