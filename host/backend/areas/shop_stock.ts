import { type Area, type Call, type Db, refuse } from '../area.ts';
import { addDays, daysUntilToday, inRange } from '../dates.ts';
import { figuresOf, shopsAsked } from '../figures.ts';
import {
  categorySales,
  codeOf,
  earlier,
  indicators,
  isHot,
  isMissing,
  isShort,
  isSlow,
  last30Days,
  ownCategories,
  type StockRow,
  soldIn,
  standardCategories,
  stockOf,
  sum,
} from '../goods_stock.ts';
import { seededRandom } from '../random.ts';
import type { Goods } from '../world.ts';

function stockSales(call: Call) {
  const { db } = call;
  const rows = stockOf(db, shopsAsked(call));
  const shops = db.world.shops.map((shop) => stockOf(db, [shop]));
  return indicators.map(([counted, of]) => {
    const rateOf = (part: StockRow[]) => {
      const whole = sum(part, of);
      return whole && sum(part, counted) / whole;
    };
    return {
      rate: rateOf(rows),
      best: Math.min(...shops.map(rateOf)),
      topn: standardCategories
        .map((name) => ({
          name,
          rate: rateOf(rows.filter(({ goods }) => goods.category === name)),
        }))
        .sort((one, other) => other.rate - one.rate)
        .slice(0, 5),
    };
  });
}

/** The goods of the requested category, best first. Counts all shops, or only those that need the goods. */
const ranked =
  <Row extends { name: string }>(
    wanted: (row: StockRow) => boolean,
    size: (row: StockRow) => number,
    draw: (row: StockRow, call: Call) => Row,
    isInNeed: (row: StockRow) => boolean = () => true,
  ) =>
  (call: Call) => {
    const { params, query } = call;
    const index = standardCategories.findIndex(
      (_, place) => codeOf(place, 'A') === params.category,
    );
    const category = standardCategories[index] ?? refuse(404, '品类不存在');
    const own = stockOf(call.db, shopsAsked(call)).filter(
      (row) => row.goods.category === category && isInNeed(row),
    );
    const joined = call.db.world.goods.flatMap((goods) => {
      const rows = own.filter((row) => row.goods === goods);
      return rows.length > 0
        ? {
            ...rows[0]!,
            shops: rows.length,
            sold: sum(rows, ({ sold }) => sold),
            stock: sum(rows, ({ stock }) => stock),
            returned: sum(rows, ({ returned }) => returned),
            transit: sum(rows, ({ transit }) => transit),
            idle: Math.min(...rows.map(({ idle }) => idle)),
          }
        : [];
    });
    return joined
      .filter(wanted)
      .sort((one, other) => size(other) - size(one))
      .slice(0, Number(query.limit ?? 50))
      .map((row) => draw(row, call));
  };

const names = ({ goods }: StockRow) => ({ code: goods.barcode, name: goods.name });
const transit = ({ transit }: StockRow) => ({
  transit_quantity: transit,
  transit_status: transit ? '配送中' : '',
});

const lists = {
  return_backs: ranked(
    ({ returned }) => returned > 0,
    ({ returned, sold }) => returned / sold,
    (row) => ({
      ...names(row),
      quantity: row.returned,
      amount: (row.returned * row.goods.price) / 100,
      member_num: Math.ceil(row.returned * 0.8),
      rate: row.returned / row.sold,
    }),
  ),
  hot_replenishes: ranked(
    isHot,
    ({ sold }) => sold,
    (row) => ({
      ...names(row),
      ...transit(row),
      total_quantity: row.sold,
      stock_quantity: row.stock,
      stock_day: Math.floor((row.stock * 30) / row.sold),
    }),
    isShort,
  ),
  hot_sales: ranked(
    ({ sold }) => sold > 0,
    ({ sold }) => sold,
    (row) => ({ ...names(row), total_quantity: row.sold }),
  ),
  common_lacks: ranked(
    isMissing,
    ({ sold }) => sold,
    (row, { db }) => ({
      ...names(row),
      ...transit(row),
      shop_sales_quantity: row.sold,
      org_sales_quantity: soldEverywhere(db, row.goods),
    }),
    isMissing,
  ),
  slow_sales: ranked(
    isSlow,
    ({ idle }) => idle,
    (row) => ({
      ...names(row),
      stock_qty: row.stock,
      no_sales_day: row.idle,
      ss_product_num: row.sold,
    }),
  ),
};

