import { type Answer, figure, record, rows, text, withDefault } from '#store/answer.ts';

// The back-end's answers about goods. Amounts are in yuan, and rates are fractions of 1.

export const category = record({ code: text, name: text });
export type Category = Answer<typeof category>;

export const stockSaleMetric = record({
  rate: figure,
  /** The benchmark for `rate`. A shop is compared with its company, a district with the industry. */
  best: figure,
  topn: rows(record({ name: text, rate: withDefault(figure, 0) })),
});
export type StockSaleMetric = Answer<typeof stockSaleMetric>;

/** Figures of the stock: returned goods, best sellers that run out, missing regular goods, and slow sellers. */
export interface StockSale {
  return_backs?: StockSaleMetric;
  hot_replenishes?: StockSaleMetric;
  common_lacks?: StockSaleMetric;
  slow_sales?: StockSaleMetric;
}

const product = { code: text, name: text };
const transit = { transit_quantity: figure, transit_status: text };

export const returnBack = record({
  ...product,
  quantity: figure,
  amount: figure,
  member_num: figure,
  rate: figure,
});
export type ReturnBackRow = Answer<typeof returnBack>;

export const hotReplenish = record({
  ...product,
  ...transit,
  total_quantity: figure,
  stock_quantity: figure,
  /** How many days the stock will last. */
  stock_day: figure,
});
export type HotReplenishRow = Answer<typeof hotReplenish>;

export const hotSale = record({ ...product, total_quantity: figure });
export type HotSaleRow = Answer<typeof hotSale>;

export const commonLack = record({
  ...product,
  ...transit,
  shop_sales_quantity: figure,
  org_sales_quantity: figure,
});
export type CommonLackRow = Answer<typeof commonLack>;

export const slowSale = record({
  ...product,
  stock_qty: figure,
  no_sales_day: figure,
  /** The quantity sold in thirty days. */
  ss_product_num: figure,
});
export type SlowSaleRow = Answer<typeof slowSale>;

/** The sales of a product in thirty days: in the shop, and in the whole company. */
export const productSales = record({
  ...product,
  shop_quantity: figure,
  stock_quantity: figure,
  org_quantity: figure,
  /** The market penetration. */
  seep_rate: figure,
});
export type ProductSalesDetail = Answer<typeof productSales>;

/** A product that is bought together with the queried one. */
export const productRelation = record({
  ...product,
  /** The share of the queried product's orders that contain this product too. */
  related_rate: figure,
  total_quantity: figure,
  order_num: figure,
  member_num: figure,
});
export type ProductRelationRow = Answer<typeof productRelation>;

/** `hb` compares with the period before, `tb` with the year before. */
export const categorySale = record({
  /** Spelt so by the back-end. */
  categoryi_name: text,
  proportion: figure,
  amount: figure,
  profit_rate: figure,
  tb_rate: figure,
  hb_rate: figure,
  quantity: figure,
  member_num: figure,
});
export type CategorySaleRow = Answer<typeof categorySale>;
