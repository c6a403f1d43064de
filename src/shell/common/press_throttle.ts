import { useRef } from 'react';

/** Presses that follow one another within so many milliseconds are one that was made twice. */
export const DOUBLE_PRESS = 300;

/**
 * Whoever is about to press can't stop any more: as a dialog comes up, he would agree to what he hasn't read, and as it is
 * taken back, press what lies under it.
 */
export const SURPRISE = 600;

let openedAt = Number.NEGATIVE_INFINITY;

/** Another page is on its way: who presses the same button now has pressed twice. */
export function pageOpens() {
  openedAt = performance.now();
}

/** Whether a page was opened since then, so shortly ago that nobody has seen it yet. */
export const hasJustOpened = (since: number) =>
  openedAt >= since && performance.now() - openedAt < DOUBLE_PRESS;

/**
 * Keeps a double press from doing something twice: a press passes when none came before, or at least
 * `throttle` milliseconds after the last one that passed. It holds for the whole life of a button.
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
