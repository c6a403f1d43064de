import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useLoad, useSlice } from '#store/hooks.ts';
import { ShopDataConstants } from '../shop_data/constants';
import type { Code, District, ScopeShop } from '../shop_data/records';
import { scopes, singleShopOf } from '../shop_data/scopes';
import { ShopDataActions } from '../shop_data/shop_data_actions';

const { ScopeAction } = ShopDataActions;

/** The dashboard that a screen belongs to: "shop" for a shop keeper's, "district" for a district manager's. */
export type Dashboard = 'shop' | 'district';

/** The property that every data screen gets from its scene. */
export interface DashboardProps {
  dashboard: Dashboard;
}

/** A district as a whole, or one shop. */
export type Level = typeof ShopDataConstants.GLOBAL | typeof ShopDataConstants.SHOP;

/** The shop that the whole dashboard shows, and for a manager also the district. */
export interface Scope extends DashboardProps {
  shop: ScopeShop | null;
  /** The chosen shop, or the first one if all shops of the district are chosen. */
  singleShop: ScopeShop | null;
  district: District | null;
  /** The codes that the figures are queried with. Null until the shops are loaded. */
  query: { shopCode: string | null; districtCode?: Code | null } | null;
  loading: boolean;
  loaded: boolean;
  error: string | null;
  reload: () => void;
}

interface ScopeOptions {
  /** Loads the user's shops anew. Set where a mini app opens with this screen, as no home has loaded them. */
  loadsShops?: boolean;
  /** Used while no shop is chosen. */
  shop?: ScopeShop;
}

export function useScope(
  dashboard: Dashboard,
  { loadsShops, shop: given }: ScopeOptions = {},
): Scope {
  const dispatch = useDispatch();
  const selection = useSlice({ scopes });
  const { request, error } = selection;
  const isDistrict = dashboard === 'district';
  const reload = () =>
    void dispatch(
      ScopeAction.loadScopes(isDistrict ? ShopDataConstants.GLOBAL : ShopDataConstants.SHOP),
    );
  const hasRun = useLoad(() => {
    if (loadsShops || !(request || given)) reload();
  });
  // Until then the store may hold the shop that was chosen on an earlier visit.
  const isUpToDate = hasRun || !loadsShops;
  const currentShop = isUpToDate ? selection.currentShop : null;
  const currentDistrict = isUpToDate ? selection.currentDistrict : null;
  const shop = currentShop ?? given ?? null;
  const shopCode = shop?.code ?? null;
  const query = isDistrict
    ? currentDistrict && { districtCode: currentDistrict.code, shopCode }
    : shopCode && { shopCode };
  return {
    dashboard,
    shop,
    singleShop: singleShopOf({ currentDistrict, currentShop: shop }),
    district: currentDistrict,
    query: query || null,
    loading: !query && !error,
    loaded: !!query,
    error: query ? null : error,
    reload,
  };
}

/** The query for the figures of the whole district or of one shop. Null while there is no shop. */
export function levelQuery({ query, singleShop }: Scope, scopeType: Level) {
  if (scopeType === ShopDataConstants.GLOBAL) {
    return query && { scopeType, districtCode: query.districtCode };
  }
  return singleShop && { scopeType, shopCode: singleShop.code };
}

/** If all shops of a district are chosen, a screen that shows one shop chooses the first for the whole dashboard. */
export function useSingleShop({ dashboard, shop, singleShop }: Scope, showsOneShop: boolean) {
  const dispatch = useDispatch();
  const first = showsOneShop && dashboard === 'district' && !shop?.code ? singleShop : null;
  useEffect(() => {
    if (first) dispatch(ScopeAction.setCurrentShop(first));
  }, [first]);
}
