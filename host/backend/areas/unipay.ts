import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import settings from '../../settings.json' with { type: 'json' };
import type { Area, Call, Db } from '../area.ts';
import { paged, Refusal, refuse } from '../area.ts';
import { chance, day, two } from '../chance.ts';
import { between, now, salesOn, within } from '../figures.ts';
import type { Goods, SampleUser, Shop, World } from '../world.ts';

/** An aggregated payment; amounts are in fen. */
export interface Trade {
  trade_no: string;
  /** The number that the buyer's wallet shows. */
  financial_order_no: string;
  unipay_order_no: string;
  shop_code: string;
  shop_name: string;
  retailer_name: string;
  agent_name: string;
  device_name: string;
  amount: number;
  channel_type: 'WX' | 'ALI';
  /** S paid, U unconfirmed, C cancelled, F failed, R refunded. */
  result_status: 'S' | 'U' | 'C' | 'F' | 'R';
  result_code: string;
  body: string;
  created_at: string;
  gmt_payment: string;
  refund_status?: 'S' | 'U' | 'F';
  refund_financial_order_no?: string;
  refund_at?: string;
  /** The linked receipt of the shop, and how it was found. */
  retailer_order_no?: string;
  matched_mode?: 'auto_equal' | 'auto_unequal' | 'manual_equal' | 'manual_unequal';
}

/** Three of five receipts of the last months were paid with the wallets. */
function seedTrades(db: Db): Trade[] {
  const { shops, staff, org } = db.world;
  const luck = chance('trades');
  const present = now();
  return salesOn(db, between(day(-100), day()))
    .filter(({ time }) => luck.next() < 0.6 && time < present)
    .map(({ shop_id, guide_id, order_no, time, received }) => {
      const shop = shops.find(({ id }) => id === shop_id)!;
      const guide = staff.find(({ id }) => id === guide_id)!;
      // A generator of its own, so that sales of today don't change the trades of yesterday.
      const luck = chance(`trade ${order_no}`);
      const fate = luck.between(1, 40);
      const status = fate === 1 ? 'F' : fate === 2 ? 'C' : fate === 3 ? 'R' : 'S';
      return newTrade(shop, org.name, {
        trade_no: `UP${order_no}`,
        amount: received,
        channel_type: luck.pick(['WX', 'WX', 'ALI'] as const),
        result_status: status,
        device_name: guide.nick_name,
        created_at: time,
        gmt_payment: status === 'S' || status === 'R' ? time : '',
        ...(status === 'R' && {
          refund_status: 'S',
          refund_financial_order_no: `RF${order_no}`,
          refund_at: time,
        }),
      });
    })
    .sort((one, other) => other.created_at.localeCompare(one.created_at));
}

type NewTrade = Pick<
  Trade,
  'trade_no' | 'amount' | 'channel_type' | 'result_status' | 'device_name' | 'created_at'
> &
  Partial<Trade>;

function newTrade(shop: Shop, retailer: string, fields: NewTrade): Trade {
  const number = fields.trade_no.slice(2);
  return {
    financial_order_no: `42000${number}`,
    unipay_order_no: `TL${number}`,
    shop_code: shop.code,
    shop_name: shop.name,
    retailer_name: retailer,
    agent_name: '杭州禾贝母婴用品有限公司',
    result_code: ['S', 'R'].includes(fields.result_status) ? '000000' : 'FAILED',
    body: '母婴商品',
    gmt_payment: '',
    ...fields,
  };
}

/** All aggregated payments, newest first. */
export const tradesOf = (db: Db) => db.table('unipay_trades', () => seedTrades(db));

/** The trades of a shop from one day to another, both "20240501" or "2024-05-01". */
export const tradesBetween = (db: Db, shopCode: string, from: string, to: string) => {
  const [first, last] = [from, to].map((date) => date.replaceAll('-', ''));
  return tradesOf(db).filter(({ shop_code, created_at }) => {
    const date = created_at.slice(0, 10).replaceAll('-', '');
    return shop_code === shopCode && date >= first! && date <= last!;
  });
};

