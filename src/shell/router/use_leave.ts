import { useRef } from 'react';
import { useRouter } from './hooks';

/** The scene is gone by then, or something held it. */
const LEAVING = 1000;

/**
 * For buttons that leave the scene of the component: presses that follow the first don't count, for a second step
 * back could leave the mini app. `then` runs with it.
 */
export function useLeave(go?: () => void): (then?: () => void) => void {
  const router = useRouter();
  const leftAt = useRef(Number.NEGATIVE_INFINITY);
  return (then) => {
    const now = performance.now();
    if (now - leftAt.current < LEAVING) return;
    leftAt.current = now;
    (go ?? router.back)();
    then?.();
  };
}
