const stateTexts: Record<string, string> = {
  TRADE_SUCCESS: '已完成',
  WAIT_BUYER_PAY: '待支付',
  TRADE_FAILED: '已取消',
  TRADE_CLOSED: '已取消',
};

export const formatTradeState = (state: string) => stateTexts[state] ?? '未知';

/** Formats the number of instalments. 0 stands for a payment at once. */
export const formatStage = (stage: number) => (stage > 0 ? `花呗分期(${stage}期)` : '不分期');

/** Formats a mobile number as "138-0013-8000", or with `masked` as "138****8000". */
export const formatPhone = (phone: string, masked = false) =>
  phone.replace(/^(\d{3})(\d{4})(\d{4})$/, masked ? '$1****$3' : '$1-$2-$3');
