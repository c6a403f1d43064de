import type { RealmType } from '#apps/accounts/account_choice.ts';
import { GlobalBackendApiPath } from '#shell/common/api_paths.ts';
import type { Page, Paging } from '#shell/common/page.ts';
import type { Id } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';

/** An account of the signed-in phone. */
export interface PickRetailerRecord {
  id: Id;
  /** Of a retailer's account; `logo` is a content id. */
  organization?: { logo?: string; name: string; quenta_code: string };
  /** Of a distributor's. */
  partner_name?: string;
  partner_code?: string;
}

interface AccountQuery extends Paging {
  keywords?: string;
  phone?: string;
  realmType?: RealmType;
}

const search = {
  query: ({ page, limit, phone, keywords }: AccountQuery) => ({
    page,
    limit,
    phone,
    ...(keywords && { retailer_keywords: keywords, keywords }),
  }),
};
const findUsers = endpoint<AccountQuery, Page<PickRetailerRecord>>(
  null,
  'GET /velora_mobile/find_users_by_phone.json',
  search,
);
const findEmployees = endpoint<AccountQuery, Page<PickRetailerRecord>>(
  GlobalBackendApiPath,
  'GET /auth/partner/find_employees_by_phone',
  search,
);

/** The accounts among which the phone's owner chooses. */
export const pickRetailers = loadsList(
  'PickRetailers',
  (query: AccountQuery): Promise<Page<PickRetailerRecord>> =>
    query.realmType === 'partner' ? findEmployees(query) : findUsers(query),
  { keepOnLoad: true },
);
