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

/** The shop that is chosen for the whole dashboard, and for a manager also the district. */
export interface Scope extends DashboardProps {
  shop: ScopeShop | null;
  /** The current shop, or the first one if all shops of the district are chosen. */
  singleShop: ScopeShop | null;
  district: District | null;
  /** The shop and district for the queries of the figures. Null until the shops are loaded. */
  query: { shopCode: string | null; districtCode?: Code | null } | null;
  loading: boolean;
  loaded: boolean;
  error: string | null;
  reload: () => void;
}

interface ScopeOptions {
  /** Loads the user's shops anew when the screen opens. For the first screen of a mini app. */
  loadsShops?: boolean;
  /** Used while no shop is chosen. */
  defaultShop?: ScopeShop;
}

/**
 * The current shop and district of a dashboard. Without a `defaultShop`, loads the user's shops if no screen has
 * requested them yet.
 */
export function useScope(
  dashboard: Dashboard,
  { loadsShops, defaultShop }: ScopeOptions = {},
): Scope {
  const dispatch = useDispatch();
  const selection = useSlice({ scopes });
  const { request, error } = selection;
  const isDistrict = dashboard === 'district';
  const reload = () =>
    void dispatch(
      ScopeAction.loadScopes(isDistrict ? ShopDataConstants.GLOBAL : ShopDataConstants.SHOP),
    );
  const hasStartedLoading = useLoad(() => {
    const wereShopsRequested = !!request;
    if (loadsShops || (!wereShopsRequested && !defaultShop)) reload();
  });
  // Before the load starts, the store may hold the shop of an earlier visit.
  const isOutdated = loadsShops && !hasStartedLoading;
  const currentShop = isOutdated ? null : selection.currentShop;
  const currentDistrict = isOutdated ? null : selection.currentDistrict;
  const shop = currentShop ?? defaultShop ?? null;
  const shopCode = shop?.code ?? null;
  const districtQuery = currentDistrict && { districtCode: currentDistrict.code, shopCode };
  const shopQuery = shopCode ? { shopCode } : null;
  const query = isDistrict ? districtQuery : shopQuery;
  return {
    dashboard,
    shop,
    singleShop: singleShopOf({ currentDistrict, currentShop: shop }),
    district: currentDistrict,
    query,
    loading: !query && !error,
    loaded: !!query,
    error: query ? null : error,
    reload,
  };
}

/** The query for figures of the whole district or of a single shop. Null until the shops are loaded. */
export function levelQuery({ query, singleShop }: Scope, scopeType: Level) {
  if (scopeType === ShopDataConstants.GLOBAL) {
    return query && { scopeType, districtCode: query.districtCode };
  }
  return singleShop && { scopeType, shopCode: singleShop.code };
}

/**
 * While a screen shows a single shop, one has to be chosen: if all shops of a district are chosen, the first of them
 * becomes the current shop of the whole dashboard.
 */
export function useSelectSingleShop(
  { dashboard, shop, singleShop }: Scope,
  showsSingleShop: boolean,
) {
  const dispatch = useDispatch();
  const areAllShopsChosen = dashboard === 'district' && !shop?.code;
  const firstShop = showsSingleShop && areAllShopsChosen ? singleShop : null;
  useEffect(() => {
    if (firstShop) dispatch(ScopeAction.setCurrentShop(firstShop));
  }, [firstShop]);
}
