import { Formatter } from '#shell/common/formatter.ts';
import type { LeaderboardRow } from '../store_sales';

/** The unit for an amount that `newFormatCurrency` writes: amounts above 10,000 are in 万元. */
export const moneyUnit = (yuan?: number) => (Number(yuan) > 10_000 ? '万元' : '元');

/** The reached part of a shop's sales target: "85.0%", or "-" without a target. */
export const reachOf = ({
  total_sales,
  target,
}: Pick<LeaderboardRow, 'total_sales' | 'target'>): string =>
  target ? `${Formatter.formatNumber((Number(total_sales) / target) * 100, 1)}%` : '-';
