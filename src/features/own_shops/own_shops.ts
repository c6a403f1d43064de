import { put, select } from 'redux-saga/effects';
import { actionGroup, failure } from '#store/actions.ts';
import {
  type Answer,
  allowEmpty,
  type Id,
  id,
  optionalText,
  record,
  required,
  rows,
} from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

export const NO_SHOPS = '您没有可管理的门店';

export const accessibleShop = record({
  id: required(id),
  code: optionalText,
  name: optionalText,
  nickname: optionalText,
});
export type AccessibleShop = Answer<typeof accessibleShop>;

/**
 * Loads the shops that the user may act for. The query narrows the list to some kinds of shops. For a user without
 * shops, the back-end may answer with nothing instead of an empty list.
 */
export const queryOwnShops = endpoint<{ without_virtual?: boolean; scenes?: string }>(
  null,
  'GET /super_data/shops/accessibles.json',
  { query: (kinds) => kinds },
).answers(allowEmpty(rows(accessibleShop), []));

/** Makes a slice with the user's shops and the current shop, which is the first one until the user chooses another. */
export function ownShops<Shop extends { id?: Id }, Query extends object>(
  find: (query: Query) => Promise<Shop[]>,
  { sliceName }: { sliceName: string },
) {
  const actions = actionGroup({
    loadShops: (query: Query) => ({ query }),
    loadShopsDone: (shops: Shop[]) => ({ shops }),
    loadShopsFail: failure,
    setCurrentShop: (shop: Shop) => ({ shop }),
  });
  const currentShopFields = (shop: Shop | null = null) => ({
    currentShop: shop,
    currentShopId: shop?.id ?? null,
  });
  return loadsRecord(actions, 'Shops', ({ query }) => find(query), {
    sliceName,
    field: 'shops',
    empty: [],
    initialFields: currentShopFields(),
    // Not refreshed on a return to the screen, because each load chooses the first shop again.
    hasEffects: true,
    handlers: {
      LOAD_SHOPS_DONE: (_, { shops }) =>
        shops.length
          ? currentShopFields(shops[0])
          : { ...currentShopFields(), loaded: false, error: NO_SHOPS },
      SET_CURRENT_SHOP: (_, { shop }) => currentShopFields(shop),
    },
    // Other slices listen to `setCurrentShop`, so the first shop is announced in the same way as a choice of the user.
    *onSuccess() {
      const { currentShop } = yield select((state) => state[sliceName]);
      if (currentShop) yield put(actions.setCurrentShop(currentShop));
    },
  });
}
