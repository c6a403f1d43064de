import type { RealmType } from '#apps/accounts/account_choice.ts';
import { GlobalBackendApiPath } from '#shell/common/api_paths.ts';
import { actionGroup, fields } from '#store/actions.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { requestWorkers } from '#store/requests.ts';
import { listSlice } from '#store/slices.ts';

/** An account of the signed-in phone. */
export interface PickRetailerRecord {
  id: string | number;
  /** Of a retailer's account; `logo` is a content id. */
  organization?: { logo?: string; name: string; quenta_code: string };
  /** Of a distributor's. */
  partner_name?: string;
  partner_code?: string;
}

interface AccountQuery {
  keywords?: string;
  phone?: string;
  realmType?: RealmType;
}

export const PickRetailersAction = actionGroup({
  loadPickRetailers: fields<AccountQuery>('keywords', 'phone', 'realmType'),
  refreshPickRetailers: fields<AccountQuery>('keywords', 'phone', 'realmType'),
  loadMorePickRetailers: fields<AccountQuery & { page: number }>(
    'keywords',
    'page',
    'phone',
    'realmType',
  ),
  loadPickRetailersDone: fields('records', 'total', 'phone'),
  refreshPickRetailersDone: fields('records', 'total', 'phone'),
  loadMorePickRetailersDone: fields('records', 'total', 'phone'),
  loadPickRetailersFail: fields('error'),
});

const search = {
  query: ({ page, limit, phone, keywords }: AccountQuery & { page: number; limit: number }) => ({
    page,
    limit,
    phone,
    ...(keywords && { retailer_keywords: keywords, keywords }),
  }),
};
const findUsers = endpoint(null, 'GET /velora_mobile/find_users_by_phone.json', search);
const findEmployees = endpoint(
  GlobalBackendApiPath,
  'GET /auth/partner/find_employees_by_phone',
  search,
);

export const PickRetailersApi = {
  query: (request: AccountQuery) =>
    request.realmType === 'partner' ? findEmployees(request) : findUsers(request),
};

export const {
  load: watchLoadPickRetailers,
  refresh: watchRefreshPickRetailers,
  loadMore: watchLoadMorePickRetailers,
} = requestWorkers(PickRetailersAction, 'PickRetailers', {
  call: PickRetailersApi.query,
  pageSize: 20,
});

export const pickRetailers = listSlice<typeof PickRetailersAction, PickRetailerRecord>(
  PickRetailersAction,
  'PickRetailers',
  { keepOnLoad: true },
);

export const pickRetailersPart: StorePart = {
  reducers: { pickRetailers },
  listeners: [watchLoadPickRetailers, watchRefreshPickRetailers, watchLoadMorePickRetailers],
};
