/*
 * Plays the payment platform for the till and handles refunds. A payment runs in steps: a trade
 * number is issued for the buyer's code, the payment is sent, and its status is then asked for or
 * it is cancelled. These steps share one payment record, whose scenario, chosen by the code's last
 * digit, decides the outcome. The trade inside it joins the general list of trades only when it is
 * sent, and reports and refunds work on that list.
 */
import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import settings from '../../settings.json' with { type: 'json' };
import type { Area, Call, Db } from '../area.ts';
import { paged, Refusal, refuse } from '../area.ts';
import { sumOf } from '../arithmetic.ts';
import { now, twoDigits } from '../dates.ts';
import { instalments } from '../instalment_trades.ts';
import { newTrade, shopOf, shopsOfUser, type Trade, tradesBetween, tradesOf } from '../trades.ts';

/** What happens to a payment, by the last digit of the buyer's code. With other digits it is paid at once. */
const scenarios = {
  1: 'paid at the third status request',
  2: 'refused',
  3: 'paid, but the answer gets lost',
  4: 'never confirmed',
  5: 'paid at the moment of the cancel',
  6: 'slow',
  7: 'no trade number',
} as const;

interface Payment {
  trade: Trade;
  /**
   * Left out for the last digits 0, 8 and 9, which means paid at once.
   */
  scenario?: (typeof scenarios)[keyof typeof scenarios];
  statusRequests: number;
  /**
   * Set by the first pay request, so that a trade can't be submitted twice.
   */
  isSent: boolean;
}

const paymentsOf = (db: Db) => db.table('unipay_payments', () => new Map<string, Payment>());
const paymentOf = ({ body, db }: Call) =>
  paymentsOf(db).get(body.trade_no) ?? refuse(404, '交易不存在');

/**
 * Sorting the names makes the signature independent of the order of the fields: { b: 2, a: 1 } is
 * signed as "a=1&b=2&key=" followed by the key. The result is an MD5 hash in upper-case hex, and
 * the comparison is case-sensitive.
 */
function signatureOf(record: Record<string, unknown>): string {
  const pairs = Object.keys(record)
    .sort()
    .map((name) => `${name}=${record[name]}`);
  const text = `${pairs.join('&')}&key=${settings.cashierKey}`;
  return bytesToHex(md5(utf8ToBytes(text))).toUpperCase();
}

/** Adds a check of the cashier's signature to a handler. */
const signed =
  <Answer>(answer: (call: Call) => Answer) =>
  (call: Call): Answer => {
    // The signature can't cover itself, so it is taken out before the rest is signed. A request
    // without a body has no nonce and is refused.
    const { sign, ...record } = call.body ?? {};
    if (!record.nonce || signatureOf(record) !== sign) refuse(401, '签名错误');
    return answer(call);
  };

/**
 * Only a successful payment gets a result code and a payment time. The other results change the
 * status alone.
 */
function endPayment({ trade }: Payment, status: 'S' | 'C' | 'F') {
  trade.result_status = status;
  if (status !== 'S') return;
  trade.result_code = '000000';
  trade.gmt_payment = now();
}

/**
 * A payment that is still open also answers "FAILED". Callers must read `sub_code` to tell
 * "PAYING" from a final failure.
 */
function statusOf({ trade }: Payment) {
  const { result_status, trade_no, amount, channel_type } = trade;
  const record = { trade_no, total_fee: amount, pay_type: channel_type };
  if (result_status === 'S') {
    return { ...record, code: 'SUCCESS', transaction_id: trade.financial_order_no };
  }
  if (result_status === 'U') {
    return { ...record, code: 'FAILED', sub_code: 'PAYING', msg: '等待用户支付' };
  }
  if (result_status === 'C') {
    return { ...record, code: 'FAILED', sub_code: 'CANCELED', msg: '交易已撤销' };
  }
  return { ...record, code: 'FAILED', sub_code: 'NOT_ENOUGH', msg: '用户余额不足，请更换支付方式' };
}

const wait = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));

