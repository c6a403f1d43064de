import { useSlice } from '#store/hooks.ts';
import { shopOf } from '../store/desk_rules';
import { currentShop, scopes } from '../store/swim_desk';

/** The shops of the desk, which its home has loaded, and the one at which the user stands. */
export function useDesk() {
  const { result, loaded } = useSlice(scopes);
  const { id } = useSlice({ currentShop });
  const shops = loaded ? result.shops : [];
  return { shops, shop: shopOf(shops, id), isManager: loaded && !!result.is_manager };
}
