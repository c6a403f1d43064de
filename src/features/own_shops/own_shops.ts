import { put, select } from 'redux-saga/effects';
import { actionGroup, failure } from '#store/actions.ts';
import {
  type Answer,
  type Id,
  id,
  ifTold,
  isSameId,
  needed,
  orEmpty,
  record,
  rows,
} from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

export const NO_SHOPS = '您没有可管理的门店';

export const accessibleShop = record({
  id: needed(id),
  code: ifTold,
  name: ifTold,
  nickname: ifTold,
});
export type AccessibleShop = Answer<typeof accessibleShop>;

/** The shops that the user may act for, or some kinds of them. Who has none may get no list. */
export const queryOwnShops = endpoint<{ without_virtual?: boolean; scenes?: string }>(
  null,
  'GET /super_data/shops/accessibles.json',
  { query: (kinds) => kinds },
).answers(orEmpty(rows(accessibleShop), []));

interface OwnShopsOptions {
  /** The slice's name. */
  as: string;
  /** The shop that the user has chosen stays his when they are loaded again, until it is taken from him. */
  keepsChoice?: boolean;
}

/** The shops that the user may act for, and the one that the screens are about: the first, until he chooses another. */
export function ownShops<Shop extends { id?: Id }, Query extends object>(
  find: (query: Query) => Promise<Shop[]>,
  { as, keepsChoice = false }: OwnShopsOptions,
) {
  const actions = actionGroup({
    loadShops: (query: Query) => ({ query }),
    loadShopsDone: (shops: Shop[] = []) => ({ shops }),
    loadShopsFail: failure,
    setCurrentShop: (shop: Shop) => ({ shop }),
  });
  const current = (shop: Shop | null = null) => ({
    currentShop: shop,
    currentShopId: shop?.id ?? null,
  });
  return loadsRecord(actions, 'Shops', ({ query }) => find(query), {
    as,
    field: 'shops',
    empty: [],
    more: current(),
    hasEffects: true,
    handlers: {
      LOAD_SHOPS_DONE({ currentShopId }, { shops }) {
        // The choice is still known when the shops are there again.
        if (!shops.length) return { currentShop: null, loaded: false, error: NO_SHOPS };
        const kept = keepsChoice && shops.find(({ id }) => isSameId(id, currentShopId));
        return current(kept || shops[0]);
      },
      SET_CURRENT_SHOP: (_, { shop }) => current(shop),
    },
    // Others hear of it as of a choice.
    *after() {
      const { currentShop } = yield select((state) => state[as]);
      if (currentShop) yield put(actions.setCurrentShop(currentShop));
    },
  });
}