/** The shops for which the signed-in user can collect payments. */
export const shopsOfUser = ({ shops }: World, { role, staff }: SampleUser) =>
  ['region_shopowner', 'shopping_consultant', 'region_cashier'].includes(role)
    ? shops.filter(({ id }) => id === staff.shop_id)
    : shops;

export const shopOf = ({ world }: Db, code?: string): Shop =>
  world.shops.find((shop) => shop.code === code) ?? refuse(404, '门店不存在');

/** What happens to a payment, by the last digit of the buyer's code. With other digits it is paid at once. */
const fates = {
  1: 'paid at the third question',
  2: 'refused',
  3: 'paid, but the answer gets lost',
  4: 'never confirmed',
  5: 'paid at the moment of the cancel',
  6: 'slow',
  7: 'no trade number',
} as const;

interface Payment {
  trade: Trade;
  fate?: (typeof fates)[keyof typeof fates];
  questions: number;
  isSent: boolean;
}

const paymentsOf = (db: Db) => db.table('unipay_payments', () => new Map<string, Payment>());
const paymentOf = ({ body, db }: Call) =>
  paymentsOf(db).get(body.trade_no) ?? refuse(404, '交易不存在');

function signatureOf(record: Record<string, unknown>): string {
  const pairs = Object.keys(record)
    .sort()
    .map((name) => `${name}=${record[name]}`);
  const text = `${pairs.join('&')}&key=${settings.cashierKey}`;
  return bytesToHex(md5(utf8ToBytes(text))).toUpperCase();
}

/** Refuses requests without the signature of the cashier. */
const fromCashier =
  <Answer>(answer: (call: Call) => Answer) =>
  (call: Call): Answer => {
    const { sign, ...record } = call.body ?? {};
    if (!record.nonce || signatureOf(record) !== sign) refuse(401, '签名错误');
    return answer(call);
  };

function settle({ trade }: Payment, status: 'S' | 'C' | 'F') {
  trade.result_status = status;
  if (status !== 'S') return;
  trade.result_code = '000000';
  trade.gmt_payment = now();
}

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
  /** All shops, unless a page is requested. */
  'GET /shops.json': ({ query, user, db }) => {
    const shops = shopsOfUser(db.world, user);
    return query.page ? paged(shops, query) : shops;
  },

  'POST /api/unipay_backend/pay_terminals/trade_no.json': fromCashier(({ body, db }) => {
    const { auth_code, total_fee, shop_code, device_name } = body;
    const shop = shopOf(db, shop_code);
    const fate = fates[Number(String(auth_code).at(-1)) as keyof typeof fates];
    if (!/^\d{16,24}$/.test(auth_code)) return { code: 'FAILED', msg: '付款码无效，请重新扫码' };
    if (!Number.isInteger(total_fee) || total_fee <= 0) {
      return { code: 'FAILED', msg: '收款金额有误' };
    }
    if (fate === 'no trade number') return { code: 'FAILED', msg: '该门店未开通聚合支付' };
    const payments = paymentsOf(db);
    const trade = newTrade(shop, db.world.org.name, {
      trade_no: `UP${two(payments.size)}${Date.now()}`,
      amount: total_fee,
      channel_type: /^1[0-5]/.test(auth_code) ? 'WX' : 'ALI',
      result_status: 'U',
      device_name,
      created_at: now(),
    });
    payments.set(trade.trade_no, { trade, fate, questions: 0, isSent: false });
    return { code: 'SUCCESS', trade_no: trade.trade_no };
  }),

  'POST /api/unipay_backend/pay.json': fromCashier(async (call) => {
    const payment = paymentOf(call);
    const { trade, fate } = payment;
    if (call.body.total_fee !== trade.amount) refuse(422, '收款金额与交易不符');
    if (payment.isSent) refuse(409, '交易已提交');
    payment.isSent = true;
    tradesOf(call.db).unshift(trade);
    if (fate === 'slow') await wait(8000);
    // The trade was cancelled meanwhile.
    if (trade.result_status !== 'U') return statusOf(payment);
    if (fate === 'refused') settle(payment, 'F');
    else if (!fate || fate === 'slow' || fate.startsWith('paid, but')) settle(payment, 'S');
    if (fate === 'paid, but the answer gets lost') throw new Refusal(0, 'timeout');
    return statusOf(payment);
  }),

  'POST /api/unipay_backend/pay/status.json': fromCashier((call) => {
    const payment = paymentOf(call);
    payment.questions++;
    if (payment.fate === 'paid at the third question' && payment.questions === 3) {
      if (payment.trade.result_status === 'U') settle(payment, 'S');
    }
    return statusOf(payment);
  }),

  'POST /api/unipay_backend/pay/cancel.json': fromCashier((call) => {
    const payment = paymentOf(call);
    if (payment.fate === 'paid at the moment of the cancel') settle(payment, 'S');
    if (payment.trade.result_status === 'S') return { code: 'FAILED', msg: '用户已付款，无法取消' };
    settle(payment, 'C');
    return { code: 'SUCCESS', msg: '' };
  }),

  'POST /api/unipay_backend/pay/summary.json': fromCashier(({ body, db }) => {
    const paid = tradesBetween(db, body.shop_code, body.day, body.day).filter(
      ({ result_status }) => result_status === 'S',
    );
    return {
      total_volume: paid.length,
      total_fee: paid.reduce((sum, { amount }) => sum + amount, 0),
    };
  }),

  // This request goes to a server of its own.
  'GET /unipay/shops/:code/trade/details.json': ({ params, query, db }) => {
    const { code } = shopOf(db, params.code);
    return paged(tradesBetween(db, code, query.begin_date!, query.end_date!), query);
  },
};

