import { FinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { type PaySource, UMSPay } from '#shell/services/payment.ts';
import {
  type Answer,
  blankIfMissing,
  figure,
  optionalText,
  record,
  required,
  text,
} from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';

export type PayChannel = 'wxpay' | 'alipay';

/** The fields of a payment order, without its channel. */
export interface PayFields {
  /** The amount in yuan. */
  amount?: string | number;
  busi_type?: string;
  business_order_no?: string;
  account_type?: string;
  account_code?: string;
  [field: string]: unknown;
}

const payOrder = record({
  tarvelo_order_no: required(text),
  /** Only used by Alipay. Passed to the host unchanged. */
  app_pay_request: blankIfMissing(record({})),
});

/** Creates a payment order. */
export const getPayParams = endpoint<PayFields & { channel: PayChannel }>(
  FinanceAccountApiPath,
  'POST /recharge/pay',
  { body: (request) => request },
).answers(payOrder);

const payment = record({
  /** `PAID`, `FAILED`, or any other number while the payment is pending. */
  state: figure,
  /** The amount in fen. */
  amount: figure,
  channel: optionalText,
});
export type Payment = Answer<typeof payment>;
export const PAID = 3;
export const FAILED = 4;

export const getPayment = endpoint<{ orderNo: string }>(
  FinanceAccountApiPath,
  'GET /recharge/pay/query/{orderNo}',
).answers(payment);

/** Opens a wallet. Rejects if the wallet can't open; some hosts never settle the promise. */
export async function openWallet(
  { tarvelo_order_no, app_pay_request }: Answer<typeof payOrder>,
  channel: PayChannel,
  busi_type: string | undefined,
  source: PaySource,
) {
  if (channel === 'wxpay') {
    const noOptions = {};
    return UMSPay.wechatPay(noOptions, { tarvelo_order_no, busi_type, source });
  }
  return UMSPay.aliPay({
    appPayRequest: app_pay_request,
    tarveloOrderNo: tarvelo_order_no,
    source,
  });
}
