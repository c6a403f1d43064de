import { failureOrDefault } from '#shell/failure_text.ts';
import { id, isSameId, record, required, rows, text, withDefault } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { requestListener } from '#store/requests.ts';
import { slice } from '#store/slices.ts';
import { NO_SHOPS } from '../own_shops/own_shops';
import { ShopDataConstants } from './constants';
import { latestSalesTime } from './paths';
import type { ScopeQuery } from './queries';
import type { District, ScopeShop } from './records';
import { ShopDataActions } from './shop_data_actions';

const { ScopeAction } = ShopDataActions;

const ALL_SHOPS_LABEL = '全部门店';

interface Scopes {
  districts?: District[];
  shops: ScopeShop[];
}

const shopRows = rows(
  record({ id, code: withDefault(text, null), name: text, nickname: text, parent_id: id }),
);
const ownShops = endpoint<void>(null, 'GET /shops.json').answers(shopRows);
const allShops = endpoint<void>(null, 'GET /super_data/global/shops.json').answers(shopRows);
/** All districts of the company. Those without an id are left out, as their figures can't be queried. */
export const allDistricts = endpoint<void>(null, 'GET /super_data/global/districts.json').answers(
  rows(record({ id: required(id), nickname: text })),
);

/** Leaves out shops without a code, as their figures can't be queried. */
const withCode = (shops: ScopeShop[]) => shops.filter(({ code }) => code);

async function loadShops(): Promise<Scopes> {
  const shops = withCode(await ownShops());
  return { shops: shops.map((shop) => ({ ...shop, nickname: shop.name || shop.nickname })) };
}

async function loadDistricts(): Promise<Scopes> {
  const [districtRows, everyShop] = await Promise.all([allDistricts(), allShops()]);
  const shops = withCode(everyShop);
  const districts = districtRows.map((district) => ({
    ...district,
    code: district.id,
    shops: [
      { nickname: district.nickname + ALL_SHOPS_LABEL, code: null },
      ...shops.filter((shop) => isSameId(shop.parent_id, district.id)),
    ],
  }));
  const wholeCompany: District = {
    nickname: '全部分区',
    code: districts.map(({ code }) => code).join(',') || null,
    shops: [{ nickname: ALL_SHOPS_LABEL, code: null }, ...shops],
  };
  return { districts: [wholeCompany, ...districts], shops };
}

const watchLoadScopes = requestListener(ScopeAction, 'loadScopes', {
  call: ({ scopeType }) => (scopeType === ShopDataConstants.GLOBAL ? loadDistricts() : loadShops()),
});

const watchLoadLastSalesTime = requestListener(ScopeAction, 'loadLastSalesTime', {
  call: latestSalesTime,
});

interface Selection {
  currentShop: ScopeShop | null;
  currentDistrict: District | null;
}

/** Makes a shop and district the current ones, and finds the neighbours of the shop. */
function select(shops: ScopeShop[], { currentShop, currentDistrict }: Selection) {
  const list = currentDistrict?.shops ?? shops;
  const index = currentShop ? list.findIndex(({ code }) => code === currentShop.code) : -1;
  return {
    currentShop,
    currentDistrict,
    previousShop: index < 0 ? undefined : list[index - 1],
    nextShop: index < 0 ? undefined : list[index + 1],
  };
}

/** Chooses the same district and shop again, or the first ones if they are missing. */
function choose(shops: ScopeShop[], districts: District[], last?: Selection) {
  const district = districts.find(({ id }) => id === last?.currentDistrict?.id) ?? districts[0];
  const list = district?.shops ?? shops;
  const shop = list.find(({ code }) => code === last?.currentShop?.code) ?? list[0];
  return select(shops, { currentShop: shop ?? null, currentDistrict: district ?? null });
}

const noScopes = {
  shops: [] as ScopeShop[],
  /** An entry for all districts, then each district. Empty for a shop keeper. */
  districts: [] as District[],
  ...choose([], []),
};

/** Keeps the time of the last sale while figures of the same district and shop are loaded. */
export function keepSalesTime(
  state: ScopeQuery & { lastSalesTime: string | null },
  { districtCode, shopCode }: ScopeQuery,
) {
  const isSameScope = districtCode === state.districtCode && shopCode === state.shopCode;
  return { districtCode, shopCode, lastSalesTime: isSameScope ? state.lastSalesTime : null };
}

/** The user's shops and districts, and the current ones. */
export const scopes = slice(
  ScopeAction,
  {
    loading: false,
    loaded: false,
    refreshing: false,
    request: null as { scopeType?: string } | null,
    error: null as string | null,
    ...noScopes,
    /** The district and shop that `lastSalesTime` belongs to. */
    districtCode: undefined as string | number | null | undefined,
    shopCode: undefined as string | number | null | undefined,
    lastSalesTime: null as string | null,
    lastSalesTimeError: null as string | null,
  },
  {
    // The first shop of the earlier list shows at once.
    LOAD_SCOPES: ({ shops, districts }, { scopeType }) => ({
      ...choose(shops, districts),
      loading: true,
      error: null,
      request: { scopeType },
    }),
    LOAD_SCOPES_DONE: (state, { shops, districts }) => {
      if (!shops?.length) return { ...noScopes, loading: false, loaded: false, error: NO_SHOPS };
      const first = choose(state.shops, state.districts);
      const hasUserChosen = state.currentShop !== first.currentShop;
      return {
        loading: false,
        loaded: true,
        shops,
        districts: districts ?? [],
        ...choose(shops, districts ?? [], hasUserChosen ? state : undefined),
      };
    },
    LOAD_SCOPES_FAIL: (_, { error }) => ({ loading: false, error: failureOrDefault(error) }),
    SET_CURRENT_SHOP: ({ shops, currentDistrict }, { shop }) =>
      select(shops, { currentDistrict, currentShop: shop }),
    SET_CURRENT_DISTRICT: ({ shops }, { district }) =>
      select(shops, { currentDistrict: district, currentShop: district?.shops[0] ?? null }),
    LOAD_LAST_SALES_TIME: (state, query) => ({
      ...keepSalesTime(state, query),
      lastSalesTimeError: null,
    }),
    LOAD_LAST_SALES_TIME_DONE: (_, { data }) => ({ lastSalesTime: data.latest_sales_time ?? null }),
    LOAD_LAST_SALES_TIME_FAIL: (_, { error }) => ({ lastSalesTimeError: error }),
  },
);

/** The chosen shop, or the first one if all shops of a district are chosen. */
export const singleShopOf = ({ currentShop, currentDistrict }: Selection): ScopeShop | null =>
  currentShop?.code ? currentShop : (currentDistrict?.shops.find(({ code }) => code) ?? null);

export const scopesPart: StorePart = {
  reducers: { scopes },
  listeners: [watchLoadScopes, watchLoadLastSalesTime],
};
