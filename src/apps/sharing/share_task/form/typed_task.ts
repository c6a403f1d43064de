import { arrivedOf } from '#components/form/use_typed.ts';
import type { ShareTask } from '#features/share_tasks/records.ts';
import { sameContent } from '#shell/common/same_content.ts';

/** What is kept on the phone of a task that is being written. */
export interface TypedTask {
  task?: Omit<ShareTask, 'reward_config'> & { reward_config?: ShareTask['reward_config'] | null };
  /** As the form had opened with it. */
  before?: ShareTask;
  /** As it stood at each press that sent it. */
  sent?: ShareTask[];
}

const withoutReward = ({ reward_config: _, ...task }: ShareTask): ShareTask => task;

/**
 * Amounts aren't kept: one that was changed is missing until it is typed again. The reward keeps its place, for a task that
 * was sent is known again by its text.
 */
export const typedOf = (task: ShareTask, before: ShareTask, sent: ShareTask[] = []): TypedTask => {
  const { reward_config: reward } = task;
  const isSame = sameContent(reward, before.reward_config);
  return {
    task: { ...task, reward_config: isSame ? null : { condition: reward?.condition } },
    before: withoutReward(before),
    sent: sent.map(withoutReward),
  };
};

/** The task as it was typed, and as it was before, with the reward that was loaded by now. */
export function withTyped(
  now: ShareTask,
  { task, before, sent = [] }: TypedTask,
): { task: ShareTask; before: ShareTask } | undefined {
  if (!task || !before) return undefined;
  const { reward_config } = now;
  const typed: ShareTask = { ...task, reward_config: task.reward_config ?? reward_config };
  const arrived = [...sent, typed].map((one) => arrivedOf(one, now));
  return { task: typed, before: Object.assign({ reward_config }, before, ...arrived) };
}
