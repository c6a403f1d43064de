import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import { actionGroup, failure } from '#store/actions.ts';
import { id, needed, or, record, rows, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

export const ScopeAction = actionGroup({
  loadShops: (shop: Shop | null = null) => ({ shop }),
  loadShopsDone: (shops: Shop[] = []) => ({ shops }),
  loadShopsFail: failure,
  setCurrentShop: (shop: Shop) => ({ shop }),
});

const ifTold = or(text, undefined);
const queryShops = endpoint<void>(null, 'GET /super_data/shops/accessibles.json').answers(
  rows(record({ id: needed(id), code: ifTold, name: ifTold, nickname: ifTold })),
);

async function findShops({ shop }: { shop: Shop | null }) {
  const shops = shop?.id != null ? [shop] : await queryShops();
  if (!shops.length) throw { message: '您没有可管理的门店' };
  return shops;
}

const current = (shop: Shop | null = null) => ({
  currentShop: shop,
  currentShopId: shop?.id ?? null,
});

/**
 * The shops that the user may act for, and the one a screen is about. The shop picker reads it too.
 * `useLoaded(scope.reducers, ScopeAction.loadShops(params.shop))` loads them, or takes the one that a link names;
 * `ScopeAction.setCurrentShop(shop)` changes it.
 */
export const scope = loadsRecord(ScopeAction, 'Shops', findShops, {
  as: 'scope',
  field: 'shops',
  empty: [],
  more: current(),
  handlers: {
    LOAD_SHOPS_DONE: (_, { shops }) => current(shops[0]),
    SET_CURRENT_SHOP: (_, { shop }) => current(shop),
  },
});
