import { useContext, useLayoutEffect, useRef } from 'react';
import { isEqualIgnoringFunctions } from '../common/is_equal';
import { RouterContext, SceneContext, SceneVisibleContext } from './hooks';

/** Thrown if the user has moved on before the answer arrived. It isn't shown as a failure. */
export const USER_LEFT = { message: '' };

/** The latest press in each scene. Answers to earlier presses don't open anything. */
const latestPresses = new WeakMap<object, object>();

/**
 * Returns a function that waits for an answer, and throws `USER_LEFT` if the user has moved on meanwhile. In a
 * `useAsyncAction`:
 *
 *     const ifStillHere = useStillHere(shop.id);
 *     const link = await ifStillHere(getLink(shop));
 *     Page.jump(link);
 *
 * The page opens only if the scene is still visible and still shows the same shop, and if no later press has asked
 * for an answer. A failed request is shown in any case.
 */
export function useStillHere(
  subject?: unknown,
): <Answer>(answer: Promise<Answer>) => Promise<Answer> {
  const stack = useContext(RouterContext);
  const isShown = useContext(SceneVisibleContext);
  const scene = useContext(SceneContext);
  /** What the scene shows now. Null while it isn't visible. */
  const shown = useRef<{ subject: unknown } | null>(null);
  useLayoutEffect(() => {
    shown.current = isShown ? { subject } : null;
    return () => {
      shown.current = null;
    };
  });
  return async (answer) => {
    const press = {};
    const owner = scene ?? shown;
    latestPresses.set(owner, press);
    const result = await answer;
    const isHere =
      shown.current &&
      latestPresses.get(owner) === press &&
      isEqualIgnoringFunctions(shown.current.subject, subject) &&
      (!stack || stack.isInFront());
    if (!isHere) throw USER_LEFT;
    return result;
  };
}
