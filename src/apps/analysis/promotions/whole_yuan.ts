import { Formatter } from '#shell/common/formatter.ts';

/** 1234.5 yuan as "1,235元"; nothing is 0. */
export const wholeYuan = (yuan?: number | null) => Formatter.formatCurrency(yuan ?? 0, 0, 0, '元');
