import { put, select } from 'redux-saga/effects';
import { actionGroup, failure } from '#store/actions.ts';
import { type Answer, id, page, record, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { requestWorker } from '#store/requests.ts';
import { recordSlice } from '#store/slices.ts';

const cashierShop = record({ id, code: text, name: text });
export type CashierShop = Answer<typeof cashierShop>;

export const NO_SHOPS = '您没有可管理的门店';

export const ShopAction = actionGroup({
  loadShops: (params?: object) => ({ params }),
  loadShopsDone: ({ shops, current }: { shops: CashierShop[]; current?: CashierShop }) => ({
    shops,
    current,
  }),
  loadShopsFail: failure,
  setCurrentShop: (shop: CashierShop) => ({ shop }),
});

/** The shops that the user manages, and the one that every screen of the mini app works for. */
export const shops = recordSlice(ShopAction, 'Shops', {
  field: 'shops',
  empty: [],
  more: {
    currentShop: null as CashierShop | null,
    currentShopId: null as CashierShop['id'] | null,
  },
  handlers: {
    // The shop that the user has chosen stays his until it is taken from him.
    LOAD_SHOPS_DONE: ({ currentShopId }, { shops, current = null }) => ({
      currentShop: shops.find(({ id }) => id === currentShopId) ?? current,
      error: shops.length ? null : NO_SHOPS,
    }),
    SET_CURRENT_SHOP: (_, { shop }) => ({ currentShop: shop, currentShopId: shop.id }),
  },
});

interface ShopsOptions {
  /** Narrows the shops that are asked for. */
  query?: object;
  /** The user manages no shop. */
  onNone?: () => void;
}

/** The first shop is the current one until the user chooses another. */
export function shopsPart({ query, onNone }: ShopsOptions = {}): StorePart {
  const askShops = endpoint(null, 'GET /shops.json', {
    query: () => ({ page: 1, limit: 9999, ...query }),
  }).answers(page(cashierShop));
  const watchLoadShops = requestWorker(ShopAction, 'loadShops', {
    call: askShops,
    done: ({ records }) => ({ shops: records, current: records[0] }),
    *after() {
      const { currentShop }: ReturnType<typeof shops> = yield select(({ shops }) => shops);
      if (currentShop) yield put(ShopAction.setCurrentShop(currentShop));
      else onNone?.();
    },
  });
  return { reducers: { shops }, listeners: [watchLoadShops] };
}
