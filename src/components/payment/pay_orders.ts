import { FinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { UMSPay } from '#shell/services/payment.ts';
import { type Answer, figure, ifTold, record, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import type { StartedPayment } from './started_payments';

export type PayChannel = StartedPayment['channel'];

/** What a payment order is made of, besides its channel. */
export interface PayFields {
  /** In yuan. */
  amount?: string | number;
  busi_type?: string;
  business_order_no?: string;
  account_type?: string;
  account_code?: string;
  [field: string]: unknown;
}

export type PaySource = Parameters<typeof UMSPay.aliPay>[0]['source'];

const payOrder = record({
  tarvelo_order_no: text,
  /** For Alipay; goes to the host as it is. */
  app_pay_request: record({}),
});

export interface Payment {
  /** In fen. */
  amount: number;
  channel: string;
}

export const PAID = 3;
export const FAILED = 4;

/** Creates the payment order of the platform. */
export const getPayParams = endpoint<PayFields & { channel: PayChannel }>(
  FinanceAccountApiPath,
  'POST /recharge/pay',
  { body: (request) => request },
).answers(payOrder);
const askPayment = endpoint<{ orderNo: string }>(
  FinanceAccountApiPath,
  'GET /recharge/pay/query/{orderNo}',
).answers(record({ state: figure, amount: figure, channel: ifTold }));

/** Without an answer the outcome is as unknown as before; a payment that has arrived stays paid. */
export async function askOutcome(payment: StartedPayment) {
  const isPaid = payment.mark === 'paid' || payment.mark === 'told';
  const answer = isPaid ? null : await askPayment(payment).catch(() => null);
  return {
    payment,
    state: isPaid ? PAID : answer?.state,
    amount: answer?.amount ?? payment.amount,
    channel: answer?.channel ?? payment.channel,
  };
}
export type Outcome = Awaited<ReturnType<typeof askOutcome>>;

/** Rejects when the wallet can't open. Some hosts never answer. */
export async function openWallet(
  { tarvelo_order_no, app_pay_request }: Answer<typeof payOrder>,
  channel: PayChannel,
  busi_type: string | undefined,
  source: PaySource,
) {
  if (channel === 'wxpay') return UMSPay.wechatPay({}, { tarvelo_order_no, busi_type, source });
  const appPayRequest = { ...app_pay_request };
  return UMSPay.aliPay({ appPayRequest, tarveloOrderNo: tarvelo_order_no, source });
}
