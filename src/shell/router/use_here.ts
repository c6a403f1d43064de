import { useContext, useLayoutEffect, useRef } from 'react';
import { sameButCallbacks } from '../common/same_content';
import { RouterContext, SceneContext, ShownContext } from './hooks';

/** Ends what a press has started once nobody looks any more: `useOnce` says nothing of it. */
export const GONE = { message: '' };

/** By scene, what is to open in it: of several presses on a slow network the last one counts. */
const latest = new WeakMap<object, object>();

/**
 * For what opens after an answer: a sheet, a scene, a question, the scanner, the dialler, another mini app. In a
 * `useOnce`, `const link = await here(getLink(shop))` goes on only while the scene still shows, for the same subject:
 * `const here = useHere(shop.id)`, nothing else has been pressed that opens something, and no other sheet has been
 * opened that is still there. A failure is told all the same.
 */
export function useHere(subject?: unknown): <Answer>(answer: Promise<Answer>) => Promise<Answer> {
  const stack = useContext(RouterContext);
  const isShown = useContext(ShownContext);
  const scene = useContext(SceneContext);
  const now = useRef<{ subject: unknown } | null>(null);
  useLayoutEffect(() => {
    now.current = isShown ? { subject } : null;
  });
  useLayoutEffect(
    () => () => {
      now.current = null;
    },
    [],
  );
  return async (answer) => {
    const own = {};
    const place = scene ?? now;
    latest.set(place, own);
    const sheets = new Set(scene?.sheets);
    const given = await answer;
    const isHere =
      now.current &&
      latest.get(place) === own &&
      [...(scene?.sheets ?? [])].every((sheet) => sheets.has(sheet)) &&
      sameButCallbacks(now.current.subject, subject) &&
      (!stack || stack.isInFront());
    if (!isHere) throw GONE;
    return given;
  };
}
