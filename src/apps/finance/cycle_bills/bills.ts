import { CommerceBackendJavaPath, VeloraFinanceAccountApiPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import { loadingNotices } from '#shell/services/alert_load_failed.ts';
import { allowEmpty, type Id, id, page, record, rows } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { readPages } from '#store/read_pages.ts';
import { saves } from '#store/saves.ts';
import {
  billAccount,
  cycleBill,
  cycleBillDetail,
  personAccount,
  repayment,
  shippedGoodsLine,
} from './records';

interface OrgQuery {
  org_code: string;
}
interface One extends OrgQuery {
  /** Of a legal person it is the credit account. */
  id: Id;
}
interface OneBill extends One {
  parent_id: Id;
}
interface Plan {
  plan_id?: Id;
}

const PAGE = ['page', 'limit'] as const;
const ofPlan = ({ plan_id, page, limit }: Plan & Paging) => ({
  plan_id: plan_id || undefined,
  page,
  limit,
});

const billPath = '/api/retailers/{org_code}/retailer_cycle_bills';
const personPath = `${billPath}/{id}/person_bills`;

const accountList = endpoint<OrgQuery & Paging>(
  VeloraFinanceAccountApiPath,
  'GET /{org_code}/bills.json',
  { query: PAGE },
).answers(page(billAccount));

/** The accounts of the company and its legal persons, of which a chain has more than one page. */
export const companyAccounts = loadsRecord(
  'CompanyAccount',
  (org: OrgQuery) => readPages((paging) => accountList({ ...org, ...paging })),
  { empty: [], ...loadingNotices },
);
export const companyBills = loadsList(
  'CompanyBills',
  endpoint<OrgQuery & Paging>(CommerceBackendJavaPath, `GET ${billPath}.json`, {
    query: PAGE,
  }).answers(page(cycleBill)),
);
export const companyOverview = loadsRecord(
  'CompanyOverview',
  endpoint<One>(CommerceBackendJavaPath, `GET ${billPath}/{id}`).answers(cycleBill),
  loadingNotices,
);
export const companyBillDetail = loadsList(
  'CompanyBillDetail',
  endpoint<One & Plan & Paging>(CommerceBackendJavaPath, `GET ${billPath}/{id}/details.json`, {
    query: ofPlan,
  }).answers(page(cycleBillDetail)),
);
/** The goods of one line of a bill. */
export const companyGoods = loadsList(
  'CompanyGoods',
  endpoint<One & Paging>(CommerceBackendJavaPath, `GET ${billPath}/{id}/trading.json`, {
    query: PAGE,
  }).answers(page(shippedGoodsLine)),
);

/** Finds the credit account of a legal person. Without an `id` there is none. */
export const ownerLookup = loadsRecord(
  'OwnerLookup',
  endpoint<OrgQuery & { owner_name: string; phone: string }>(
    VeloraFinanceAccountApiPath,
    'GET /{org_code}',
    { query: ['owner_name', 'phone'] },
  ).answers(allowEmpty(record({ id }), {})),
);
export const ownerAccount = loadsRecord(
  'OwnerAccount',
  endpoint<One>(VeloraFinanceAccountApiPath, 'GET /{org_code}/bills/{id}.json').answers(
    personAccount,
  ),
  loadingNotices,
);
export const ownerBills = loadsList(
  'OwnerBills',
  endpoint<One & Paging>(CommerceBackendJavaPath, `GET ${personPath}.json`, {
    query: PAGE,
  }).answers(page(cycleBill)),
);
export const ownerOverview = loadsRecord(
  'OwnerOverview',
  endpoint<OneBill>(CommerceBackendJavaPath, `GET ${personPath}/{parent_id}`).answers(cycleBill),
  loadingNotices,
);
export const ownerBillDetail = loadsList(
  'OwnerBillDetail',
  endpoint<OneBill & Plan & Paging>(
    CommerceBackendJavaPath,
    `GET ${personPath}/{parent_id}/details.json`,
    { query: ofPlan },
  ).answers(page(cycleBillDetail)),
);

/** Loads the texts that describe a repayment. */
export const getCompanyRepayments = endpoint<OrgQuery & { line: Id }>(
  CommerceBackendJavaPath,
  `GET ${billPath}/{line}/repayment`,
).answers(rows(repayment));
export const getOwnerRepayments = endpoint<One & { line: Id }>(
  CommerceBackendJavaPath,
  `GET ${personPath}/{line}/repayment`,
).answers(rows(repayment));

/** Asks the bank for the latest transfers. */
export const syncBank = saves(
  'syncBank',
  endpoint<{ id: Id }>(
    VeloraFinanceAccountApiPath,
    'PUT /dwm/active_pay_backs/active_payment/{id}',
    { body: () => ({}) },
  ),
  { running: '加载中...', failure: '同步失败', reloads: [ownerBillDetail, ownerOverview] },
);

/** The bills of the company and its legal persons. */
export const CycleBillStore: StorePart = {
  parts: [
    companyAccounts,
    companyBills,
    companyBillDetail,
    companyGoods,
    companyOverview,
    ownerLookup,
    ownerAccount,
    ownerBills,
    ownerBillDetail,
    ownerOverview,
    syncBank,
  ],
};
