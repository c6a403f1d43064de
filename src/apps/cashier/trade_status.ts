const texts: Record<string, string> = {
  TRADE_SUCCESS: '支付成功',
  WAIT_BUYER_PAY: '待支付',
  TRADE_CLOSED: '已取消',
};

export const formatTradeStatus = (state?: string | null) => texts[state ?? ''] ?? '未知';