const soldEverywhere = (db: Db, goods: Goods) =>
  sum(
    db.world.shops.flatMap((shop) => soldIn(db, shop, last30Days())),
    (row) => (row.goods === goods ? row.quantity : 0),
  );

/** The share of a shop's receipts with the item. Some customers buy several. */
function shareOfReceipts(db: Db, { shop, sold }: StockRow): number {
  const { orders } = figuresOf(db, last30Days(), { shops: [shop] });
  return sold / (sold + orders || 1);
}

/** Goods that are often on the same receipt. */
function relates(call: Call) {
  const { params, query, db } = call;
  const goods = db.world.goods.find(({ barcode }) => barcode === params.barcode);
  const sold = params.shop
    ? sum(stockOf(db, shopsAsked(call)), (row) => (row.goods === goods ? row.sold : 0))
    : goods && soldEverywhere(db, goods);
  if (!goods || !sold) return [];
  const random = seededRandom(`related ${params.shop ?? ''} ${goods.id}`);
  return db.world.goods
    .filter((other) => other !== goods && random.next() < 0.4)
    .map(({ name, barcode }) => {
      const orders = random.between(1, sold);
      return {
        code: barcode,
        name,
        related_rate: orders / sold,
        total_quantity: orders + random.between(0, Math.ceil(orders / 3)),
        order_num: orders,
        member_num: Math.ceil(orders * 0.8),
      };
    })
    .sort((one, other) => other.related_rate - one.related_rate)
    .slice(0, Number(query.limit ?? 10));
}

/** Sales and stock of the shops' goods. */
export const shopStock: Area = {
  'GET /super_data/global/standard_categories.json': () =>
    standardCategories.map((name, index) => ({ code: codeOf(index, 'A'), name })),
  'GET /super_data/global/categories.json': () =>
    ownCategories.map(([name], index) => ({ code: codeOf(index, 'E'), name })),
  'GET /super_data/shops/:shop/category_sales.json': (call) => {
    const { start_date: first = '', end_date: last = '' } = call.query;
    if (!first || first > last) refuse(422, '日期范围不正确');
    const length = (Date.parse(last) - Date.parse(first)) / 86_400_000 + 1;
    const before = (date: string) => addDays(date, -length);
    return categorySales(call, inRange(first, last), (months) =>
      // Whole months are compared with the previous month, other periods with as many days before them.
      months > 1 || first.endsWith('-01')
        ? inRange(earlier(first, months), earlier(last, months))
        : inRange(before(first), before(last)),
    );
  },
  'GET /super_data/global/:month/category_sales_with_stock.json': (call) => {
    const first = `${call.params.month}01`;
    // Compared with the same number of days in earlier months.
    const last = daysUntilToday(call.params.month ?? '').at(-1) ?? first;
    return categorySales(call, inRange(first, last), (months) =>
      inRange(earlier(first, months), earlier(last, months)),
    );
  },

  'GET /super_data/shops/:shop/stock_sales.json': stockSales,
  'GET /super_data/global/stock_sales.json': stockSales,
  'GET /super_data/shops/:shop/:category/return_backs.json': lists.return_backs,
  'GET /super_data/global/:category/return_backs.json': lists.return_backs,
  'GET /super_data/shops/:shop/:category/hot_replenishes.json': lists.hot_replenishes,
  'GET /super_data/global/:category/hot_replenishes.json': lists.hot_replenishes,
  'GET /super_data/shops/:shop/:category/hot_sales.json': lists.hot_sales,
  'GET /super_data/global/:category/hot_sales.json': lists.hot_sales,
  'GET /super_data/shops/:shop/:category/common_lacks.json': lists.common_lacks,
  'GET /super_data/global/:category/common_lacks.json': lists.common_lacks,
  'GET /super_data/shops/:shop/:category/slow_sales.json': lists.slow_sales,
  'GET /super_data/global/:category/slow_sales.json': lists.slow_sales,

  'GET /super_data/shops/:shop/:barcode/detail.json': (call) => {
    const row = stockOf(call.db, shopsAsked(call)).find(
      ({ goods }) => goods.barcode === call.params.barcode,
    );
    return row
      ? {
          ...names(row),
          shop_quantity: row.sold,
          stock_quantity: row.stock,
          org_quantity: soldEverywhere(call.db, row.goods),
          seep_rate: shareOfReceipts(call.db, row),
        }
      : {};
  },
  'GET /super_data/shops/:shop/:barcode/relates.json': relates,
  'GET /super_data/global/:barcode/relates.json': relates,
};
