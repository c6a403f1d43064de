import dayjs from 'dayjs';
import { removeUnsupported } from '#components/rich_text/share_text.ts';
import type { ShareTask } from '#features/share_tasks/records.ts';
import { fenToYuanText, yuanToFen } from '#shell/common/money.ts';

/** A missing date becomes today. */
const dateText = (date?: string) => dayjs(date || undefined).format('YYYY-MM-DD');
const numberText = (value?: number | string | null) => (value == null ? '' : String(value));

/** Converts a saved task for the form, which holds the reward in yuan, as typed. */
export function toForm(task: ShareTask): ShareTask {
  const { condition, amount } = task.reward_config ?? {};
  return {
    ...task,
    begin_date: dateText(task.begin_date),
    end_date: dateText(task.end_date),
    targets: task.targets ?? {},
    reward_config: {
      condition: numberText(condition),
      // An amount that was never filled in comes back as 0.
      amount: Number(amount) ? fenToYuanText(amount) : '',
    },
    share_params: { ...task.share_params, images: task.share_params?.images ?? [] },
  };
}

/**
 * Converts the form's task for the back-end, which saves the reward in fen. With `execute` the task goes to the staff,
 * otherwise it becomes a draft.
 */
export function toRecord(task: ShareTask, { execute }: { execute: boolean }): ShareTask {
  const { condition, amount } = task.reward_config ?? {};
  return {
    ...task,
    execute,
    share_text: removeUnsupported(task.share_text),
    reward_config: {
      condition: condition ? Math.trunc(Number(condition)) : null,
      amount: yuanToFen(amount),
    },
  };
}
