import type { ShareTask } from '#features/share_tasks/records.ts';
import { fewDigits, formatMoney } from '#shell/common/money.ts';

/** A reward of so many fen: "5.0", "19.99". */
export const rewardYuan = (fen?: number | string | null): string =>
  formatMoney(fen, { sign: '', digits: fewDigits(Number(fen) / 100), commas: false });

/** For the question before a task starts: its reward is paid to the staff by itself. */
export const rewardTerms = ({
  enable_reward,
  reward_config: { condition, amount } = {},
}: Pick<ShareTask, 'enable_reward' | 'reward_config'>): string | null =>
  enable_reward && Number(amount)
    ? `奖励：每名员工被${condition}个会员访问后得${rewardYuan(amount)}元`
    : null;
