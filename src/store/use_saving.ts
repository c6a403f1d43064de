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
  /** For a form that outlives its closing, such as one in a popup: another value is another opening. */
  opening?: unknown;
}

const newId = () => `${Date.now()}-${Math.random()}`;

/**
 * For a form: `const [save, isSaving] = useSaving(createMemo)`, and then `save({ text })`; also with the creator of an
 * action that a `submitWorker` sends. While it is sent nobody leaves the form or changes anything in it; once it is
 * saved the form closes, and whatever else happens, what was typed stays there. Gives how it ended, or nothing for a
 * further press.
 */
export function useSaving<Args extends unknown[], Answer = unknown>(
  what: ((...args: Args) => AnyAction) | { send: (...args: Args) => object; answer?: Answer },
  { stay = false, saved, isOver, opening }: SavingOptions<Answer> = {},
): [save: (...args: Args) => Promise<Ending<Answer> | undefined>, isSaving: boolean] {
  const dispatch = useDispatch();
  const router = useRouter();
  const [isSaving, setSaving] = useState(false);
  /** What is corrected and sent again is the same intention, until it is saved. */
  const intention = useRef({ id: newId(), opening });
  // The state is known at the next draw only, and a second press may come before it.
  const isBusy = useRef(false);
  useRest(isSaving);
  useAsForm(!stay);
  const make = typeof what === 'function' ? what : what.send;
  const save = async (...args: Args) => {
    if (isBusy.current) return undefined;
    isBusy.current = true;
    setSaving(true);
    if (intention.current.opening !== opening) intention.current = { id: newId(), opening };
    const action = make(...args) as AnyAction;
    const ending = (await submitted(dispatch, action, intention.current.id, {
      stays: stay,
      arrived: stay ? undefined : saved,
    })) as Ending<Answer>;
    isBusy.current = false;
    setSaving(false);
    if (!ending.error) {
      intention.current = { id: newId(), opening };
      if (stay) saved?.(ending.answer);
    }
    if (ending.error ? isOver?.(ending.error) : !stay) router.close();
    return ending;
  };
  return [save, isSaving];
}
