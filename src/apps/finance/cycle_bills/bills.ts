import { CommerceBackendJavaPath, VeloraFinanceAccountApiPath } from '#shell/common/api_paths.ts';
import type { Page, Paging } from '#shell/common/page.ts';
import type { StorePart } from '#store/create_store.ts';
import { countedEndpoint, endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord, saves } from '#store/loads.ts';
import type { BillAccount, CycleBill, CycleBillDetail, Id, ShippedGoodsLine } from './records';

interface OfOrg {
  org_code: string;
}
/** Of a legal person, `id` is the credit account. */
interface One extends OfOrg {
  id: Id;
}
interface OneBill extends One {
  parent_id: Id;
}
interface Plan {
  plan_id?: Id;
}
type Repayments = { repay_description?: string }[];

const PAGE = ['page', 'limit'];
const ofPlan = ({ plan_id, page, limit }: Plan & Paging) => ({
  plan_id: plan_id || undefined,
  page,
  limit,
});

const billPath = '/api/retailers/{org_code}/retailer_cycle_bills';
const personPath = `${billPath}/{id}/person_bills`;

/** The bill whose lines were asked for by an action. */
const keepBill = (_: object, { overviewData }: { overviewData: CycleBill }) =>
  ({ overviewData }) as object;

const accountList = countedEndpoint<OfOrg, { records: BillAccount[] }>(
  VeloraFinanceAccountApiPath,
  'GET /{org_code}/bills.json',
  { query: () => ({ page: 1, limit: 20 }), needs: ['records'] },
);

/** The company's account, and those of its legal persons. */
export const companyAccount = loadsRecord(
  'CompanyAccount',
  async (org: OfOrg) => (await accountList(org)).records,
  { empty: [] },
);
export const companyBills = loadsList(
  'CompanyBills',
  countedEndpoint<OfOrg & Paging, Page<CycleBill>>(
    CommerceBackendJavaPath,
    `GET ${billPath}.json`,
    {
      query: PAGE,
    },
  ),
);
export const companyOverview = loadsRecord(
  'CompanyOverview',
  countedEndpoint<One, CycleBill>(CommerceBackendJavaPath, `GET ${billPath}/{id}`, {
    needs: ['id', 'bill_month'],
  }),
);
export const companyBillDetail = loadsList(
  'CompanyBillDetail',
  countedEndpoint<One & Plan & Paging, Page<CycleBillDetail>>(
    CommerceBackendJavaPath,
    `GET ${billPath}/{id}/details.json`,
    { query: ofPlan },
  ),
  { handlers: { SET_COMPANY_OVERVIEW_DATA: keepBill } },
);
/** What was shipped within one line of a bill. */
export const companyGoods = loadsList(
  'CompanyGoods',
  countedEndpoint<One & Paging, Page<ShippedGoodsLine>>(
    CommerceBackendJavaPath,
    `GET ${billPath}/{id}/trading.json`,
    { query: PAGE },
  ),
);

/** The credit account of a legal person; without an `id` there is none. */
export const ownerLookup = loadsRecord(
  'OwnerLookup',
  endpoint<OfOrg & { owner_name: string; phone: string }, { id?: Id } | null>(
    VeloraFinanceAccountApiPath,
    'GET /{org_code}',
    { query: ['owner_name', 'phone'] },
  ),
);
export const ownerAccount = loadsRecord(
  'OwnerAccount',
  countedEndpoint<One, BillAccount>(
    VeloraFinanceAccountApiPath,
    'GET /{org_code}/bills/{id}.json',
    {
      needs: ['owner_name'],
    },
  ),
);
export const ownerBills = loadsList(
  'OwnerBills',
  countedEndpoint<One & Paging, Page<CycleBill>>(
    CommerceBackendJavaPath,
    `GET ${personPath}.json`,
    {
      query: PAGE,
    },
  ),
);
export const ownerOverview = loadsRecord(
  'OwnerOverview',
  countedEndpoint<OneBill, CycleBill>(CommerceBackendJavaPath, `GET ${personPath}/{parent_id}`, {
    needs: ['id', 'bill_month'],
  }),
);
export const ownerBillDetail = loadsList(
  'OwnerBillDetail',
  countedEndpoint<OneBill & Plan & Paging, Page<CycleBillDetail>>(
    CommerceBackendJavaPath,
    `GET ${personPath}/{parent_id}/details.json`,
    { query: ofPlan },
  ),
  { handlers: { SET_OWNER_OVERVIEW_DATA: keepBill } },
);

/** What stands behind a line that was repaid. */
export const getCompanyRepayments = endpoint<OfOrg & { line: Id }, Repayments>(
  CommerceBackendJavaPath,
  `GET ${billPath}/{line}/repayment`,
  { needs: 'list' },
);
export const getOwnerRepayments = endpoint<One & { line: Id }, Repayments>(
  CommerceBackendJavaPath,
  `GET ${personPath}/{line}/repayment`,
  { needs: 'list' },
);

/** Asks the bank for the latest transfers. */
export const syncBank = saves(
  'syncBank',
  endpoint<{ id: Id }>(
    VeloraFinanceAccountApiPath,
    'PUT /dwm/active_pay_backs/active_payment/{id}',
    { body: () => ({}) },
  ),
  { running: '正在同步...', failure: '同步失败', renews: [ownerBillDetail, ownerOverview] },
);

/** Each mini app that shows bills has a store of its own. */
export const CycleBillStore: StorePart = {
  parts: [
    companyAccount,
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
