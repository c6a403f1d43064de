import type { Area, Db } from '../area.ts';
import { refuse } from '../area.ts';
import { now } from '../dates.ts';
import type { PaymentOutcome } from '../index.ts';

interface PayOrder {
  channel: 'wxpay' | 'alipay';
  /** The amount in fen. */
  amount: number;
  /** The platform account to recharge. */
  account_code?: string;
  /** The order to pay. */
  business_order_no?: string;
  created_at: string;
}

const ordersOf = (db: Db) => db.table('payment_orders', () => new Map<string, PayOrder>());
/** The outcomes of payments, by order number. The simulated wallets write them. */
const outcomesOf = (db: Db) => db.table('payments', (): Record<string, PaymentOutcome> => ({}));

/** The successful payments to a platform account. */
export const paidInto = (db: Db, code: string) =>
  [...ordersOf(db)]
    .filter(([orderNo, order]) => order.account_code === code && outcomesOf(db)[orderNo] === 'paid')
    .map(([, { amount, created_at }]) => ({ amount, paid_at: created_at }));

export const isPaidFor = (db: Db, businessNo: string) =>
  [...ordersOf(db)].some(
    ([orderNo, order]) =>
      order.business_order_no === businessNo && outcomesOf(db)[orderNo] === 'paid',
  );

const WAITING = 1;
/** The states of orders. After a cancelled payment, an order can still be paid. */
const states: Record<PaymentOutcome, number> = { paid: 3, failed: 4, cancelled: WAITING };

/** Payments to the platform. */
export const recharge: Area = {
  'POST /api/finance_account/api/recharge/pay': ({ body, db }) => {
    const amount = Math.round(Number(body?.amount) * 100);
    if (!(amount > 0)) refuse(422, '支付金额有误');
    if (!['wxpay', 'alipay'].includes(body.channel)) refuse(422, '不支持该支付方式');
    const orders = ordersOf(db);
    // The time keeps numbers unique: phones remember them after this back-end has started anew.
    const orderNo = `TO${Date.now()}${String(orders.size + 1).padStart(3, '0')}`;
    const { channel, account_code, business_order_no } = body;
    orders.set(orderNo, { channel, amount, account_code, business_order_no, created_at: now() });
    return {
      tarvelo_order_no: orderNo,
      // WeChat needs only the number.
      ...(body.channel === 'alipay' && { app_pay_request: { order_no: orderNo, amount } }),
    };
  },

  'GET /api/finance_account/api/recharge/pay/query/:orderNo': ({ params, db }) => {
    const order = ordersOf(db).get(params.orderNo!) ?? refuse(404, '支付单不存在');
    const outcome = outcomesOf(db)[params.orderNo!];
    return { ...order, state: outcome ? states[outcome] : WAITING };
  },
};
