import { useState } from 'react';
import { useDraft } from '#components/form/use_draft.ts';
import type { ShareTask } from '#features/share_tasks/records.ts';
import { type FormOpening, withValueAt } from './field_row';

/** The changed fields by their path in the task: `{ 'share_params.images': […] }`. */
type Edits = Record<string, unknown>;

const AMOUNT = 'reward_config.amount';

/** The task in the form: `given` with the user's changes. The phone keeps these over a restart, but for the amount. */
export function useEditedTask(given: ShareTask, { action, id }: FormOpening) {
  const [edits, edit] = useDraft<Edits>('share-task', [action, id], {});
  const [amount, setAmount] = useState<Edits>({});
  const task = Object.entries({ ...edits, ...amount }).reduce(
    (task, [place, value]) => withValueAt(task, place, value),
    given,
  );
  const change = (place: string, value: unknown) =>
    (place === AMOUNT ? setAmount : edit)({ [place]: value });
  return { task, change };
}
