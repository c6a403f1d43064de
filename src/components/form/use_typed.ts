import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { SceneContext } from '#shell/router/hooks.tsx';
import { useLoad } from '#store/hooks.ts';
import { journal } from '#store/journal.ts';

/**
 * What is typed into a form outlives the program, which phones end while the camera is open: it stands there again when
 * the same user opens the form for the same subject. Who has left the form, or saved it, finds it empty. `typed` is
 * missing until the phone has been asked; `keep` without a value forgets it.
 */
export function useTyped<Typed>(
  name: string,
  subject: unknown,
  empty: Typed,
  keptFor?: number,
): { typed?: Typed; keep: (now?: Typed) => void } {
  const scene = useContext(SceneContext);
  const [kept] = useState(() => journal<{ typed: Typed; at: number }>(name, undefined, keptFor));
  const [typed, setTyped] = useState<Typed>();
  useLoad(() => {
    kept.find(subject).then(
      (found) => setTyped(found?.typed ?? empty),
      () => setTyped(empty),
    );
  });
  const leave = useEffectEvent(() => {
    // Where the host has taken the mini app away, nobody has agreed that it is lost.
    if (!scene?.unsaved.size) void kept.forget(subject);
  });
  useEffect(() => leave, []);
  const keep = (now?: Typed) =>
    void (now ? kept.hold(subject, { typed: now, at: Date.now() }) : kept.forget(subject));
  return { typed, keep };
}
