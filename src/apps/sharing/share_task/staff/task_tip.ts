import dayjs, { type Dayjs } from 'dayjs';
import { formatTaskReward } from '#apps/sharing/format_task_reward.ts';
import type { StaffShareTask, TaskState } from '#features/share_tasks/records.ts';

export type StaffTaskState = Exclude<TaskState, 'draft'>;

/**
 * Writes how much time is left until a task ends or begins, and how many more members must visit for the reward. The
 * figures are in braces, for `HighlightedText`.
 */
export const taskTip = (task: StaffShareTask, state: StaffTaskState, now = dayjs()): string =>
  countdownText(task, state, now) + rewardText(task, state);

function countdownText(
  { begin_date, end_date }: StaffShareTask,
  state: StaffTaskState,
  now: Dayjs,
): string {
  if (state === 'going' && end_date) {
    return `剩余 ${timeUntil(dayjs(end_date).add(1, 'day'), now)} `;
  }
  if (state === 'will_begin' && begin_date) return `${timeUntil(dayjs(begin_date), now)}后开始 `;
  return '';
}

const units = [
  ['day', '天'],
  ['hour', '小时'],
  ['minute', '分钟'],
] as const;

/** Writes how long it is until a day begins, in the largest unit that fits: "{9}小时". */
function timeUntil(day: Dayjs, now: Dayjs): string {
  for (const [unit, name] of units) {
    const count = day.startOf('day').diff(now, unit);
    if (count > 0) return `{${count}}${name}`;
  }
  return '{0}分钟';
}

function rewardText(task: StaffShareTask, state: StaffTaskState): string {
  const { condition: neededMembers, amount } = task.reward_config ?? {};
  // A reward that was switched off still has its amount.
  if (task.enable_reward === false || !neededMembers || !amount) return '';
  const missingMembers = neededMembers - task.shared_members_num;
  const reward = `{${formatTaskReward(amount)}}元`;
  if (state === 'will_begin')
    return missingMembers > 0 ? `{${missingMembers}}人 访问奖励${reward}` : reward;
  return missingMembers > 0 ? ` 差{${missingMembers}}人 奖励${reward}` : ` 已奖励${reward}`;
}
