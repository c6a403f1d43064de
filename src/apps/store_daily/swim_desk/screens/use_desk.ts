import { useSlice } from '#store/hooks.ts';
import { shopOf } from '../store/desk_rules';
import { currentShop, scopes } from '../store/swim_desk';

/** The user's shops, the chosen one, and the title of the screens. */
export function useDesk() {
  const { result, loaded } = useSlice(scopes);
  const { id } = useSlice({ currentShop });
  const shops = loaded ? result.shops : [];
  const shop = shopOf(shops, id);
  const title = shop?.nickname ? `游泳馆预约-${shop.nickname}` : '游泳馆预约';
  return { shops, shop, title, isManager: loaded && !!result.is_manager };
}
