import type { Call, Db } from './area.ts';
import { addMonths, type Covers, day, inRange, plainDate } from './dates.ts';
import { figuresOf, shopsAsked } from './figures.ts';
import { seededRandom } from './random.ts';
import type { Goods, Shop } from './world.ts';

export const standardCategories = ['奶粉', '纸尿裤', '辅食', '洗护', '用品', '玩具'];
/** The company's own categories, each with several standard ones. */
export const ownCategories: [name: string, parts: string[]][] = [
  ['食品区', ['奶粉', '辅食']],
  ['护理区', ['纸尿裤', '洗护']],
  ['用品玩具区', ['用品', '玩具']],
];
export const codeOf = (index: number, prefix: string) =>
  `${prefix}${String(index + 1).padStart(2, '0')}`;

export const last30Days = () => inRange(day(-29), day());

interface Sold {
  goods: Goods;
  /** The amount in yuan. */
  amount: number;
  profit: number;
  quantity: number;
}

/** How well goods sell. Some hardly sell in any shop. */
const appealOf = ({ id }: Goods) => (seededRandom(`appeal ${id}`).next() < 0.15 ? 0.01 : 1);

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
  margins[category]! * (0.9 + seededRandom(`margin ${id}`).next() / 5);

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
          goods.map(
            (one) => appealOf(one) * seededRandom(`share ${shop.id} ${one.id}`).next() ** 2,
          ),
        );
        const profits = partsOf(amounts.map((amount, index) => amount * marginOf(goods[index]!)));
        return [shop.id, { amounts, profits }];
      }),
    ),
  );

export function soldIn(db: Db, shop: Shop, covers: Covers): Sold[] {
  const { sales, profit } = figuresOf(db, covers, { shops: [shop] });
  const { amounts, profits } = sharesOf(db)[shop.id]!;
  return db.world.goods.map((goods, index) => ({
    goods,
    amount: sales * amounts[index]!,
    profit: profit * profits[index]!,
    quantity: Math.round((sales * amounts[index]! * 100) / goods.price),
  }));
}

export const sum = <Row>(rows: Row[], figure: (row: Row) => number) =>
  rows.reduce((total, row) => total + figure(row), 0);

/** Sales by category. Their sum is the sales of the shops. */
export function categorySales(call: Call, covers: Covers, ago: (months: number) => Covers) {
  const { query, db } = call;
  const shops = shopsAsked(call);
  const sold = (when: Covers) => shops.flatMap((shop) => soldIn(db, shop, when));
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

export const earlier = (date: string, months: number) => {
  const plain = plainDate(date);
  return addMonths(plain.slice(0, 6), -months) + plain.slice(6);
};

/** The stock of an item in one shop, or in several together. */
export interface StockRow {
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
export function stockOf(db: Db, shops: Shop[]): StockRow[] {
  return shops.flatMap((shop) =>
    soldIn(db, shop, last30Days()).map(({ goods, quantity }) => {
      const random = seededRandom(`stock ${shop.id} ${goods.id}`);
      const stock = random.next() < 0.2 ? 0 : random.between(0, 40);
      return {
        shop,
        shops: 1,
        goods,
        sold: quantity,
        stock,
        returned: Math.round(quantity * 0.12 * random.next()),
        idle: quantity > 4 ? random.between(0, 3) : random.between(8, 60),
        transit: stock < quantity / 4 ? random.between(0, 4) * 6 : 0,
      };
    }),
  );
}

export const isHot = ({ sold }: StockRow) => sold >= 12;
export const isSlow = ({ shops, sold, stock, idle }: StockRow) =>
  stock > 10 * shops && sold < 6 * shops && idle > 7;
export const isShort = (row: StockRow) => isHot(row) && row.stock < row.sold / 4;
export const isMissing = ({ stock }: StockRow) => stock === 0;

/** For each indicator, the counted goods and the goods that they are compared with. */
export const indicators: [counted: (row: StockRow) => number, of: (row: StockRow) => number][] = [
  [({ returned }) => returned, ({ sold }) => sold],
  [(row) => Number(isShort(row)), (row) => Number(isHot(row))],
  [(row) => Number(isMissing(row)), () => 1],
  [(row) => Number(isSlow(row)), ({ stock }) => Number(stock > 0)],
];
