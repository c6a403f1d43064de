import { useContext, useLayoutEffect, useRef } from 'react';
import { isEqualIgnoringFunctions } from '../common/is_equal';
import { RouterContext, SceneContext, SceneVisibleContext } from './hooks';

/** Thrown when the user has gone on meanwhile. It isn't shown as a failure. */
export const USER_LEFT = { message: '' };

/** The latest press in each scene. Only its answer may open something. */
const latest = new WeakMap<object, object>();

/**
 * Waits for an answer, and goes on only if the user is still there. In a `useAsyncAction`:
 *
 *     const ifStillHere = useStillHere(shop.id);
 *     const link = await ifStillHere(getLink(shop));
 *
 * The next line runs only if the scene is still visible, still shows the same shop, and no later press waits for an
 * answer. A failure is shown in any case.
 */
export function useStillHere(
  subject?: unknown,
): <Answer>(answer: Promise<Answer>) => Promise<Answer> {
  const stack = useContext(RouterContext);
  const isShown = useContext(SceneVisibleContext);
  const scene = useContext(SceneContext);
  const now = useRef<{ subject: unknown } | null>(null);
  useLayoutEffect(() => {
    now.current = isShown ? { subject } : null;
    return () => {
      now.current = null;
    };
  });
  return async (answer) => {
    const own = {};
    const owner = scene ?? now;
    latest.set(owner, own);
    const result = await answer;
    const isHere =
      now.current &&
      latest.get(owner) === own &&
      isEqualIgnoringFunctions(now.current.subject, subject) &&
      (!stack || stack.isInFront());
    if (!isHere) throw USER_LEFT;
    return result;
  };
}
