/*
 * Declares the requests for goods data and shapes their answers. Where the view matters, a call
 * picks its path by the scope of the query: a district manager's goes below `global`, a shop
 * keeper's below `shops/{shopCode}`. Two functions send several requests side by side and join the
 * answers into one object, whose field names match those of the Done actions.
 */
import { ERROR_WITHOUT_MESSAGE } from '#shell/failure_text.ts';
import { rows, type Shape } from '#store/answer.ts';
import * as Goods from './goods_records';
import { byScope, type Call, get, getByScope, getGlobal, rangeParameters } from './paths';
import type { CategoryQuery, OptionalCode, RangeQuery } from './queries';

// All calls about goods.

const categories = rows(Goods.category);
const standardCategories = get(categories, '/super_data/global/standard_categories.json');
const ownCategories = get(categories, '/super_data/global/categories.json');

export async function categoryLists() {
  // Both calls need at least an empty object, because `get` reads `dateRange` from the query. If
  // either request fails, neither list is returned.
  const [standard, enterpriseCategories] = await Promise.all([
    standardCategories({}),
    ownCategories({}),
  ]);
  // The user chooses among the standard categories. One without a code couldn't be queried.
  return { standardCategories: standard.filter(({ code }) => code), enterpriseCategories };
}

/** Names the four figures, which the back-end sends as a list in a fixed order. */
const stockSale: Shape<Goods.StockSale, undefined> = {
  // Names are given by position alone, so a changed order here would put figures under the wrong
  // name without any error. A list of three leaves `slow_sales` undefined, and an answer that
  // isn't a list gives undefined as a whole.
  read(answer) {
    if (!Array.isArray(answer)) return undefined;
    const [return_backs, hot_replenishes, common_lacks, slow_sales] = answer.map(
      Goods.stockSaleMetric.read,
    );
    return { return_backs, hot_replenishes, common_lacks, slow_sales };
  },
  whenMissing: () => undefined,
};
/**
 * A district is asked for at `/super_data/global/stock_sales.json` with the parameter `district`,
 * a shop at `/super_data/shops/{shopCode}/stock_sales.json` without it.
 */
export const stockOverview = getByScope(stockSale, 'stock_sales.json');

/** Declares the request for one of the lists behind the stock figures, such as "slow_sales". */
export const stockList = <Row>(row: Shape<Row>, list: string): Call<CategoryQuery, Row[]> =>
  getByScope(rows(row), `{categoryCode}/${list}.json`, () => ({ limit: 50 }));

const hotSales = rows(Goods.hotSale);
/**
 * Shared by both branches of `topSellers`, so that districts and shops ask for the same number of
 * products.
 */
const firstTwenty = () => ({ limit: 20 });
/** The best-selling products of a category, in a district or a shop. */
export const topSellers: Call<CategoryQuery, Goods.HotSaleRow[]> = byScope(
  getGlobal(hotSales, '{categoryCode}/hot_sales.json', firstTwenty),
  get(hotSales, '/super_data/shops/{shopCode}/{categoryCode}/hot_sales.json', firstTwenty),
);

interface ProductQuery {
  barcode: string;
  shopCode: OptionalCode;
}
const productSales = get(Goods.productSales, '/super_data/shops/{shopCode}/{barcode}/detail.json');
/**
 * `scope` may itself contain a placeholder: "shops/{shopCode}" gives
 * `/super_data/shops/{shopCode}/{barcode}/relates.json`, which is filled from the query along with
 * the barcode.
 */
const relationsIn = (scope: string) =>
  get(rows(Goods.productRelation), `/super_data/${scope}/{barcode}/relates.json`, () => ({
    limit: 10,
  }));
const relationsInStore = relationsIn('shops/{shopCode}');
const relationsInCompany = relationsIn('global');

export async function relatedProducts(query: ProductQuery) {
  const [detail, inStoreRelations, inCompanyRelations] = await Promise.all([
    productSales(query),
    relationsInStore(query),
    relationsInCompany(query),
  ]);
  // A detail without a code counts as a failed load, even if the relations have arrived.
  if (!detail.code) throw ERROR_WITHOUT_MESSAGE;
  return { detail, inStoreRelations, inCompanyRelations };
}

type CategorySalesQuery = RangeQuery & { categoryType: number };
const categoryParameter = ({ categoryType }: CategorySalesQuery) => ({
  category_type: categoryType,
});
const categorySales = rows(Goods.categorySale);
/**
 * The two branches pass on the date range differently. On 2027-01-05, LAST_MONTH becomes `202612`
 * in the district path, but `start_date` 2026-12-01 and `end_date` 2026-12-31 for a shop. The shop
 * branch throws a message if the range is neither a month nor a week.
 */
export const salesByCategory = byScope(
  getGlobal(categorySales, '{month}/category_sales_with_stock.json', categoryParameter),
  get(
    categorySales,
    '/super_data/shops/{shopCode}/category_sales.json',
    (query: CategorySalesQuery) => ({
      ...rangeParameters(query),
      ...categoryParameter(query),
      shop_codes: query.shopCode,
    }),
  ),
);
