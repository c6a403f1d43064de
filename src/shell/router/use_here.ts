import { useContext, useLayoutEffect, useRef } from 'react';
import { sameButCallbacks } from '../common/same_content';
import { RouterContext, SceneContext, ShownContext } from './hooks';

/** Thrown when the user has gone on meanwhile. It isn't shown as a failure. */
export const GONE = { message: '' };

/** The latest press in each scene. Only its answer may open something. */
const latest = new WeakMap<object, object>();

/**
 * Waits for an answer, but only continues if the user is still there. In a `useOnce`, `const link = await
 * here(getLink(shop))` continues only if the scene is visible with the same subject (`const here =
 * useHere(shop.id)`), and no later press is waiting in it. A failure is shown in any case.
 */
export function useHere(subject?: unknown): <Answer>(answer: Promise<Answer>) => Promise<Answer> {
  const stack = useContext(RouterContext);
  const isShown = useContext(ShownContext);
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
      sameButCallbacks(now.current.subject, subject) &&
      (!stack || stack.isInFront());
    if (!isHere) throw GONE;
    return result;
  };
}
