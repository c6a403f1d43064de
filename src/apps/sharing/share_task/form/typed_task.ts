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
export const withTyped = (
  { reward_config }: ShareTask,
  { task, before }: TypedTask,
): Required<TypedTask> | undefined =>
  task && before && { task: { reward_config, ...task }, before: { reward_config, ...before } };