const refunds: Area = {
  'GET /api/unipay_backend/trade_status/:number.json': ({ params, db }) => {
    const { number } = params;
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
    Object.assign(trade, {
      result_status: 'R',
      refund_status: 'S',
      refund_financial_order_no: `RF${Date.now()}`,
      refund_at: now(),
    } satisfies Partial<Trade>);
    return { code: 'SUCCESS' };
  },
};

interface InstalmentTrade {
  unipay_order_no: string;
  out_trade_no: string;
  trade_status: 'WAIT_BUYER_PAY' | 'TRADE_SUCCESS' | 'TRADE_CLOSED' | 'TRADE_FAILED';
  /** The price in yuan. */
  price: number;
  /** The cash payment in yuan. */
  cash: number;
  stage: number;
  product_name: string;
  shop_name: string;
  guider_name: string;
  trade_at: string;
  /** The number of the trade in the wallet. */
  trade_no?: string;
  buyer_id?: string;
  questions: number;
}

const stages = [0, 3, 6, 12];
/** The price of milk powder for half a year by instalments, in yuan. It rises with the number of instalments. */
const planPrice = (price: number, stage: number) =>
  price - [0, 30, 60, 120][stages.indexOf(stage)]!;
const productPrice = (goods: Goods) => (goods.price * 6) / 100;
const hotProducts = ({ goods }: World) => goods.filter(({ category }) => category === '奶粉');

