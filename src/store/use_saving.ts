import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useAsForm, useRest, useRouter } from '#shell/router/hooks.tsx';
import type { RequestError } from '#shell/services/http.ts';
import type { AnyAction } from './actions';
import { type Ending, submitted } from './submit';

export interface SavingOptions<Answer> {
  /** The scene stays open after it was saved, as for a press on a record or in a list. */
  stay?: boolean;
  /** Runs as soon as it was saved, not when the notice of it has gone: many close the app once they have read it. */
  saved?: (answer: Answer) => void;
  /** Whether nothing is left to save after this refusal: the form closes too. */
  isOver?: (error: RequestError) => boolean;
}

/**
 * For a form: `const [save, isSaving] = useSaving(createMemo)`, and then `save({ text })`; also with the creator of an
 * action that a `submitWorker` sends. While it is sent nobody leaves the form or changes anything in it; once it is
 * saved the form closes, and whatever else happens, what was typed stays there. Gives how it ended, or nothing for a
 * further press.
 */
export function useSaving<Args extends unknown[], Answer = unknown>(
  what: ((...args: Args) => AnyAction) | { send: (...args: Args) => object; answer?: Answer },
  { stay = false, saved, isOver }: SavingOptions<Answer> = {},
): [save: (...args: Args) => Promise<Ending<Answer> | undefined>, isSaving: boolean] {
  const dispatch = useDispatch();
  const router = useRouter();
  const [isSaving, setSaving] = useState(false);
  // The state is known at the next draw only, and a second press may come before it.
  const isBusy = useRef(false);
  useRest(isSaving);
  useAsForm(!stay);
  const make = typeof what === 'function' ? what : what.send;
  const save = async (...args: Args) => {
    if (isBusy.current) return undefined;
    isBusy.current = true;
    setSaving(true);
    const ending = (await submitted(dispatch, make(...args) as AnyAction, {
      stays: stay,
      onSaved: stay ? undefined : saved,
    })) as Ending<Answer>;
    isBusy.current = false;
    setSaving(false);
    if (!ending.error && stay) saved?.(ending.answer);
    if (ending.error ? isOver?.(ending.error) : !stay) router.close();
    return ending;
  };
  return [save, isSaving];
}
