import { CommerceBackendJavaPath, VeloraFinanceAccountApiPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import { loadingNotices } from '#shell/services/alert_load_failed.ts';
import { allowEmpty, type Id, id, page, record, rows } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import type { SagaSteps } from '#store/listener.ts';
import { loadsList, loadsRecord, reloadIfLoaded } from '#store/loads.ts';
import { readPages } from '#store/read_pages.ts';
import { saves } from '#store/saves.ts';
import {
  billAccount,
  cycleBill,
  cycleBillDetail,
  repaymentText,
  shippedGoodsLine,
} from './records';

// A legal person of the company is called an owner here.

interface OrgQuery {
  org_code: string;
}
interface CompanyBillQuery extends OrgQuery {
  /** Id of the bill. */
  id: Id;
}
interface OwnerQuery extends OrgQuery {
  /** Id of the legal person's credit account. */
  id: Id;
}
interface OwnerBillQuery extends OwnerQuery {
  /** Id of the bill. */
  parent_id: Id;
}
interface LinesQuery extends Paging {
  /** Id of a repayment day, to load only its lines. */
  plan_id?: Id;
}

const PAGE_FIELDS = ['page', 'limit'] as const;
const LINE_FIELDS = ['plan_id', ...PAGE_FIELDS] as const;

const COMPANY_BILLS_PATH = '/api/retailers/{org_code}/retailer_cycle_bills';
/** Here `id` is that of the credit account, not of a company's bill. */
const OWNER_BILLS_PATH = `${COMPANY_BILLS_PATH}/{id}/person_bills`;

const queryAccounts = endpoint<OrgQuery & Paging>(
  VeloraFinanceAccountApiPath,
  'GET /{org_code}/bills.json',
  { query: PAGE_FIELDS },
).answers(page(billAccount));

/** All pages of the accounts of the company and its legal persons. */
export const companyAccounts = loadsRecord(
  'CompanyAccount',
  (org: OrgQuery) => readPages((paging) => queryAccounts({ ...org, ...paging })),
  { empty: [], ...loadingNotices },
);
export const companyBills = loadsList(
  'CompanyBills',
  endpoint<OrgQuery & Paging>(CommerceBackendJavaPath, `GET ${COMPANY_BILLS_PATH}.json`, {
    query: PAGE_FIELDS,
  }).answers(page(cycleBill)),
);
/** One bill of the company. */
export const companyOverview = loadsRecord(
  'CompanyOverview',
  endpoint<CompanyBillQuery>(CommerceBackendJavaPath, `GET ${COMPANY_BILLS_PATH}/{id}`).answers(
    cycleBill,
  ),
  loadingNotices,
);
export const companyBillDetail = loadsList(
  'CompanyBillDetail',
  endpoint<CompanyBillQuery & LinesQuery>(
    CommerceBackendJavaPath,
    `GET ${COMPANY_BILLS_PATH}/{id}/details.json`,
    { query: LINE_FIELDS },
  ).answers(page(cycleBillDetail)),
);
/** The goods of the bill line with this `id`. */
export const companyGoods = loadsList(
  'CompanyGoods',
  endpoint<OrgQuery & { id: Id } & Paging>(
    CommerceBackendJavaPath,
    `GET ${COMPANY_BILLS_PATH}/{id}/trading.json`,
    { query: PAGE_FIELDS },
  ).answers(page(shippedGoodsLine)),
);

/** Finds the credit account of a legal person. The answer has no `id` if there is no account. */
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
  endpoint<OwnerQuery>(VeloraFinanceAccountApiPath, 'GET /{org_code}/bills/{id}.json').answers(
    billAccount,
  ),
  loadingNotices,
);
export const ownerBills = loadsList(
  'OwnerBills',
  endpoint<OwnerQuery & Paging>(CommerceBackendJavaPath, `GET ${OWNER_BILLS_PATH}.json`, {
    query: PAGE_FIELDS,
  }).answers(page(cycleBill)),
);
export const ownerOverview = loadsRecord(
  'OwnerOverview',
  endpoint<OwnerBillQuery>(CommerceBackendJavaPath, `GET ${OWNER_BILLS_PATH}/{parent_id}`).answers(
    cycleBill,
  ),
  loadingNotices,
);
export const ownerBillDetail = loadsList(
  'OwnerBillDetail',
  endpoint<OwnerBillQuery & LinesQuery>(
    CommerceBackendJavaPath,
    `GET ${OWNER_BILLS_PATH}/{parent_id}/details.json`,
    { query: LINE_FIELDS },
  ).answers(page(cycleBillDetail)),
);

/** Loads the texts that describe a repayment. `line` is the id of its line on the company's bill. */
export const getCompanyRepaymentTexts = endpoint<OrgQuery & { line: Id }>(
  CommerceBackendJavaPath,
  `GET ${COMPANY_BILLS_PATH}/{line}/repayment`,
).answers(rows(repaymentText));
/** Like `getCompanyRepaymentTexts`, for a line on the bill of a legal person. */
export const getOwnerRepaymentTexts = endpoint<OwnerQuery & { line: Id }>(
  CommerceBackendJavaPath,
  `GET ${OWNER_BILLS_PATH}/{line}/repayment`,
).answers(rows(repaymentText));

/** Asks the bank for the latest transfers to the credit account with this `id`. */
export const syncBank = saves(
  'syncBank',
  endpoint<{ id: Id }>(
    VeloraFinanceAccountApiPath,
    'PUT /dwm/active_pay_backs/active_payment/{id}',
  ),
  {
    running: '加载中...',
    failure: '同步失败',
    reloads: [ownerBillDetail, ownerOverview],
    // The screens behind show the debt too. After a failure, each of these loads could show an alert of its own.
    *onSuccess(): SagaSteps {
      for (const loads of [ownerBills, ownerAccount, companyAccounts]) yield* reloadIfLoaded(loads);
    },
  },
);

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
