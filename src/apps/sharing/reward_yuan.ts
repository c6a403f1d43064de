import { formatFen } from '#shell/common/money.ts';

/** A promised reward of so many fen. It reads as "5.0", but no fen of it is rounded away. */
export const rewardYuan = (amount?: number | string | null): string =>
  formatFen(amount ?? 0, Number(amount) % 10 ? 2 : 1);
