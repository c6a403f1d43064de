import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import { ownShops, queryOwnShops } from './own_shops';

/**
 * The shops that the user may act for, and the one a screen is about. The shop picker reads it too.
 * `useLoaded(scope, { shop: params.shop })` loads them, or takes the one that a link names, and offers no other;
 * `ScopeAction.setCurrentShop(shop)` changes it.
 */
export const scope = ownShops(
  async ({ shop }: { shop?: Shop | null }) => (shop?.id != null ? [shop] : queryOwnShops({})),
  { as: 'scope' },
);
export const ScopeAction = scope.actions;
