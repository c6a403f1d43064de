/*
 * Answers questions about the stock and sales of goods: indicators, rankings, details of one item,
 * related goods and sales by category. Most handlers take the shops from `requestedShops`, so one
 * handler serves both the route for a shop and the global one. They work on rows from `stockOf`,
 * each about one item in one shop. The rankings are handlers made by `ranked`, which filters these
 * rows, merges them per item, then sorts and cuts the list. The handlers here change no data.
 */
import { type Area, type Call, type Db, refuse } from '../area.ts';
import { ratio, sumOf } from '../arithmetic.ts';
import { addDays, addMonths, daysUntilToday, inRange } from '../dates.ts';
import { figuresOf, requestedShops } from '../figures.ts';
import {
  categorySales,
  codeOf,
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
} from '../goods_stock.ts';
import { seededRandom } from '../random.ts';
import type { Goods } from '../world.ts';

/** The indicators of the requested shops, with the best shop and the five worst categories. Low rates are best. */
function stockIndicators(call: Call) {
  const { db } = call;
  const requested = stockOf(db, requestedShops(call));
  // The best rate is sought among all shops, even if the request is about a single one, so that a
  // shop can be measured against the others.
  const stockByShop = db.world.shops.map((shop) => stockOf(db, [shop]));
  return indicators.map(({ counted, comparedWith }) => {
    // Adds up before dividing, so that large amounts weigh more. Rows with 1 of 2 and 1 of 8 give
    // 2 / 10 = 0.2, not the average of the two rates, 0.3125.
    const rateOf = (rows: StockRow[]) => ratio(sumOf(rows, counted), sumOf(rows, comparedWith));
    return {
      rate: rateOf(requested),
      best: Math.min(...stockByShop.map(rateOf)),
      topn: standardCategories
        .map((name) => ({
          name,
          rate: rateOf(requested.filter(({ goods }) => goods.category === name)),
        }))
        .sort((one, other) => other.rate - one.rate)
        .slice(0, 5),
    };
  });
}

/** Adds up the stock of one item in several shops. */
const mergeShops = (rows: StockRow[]): StockRow => ({
  ...rows[0]!,
  shopCount: rows.length,
  sold: sumOf(rows, ({ sold }) => sold),
  stock: sumOf(rows, ({ stock }) => stock),
  returned: sumOf(rows, ({ returned }) => returned),
  transit: sumOf(rows, ({ transit }) => transit),
  idleDays: Math.min(...rows.map(({ idleDays }) => idleDays)),
});

/**
 * The parts in which the rankings differ. `countsShop` sees the row of a single shop, before
 * merging. The other three see the merged row of an item, so their figures cover the counted shops
 * alone.
 */
interface Ranking<Row> {
  /** Chooses the shops in which the stock of an item counts. By default all. */
  countsShop?: (row: StockRow) => boolean;
  /** Chooses the goods, by their stock in all counted shops. */
  isListed: (row: StockRow) => boolean;
  /** The goods with the highest figure come first. */
  by: (row: StockRow) => number;
  /**
   * Gets the call as well, for figures that the merged row lacks, such as the sales in all shops.
   */
  answer: (row: StockRow, call: Call) => Row;
}

/** Creates a handler that ranks the goods of the requested category. */
const ranked =
  <Row>({ countsShop = () => true, isListed, by, answer }: Ranking<Row>) =>
  (call: Call) => {
    const { params, query, db } = call;
    // A category's code comes from its position in the list, so reordering `standardCategories`
    // changes what a code in a path means.
    const category =
      standardCategories.find((_, index) => codeOf(index, 'A') === params.category) ??
      refuse(404, '品类不存在');
    // Has to happen before merging. If a shop that is short of an item sold 4 and another that
    // isn't sold 20, the replenishment ranking works with 4, not 24.
    const stock = stockOf(db, requestedShops(call)).filter(countsShop);
    // Goods without a counted row are dropped before `mergeShops`, which needs a first row to
    // copy. Rows are matched by object identity, so they have to refer to the very objects in
    // `world.goods`. The limit is applied after sorting, and `answer` runs just for the rows that
    // remain.
    return db.world.goods
      .filter((goods) => goods.category === category)
      .map((goods) => stock.filter((row) => row.goods === goods))
      .filter((rows) => rows.length > 0)
      .map(mergeShops)
      .filter(isListed)
      .sort((one, other) => by(other) - by(one))
      .slice(0, Number(query.limit ?? 50))
      .map((row) => answer(row, call));
  };

