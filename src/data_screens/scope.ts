import { useDispatch } from 'react-redux';
import { ShopDataConstants } from '../shop_data/constants';
import { scopes } from '../shop_data/scopes';
import { ShopDataActions } from '../shop_data/shop_data_actions';
import { useLoad, useSlice } from '../store/hooks';

const { ScopeAction } = ShopDataActions;

/** Whose dashboard a screen stands in: a shop keeper's, or that of a manager of districts. */
export type Reach = 'shop' | 'district';

/** What every data screen gets from its row. */
export interface Reaching {
  reach: Reach;
}

/** What was chosen for the whole dashboard: the shop, and for a manager the district around it. */
export interface Scope extends Reaching {
  shop: ReturnType<typeof scopes>['currentShop'];
  district: ReturnType<typeof scopes>['currentDistrict'];
  /** What requests are asked with; null while nobody knows whose figures are wanted. */
  asked: { shopCode: string | null; districtCode?: string | number | null } | null;
  error: string | null;
  reload: () => void;
}

/**
 * The scope of the dashboard. Who opens a screen past the home, where it is loaded, gets it here: `isFirst` says
 * so.
 */
export function useScope(reach: Reach, isFirst = false): Scope {
  const dispatch = useDispatch();
  const { loaded, request, error, currentShop, currentDistrict } = useSlice({ scopes });
  const isDistrict = reach === 'district';
  const reload = () =>
    void dispatch(
      ScopeAction.loadScopes(isDistrict ? ShopDataConstants.GLOBAL : ShopDataConstants.SHOP),
    );
  useLoad(() => {
    if (isFirst || !request) reload();
  });
  const shopCode = currentShop?.code ?? null;
  const asked = isDistrict
    ? { districtCode: currentDistrict?.code ?? null, shopCode }
    : { shopCode };
  return {
    reach,
    shop: currentShop,
    district: currentDistrict,
    asked: loaded && (isDistrict || shopCode) ? asked : null,
    error,
    reload,
  };
}
