import type { Area, Call, Db } from './area.ts';
import { paged, refuse } from './area.ts';
import { day, inRange, newestFirst, now } from './dates.ts';
import { seededRandom, timeInOpeningHours } from './random.ts';
import { shopOf } from './trades.ts';
import type { Goods, World } from './world.ts';

interface InstalmentTrade {
  unipay_order_no: string;
  out_trade_no: string;
  trade_status: 'WAIT_BUYER_PAY' | 'TRADE_SUCCESS' | 'TRADE_CLOSED' | 'TRADE_FAILED';
  /** The part of the price that is paid by instalments, in yuan. */
  price: number;
  /** The part of the price that is paid in cash, in yuan. */
  cash: number;
  /** The number of instalments. 0 if the buyer pays at once. */
  stage: number;
  product_name: string;
  shop_name: string;
  guider_name: string;
  trade_at: string;
  /** The number of the trade in the wallet. */
  trade_no?: string;
  buyer_id?: string;
  statusRequests: number;
}

const stages = [0, 3, 6, 12];
/** The part of a price that is paid by instalments, in yuan. The rest, 10 yuan for each instalment, is paid in cash. */
const instalmentPrice = (price: number, stage: number) => price - 10 * stage;
/** The price of six cans of milk powder, in yuan. */
const productPrice = (goods: Goods) => (goods.price * 6) / 100;
const milkPowders = ({ goods }: World) => goods.filter(({ category }) => category === '奶粉');

function seedTrades(world: World): Map<string, InstalmentTrade> {
  const random = seededRandom('instalments');
  const present = now();
  const trades = Array.from({ length: 240 }, (_, index): InstalmentTrade => {
    const goods = random.pick(milkPowders(world));
    const stage = random.pick(stages);
    const price = instalmentPrice(productPrice(goods), stage);
    const time = timeInOpeningHours(random);
    const number = `HB${10000 + index}`;
    const status = random.pick(['TRADE_SUCCESS', 'TRADE_SUCCESS', 'TRADE_CLOSED'] as const);
    return {
      unipay_order_no: number,
      out_trade_no: number,
      trade_status: status,
      price,
      cash: productPrice(goods) - price,
      stage,
      product_name: `${goods.name} × 6`,
      shop_name: world.shops[0]!.name,
      guider_name: random.pick(world.guides).nick_name,
      trade_at: `${day(-Math.floor(index / 16))} ${time}`,
      ...(status === 'TRADE_SUCCESS' && {
        trade_no: `2088${number.slice(2)}${random.between(100000, 999999)}`,
        buyer_id: `2088${random.between(10000000, 99999999)}`,
      }),
      statusRequests: 0,
    };
  });
  const past = trades.filter(({ trade_at }) => trade_at < present);
  return new Map(past.map((trade) => [trade.unipay_order_no, trade]));
}

const instalmentTradesOf = (db: Db) => db.table('instalments', seedTrades);
const requestedTrade = ({ params, db }: Call) =>
  instalmentTradesOf(db).get(params.number!) ?? refuse(404, '订单不存在');

export const instalments: Area = {
  'GET /api/unipay/instalment/schemas.json': ({ query, db }) => {
    const goods = milkPowders(db.world).find(({ barcode }) => barcode === query.product_code);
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
          price: instalmentPrice(productPrice(goods), stage),
        },
      ],
    }));
  },

  'POST /api/unipay/instalment/pay.json': ({ body, db }) => {
    const shop = shopOf(db, body?.shop_code);
    if (!body.instalment_schema_item_id || !(body.price > 0)) refuse(422, '请选择分期方案');
    const trades = instalmentTradesOf(db);
    const number = `HB${Date.now()}`;
    trades.set(number, {
      unipay_order_no: number,
      out_trade_no: number,
      trade_status: 'WAIT_BUYER_PAY',
      price: body.price,
      cash: body.cash,
      stage: body.stage,
      product_name: body.product_name,
      shop_name: shop.name,
      guider_name: body.guider_name,
      trade_at: now(),
      statusRequests: 0,
    });
    // Here "trade_no" is the order's number, as the wallet doesn't know the trade yet.
    return { trade_no: number, qr_code: `https://pay.sample.test/qr/${number}` };
  },

  'GET /api/unipay/instalment/pay/:number/query': (call) => {
    const trade = requestedTrade(call);
    // The buyer has paid by the fifth request.
    if (trade.trade_status === 'WAIT_BUYER_PAY' && ++trade.statusRequests > 4) {
      Object.assign(trade, {
        trade_status: 'TRADE_SUCCESS',
        trade_no: `2088${Date.now()}`,
        buyer_id: '208812345678',
      } satisfies Partial<InstalmentTrade>);
    }
    return trade;
  },

  'PUT /api/unipay/instalment/pay/:number/cancel': (call) => {
    const trade = requestedTrade(call);
    if (trade.trade_status === 'TRADE_SUCCESS') refuse(422, '用户已付款，无法取消');
    trade.trade_status = 'TRADE_CLOSED';
    return {};
  },

  'GET /api/unipay/instalment/pay/details.json': ({ query, db }) => {
    const covers = inRange(query.beginDate, query.endDate);
    const rows = [...instalmentTradesOf(db).values()]
      .filter(({ trade_at }) => covers(trade_at))
      .sort(newestFirst('trade_at'))
      // In the list, amounts are in fen.
      .map((trade) => ({
        ...trade,
        price: Math.round(trade.price * 100),
        cash: Math.round(trade.cash * 100),
      }));
    return paged(rows, query);
  },
};
