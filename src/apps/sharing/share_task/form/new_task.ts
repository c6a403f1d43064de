import dayjs from 'dayjs';
import { toForm } from '#apps/sharing/tasks/saved_task.ts';
import type { ShareTask } from '#features/share_tasks/records.ts';

export const newTask = (): ShareTask => ({
  name: '',
  begin_date: dayjs().format('YYYY-MM-DD'),
  end_date: dayjs().add(7, 'day').format('YYYY-MM-DD'),
  target_type: 'all',
  targets: { shop_ids: [] },
  alert: false,
  enable_reward: false,
  reward_config: {},
  share_text: '',
  share_params_type: 'image',
  share_params: { images: [] },
});

/** Copies a task into a new one. The copy of an ended task begins today, or staff would never see it. */
export function copyOf(task: ShareTask): ShareTask {
  const { begin_date: today, end_date: inAWeek } = newTask();
  const hasEnded = task.end_date < today;
  return {
    ...toForm(task),
    id: undefined,
    state: undefined,
    ...(hasEnded && { begin_date: today, end_date: inAWeek }),
  };
}
