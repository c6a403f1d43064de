import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import type { Id } from '#store/answer.ts';
import { ownShops, queryOwnShops } from './own_shops';

/**
 * The shops that the user may act for, and the one a screen is about. The shop picker reads it too.
 * `useLoaded(scope, { shop: params.shop })` loads them, or takes the one that a link names, and offers no other; once it
 * is `loaded` there is a `currentShop`, and for who has none `LoadedView` says so.
 * `ScopeAction.setCurrentShop(shop)` changes it.
 */
export const scope = ownShops(
  async ({ shop }: { shop?: Shop | null }): Promise<(Shop & { id: Id })[]> =>
    shop?.id != null ? [{ ...shop, id: shop.id }] : queryOwnShops({}),
  { as: 'scope' },
);
export const ScopeAction = scope.actions;
