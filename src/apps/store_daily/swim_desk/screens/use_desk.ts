import { useSlice } from '#store/hooks.ts';
import { findCurrentShop } from '../store/desk_rules';
import { currentShop, scopes } from '../store/swim_desk';

/** The user's shops, the current shop, and the title for the screens. */
export function useDesk() {
  const { result, loaded } = useSlice(scopes);
  const { id: chosenId } = useSlice({ currentShop });
  const shops = loaded ? result.shops : [];
  const shop = findCurrentShop(shops, chosenId);
  const title = shop?.nickname ? `游泳馆预约-${shop.nickname}` : '游泳馆预约';
  return { shops, shop, title, isManager: loaded && !!result.is_manager };
}
