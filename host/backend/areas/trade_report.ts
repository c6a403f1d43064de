import type { Area, Call, Db } from '../area.ts';
import { paged, refuse } from '../area.ts';
import { sumOf } from '../arithmetic.ts';
import { addDays, addMonths, day, month, newestFirst } from '../dates.ts';
import { seededRandom } from '../random.ts';
import {
  receiptAmount,
  receiptNumber,
  shopOf,
  type Trade,
  tradesBetween,
  tradesOf,
} from '../trades.ts';
import type { World } from '../world.ts';

/** A receipt of a shop's cash desk. Amounts are in fen, prices in yuan. */
interface Receipt {
  order_no: string;
  shop_code: string;
  shop_name: string;
  sales_time: string;
  member_mobile: string;
  member_name: string;
  amount: number;
  discount_amount: number;
  details: { productName: string; barcode: string; product_count: number; price: number }[];
}

function createReceipt(trade: Trade, { members, goods }: World): Receipt {
  const amount = receiptAmount(trade.trade_no, trade.amount);
  const random = seededRandom(trade.trade_no);
  const member = random.pick(members);
  const count = random.between(1, 3);
  const share = Math.floor(amount / count);
  return {
    order_no: receiptNumber(trade.trade_no),
    shop_code: trade.shop_code,
    shop_name: trade.shop_name,
    sales_time: trade.created_at,
    member_mobile: member.phone,
    member_name: member.name,
    amount,
    discount_amount: random.pick([0, 0, 0, 1000, 2000]),
    details: Array.from({ length: count }, (_, index) => {
      const { name, barcode } = random.pick(goods);
      const price = (index ? share : amount - share * (count - 1)) / 100;
      return { productName: name, barcode, product_count: 1, price };
    }),
  };
}

/** The receipts of a shop, one for each payment. */
const receiptsOf = (db: Db, shopCode: string): Receipt[] =>
  tradesOf(db)
    .filter(({ gmt_payment, shop_code }) => gmt_payment && shop_code === shopCode)
    .map((trade) => createReceipt(trade, db.world));

/** Adds whether the receipt is linked to a payment. */
const withMatchState = (db: Db, receipt: Receipt) => ({
  ...receipt,
  matched: tradesOf(db).some(({ retailer_order_no }) => retailer_order_no === receipt.order_no),
});

/** Tests whether a number is the wanted one, or ends with the four wanted digits. */
const matchesNumber = (wanted: string) => (number?: string) =>
  number === wanted || (/^\d{4}$/.test(wanted) && !!number?.endsWith(wanted));

/** The latest days, weeks or months, each as its first and last day. The current one comes first and ends today. */
function periodsOf(mode?: string): [first: string, last: string][] {
  if (mode === 'day') return [0, 1, 2, 3, 4, 5, 6].map((ago) => [day(-ago), day(-ago)]);
  if (mode === 'week') {
    const monday = day(-((new Date().getDay() + 6) % 7));
    return [0, 1, 2, 3].map((ago) => {
      const first = addDays(monday, -7 * ago);
      return [first, ago ? addDays(first, 6) : day()];
    });
  }
  if (mode !== 'month') refuse(422, '报表类型有误');
  const firstOfMonth = `${month(0, '-')}-01`;
  return [0, 1, 2].map((ago) => {
    const first = addMonths(firstOfMonth, -ago);
    return [first, ago ? addDays(addMonths(first, 1), -1) : day()];
  });
}

const tradeOf = ({ db }: Call, number?: string): Trade =>
  tradesOf(db).find(({ trade_no }) => trade_no === number) ?? refuse(404, '交易不存在');

/** The report on the payments that shops receive through wallets. */
export const tradeReport: Area = {
  'GET /api/unipay_backend/shops/:code/trade/summary.json': ({ params, query, db }) => {
    const { code } = shopOf(db, params.code);
    return periodsOf(query.mode).map(([begin_date, end_date]) => {
      const trades = tradesBetween(db, code, begin_date, end_date);
      const paid = trades.filter(({ result_status }) => result_status === 'S');
      return {
        begin_date,
        end_date,
        amount: sumOf(paid, ({ amount }) => amount),
        order_num: trades.length,
        failed_num: trades.filter(({ result_status }) => result_status === 'F').length,
      };
    });
  },

  'GET /api/unipay_backend/shops/:code/trade/details.json': ({ params, query, db }) => {
    const { code } = shopOf(db, params.code);
    const isRequested = matchesNumber(query.keywords ?? '');
    const trades = tradesBetween(db, code, query.begin_date ?? '', query.end_date ?? '').filter(
      ({ result_status, retailer_order_no }) =>
        (query.type !== 'failed' || result_status === 'F') &&
        (!query.keywords || isRequested(retailer_order_no)),
    );
    return paged(trades, query);
  },

  /** Finds a receipt by its number, or the latest one by its last four digits. */
  'GET /api/unipay_backend/shops/:code/receipts/:number.json': ({ params, db }) => {
    const { code } = shopOf(db, params.code);
    const isRequested = matchesNumber(params.number!);
    const [receipt] = receiptsOf(db, code)
      .filter(({ order_no }) => isRequested(order_no))
      .sort(newestFirst('sales_time'));
    return withMatchState(db, receipt ?? refuse(404, '没有找到该小票'));
  },

  /** Asks the platform for the true result of a payment that is unconfirmed, or has failed at the till. */
  'PUT /api/unipay_backend/trade_logs/refresh': (call) => {
    const trade = tradeOf(call, call.query.trade_no);
    if (trade.result_status === 'U') trade.result_status = 'S';
    else if (trade.result_status === 'F') {
      const results = ['busy', 'F', 'U', 'S'] as const;
      const result = seededRandom(`truth ${trade.trade_no}`).pick(results);
      if (result === 'busy') refuse(503, '支付平台繁忙，请稍后再试');
      trade.result_status = result;
    }
    if (trade.result_status === 'S' && !trade.gmt_payment) {
      trade.gmt_payment = trade.created_at;
      trade.result_code = '000000';
    }
    return trade;
  },

  /** The three receipts of the payment's day with the nearest amounts. */
  'GET /api/unipay_backend/trade/:number/match_orders.json': (call) => {
    const trade = tradeOf(call, call.params.number);
    const distance = ({ amount }: Receipt) => Math.abs(amount - trade.amount);
    const nearest = receiptsOf(call.db, trade.shop_code)
      .filter(
        ({ sales_time, order_no }) =>
          sales_time.slice(0, 10) === trade.created_at.slice(0, 10) &&
          order_no !== trade.retailer_order_no,
      )
      .sort((one, other) => distance(one) - distance(other));
    return nearest.slice(0, 3).map((receipt) => withMatchState(call.db, receipt));
  },

  'POST /api/unipay_backend/trade/:number/match_orders.json': (call) => {
    const trade = tradeOf(call, call.params.number);
    const receipt =
      receiptsOf(call.db, trade.shop_code).find(
        ({ order_no }) => order_no === call.body?.order_no,
      ) ?? refuse(422, '该门店没有这张小票');
    // A receipt belongs to one payment only.
    for (const other of tradesOf(call.db)) {
      if (other.retailer_order_no !== receipt.order_no) continue;
      delete other.retailer_order_no;
      delete other.matched_mode;
    }
    trade.retailer_order_no = receipt.order_no;
    trade.matched_mode = receipt.amount === trade.amount ? 'manual_equal' : 'manual_unequal';
    return { code: 'SUCCESS' };
  },
};
