import dayjs from 'dayjs';
import { removeUnsupported } from '#components/rich_text/share_text.ts';
import type { ShareTask } from '#features/share_tasks/records.ts';
import { fenToYuanText, yuanToFen } from '#shell/common/money.ts';

const dateText = (date?: string) => dayjs(date || undefined).format('YYYY-MM-DD');
const numberText = (value?: number | string | null) => (value == null ? '' : String(value));

/** The task as the form holds it: its reward is in yuan, as typed. */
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

/** The form's task as the back-end saves it: its reward is in fen. */
export function toRecord(task: ShareTask, execute: boolean): ShareTask {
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
