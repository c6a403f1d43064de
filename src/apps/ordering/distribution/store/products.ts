import { PurchaseOrderApi } from '#features/purchase_orders/api.ts';
import type { ProductRow } from '#features/purchase_orders/records.ts';
import type { Page } from '#shell/common/page.ts';
import { actionGroup, allFields, listActions } from '#store/actions.ts';
import { loadsList } from '#store/loads.ts';

type ProductsQuery = Parameters<typeof PurchaseOrderApi.products>[0] & {
  /** Called with the rows of the first page. */
  callbackFn?: (records: ProductRow[]) => void;
};

export const ProductsAction = actionGroup({
  ...listActions('Products', {
    query: allFields<ProductsQuery>(),
    nextPage: allFields<ProductsQuery>(),
    done: allFields<Page<ProductRow>>(),
  }),
  searchProducts: allFields<ProductsQuery>(),
  searchProductsDone: allFields<Page<ProductRow>>(),
});

/** `searched` is false only during a search and after a failed one. */
const searchEnded = () => ({ searching: false, searched: true });

/** The products that a retailer can be supplied with. */
export const products = loadsList(ProductsAction, 'Products', PurchaseOrderApi.products, {
  onSuccess({ records }, { page = 1, callbackFn }) {
    if (page === 1) callbackFn?.(records);
  },
  initialFields: searchEnded(),
  handlers: {
    SEARCH_PRODUCTS: () => ({ searching: true, searched: false }),
    SEARCH_PRODUCTS_DONE: searchEnded,
    // A new load replaces a pending search.
    LOAD_PRODUCTS: searchEnded,
    REFRESH_PRODUCTS: searchEnded,
    // A failed search ends with this action too.
    LOAD_PRODUCTS_FAIL: () => ({ searching: false }),
  },
});
