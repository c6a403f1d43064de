import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useBlockScene, useFormScene, useRouter } from '#shell/router/hooks.tsx';
import type { RequestError } from '#shell/services/http.ts';
import type { AnyAction } from './actions';
import { dispatchAndWait, type Outcome } from './submit';

export interface SavingOptions<Answer> {
  /** Leaves the scene open after a success, as for a button on a record or in a list. */
  stay?: boolean;
  /** Runs as soon as it is saved, before the notice of the success has gone. */
  onSaved?: (answer: Answer) => void;
  /** Gives true for a refusal after which nothing is left to save: the form closes then too. */
  closesAfter?: (error: RequestError) => boolean;
}

/**
 * Sends a form: `const [save, isSaving] = useSaving(createMemo)`, and then `save({ text })`. It also takes the creator of an
 * action that a `submitWorker` sends. The scene is blocked meanwhile. It closes after a success, and stays as it is after a
 * failure. `save` gives how the request has ended, or nothing where one is pending.
 */
export function useSaving<Args extends unknown[], Answer = unknown>(
  what: ((...args: Args) => AnyAction) | { send: (...args: Args) => object; answer?: Answer },
  { stay = false, onSaved, closesAfter }: SavingOptions<Answer> = {},
): [save: (...args: Args) => Promise<Outcome<Answer> | undefined>, isSaving: boolean] {
  const dispatch = useDispatch();
  const router = useRouter();
  const [isSaving, setSaving] = useState(false);
  // `isSaving` only changes with the next draw, and a second press may come before.
  const isBusy = useRef(false);
  useBlockScene(isSaving);
  useFormScene(!stay);
  const make = typeof what === 'function' ? what : what.send;
  const save = async (...args: Args) => {
    if (isBusy.current) return undefined;
    isBusy.current = true;
    setSaving(true);
    const outcome = (await dispatchAndWait(dispatch, make(...args) as AnyAction, {
      endsAtOnce: stay,
      onSaved: stay ? undefined : onSaved,
    })) as Outcome<Answer>;
    isBusy.current = false;
    setSaving(false);
    if (!outcome.error && stay) onSaved?.(outcome.answer);
    if (outcome.error ? closesAfter?.(outcome.error) : !stay) router.close();
    return outcome;
  };
  return [save, isSaving];
}
