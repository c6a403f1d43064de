import { VeloraFinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { actionGroup, fields, named, whole } from '#store/actions.ts';
import { countedEndpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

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

export const FinanceMonthApi = {
  get: countedEndpoint<MonthQuery, FinanceMonthData>(
    VeloraFinanceAccountApiPath,
    'GET /financial_data/month.json',
    { query: ({ params }: MonthQuery) => params, needs: [] },
  ),
};

export const financeData = loadsRecord(FinanceDataActions, 'Home', FinanceMonthApi.get, {
  as: 'financeData',
});
