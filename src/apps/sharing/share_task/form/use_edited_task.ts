import { useState } from 'react';
import { useDraft } from '#components/form/use_draft.ts';
import type { ShareTask } from '#features/share_tasks/records.ts';
import { type FormOpening, withValueAt } from './field_row';

/** The changed values by their path in the task: `{ 'share_params.images': […] }`. */
type Edits = Record<string, unknown>;

const AMOUNT = 'reward_config.amount';

/**
 * Keeps the user's changes to a task, and returns the changed task. The changes outlast a restart of the app, except
 * for the amount of the reward: amounts aren't stored on the phone.
 */
export function useEditedTask(original: ShareTask, { action, id }: FormOpening) {
  const [draftEdits, addToDraft] = useDraft<Edits>('share-task', [action, id], {});
  const [amountEdit, setAmountEdit] = useState<Edits>({});
  const change = (path: string, value: unknown) => {
    const edit = { [path]: value };
    if (path === AMOUNT) setAmountEdit(edit);
    else addToDraft(edit);
  };

  let task = original;
  for (const [path, value] of Object.entries({ ...draftEdits, ...amountEdit })) {
    task = withValueAt(task, path, value);
  }
  return { task, change };
}