const codeAndName = ({ goods }: StockRow) => ({ code: goods.barcode, name: goods.name });
/**
 * The status is empty when nothing is on its way.
 */
const transitFields = ({ transit }: StockRow) => ({
  transit_quantity: transit,
  transit_status: transit ? '配送中' : '',
});

/**
 * The handlers are created once, when the module loads, but read the data on each request. That is
 * also why an answer may use `soldEverywhere`, which is defined further down: it is called only
 * after loading.
 */
const rankings = {
  return_backs: ranked({
    isListed: ({ returned }) => returned > 0,
    // The share of sold pieces that came back: 3 returned of 12 sold rank with 0.25.
    by: ({ returned, sold }) => returned / sold,
    // The price is divided by 100, so 2 pieces with a price of 12900 amount to 258. The number of
    // members is an estimate, rounded up so that a single returned piece still has one member.
    answer: (row) => ({
      ...codeAndName(row),
      quantity: row.returned,
      amount: (row.returned * row.goods.price) / 100,
      member_num: Math.ceil(row.returned * 0.8),
      rate: row.returned / row.sold,
    }),
  }),
  hot_replenishes: ranked({
    countsShop: isShort,
    isListed: isHot,
    by: ({ sold }) => sold,
    // `stock_day` tells how many days the stock lasts, taking `sold` as the sales of 30 days: 12
    // in stock and 45 sold give 360 / 45 = 8 days. Part of a day is cut off.
    answer: (row) => ({
      ...codeAndName(row),
      ...transitFields(row),
      total_quantity: row.sold,
      stock_quantity: row.stock,
      stock_day: Math.floor((row.stock * 30) / row.sold),
    }),
  }),
  hot_sales: ranked({
    isListed: ({ sold }) => sold > 0,
    by: ({ sold }) => sold,
    answer: (row) => ({ ...codeAndName(row), total_quantity: row.sold }),
  }),
  common_lacks: ranked({
    countsShop: isMissing,
    isListed: isMissing,
    by: ({ sold }) => sold,
    // The first quantity covers the counted shops, which lack the item. The second covers all
    // shops, whichever were requested, and so shows the demand elsewhere.
    answer: (row, { db }) => ({
      ...codeAndName(row),
      ...transitFields(row),
      shop_sales_quantity: row.sold,
      org_sales_quantity: soldEverywhere(db, row.goods),
    }),
  }),
  slow_sales: ranked({
    isListed: isSlow,
    // Merging keeps the lowest number of idle days, as a recent sale in one shop shows that the
    // item still sells. Idle for 20 days in one shop and 45 in another, it ranks with 20.
    by: ({ idleDays }) => idleDays,
    answer: (row) => ({
      ...codeAndName(row),
      stock_qty: row.stock,
      no_sales_day: row.idleDays,
      ss_product_num: row.sold,
    }),
  }),
};

/**
 * Goes through the sales of all shops on each call, so it is best called for the few rows of an
 * answer and not for all goods.
 */
const soldEverywhere = (db: Db, goods: Goods) =>
  sumOf(
    db.world.shops.flatMap((shop) => soldIn(db, shop, last30Days())),
    (row) => (row.goods === goods ? row.quantity : 0),
  );

/** Estimates the share of a shop's receipts that contain the item. */
function shareOfReceipts(db: Db, { shop, sold }: StockRow): number {
  // With 30 pieces sold and 90 orders the share is 30 / 120 = 0.25.
  const { orders } = figuresOf(db, last30Days(), { shops: [shop] });
  // The sum keeps the share below 1, even if more pieces were sold than there are receipts.
  return ratio(sold, sold + orders);
}

