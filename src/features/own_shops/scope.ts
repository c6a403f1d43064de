import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import type { Id } from '#store/answer.ts';
import { ownShops, queryOwnShops } from './own_shops';

/**
 * Holds the user's shops, and which of them is the current one.
 *
 * `useLoaded(scope, { shop })` loads the user's shops. If a link names a `shop`, that shop is the only one. A user
 * without shops gets an error, so there is always a `currentShop` once the slice is `loaded`.
 */
export const scope = ownShops(
  async ({ shop }: { shop?: Shop | null }): Promise<(Shop & { id: Id })[]> =>
    shop?.id != null ? [{ ...shop, id: shop.id }] : queryOwnShops({}),
  { sliceName: 'scope' },
);
export const ScopeAction = scope.actions;
