import { formatMoney, formatYuan } from '#shell/common/money.ts';

type Amount = Parameters<typeof formatMoney>[0];

/** Formats fen for the cashier: "￥1,234.50". */
export const formatCashierAmount = (fen: Amount) => formatMoney(fen, { sign: '￥' });
/** Formats yuan for the cashier: "￥1,234.50". */
export const formatCashierYuan = (yuan: Amount) => formatYuan(yuan, { sign: '￥' });
