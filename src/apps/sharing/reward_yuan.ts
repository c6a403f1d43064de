import { formatReward } from '#shell/common/money.ts';

/** A promised reward of so many fen. */
export const rewardYuan = (amount?: number | string | null): string =>
  formatReward(Number(amount ?? 0) / 100);
