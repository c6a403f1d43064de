import type { Call, Db } from './area.ts';
import { ratio, sum, sumOf, twoDecimals } from './arithmetic.ts';
import { type DateFilter, day, inRange } from './dates.ts';
import { figuresOf, requestedShops } from './figures.ts';
import { seededRandom } from './random.ts';
import type { Goods, Shop } from './world.ts';

export const standardCategories = ['奶粉', '纸尿裤', '辅食', '洗护', '用品', '玩具'];
/** The company's own categories, each with the standard categories that belong to it. */
export const ownCategories: [name: string, parts: string[]][] = [
  ['食品区', ['奶粉', '辅食']],
  ['护理区', ['纸尿裤', '洗护']],
  ['用品玩具区', ['用品', '玩具']],
];
/** The code of a category: "A01". */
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

/** How well an item sells. Some items hardly sell in any shop. */
const appealOf = ({ id }: Goods) => (seededRandom(`appeal ${id}`).next() < 0.15 ? 0.01 : 1);

/** Profit margin of each category, relative to the others. */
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

/** Scales the weights so that their sum is 1. */
function normalize(weights: number[]): number[] {
  const total = sum(weights);
  return weights.map((weight) => weight / total);
}

/** The share of each item in a shop's sales and profit, by the id of the shop. */
const sharesOf = (db: Db) =>
  db.table('goods_shares', ({ shops, goods }) =>
    Object.fromEntries(
      shops.map((shop) => {
        const amounts = normalize(
          goods.map(
            (item) => appealOf(item) * seededRandom(`share ${shop.id} ${item.id}`).next() ** 2,
          ),
        );
        const profits = normalize(amounts.map((amount, index) => amount * marginOf(goods[index]!)));
        return [shop.id, { amounts, profits }];
      }),
    ),
  );

/** The sales of each item in a shop. */
export function soldIn(db: Db, shop: Shop, covers: DateFilter): Sold[] {
  const { sales, profit } = figuresOf(db, covers, { shops: [shop] });
  const { amounts, profits } = sharesOf(db)[shop.id]!;
  return db.world.goods.map((goods, index) => ({
    goods,
    amount: sales * amounts[index]!,
    profit: profit * profits[index]!,
    quantity: Math.round((sales * amounts[index]! * 100) / goods.price),
  }));
}

/** The sales of the requested shops by category, compared with two earlier periods. */
export function categorySales(
  call: Call,
  periods: Record<'current' | 'previous' | 'yearBefore', DateFilter>,
) {
  const { query, db } = call;
  const shops = requestedShops(call);
  const soldOn = (days: DateFilter) => shops.flatMap((shop) => soldIn(db, shop, days));
  const current = soldOn(periods.current);
  const previous = soldOn(periods.previous);
  const yearBefore = soldOn(periods.yearBefore);
  const groups: [string, string[]][] =
    query.category_type === '1' ? ownCategories : standardCategories.map((name) => [name, [name]]);
  const totalAmount = sumOf(current, ({ amount }) => amount);
  return groups.map(([name, parts]) => {
    const inCategory = (rows: Sold[]) => rows.filter(({ goods }) => parts.includes(goods.category));
    const amountOf = (rows: Sold[]) => sumOf(inCategory(rows), ({ amount }) => amount);
    const amount = amountOf(current);
    const profit = sumOf(inCategory(current), (row) => row.profit);
    const quantity = sumOf(inCategory(current), (row) => row.quantity);
    const growth = (earlier: number) => (earlier ? (amount - earlier) / earlier : null);
    return {
      categoryi_name: name,
      proportion: ratio(amount, totalAmount),
      amount: twoDecimals(amount),
      profit_rate: ratio(profit, amount),
      hb_rate: growth(amountOf(previous)),
      tb_rate: growth(amountOf(yearBefore)),
      quantity,
      member_num: Math.ceil(quantity * 0.8),
    };
  });
}

/** The stock of an item in one shop, or in several together. */
export interface StockRow {
  /** The shop, or the first of several. */
  shop: Shop;
  shopCount: number;
  goods: Goods;
  /** The quantity sold in the last thirty days. */
  sold: number;
  stock: number;
  returned: number;
  /** Days since the last sale. */
  idleDays: number;
  /** The quantity on its way to the shop. */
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
        shopCount: 1,
        goods,
        sold: quantity,
        stock,
        returned: Math.round(quantity * 0.12 * random.next()),
        idleDays: quantity > 4 ? random.between(0, 3) : random.between(8, 60),
        transit: stock < quantity / 4 ? random.between(0, 4) * 6 : 0,
      };
    }),
  );
}

export const isHot = ({ sold }: StockRow) => sold >= 12;
export const isSlow = ({ shopCount, sold, stock, idleDays }: StockRow) =>
  stock > 10 * shopCount && sold < 6 * shopCount && idleDays > 7;
export const isShort = (row: StockRow) => isHot(row) && row.stock < row.sold / 4;
export const isMissing = ({ stock }: StockRow) => stock === 0;

/**
 * The indicators of the stock: returned goods, hot goods that run short, missing goods, and slow goods. Each is the sum
 * of `counted` divided by the sum of `comparedWith`.
 */
export const indicators: Record<'counted' | 'comparedWith', (row: StockRow) => number>[] = [
  { counted: ({ returned }) => returned, comparedWith: ({ sold }) => sold },
  { counted: (row) => Number(isShort(row)), comparedWith: (row) => Number(isHot(row)) },
  { counted: (row) => Number(isMissing(row)), comparedWith: () => 1 },
  { counted: (row) => Number(isSlow(row)), comparedWith: ({ stock }) => Number(stock > 0) },
];
