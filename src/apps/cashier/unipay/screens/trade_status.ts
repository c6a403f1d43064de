/**
 * Turns a trade status into a short label for the history list.
 */
const texts: Record<string, string> = {
  TRADE_SUCCESS: '支付成功',
  WAIT_BUYER_PAY: '待支付',
  TRADE_CLOSED: '已取消',
};

/**
 * A missing status and one outside the table both give "未知".
 */
export const formatTradeStatus = (status?: string | null) => texts[status ?? ''] ?? '未知';
