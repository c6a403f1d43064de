import { useRef } from 'react';

/** Longest time between the two presses of a double press, in milliseconds. */
export const DOUBLE_PRESS = 300;

let pausedAt = Number.NEGATIVE_INFINITY;

/**
 * Ignores presses for `DOUBLE_PRESS` milliseconds. Called when a new scene, sheet, step or photo appears, so that the
 * second press of a double press doesn't hit a new button. Keys ignore only a touch close to the last press.
 */
export function pausePresses() {
  pausedAt = performance.now();
}

export const arePressesPaused = () => performance.now() - pausedAt < DOUBLE_PRESS;

/** Where a button was last pressed. The keys of a keypad don't count. */
let lastPress = { pageX: 0, pageY: 0 };

export function rememberPress(press: typeof lastPress) {
  lastPress = press;
}

/** Whether a touch may be the second press on the button that has just opened or closed a scene or sheet. */
export const isDoublePress = ({ pageX, pageY }: typeof lastPress) =>
  arePressesPaused() && Math.hypot(pageX - lastPress.pageX, pageY - lastPress.pageY) < 40;

/**
 * Throttles the presses of a button. `passes` returns false if less than `throttle` milliseconds have passed since the
 * last accepted press.
 */
export function usePressThrottle(throttle = 0) {
  const lastPressAt = useRef<number | null>(null);
  return {
    lastPressAt,
    passes(): boolean {
      // Unlike the phone's clock, `performance.now()` can't be set back.
      const now = performance.now();
      if (lastPressAt.current !== null && now - lastPressAt.current < throttle) return false;
      lastPressAt.current = now;
      return true;
    },
  };
}
