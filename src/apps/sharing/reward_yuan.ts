import { Formatter } from '../../shell/common/formatter';

/** A promised reward of so many fen. It reads as "5.0", but no fen of it is rounded away. */
export const rewardYuan = (amount?: number | string | null): string =>
  Formatter.formatNumber(Number(amount ?? 0) / 100, Number(amount) % 10 ? 2 : 1);
