import { Formatter } from '#shell/common/formatter.ts';
import type { LeaderboardRow } from '../store_sales';

/** Goes with amounts as `newFormatCurrency` writes them. */
export const moneyUnit = (yuan?: number) => (Number(yuan) > 10_000 ? '万元' : '元');

/** How much of its target a shop has sold; without a target there is no telling. */
export const reachOf = ({
  total_sales,
  target,
}: Pick<LeaderboardRow, 'total_sales' | 'target'>): string =>
  target ? `${Formatter.formatNumber((Number(total_sales) / target) * 100, 1)}%` : '-';