function seedInstalments(world: World): Map<string, InstalmentTrade> {
  const luck = chance('instalments');
  const time = now();
  const trades = Array.from({ length: 240 }, (_, index): InstalmentTrade => {
    const goods = luck.pick(hotProducts(world));
    const stage = luck.pick(stages);
    const price = planPrice(productPrice(goods), stage);
    const clock = [luck.between(9, 20), luck.between(0, 59), luck.between(0, 59)].map(two);
    const number = `HB${10000 + index}`;
    const status = luck.pick(['TRADE_SUCCESS', 'TRADE_SUCCESS', 'TRADE_CLOSED'] as const);
    return {
      unipay_order_no: number,
      out_trade_no: number,
      trade_status: status,
      price,
      cash: productPrice(goods) - price,
      stage,
      product_name: `${goods.name} × 6`,
      shop_name: world.shops[0]!.name,
      guider_name: luck.pick(world.guides).nick_name,
      trade_at: `${day(-Math.floor(index / 16))} ${clock.join(':')}`,
      ...(status === 'TRADE_SUCCESS' && {
        trade_no: `2088${number.slice(2)}${luck.between(100000, 999999)}`,
        buyer_id: `2088${luck.between(10000000, 99999999)}`,
      }),
      questions: 0,
    };
  });
  const past = trades.filter(({ trade_at }) => trade_at < time);
  return new Map(past.map((trade) => [trade.unipay_order_no, trade]));
}

const instalmentsOf = (db: Db) => db.table('instalments', seedInstalments);
const instalmentOf = ({ params, db }: Call) =>
  instalmentsOf(db).get(params.number!) ?? refuse(404, '订单不存在');

const instalments: Area = {
  'GET /api/unipay/instalment/schemas.json': ({ query, db }) => {
    const goods = hotProducts(db.world).find(({ barcode }) => barcode === query.product_code);
    if (!goods) return [];
    return stages.map((stage) => ({
      stage,
      instalment_product: {
        id: goods.id,
        code: goods.code,
        product_name: `${goods.name} × 6`,
        price: productPrice(goods),
      },
      instalment_schema_items: [
        {
          id: goods.id * 100 + stage,
          instalment_schema_id: goods.id * 10 + stages.indexOf(stage),
          price: planPrice(productPrice(goods), stage),
        },
      ],
    }));
  },

  'POST /api/unipay/instalment/pay.json': ({ body, db }) => {
    shopOf(db, body?.shop_code);
    if (!body.instalment_schema_item_id || !(body.price > 0)) refuse(422, '请选择分期方案');
    const trades = instalmentsOf(db);
    const number = `HB${Date.now()}`;
    trades.set(number, {
      unipay_order_no: number,
      out_trade_no: number,
      trade_status: 'WAIT_BUYER_PAY',
      price: body.price,
      cash: body.cash,
      stage: body.stage,
      product_name: body.product_name,
      shop_name: body.shop_name,
      guider_name: body.guider_name,
      trade_at: now(),
      questions: 0,
    });
    return { trade_no: number, qr_code: `https://pay.sample.test/qr/${number}` };
  },

  'GET /api/unipay/instalment/pay/:number/query': (call) => {
    const trade = instalmentOf(call);
    // The buyer takes some time.
    if (trade.trade_status === 'WAIT_BUYER_PAY' && ++trade.questions > 4) {
      Object.assign(trade, {
        trade_status: 'TRADE_SUCCESS',
        trade_no: `2088${Date.now()}`,
        buyer_id: '208812345678',
      } satisfies Partial<InstalmentTrade>);
    }
    return trade;
  },

  'PUT /api/unipay/instalment/pay/:number/cancel': (call) => {
    const trade = instalmentOf(call);
    if (trade.trade_status === 'TRADE_SUCCESS') refuse(422, '用户已付款，无法取消');
    trade.trade_status = 'TRADE_CLOSED';
    return {};
  },

  'GET /api/unipay/instalment/pay/details.json': ({ query, db }) => {
    const covers = within(query.beginDate!);
    const rows = [...instalmentsOf(db).values()]
      .filter(({ trade_at }) => covers(trade_at.slice(0, 10).replaceAll('-', '')))
      .sort((one, other) => other.trade_at.localeCompare(one.trade_at))
      // In the list, amounts are in fen.
      .map((trade) => ({
        ...trade,
        price: Math.round(trade.price * 100),
        cash: Math.round(trade.cash * 100),
      }));
    return paged(rows, query);
  },
};

/** The aggregated payment: the till, refunds and payment by instalments. */
export const unipay: Area = { ...cashier, ...refunds, ...instalments };
