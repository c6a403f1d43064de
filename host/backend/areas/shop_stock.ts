import type { Area, Call, Db } from '../area.ts';
import { refuse } from '../area.ts';
import { chance, day } from '../chance.ts';
import { between, dayBefore, daysOf, figuresOf, monthFrom, shopsAsked } from '../figures.ts';
import type { Goods, Shop } from '../world.ts';

const standardCategories = ['奶粉', '纸尿裤', '辅食', '洗护', '用品', '玩具'];
/** The company's own categories, each with several standard ones. */
const ownCategories: [name: string, parts: string[]][] = [
  ['食品区', ['奶粉', '辅食']],
  ['护理区', ['纸尿裤', '洗护']],
  ['用品玩具区', ['用品', '玩具']],
];
const codeOf = (index: number, prefix: string) => `${prefix}${String(index + 1).padStart(2, '0')}`;

const last30Days = () => between(day(-29), day());

interface Sold {
  goods: Goods;
  /** The amount in yuan. */
  amount: number;
  profit: number;
  quantity: number;
}

/** How well goods sell. Some hardly sell in any shop. */
const appealOf = ({ id }: Goods) => (chance(`appeal ${id}`).next() < 0.15 ? 0.01 : 1);

/** Profit margin of each category, compared with the others. */
const margins: Record<string, number> = {
  奶粉: 0.7,
  纸尿裤: 0.8,
  辅食: 1.2,
  洗护: 1.5,
  用品: 1.6,
  玩具: 1.8,
};
const marginOf = ({ id, category }: Goods) =>
  margins[category]! * (0.9 + chance(`margin ${id}`).next() / 5);

/** Splits 1 into parts, in proportion to the weights. */
function partsOf(weights: number[]): number[] {
  const all = weights.reduce((sum, weight) => sum + weight, 0);
  return weights.map((weight) => weight / all);
}

/** The share of each item in a shop's sales and profit. */
const sharesOf = (db: Db) =>
  db.table('goods_shares', ({ shops, goods }) =>
    Object.fromEntries(
      shops.map((shop) => {
        const amounts = partsOf(
          goods.map((one) => appealOf(one) * chance(`share ${shop.id} ${one.id}`).next() ** 2),
        );
        const profits = partsOf(amounts.map((amount, index) => amount * marginOf(goods[index]!)));
        return [shop.id, { amounts, profits }];
      }),
    ),
  );

function soldIn(db: Db, shop: Shop, covers: (date: string) => boolean): Sold[] {
  const { sales, profit } = figuresOf(db, covers, { shops: [shop] });
  const { amounts, profits } = sharesOf(db)[shop.id]!;
  return db.world.goods.map((goods, index) => ({
    goods,
    amount: sales * amounts[index]!,
    profit: profit * profits[index]!,
    quantity: Math.round((sales * amounts[index]! * 100) / goods.price),
  }));
}

const sum = <Row>(rows: Row[], figure: (row: Row) => number) =>
  rows.reduce((total, row) => total + figure(row), 0);

/** Sales by category. Their sum is the sales of the shops. */
function categorySales(
  call: Call,
  covers: (date: string) => boolean,
  ago: (months: number) => (date: string) => boolean,
) {
  const { query, db } = call;
  const shops = shopsAsked(call);
  const sold = (when: (date: string) => boolean) => shops.flatMap((shop) => soldIn(db, shop, when));
  const [present, before, yearBefore] = [covers, ago(1), ago(12)].map(sold) as [
    Sold[],
    Sold[],
    Sold[],
  ];
  const groups: [string, string[]][] =
    query.category_type === '1' ? ownCategories : standardCategories.map((name) => [name, [name]]);
  const all = sum(present, ({ amount }) => amount);
  return groups.map(([name, parts]) => {
    const own = (rows: Sold[]) => rows.filter(({ goods }) => parts.includes(goods.category));
    const amountOf = (rows: Sold[]) => sum(own(rows), ({ amount }) => amount);
    const amount = amountOf(present);
    const quantity = sum(own(present), (row) => row.quantity);
    const growth = (earlier: number) => (earlier ? (amount - earlier) / earlier : null);
    return {
      categoryi_name: name,
      proportion: all && amount / all,
      amount: Math.round(amount * 100) / 100,
      profit_rate: amount && sum(own(present), ({ profit }) => profit) / amount,
      hb_rate: growth(amountOf(before)),
      tb_rate: growth(amountOf(yearBefore)),
      quantity,
      member_num: Math.ceil(quantity * 0.8),
    };
  });
}

const earlier = (date: string, months: number) => {
  const plain = date.replaceAll('-', '');
  return monthFrom(plain.slice(0, 6), -months) + plain.slice(6);
};

/** The stock of an item in one shop, or in several together. */
interface StockRow {
  shop: Shop;
  shops: number;
  goods: Goods;
  sold: number;
  stock: number;
  returned: number;
  /** Days since the last sale. */
  idle: number;
  transit: number;
}

/** The stock of the shops, with the sales of the last thirty days. */
function stockOf(db: Db, shops: Shop[]): StockRow[] {
  return shops.flatMap((shop) =>
    soldIn(db, shop, last30Days()).map(({ goods, quantity }) => {
      const luck = chance(`stock ${shop.id} ${goods.id}`);
      const stock = luck.next() < 0.2 ? 0 : luck.between(0, 40);
      return {
        shop,
        shops: 1,
        goods,
        sold: quantity,
        stock,
        returned: Math.round(quantity * 0.12 * luck.next()),
        idle: quantity > 4 ? luck.between(0, 3) : luck.between(8, 60),
        transit: stock < quantity / 4 ? luck.between(0, 4) * 6 : 0,
      };
    }),
  );
}

const isHot = ({ sold }: StockRow) => sold >= 12;
const isSlow = ({ shops, sold, stock, idle }: StockRow) =>
  stock > 10 * shops && sold < 6 * shops && idle > 7;
const isShort = (row: StockRow) => isHot(row) && row.stock < row.sold / 4;
const isMissing = ({ stock }: StockRow) => stock === 0;

/** For each indicator, the counted goods and the goods that they are compared with. */
const indicators: [counted: (row: StockRow) => number, of: (row: StockRow) => number][] = [
  [({ returned }) => returned, ({ sold }) => sold],
  [(row) => Number(isShort(row)), (row) => Number(isHot(row))],
  [(row) => Number(isMissing(row)), () => 1],
  [(row) => Number(isSlow(row)), ({ stock }) => Number(stock > 0)],
];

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
  const luck = chance(`related ${params.shop ?? ''} ${goods.id}`);
  return db.world.goods
    .filter((other) => other !== goods && luck.next() < 0.4)
    .map(({ name, barcode }) => {
      const orders = luck.between(1, sold);
      return {
        code: barcode,
        name,
        related_rate: orders / sold,
        total_quantity: orders + luck.between(0, Math.ceil(orders / 3)),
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
    const before = (date: string) => dayBefore(date.replaceAll('-', ''), length);
    return categorySales(call, between(first, last), (months) =>
      // Whole months are compared with the previous month, other periods with as many days before them.
      months > 1 || first.endsWith('-01')
        ? between(earlier(first, months), earlier(last, months))
        : between(before(first), before(last)),
    );
  },
  'GET /super_data/global/:month/category_sales_with_stock.json': (call) => {
    const first = `${call.params.month}01`;
    // Compared with the same number of days in earlier months.
    const last = daysOf(call.params.month ?? '').at(-1) ?? first;
    return categorySales(call, between(first, last), (months) =>
      between(earlier(first, months), earlier(last, months)),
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
