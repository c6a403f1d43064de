import type { RealmType } from '#apps/accounts/account_choice.ts';
import { GlobalBackendApiPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import { type Answer, id, page, record, required, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';

/** An account that belongs to the phone number. */
const pickRetailerRecord = record({
  id: required(id),
  /** The retailer, for accounts of retailers. `logo` is a content id. */
  organization: record({ logo: text, name: text, quenta_code: text }),
  /** Name and code of the distributor, for accounts of distributors. */
  partner_name: text,
  partner_code: text,
});
export type PickRetailerRecord = Answer<typeof pickRetailerRecord>;

interface AccountQuery extends Paging {
  keywords?: string;
  phone?: string;
  realmType?: RealmType;
}

const searchOptions = {
  query: ({ page, limit, phone, keywords }: AccountQuery) => ({
    page,
    limit,
    phone,
    ...(keywords && { retailer_keywords: keywords, keywords }),
  }),
};
const accounts = page(pickRetailerRecord);
const findUsers = endpoint(
  null,
  'GET /velora_mobile/find_users_by_phone.json',
  searchOptions,
).answers(accounts);
const findEmployees = endpoint(
  GlobalBackendApiPath,
  'GET /auth/partner/find_employees_by_phone',
  searchOptions,
).answers(accounts);

/** The accounts that belong to a phone number. */
export const pickRetailers = loadsList(
  'PickRetailers',
  (query: AccountQuery) => (query.realmType === 'partner' ? findEmployees : findUsers)(query),
  { keepOnLoad: true },
);
