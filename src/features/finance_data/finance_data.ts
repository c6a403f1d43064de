import { VeloraFinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { actionGroup, fields, named, whole } from '#store/actions.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { requestWorkers } from '#store/requests.ts';
import { recordSlice } from '#store/slices.ts';

interface MonthQuery {
  /** `month` is the month's start: "2024-05-01 00:00:00". */
  params: { org_code?: string; month: string };
}

/** Credit of the retailer's legal persons in one month; amounts are in fen. */
export interface FinanceMonthData {
  /** Sums over the legal persons. */
  quota?: { credit_quota: number };
  quota_list?: {
    name: string;
    credit_quota: number;
    upgrade_quota: number;
    use_quota: number;
  }[];
  use_quota_list?: {
    name: string;
    order_count: number;
    upgrade_use_quota: number;
    loan_amount: number;
  }[];
}

export const FinanceDataActions = actionGroup({
  loadHome: named('LOAD_FINANCE_HOME', whole<MonthQuery>()),
  loadHomeDone: named('LOAD_FINANCE_HOME_DONE', fields('result')),
  loadHomeFail: named('LOAD_FINANCE_HOME_FAIL', fields('error')),
  refreshHome: named('REFRESH_FINANCE_HOME', whole<MonthQuery>()),
  refreshHomeDone: named('REFRESH_FINANCE_HOME_DONE', fields('result')),
});

export const PayExplainActions = actionGroup({
  loadPayExplain: named('LOAD_PAYEXPLAIN', fields('org_code')),
  loadPayExplainDone: named('LOAD_PAYEXPLAIN_DONE', fields('result')),
  loadPayExplainFail: named('LOAD_PAYEXPLAIN_FAIL', fields('error')),
  refreshPayExplain: named('REFRESH_PAYEXPLAIN', fields('org_code')),
  refreshPayExplainDone: named('REFRESH_PAYEXPLAIN_DONE', fields('result')),
  // Submits a payment record; the worker calls `callbackFn` when it is saved.
  create: fields('org_code', 'params', 'callbackFn'),
  createDone: fields('result'),
  createFail: fields('error'),
});

export const PayRecordsActions = actionGroup({
  loadPayRecords: named('LOAD_PAYRECORDS', fields('org_code', 'id_card_no', 'operator')),
  loadPayRecordsDone: named('LOAD_PAYRECORDS_DONE', fields('records', 'total')),
  loadPayRecordsFail: named('LOAD_PAYRECORDS_FAIL', fields('error')),
  refreshPayRecords: named('REFRESH_PAYRECORDS', fields('org_code', 'id_card_no', 'operator')),
  refreshPayRecordsDone: named('REFRESH_PAYRECORDS_DONE', fields('records', 'total')),
  loadMorePayRecords: named(
    'LOAD_MORE_PAYRECORDS',
    fields('org_code', 'page', 'id_card_no', 'operator'),
  ),
  loadMorePayRecordsDone: named('LOAD_MORE_PAYRECORDS_DONE', fields('records', 'total')),
});

export const OwnersActions = actionGroup({
  loadOwners: fields('org_code', 'keywords'),
  loadOwnersDone: fields('records', 'total', 'keywords'),
  loadOwnersFail: fields('error'),
  refreshOwners: fields('org_code', 'keywords'),
  refreshOwnersDone: fields('records', 'total', 'keywords'),
  loadMoreOwners: fields('org_code', 'page', 'keywords'),
  loadMoreOwnersDone: fields('records', 'total', 'keywords'),
});

export const CreatorsActions = actionGroup({
  loadCreators: fields('org_code', 'keywords'),
  loadCreatorsDone: fields('records', 'total', 'keywords'),
  loadCreatorsFail: fields('error'),
  refreshCreators: fields('org_code', 'keywords'),
  refreshCreatorsDone: fields('records', 'total', 'keywords'),
  loadMoreCreators: fields('org_code', 'page', 'keywords'),
  loadMoreCreatorsDone: fields('records', 'total', 'keywords'),
});

export const FinanceActions = {
  FinanceDataActions,
  PayExplainActions,
  PayRecordsActions,
  OwnersActions,
  CreatorsActions,
};

export const FinanceMonthApi = {
  get: endpoint<MonthQuery, FinanceMonthData>(
    VeloraFinanceAccountApiPath,
    'GET /financial_data/month.json',
    { query: ({ params }: MonthQuery) => params, needs: [] },
  ),
};

export const { load: watchLoadFinanceData, refresh: watchRefreshFinanceData } = requestWorkers(
  FinanceDataActions,
  'Home',
  { call: FinanceMonthApi.get },
);

export const financeData = recordSlice<typeof FinanceDataActions, FinanceMonthData>(
  FinanceDataActions,
  'Home',
);

export const financeDataPart: StorePart = {
  reducers: { financeData },
  listeners: [watchLoadFinanceData, watchRefreshFinanceData],
};
