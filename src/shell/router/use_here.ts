import { useContext, useLayoutEffect, useRef } from 'react';
import { sameButCallbacks } from '../common/same_content';
import { RouterContext, SceneContext, ShownContext } from './hooks';

/** Thrown where the user has gone on meanwhile. No failure is told then. */
export const GONE = { message: '' };

/** The latest press of each scene: of several on a slow network the last one counts. */
const latest = new WeakMap<object, object>();

/**
 * Keeps something from opening after an answer where the user has gone on: a sheet, a scene, another mini app. In a
 * `useOnce`, `const link = await here(getLink(shop))` goes on only while the scene still shows the same subject
 * (`const here = useHere(shop.id)`) and nothing else was pressed that opens something. A failure is told all the same.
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
    const place = scene ?? now;
    latest.set(place, own);
    const given = await answer;
    const isHere =
      now.current &&
      latest.get(place) === own &&
      sameButCallbacks(now.current.subject, subject) &&
      (!stack || stack.isInFront());
    if (!isHere) throw GONE;
    return given;
  };
}
