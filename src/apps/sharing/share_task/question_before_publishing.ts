import { formatTaskReward } from '#apps/sharing/format_task_reward.ts';
import type { ShareTask } from '#features/share_tasks/records.ts';
import { questionWithDetails } from '#shell/common/question_with_details.ts';

/**
 * Writes the question that a boss confirms before a task goes to the staff. It names the reward, which is paid
 * automatically.
 */
export function questionBeforePublishing(
  firstWords: string,
  {
    enable_reward,
    reward_config: { condition, amount } = {},
  }: Pick<ShareTask, 'enable_reward' | 'reward_config'>,
): string {
  const hasReward = enable_reward && Number(amount);
  return questionWithDetails(
    `${firstWords}，任务到开始时间员工会收到分享任务通知，且能在分享任务应用中查看与分享`,
    hasReward ? `奖励：每名员工被${condition}个会员访问后得${formatTaskReward(amount)}元` : null,
  );
}
