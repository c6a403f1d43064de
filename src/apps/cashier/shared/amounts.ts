import { type Amount, formatMoney, formatYuan } from '#shell/common/money.ts';

/** Formats fen for the cashier: "￥1,234.50". */
export const formatCashierAmount = (fen: Amount) => formatMoney(fen, { sign: '￥' });
/** Formats yuan for the cashier: "￥1,234.50". */
export const formatCashierYuan = (yuan: Amount) => formatYuan(yuan, { sign: '￥' });
