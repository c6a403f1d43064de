import { arrivedOf } from '#components/form/use_typed.ts';
import type { ShareTask } from '#features/share_tasks/records.ts';
import { sameContent } from '#shell/common/same_content.ts';

/** What is kept on the phone of a task that is being written. */
export interface TypedTask {
  task?: ShareTask;
  /** As the form had opened with it. */
  before?: ShareTask;
}

/** Amounts aren't kept: one that was changed is missing until it is typed again. */
export const typedOf = (task: ShareTask, before: ShareTask): TypedTask => {
  const { reward_config: reward, ...typed } = task;
  const { reward_config: rewardBefore, ...opened } = before;
  const isSame = sameContent(reward, rewardBefore);
  return {
    task: isSame ? typed : { ...typed, reward_config: { condition: reward?.condition } },
    before: opened,
  };
};

/** The task as it was typed, and as it was before, with the reward that was loaded by now. */
export function withTyped(
  now: ShareTask,
  { task, before }: TypedTask,
): Required<TypedTask> | undefined {
  if (!task || !before) return undefined;
  const { reward_config } = now;
  return {
    task: { reward_config, ...task },
    before: { reward_config, ...before, ...arrivedOf(task, now) },
  };
}
