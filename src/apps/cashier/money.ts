import { Utils } from '../../shell/common/utils';

/** An amount in yuan as "1,234.50". */
export const formatCurrency = (yuan: number | string = 0): string =>
  Utils.toFixed(Number(yuan), 2)
    .toFixed(2)
    .replace(/\B(?=(\d{3})+\.)/g, ',');

/** An amount in fen, in the same way. */
export const formatFen = (fen: number): string => formatCurrency(fen / 100);

/** An amount in fen as it is spoken: "12.5". */
export const plainYuan = (fen: number | string): string => String(Number(fen) / 100);

const tradeStates: Record<string, string> = {
  TRADE_SUCCESS: '支付成功',
  WAIT_BUYER_PAY: '待支付',
  TRADE_CLOSED: '已取消',
};

export const formatTradeStatus = (state?: string): string => tradeStates[state ?? ''] ?? '未知';
