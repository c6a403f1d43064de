import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useLoad, useSlice } from '#store/hooks.ts';
import { ShopDataConstants } from '../shop_data/constants';
import type { Code, District, ScopeShop } from '../shop_data/records';
import { scopes, singleShopOf } from '../shop_data/scopes';
import { ShopDataActions } from '../shop_data/shop_data_actions';

const { ScopeAction } = ShopDataActions;

/** The dashboard of a screen: a shop keeper's or a district manager's. */
export type Reach = 'shop' | 'district';

/** The property that every data screen gets from its scene. */
export interface Reaching {
  reach: Reach;
}

/** A district as a whole, or one shop. */
export type Level = typeof ShopDataConstants.GLOBAL | typeof ShopDataConstants.SHOP;

/** The shop that the whole dashboard shows, and for a manager also the district. */
export interface Scope extends Reaching {
  shop: ScopeShop | null;
  /** Always a single shop, even if all shops of a district are chosen. */
  singleShop: ScopeShop | null;
  district: District | null;
  /** The codes for the queries; null until they are known. */
  asked: { shopCode: string | null; districtCode?: Code | null } | null;
  loading: boolean;
  loaded: boolean;
  error: string | null;
  reload: () => void;
}

interface ScopeOptions {
  /** The dashboard has opened with this screen, so that no home has loaded the shops. */
  isFirst?: boolean;
  /** Used while no shop is chosen. */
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
  // Before this load the store may hold the choice of an earlier visit.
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

/** The query for the figures of a level; null without a shop. */
export function ofLevel({ asked, singleShop }: Scope, scopeType: Level) {
  if (scopeType === ShopDataConstants.GLOBAL) {
    return asked && { scopeType, districtCode: asked.districtCode };
  }
  return singleShop && { scopeType, shopCode: singleShop.code };
}

/** Makes the single shop that a manager sees the shop of the whole dashboard. */
export function useSingleShop({ reach, shop, singleShop }: Scope, isShown: boolean) {
  const dispatch = useDispatch();
  const picked = isShown && reach === 'district' && !shop?.code ? singleShop : null;
  useEffect(() => {
    if (picked) dispatch(ScopeAction.setCurrentShop(picked));
  }, [picked]);
}
