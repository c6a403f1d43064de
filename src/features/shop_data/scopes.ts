import { failureText } from '#shell/failure_text.ts';
import { id, isSameId, or, record, required, rows, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { requestWorker } from '#store/requests.ts';
import { slice } from '#store/slices.ts';
import { NO_SHOPS } from '../own_shops/own_shops';
import { ShopDataConstants } from './constants';
import { latestSalesTime } from './paths';
import type { District, ScopeShop } from './records';
import { ShopDataActions } from './shop_data_actions';

const { ScopeAction } = ShopDataActions;

const ALL_SHOPS = '全部门店';

interface Scopes {
  districts?: District[];
  shops: ScopeShop[];
}

const shopRows = rows(
  record({ id, code: or(text, null), name: text, nickname: text, parent_id: id }),
);
const ownShops = endpoint<void>(null, 'GET /shops.json').answers(shopRows);
const allShops = endpoint<void>(null, 'GET /super_data/global/shops.json').answers(shopRows);
/** A district without an id can't be queried. */
export const allDistricts = endpoint<void>(null, 'GET /super_data/global/districts.json').answers(
  rows(record({ id: required(id), nickname: text })),
);

/** Leaves out shops without a code: they can't be queried. */
const askable = (shops: ScopeShop[]) => shops.filter(({ code }) => code);

async function loadShops(): Promise<Scopes> {
  const shops = askable(await ownShops());
  return { shops: shops.map((shop) => ({ ...shop, nickname: shop.name || shop.nickname })) };
}

async function loadDistricts(): Promise<Scopes> {
  const [answered, everyShop] = await Promise.all([allDistricts(), allShops()]);
  const shops = askable(everyShop);
  const districts = answered.map((district) => ({
    ...district,
    code: district.id,
    shops: [
      { nickname: district.nickname + ALL_SHOPS, code: null },
      ...shops.filter((shop) => isSameId(shop.parent_id, district.id)),
    ],
  }));
  const all: District = {
    nickname: '全部分区',
    code: districts.map(({ code }) => code).join(',') || null,
    shops: [{ nickname: ALL_SHOPS, code: null }, ...shops],
  };
  return { districts: [all, ...districts], shops };
}

const watchLoadScopes = requestWorker(ScopeAction, 'loadScopes', {
  async call({ scopeType }) {
    const isGlobal = scopeType === ShopDataConstants.GLOBAL;
    const scopes = await (isGlobal ? loadDistricts() : loadShops());
    if (scopes.shops.length === 0) throw { message: NO_SHOPS };
    return scopes;
  },
});

const watchLoadLastSalesTime = requestWorker(ScopeAction, 'loadLastSalesTime', {
  call: latestSalesTime,
});

interface Selection {
  currentShop: ScopeShop | null;
  currentDistrict: District | null;
}

/** The current shop and district, and the neighbours of the shop. */
function select(shops: ScopeShop[], { currentShop, currentDistrict }: Selection) {
  const list = currentDistrict?.shops ?? shops;
  const place = currentShop ? list.findIndex(({ code }) => code === currentShop.code) : -1;
  return {
    currentShop,
    currentDistrict,
    previousShop: place < 0 ? undefined : list[place - 1],
    nextShop: place < 0 ? undefined : list[place + 1],
  };
}

const ofDistrict = (district: District | null) => ({
  currentDistrict: district,
  currentShop: district?.shops[0] ?? null,
});

const noSelection = {
  shops: [] as ScopeShop[],
  /** The first entry stands for all districts. Empty for users of single shops. */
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
    ...noSelection,
    /** The shop or district that the time of the last sale belongs to. */
    districtCode: undefined as string | number | null | undefined,
    shopCode: undefined as string | number | null | undefined,
    lastSalesTime: null as string | null,
    lastSalesTimeError: null as string | null,
  },
  {
    LOAD_SCOPES: (_, { scopeType }) => ({
      ...noSelection,
      loading: true,
      loaded: false,
      error: null,
      request: { scopeType },
    }),
    // The lists arrive together with a current shop.
    LOAD_SCOPES_DONE: (_, { shops, districts }) => {
      const district = districts?.[0] ?? null;
      const selection = district
        ? ofDistrict(district)
        : { currentDistrict: null, currentShop: shops?.[0] ?? null };
      return {
        loading: false,
        loaded: true,
        shops: shops ?? [],
        districts: districts ?? [],
        ...select(shops ?? [], selection),
      };
    },
    LOAD_SCOPES_FAIL: (_, { error }) => ({ loading: false, error: failureText(error) }),
    SET_CURRENT_SHOP: ({ shops, currentDistrict }, { shop }) =>
      select(shops, { currentDistrict, currentShop: shop }),
    SET_CURRENT_DISTRICT: ({ shops }, { district }) => select(shops, ofDistrict(district)),
    LOAD_LAST_SALES_TIME: (state, { districtCode, shopCode }) => ({
      districtCode,
      shopCode,
      lastSalesTimeError: null,
      // The time of another shop or district is cleared.
      ...(districtCode === state.districtCode && shopCode === state.shopCode
        ? {}
        : { lastSalesTime: null }),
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
