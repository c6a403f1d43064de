import { failureOrDefault } from '#shell/failure_text.ts';
import { id, isSameId, record, required, rows, text, withDefault } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { requestListener } from '#store/requests.ts';
import { slice } from '#store/slices.ts';
import { NO_SHOPS } from '../own_shops/own_shops';
import { ShopDataConstants } from './constants';
import { latestSalesTime } from './paths';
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
  async call({ scopeType }) {
    const isGlobal = scopeType === ShopDataConstants.GLOBAL;
    const scopes = await (isGlobal ? loadDistricts() : loadShops());
    if (scopes.shops.length === 0) throw { message: NO_SHOPS };
    return scopes;
  },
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

/** A district with its first entry, which stands for all its shops. */
const wholeDistrict = (district: District | null) => ({
  currentDistrict: district,
  currentShop: district?.shops[0] ?? null,
});

const noScopes = {
  shops: [] as ScopeShop[],
  /** An entry for all districts, then each district. Empty for a shop keeper. */
  districts: [] as District[],
  ...select([], { currentShop: null, currentDistrict: null }),
};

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
    LOAD_SCOPES: (_, { scopeType }) => ({
      ...noScopes,
      loading: true,
      loaded: false,
      error: null,
      request: { scopeType },
    }),
    LOAD_SCOPES_DONE: (_, { shops, districts }) => {
      const district = districts?.[0] ?? null;
      const selection = district
        ? wholeDistrict(district)
        : { currentDistrict: null, currentShop: shops?.[0] ?? null };
      return {
        loading: false,
        loaded: true,
        shops: shops ?? [],
        districts: districts ?? [],
        ...select(shops ?? [], selection),
      };
    },
    LOAD_SCOPES_FAIL: (_, { error }) => ({ loading: false, error: failureOrDefault(error) }),
    SET_CURRENT_SHOP: ({ shops, currentDistrict }, { shop }) =>
      select(shops, { currentDistrict, currentShop: shop }),
    SET_CURRENT_DISTRICT: ({ shops }, { district }) => select(shops, wholeDistrict(district)),
    LOAD_LAST_SALES_TIME: (state, { districtCode, shopCode }) => {
      const isSameScope = districtCode === state.districtCode && shopCode === state.shopCode;
      return {
        districtCode,
        shopCode,
        lastSalesTime: isSameScope ? state.lastSalesTime : null,
        lastSalesTimeError: null,
      };
    },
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
