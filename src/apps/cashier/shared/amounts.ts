import { formatMoney, formatYuan } from '#shell/common/money.ts';

type Amount = Parameters<typeof formatMoney>[0];

/** Fen as the tills write them: "￥1,234.50". */
export const formatCollected = (fen: Amount) => formatMoney(fen, { sign: '￥' });
/** The same for what comes in yuan. */
export const formatCollectedYuan = (yuan: Amount) => formatYuan(yuan, { sign: '￥' });
