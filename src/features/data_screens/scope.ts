import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useLoad, useSlice } from '#store/hooks.ts';
import { ShopDataConstants } from '../shop_data/constants';
import type { Code, District, ScopeShop } from '../shop_data/records';
import { scopes, singleShopOf } from '../shop_data/scopes';
import { ShopDataActions } from '../shop_data/shop_data_actions';

const { ScopeAction } = ShopDataActions;

/** Whose dashboard a screen stands in: a shop keeper's, or that of a manager of districts. */
export type Reach = 'shop' | 'district';

/** What every data screen gets from its row. */
export interface Reaching {
  reach: Reach;
}

/** A district as a whole, or one shop. */
export type Level = typeof ShopDataConstants.GLOBAL | typeof ShopDataConstants.SHOP;

/** What was chosen for the whole dashboard: the shop, and for a manager the district around it. */
export interface Scope extends Reaching {
  shop: ScopeShop | null;
  /** A single one, where all shops of a district are chosen too. */
  singleShop: ScopeShop | null;
  district: District | null;
  /** Whose figures to ask for; null while that is not known. */
  asked: { shopCode: string | null; districtCode?: Code | null } | null;
  loading: boolean;
  loaded: boolean;
  error: string | null;
  reload: () => void;
}

interface ScopeOptions {
  /** The dashboard opened with this screen, past the home that loads the shops. */
  isFirst?: boolean;
  /** Stands in while no shop is chosen. */
  shop?: ScopeShop;
}

export function useScope(reach: Reach, { isFirst, shop: given }: ScopeOptions = {}): Scope {
  const dispatch = useDispatch();
  const selection = useSlice({ scopes });
  const { request, error } = selection;
  const isDistrict = reach === 'district';
  const reload = () =>
    void dispatch(
      ScopeAction.loadScopes(isDistrict ? ShopDataConstants.GLOBAL : ShopDataConstants.SHOP),
    );
  const isAsked = useLoad(() => {
    if (isFirst || !(request || given)) reload();
  });
  // Until then the store may hold what was chosen when the dashboard was last open.
  const isOwn = isAsked || !isFirst;
  const currentShop = isOwn ? selection.currentShop : null;
  const currentDistrict = isOwn ? selection.currentDistrict : null;
  const shop = currentShop ?? given ?? null;
  const shopCode = shop?.code ?? null;
  const asked = isDistrict
    ? currentDistrict && { districtCode: currentDistrict.code, shopCode }
    : shopCode && { shopCode };
  return {
    reach,
    shop,
    singleShop: singleShopOf({ currentDistrict, currentShop: shop }),
    district: currentDistrict,
    asked: asked || null,
    loading: !asked && !error,
    loaded: !!asked,
    error: asked ? null : error,
    reload,
  };
}

/** What asks for the figures of a level; null where there is no shop. */
export function ofLevel({ asked, singleShop }: Scope, scopeType: Level) {
  if (scopeType === ShopDataConstants.GLOBAL) {
    return asked && { scopeType, districtCode: asked.districtCode };
  }
  return singleShop && { scopeType, shopCode: singleShop.code };
}

/** What a manager sees of a single shop makes it the dashboard's: the other screens follow. */
export function useSingleShop({ reach, shop, singleShop }: Scope, isShown: boolean) {
  const dispatch = useDispatch();
  const picked = isShown && reach === 'district' && !shop?.code ? singleShop : null;
  useEffect(() => {
    if (picked) dispatch(ScopeAction.setCurrentShop(picked));
  }, [picked]);
}
