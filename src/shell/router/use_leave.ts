import { useRef } from 'react';
import { useRouter } from './hooks';

/**
 * For buttons that leave the scene of the component: only the first press counts, for a second step back could
 * leave the mini app. `then` runs with it.
 */
export function useLeave(go?: () => void): (then?: () => void) => void {
  const router = useRouter();
  const isLeft = useRef(false);
  return (then) => {
    if (isLeft.current) return;
    isLeft.current = true;
    (go ?? router.back)();
    then?.();
  };
}
