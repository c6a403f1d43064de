import { formatMoney } from '#shell/common/money.ts';

/** 123450 fen as "1234.50": so quotas and loans read, under a title or before a word that says "元". */
export const quotaYuan = (fen: number | string | null | undefined): string =>
  formatMoney(fen, { sign: '', commas: false });
