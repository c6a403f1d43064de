import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useBlockScene, useFormScene, useRouter } from '#shell/router/hooks.tsx';
import type { RequestError } from '#shell/services/http.ts';
import type { AnyAction } from './actions';
import { dispatchAndWait, type Outcome } from './submit';

export interface SavingOptions<Answer> {
  /** Keeps the scene open after a success, for a button on a record or in a list. */
  stay?: boolean;
  /** Runs at once after a success, while its message still shows. */
  onSaved?: (answer: Answer) => void;
  /** Returns true for errors after which the form closes too, because nothing is left to save. */
  closesAfterError?: (error: RequestError) => boolean;
}

/**
 * Sends a form: `const [save, isSaving] = useSaving(createMemo)`, and then `save({ text })`. The argument comes from
 * `saves`, or is the creator of an action that a `submitListener` sends.
 *
 * The scene is blocked while the request runs. It closes after a success, and stays open after a failure. `save`
 * resolves with the outcome, or with undefined if another request of the form is pending.
 */
export function useSaving<Args extends unknown[], Answer = unknown>(
  saving: ((...args: Args) => AnyAction) | { send: (...args: Args) => object; answer?: Answer },
  { stay = false, onSaved, closesAfterError }: SavingOptions<Answer> = {},
): [save: (...args: Args) => Promise<Outcome<Answer> | undefined>, isSaving: boolean] {
  const dispatch = useDispatch();
  const router = useRouter();
  const [isSaving, setSaving] = useState(false);
  // Unlike `isSaving`, this changes at once: a second press may come before the next render.
  const isBusy = useRef(false);
  useBlockScene(isSaving);
  useFormScene(!stay);
  const createAction = typeof saving === 'function' ? saving : saving.send;
  const save = async (...args: Args) => {
    if (isBusy.current) return undefined;
    isBusy.current = true;
    setSaving(true);
    const outcome = (await dispatchAndWait(dispatch, createAction(...args) as AnyAction, {
      endsAtOnce: stay,
      onSaved: stay ? undefined : onSaved,
    })) as Outcome<Answer>;
    isBusy.current = false;
    setSaving(false);
    // With `stay`, `onSaved` may leave the scene, so it runs when the scene is no longer blocked.
    if (!outcome.error && stay) onSaved?.(outcome.answer);
    const isOver = outcome.error ? closesAfterError?.(outcome.error) : !stay;
    if (isOver) router.close();
    return outcome;
  };
  return [save, isSaving];
}
