import { arrivedOf } from '#components/form/use_typed.ts';
import type { ShareTask } from '#features/share_tasks/records.ts';
import { sameContent } from '#shell/common/same_content.ts';

/** What is kept on the phone of a task that is being written. */
export interface TypedTask {
  task?: Omit<ShareTask, 'reward_config'> & { reward_config?: ShareTask['reward_config'] | null };
  /** As the form had opened with it. */
  before?: ShareTask;
}

/**
 * Amounts aren't kept: one that was changed is missing until it is typed again. The reward keeps its place, for a task that
 * was sent is known again by its text.
 */
export const typedOf = (task: ShareTask, before: ShareTask): TypedTask => {
  const { reward_config: reward } = task;
  const { reward_config: rewardBefore, ...opened } = before;
  const isSame = sameContent(reward, rewardBefore);
  return {
    task: { ...task, reward_config: isSame ? null : { condition: reward?.condition } },
    before: opened,
  };
};

/** The task as it was typed, and as it was before, with the reward that was loaded by now. */
export function withTyped(
  now: ShareTask,
  { task, before }: TypedTask,
): { task: ShareTask; before: ShareTask } | undefined {
  if (!task || !before) return undefined;
  const { reward_config } = now;
  const typed: ShareTask = { ...task, reward_config: task.reward_config ?? reward_config };
  return {
    task: typed,
    before: { reward_config, ...before, ...arrivedOf(typed, now) },
  };
}
