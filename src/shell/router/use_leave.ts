import { useContext } from 'react';
import { usePressThrottle } from '#shell/common/press_throttle.ts';
import { SceneContext, useRouter } from './hooks';

/** By then the scene is gone. */
const LEAVING = 1000;

/**
 * For buttons that leave the scene of the component: presses that follow the first don't count, for a second step
 * back could leave the mini app. While something holds the scene none does. `then` runs with it.
 */
export function useLeave(go?: () => void): (then?: () => void) => void {
  const router = useRouter();
  const scene = useContext(SceneContext);
  const press = usePressThrottle(LEAVING);
  return (then) => {
    if (scene?.holds.size || !press.passes()) return;
    (go ?? router.back)();
    then?.();
  };
}
