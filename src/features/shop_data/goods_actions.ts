/*
 * Defines the Redux actions through which goods data reaches the store: categories, category
 * sales, best sellers, the stock figures with the lists behind them, and related products. A load
 * is a trio of actions: the first carries the query, Done brings the answer and Fail the error.
 * The names matter, because `loads` finds the creators by putting a feature such as `HotSales`
 * after `load` and before `Done`.
 */
import { actionGroup, failure, fields, noFields } from '#store/actions.ts';
import type * as Goods from './goods_records';
import type { CategoryQuery, OptionalCode, RangeQuery, ScopeQuery } from './queries';
import { categoryFields, scopeFields } from './queries';

export const CategoryAction = actionGroup({
  loadCategories: noFields,
  // Passed on unwrapped, since `categoryLists` already returns an object with these two field
  // names.
  loadCategoriesDone: (categories: {
    standardCategories: Goods.Category[];
    enterpriseCategories: Goods.Category[];
  }) => categories,
  loadCategoriesFail: failure,
});

export const CategorySaleAction = actionGroup({
  /** `categoryType` is 0 for the standard categories and 1 for the company's own. */
  loadCategorySales: fields<RangeQuery & { categoryType: number }>(
    ...scopeFields,
    'categoryType',
    'dateRange',
  ),
  // The bare list is wrapped because `loads` picks what a slice holds by field name. A table row
  // for this feature has to hold `records` too.
  loadCategorySalesDone: (records: Goods.CategorySaleRow[]) => ({ records }),
  loadCategorySalesFail: failure,
});

export const CommonLackAction = actionGroup({
  loadCommonLacks: fields<CategoryQuery>(...categoryFields),
  loadCommonLacksDone: (records: Goods.CommonLackRow[]) => ({ records }),
  loadCommonLacksFail: failure,
});

export const HotReplenishAction = actionGroup({
  loadHotReplenishes: fields<CategoryQuery>(...categoryFields),
  loadHotReplenishesDone: (records: Goods.HotReplenishRow[]) => ({ records }),
  loadHotReplenishesFail: failure,
});

export const HotSaleAction = actionGroup({
  loadHotSales: fields<CategoryQuery>(...categoryFields),
  loadHotSalesDone: (records: Goods.HotSaleRow[]) => ({ records }),
  loadHotSalesFail: failure,
});

export const ProductRelationAction = actionGroup({
  loadProductRelation: fields<{ barcode: string; shopCode: OptionalCode }>('barcode', 'shopCode'),
  // `relatedProducts` throws if `detail` has no code, so from there the three parts arrive
  // together or not at all.
  loadProductRelationDone: (answer: {
    detail: Goods.ProductSalesDetail;
    inStoreRelations: Goods.ProductRelationRow[];
    inCompanyRelations: Goods.ProductRelationRow[];
  }) => answer,
  loadProductRelationFail: failure,
});

export const ReturnBackAction = actionGroup({
  loadReturnBacks: fields<CategoryQuery>(...categoryFields),
  loadReturnBacksDone: (records: Goods.ReturnBackRow[]) => ({ records }),
  loadReturnBacksFail: failure,
});

export const SlowSaleAction = actionGroup({
  loadSlowSales: fields<CategoryQuery>(...categoryFields),
  loadSlowSalesDone: (records: Goods.SlowSaleRow[]) => ({ records }),
  loadSlowSalesFail: failure,
});

export const StockSaleAction = actionGroup({
  loadStockSale: fields<ScopeQuery>(...scopeFields),
  // Any of the four figures can be absent from `data`, so readers have to allow for undefined.
  loadStockSaleDone: (data: Goods.StockSale) => ({ data }),
  loadStockSaleFail: failure,
  clearStockSale: noFields,
});
