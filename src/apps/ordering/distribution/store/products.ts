import { type ProductRow, PurchaseOrderApi } from '#features/purchase_orders/api.ts';
import type { Page } from '#shell/common/page.ts';
import { actionGroup, fields, whole } from '#store/actions.ts';
import type { StorePart } from '#store/create_store.ts';
import { requestWorker, requestWorkers } from '#store/requests.ts';
import { listSlice } from '#store/slices.ts';

type Products = Parameters<typeof PurchaseOrderApi.products>[0] & {
  /** Called with the rows, unless they are a further page. */
  callbackFn?: (records: ProductRow[]) => void;
};

export const ProductsAction = actionGroup({
  loadProducts: whole<Products>(),
  loadProductsDone: whole<Page<ProductRow>>(),
  loadProductsFail: fields('error'),
  refreshProducts: whole<Products>(),
  refreshProductsDone: whole<Page<ProductRow>>(),
  loadMoreProducts: whole<Products>(),
  loadMoreProductsDone: whole<Page<ProductRow>>(),
  searchProducts: whole<Products>(),
  searchProductsDone: whole<Page<ProductRow>>(),
});

const { loadProducts, loadProductsDone, loadMoreProducts, searchProducts, searchProductsDone } =
  ProductsAction;

const PAGE_SIZE = 20;

const requests = {
  /** The first page may be as long as it is wanted. */
  call: ({ type, page = 1, limit = PAGE_SIZE, ...query }: Products & { type: string }) =>
    PurchaseOrderApi.products(
      type === loadMoreProducts.type
        ? { ...query, page, limit: PAGE_SIZE }
        : { ...query, page: 1, limit },
    ),
  after({ records }: Page<ProductRow>, { type, callbackFn }: Products & { type: string }) {
    if (type !== loadMoreProducts.type) callbackFn?.(records);
  },
};

const listRequests = requestWorkers(ProductsAction, 'Products', {
  ...requests,
  done: (answer) => answer,
});

const watchSearchProducts = requestWorker({
  ...requests,
  on: searchProducts,
  done: searchProductsDone,
  fail: ({ message }) => ProductsAction.loadProductsFail({ error: message }),
  line: listRequests.line,
});

const searched = () => ({ searching: false, searched: true });

const rows = listSlice(ProductsAction, 'Products', {
  more: searched(),
  handlers: {
    // Another request has taken the search's place.
    LOAD_PRODUCTS: searched,
    REFRESH_PRODUCTS: searched,
    LOAD_PRODUCTS_FAIL: () => ({ searching: false }),
  },
});

/** What a retailer can be supplied with. A search fills it as a load does. */
export function products(state: ReturnType<typeof rows> | undefined, action: { type: string }) {
  if (action.type === searchProducts.type) {
    const loading = rows(state, { ...action, type: loadProducts.type });
    return { ...loading, searching: true, searched: false };
  }
  if (action.type === searchProductsDone.type) {
    return { ...rows(state, { ...action, type: loadProductsDone.type }), ...searched() };
  }
  return rows(state, action);
}

export const productsPart: StorePart = {
  reducers: { products },
  listeners: [listRequests, watchSearchProducts],
};
