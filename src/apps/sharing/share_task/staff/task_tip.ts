import dayjs, { type Dayjs } from 'dayjs';
import { formatReward } from '#apps/sharing/format_reward.ts';
import type { StaffShareTask, TaskState } from '#features/share_tasks/records.ts';

export type StaffTaskState = Exclude<TaskState, 'draft'>;

/** The time until a task ends or begins, and what is missing for its reward. Figures are in braces, for `HighlightedText`. */
export const taskTip = (task: StaffShareTask, state: StaffTaskState, now = dayjs()): string =>
  countdownText(task, state, now) + rewardText(task, state);

function countdownText(
  { begin_date, end_date }: StaffShareTask,
  state: StaffTaskState,
  now: Dayjs,
): string {
  const date = state === 'going' ? end_date : begin_date;
  if (!date) return '';
  if (state === 'going') return `剩余 ${timeLeft(dayjs(date).add(1, 'day'), now, ' ')}`;
  return state === 'will_begin' ? timeLeft(dayjs(date), now, '后开始 ') : '';
}

const units = [
  ['day', '天'],
  ['hour', '小时'],
  ['minute', '分钟'],
] as const;

/** The time until a day begins, in the largest unit that gives at least 1. */
function timeLeft(day: Dayjs, now: Dayjs, suffix: string): string {
  const counts = units.map(
    ([unit, name]) => [Math.max(0, day.startOf('day').diff(now, unit)), name] as const,
  );
  const [count, name] = counts.find(([left]) => left > 0) ?? counts.at(-1)!;
  return `{${count}}${name}${suffix}`;
}

function rewardText(task: StaffShareTask, state: StaffTaskState): string {
  const { condition, amount } = task.reward_config ?? {};
  // A reward that was switched off still has its amount.
  if (task.enable_reward === false || !condition || !amount) return '';
  const missing = condition - task.shared_members_num;
  const yuan = `{${formatReward(amount)}}元`;
  if (state === 'will_begin') return missing > 0 ? `{${missing}}人 访问奖励${yuan}` : yuan;
  return missing > 0 ? ` 差{${missing}}人 奖励${yuan}` : ` 已奖励${yuan}`;
}
