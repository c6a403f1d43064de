import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import type { Id } from '#store/answer.ts';
import { ownShops, queryOwnShops } from './own_shops';

/**
 * The user's shops and the current one. The shop picker reads this slice too. `useLoaded(scope, {
 * shop: params.shop })` loads them, or takes the single shop that a link names. Once it is `loaded`
 * there is a `currentShop`; a user without shops sees a message in `LoadedView`.
 * `ScopeAction.setCurrentShop(shop)` changes the current shop.
 */
export const scope = ownShops(
  async ({ shop }: { shop?: Shop | null }): Promise<(Shop & { id: Id })[]> =>
    shop?.id != null ? [{ ...shop, id: shop.id }] : queryOwnShops({}),
  { as: 'scope' },
);
export const ScopeAction = scope.actions;
