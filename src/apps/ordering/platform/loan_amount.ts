import { formatMoney } from '#shell/common/money.ts';

/** 123450 fen as "￥1234.50": so credit and loans read on the platform. */
export const loanAmount = (fen: number | string | null | undefined): string =>
  formatMoney(fen, { sign: '￥', commas: false });
