import { formatMoney, type MoneyForm } from '#shell/common/money.ts';

/** What goods on credit cost, as their screens write it: "￥1234.50". */
export const formatOrderAmount = (
  fen: Parameters<typeof formatMoney>[0],
  sign: MoneyForm['sign'] = '￥',
): string => formatMoney(fen, { sign, commas: false });
