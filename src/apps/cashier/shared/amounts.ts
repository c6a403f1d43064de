import { formatMoney, formatYuan } from '#shell/common/money.ts';

type Amount = Parameters<typeof formatMoney>[0];

/** Formats fen for the cashier: "￥1,234.50". */
export const formatCashierAmount = (fen: Amount) => formatMoney(fen, { sign: '￥' });
/** Formats yuan in the same way. */
export const formatCollectedYuan = (yuan: Amount) => formatYuan(yuan, { sign: '￥' });