const cashier: Area = {
  'GET /shops.json': ({ query, user, db }) => {
    const shops = shopsOfUser(db.world, user);
    // Without a page in the query the answer is the plain list, not a paged one.
    return query.page ? paged(shops, query) : shops;
  },

  'POST /api/unipay_backend/pay_terminals/trade_no.json': signed(({ body, db }) => {
    const { auth_code, total_fee, shop_code, device_name } = body;
    const shop = shopOf(db, shop_code);
    if (!/^\d{16,24}$/.test(auth_code)) return { code: 'FAILED', msg: '付款码无效，请重新扫码' };
    if (!Number.isInteger(total_fee) || total_fee <= 0) {
      return { code: 'FAILED', msg: '收款金额有误' };
    }
    // A code ending in 6 gives "slow". One ending in 0, 8 or 9 finds no entry and leaves the
    // scenario undefined.
    const scenario = scenarios[Number(String(auth_code).at(-1)) as keyof typeof scenarios];
    if (scenario === 'no trade number') return { code: 'FAILED', msg: '该门店未开通聚合支付' };
    const payments = paymentsOf(db);
    // The count of payments in the number keeps apart trades made in the same millisecond. Codes
    // that begin with 10 to 15 count as "WX", all others as "ALI".
    const trade = newTrade(shop, db.world.org.name, {
      trade_no: `UP${twoDigits(payments.size)}${Date.now()}`,
      amount: total_fee,
      channel_type: /^1[0-5]/.test(auth_code) ? 'WX' : 'ALI',
      result_status: 'U',
      device_name,
      created_at: now(),
    });
    // Only remembered here. The trade stays out of the list of trades until `pay.json` sends it.
    payments.set(trade.trade_no, { trade, scenario, statusRequests: 0, isSent: false });
    return { code: 'SUCCESS', trade_no: trade.trade_no };
  }),

  'POST /api/unipay_backend/pay.json': signed(async (call) => {
    const payment = paymentOf(call);
    const { trade, scenario } = payment;
    if (call.body.total_fee !== trade.amount) refuse(422, '收款金额与交易不符');
    if (payment.isSent) refuse(409, '交易已提交');
    // Must be set before the wait below. Otherwise a second request during those eight seconds
    // would submit the trade again.
    payment.isSent = true;
    tradesOf(call.db).unshift(trade);
    if (scenario === 'slow') await wait(8000);
    // Checked after the wait, because a cancel may arrive during it, or even before the payment is
    // sent. Going on would overwrite the cancelled status.
    const wasCancelled = trade.result_status !== 'U';
    if (wasCancelled) return statusOf(payment);
    // The scenarios not handled from here on leave the trade at "U", to be settled by a status
    // request or a cancel, or not at all.
    if (scenario === 'refused') endPayment(payment, 'F');
    if (!scenario || scenario === 'slow') endPayment(payment, 'S');
    // The trade is recorded as paid although the caller gets a timeout. A later status request
    // reveals the success.
    if (scenario === 'paid, but the answer gets lost') {
      endPayment(payment, 'S');
      throw new Refusal(0, 'timeout');
    }
    return statusOf(payment);
  }),

  'POST /api/unipay_backend/pay/status.json': signed((call) => {
    const payment = paymentOf(call);
    payment.statusRequests++;
    if (payment.scenario === 'paid at the third status request' && payment.statusRequests === 3) {
      // A trade cancelled before the third request stays cancelled.
      if (payment.trade.result_status === 'U') endPayment(payment, 'S');
    }
    return statusOf(payment);
  }),

  'POST /api/unipay_backend/pay/cancel.json': signed((call) => {
    const payment = paymentOf(call);
    // Comes before the check below, so that this cancel fails just as it does for a trade that was
    // already paid.
    if (payment.scenario === 'paid at the moment of the cancel') endPayment(payment, 'S');
    if (payment.trade.result_status === 'S') return { code: 'FAILED', msg: '用户已付款，无法取消' };
    endPayment(payment, 'C');
    return { code: 'SUCCESS', msg: '' };
  }),

  'POST /api/unipay_backend/pay/summary.json': signed(({ body, db }) => {
    // The same day serves as first and last day. Refunded trades have the status "R" and so drop
    // out of both totals.
    const paid = tradesBetween(db, body.shop_code, body.day, body.day).filter(
      ({ result_status }) => result_status === 'S',
    );
    return {
      total_volume: paid.length,
      total_fee: sumOf(paid, ({ amount }) => amount),
    };
  }),

  // Not signed, because Android phones send no body with a GET request.
  'GET /unipay/shops/:code/trade/details.json': ({ params, query, db }) => {
    const { code } = shopOf(db, params.code);
    return paged(tradesBetween(db, code, query.begin_date!, query.end_date!), query);
  },
};

const refunds: Area = {
  'GET /api/unipay_backend/trade_status/:number.json': ({ params, db }) => {
    const { number } = params;
    // The lookup accepts any of the three order numbers, while the refund below takes the trade
    // number only.
    const trade = tradesOf(db).find(
      ({ trade_no, financial_order_no, unipay_order_no }) =>
        number === financial_order_no || number === unipay_order_no || number === trade_no,
    );
    return { trade_log: trade ?? refuse(422, '无效的订单号') };
  },

  'PUT /api/unipay_backend/trade/:number/refund.json': ({ params, db }) => {
    const trade = tradesOf(db).find(({ trade_no }) => trade_no === params.number);
    if (!trade) refuse(422, '无效的订单号');
    if (trade.result_status !== 'S') refuse(422, '该交易未支付成功，无法退款');
    // The status "R" also blocks a second refund, since the check above lets only "S" pass. The
    // request's amount plays no part: a refund applies to the trade as a whole.
    Object.assign(trade, {
      result_status: 'R',
      refund_status: 'S',
      refund_financial_order_no: `RF${Date.now()}`,
      refund_at: now(),
    } satisfies Partial<Trade>);
    return { code: 'SUCCESS' };
  },
};

/** The aggregated payment: the till, refunds and payment by instalments. */
export const unipay: Area = { ...cashier, ...refunds, ...instalments };