/** Goods that are often on the same receipt as the requested item. */
function relatedGoods(call: Call) {
  const { params, query, db } = call;
  const goods = db.world.goods.find(({ barcode }) => barcode === params.barcode);
  // An unknown item leaves this undefined in the global case and 0 in the case of a shop. The next
  // check catches both.
  const sold = params.shop
    ? sumOf(stockOf(db, requestedShops(call)), (row) => (row.goods === goods ? row.sold : 0))
    : goods && soldEverywhere(db, goods);
  // Without a sale there is nothing to relate. The figures below also need at least one sale,
  // since they divide by `sold` and draw numbers up to it.
  if (!goods || !sold) return [];
  // The seed names the shop and the item, so the same request gets the same made-up relations as
  // long as the sales don't change.
  const random = seededRandom(`related ${params.shop ?? ''} ${goods.id}`);
  // The filter makes its draws for all goods before the first figures are drawn. Joining the two
  // steps would change the results for a given seed.
  return db.world.goods
    .filter((other) => other !== goods && random.next() < 0.4)
    .map(({ name, barcode }) => {
      // Drawn up to `sold`, so that the rate stays at 1 or below. With 20 sold and 5 orders, the
      // rate is 0.25 and the total quantity lies between 5 and 7.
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

/**
 * Both ends move by the same number of months, so 12 gives the same period a year earlier.
 */
const monthsBefore = (months: number, first: string, last: string) =>
  inRange(addMonths(first, -months), addMonths(last, -months));

/** Sales and stock of the shops' goods. */
export const shopStock: Area = {
  'GET /super_data/global/standard_categories.json': () =>
    standardCategories.map((name, index) => ({ code: codeOf(index, 'A'), name })),
  'GET /super_data/global/categories.json': () =>
    ownCategories.map(([name], index) => ({ code: codeOf(index, 'E'), name })),
  'GET /super_data/shops/:shop/category_sales.json': (call) => {
    const { start_date: first = '', end_date: last = '' } = call.query;
    // The dates are compared as text, which works for year-month-day. A missing end date is empty
    // text, which sorts before any start date, so it is refused here too.
    if (!first || first > last) refuse(422, '日期范围不正确');
    // Both ends count, hence the 1: from the 10th to the 16th is 7 days, and the period before it
    // runs from the 3rd to the 9th. Dates without a time are parsed as UTC, so a clock change
    // can't make a day shorter.
    const length = (Date.parse(last) - Date.parse(first)) / 86_400_000 + 1;
    return categorySales(call, {
      current: inRange(first, last),
      // A period from the first of a month is compared with the same days of the month before. Any other is compared
      // with the same number of days just before it.
      previous: first.endsWith('-01')
        ? monthsBefore(1, first, last)
        : inRange(addDays(first, -length), addDays(last, -length)),
      yearBefore: monthsBefore(12, first, last),
    });
  },
  'GET /super_data/global/:month/category_sales_with_stock.json': (call) => {
    const first = `${call.params.month}01`;
    // The current month counts until today, and is compared with the same days of earlier months.
    const last = daysUntilToday(call.params.month ?? '').at(-1) ?? first;
    return categorySales(call, {
      current: inRange(first, last),
      previous: monthsBefore(1, first, last),
      yearBefore: monthsBefore(12, first, last),
    });
  },

  'GET /super_data/shops/:shop/stock_sales.json': stockIndicators,
  'GET /super_data/global/stock_sales.json': stockIndicators,
  'GET /super_data/shops/:shop/:category/return_backs.json': rankings.return_backs,
  'GET /super_data/global/:category/return_backs.json': rankings.return_backs,
  'GET /super_data/shops/:shop/:category/hot_replenishes.json': rankings.hot_replenishes,
  'GET /super_data/global/:category/hot_replenishes.json': rankings.hot_replenishes,
  'GET /super_data/shops/:shop/:category/hot_sales.json': rankings.hot_sales,
  'GET /super_data/global/:category/hot_sales.json': rankings.hot_sales,
  'GET /super_data/shops/:shop/:category/common_lacks.json': rankings.common_lacks,
  'GET /super_data/global/:category/common_lacks.json': rankings.common_lacks,
  'GET /super_data/shops/:shop/:category/slow_sales.json': rankings.slow_sales,
  'GET /super_data/global/:category/slow_sales.json': rankings.slow_sales,

  'GET /super_data/shops/:shop/:barcode/detail.json': (call) => {
    const row = stockOf(call.db, requestedShops(call)).find(
      ({ goods }) => goods.barcode === call.params.barcode,
    );
    // An item without stock data in the shop gets an empty answer, not a refusal.
    return row
      ? {
          ...codeAndName(row),
          shop_quantity: row.sold,
          stock_quantity: row.stock,
          org_quantity: soldEverywhere(call.db, row.goods),
          seep_rate: shareOfReceipts(call.db, row),
        }
      : {};
  },
  'GET /super_data/shops/:shop/:barcode/relates.json': relatedGoods,
  'GET /super_data/global/:barcode/relates.json': relatedGoods,
};
