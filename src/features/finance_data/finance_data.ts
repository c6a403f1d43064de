import { VeloraFinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { actionGroup, allFields, fields, withType } from '#store/actions.ts';
import { type Answer, figure, record, rows, text, withDefault } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

interface MonthQuery {
  /** `month` is the month's start: "2024-05-01 00:00:00". */
  params: { org_code?: string; month: string };
}

/** Credit of the retailer's legal persons in one month; amounts are in fen. */
const financeMonth = record({
  /** Sums over the legal persons. */
  quota: record({ credit_quota: withDefault(figure, 0) }),
  quota_list: rows(
    record({
      name: text,
      credit_quota: withDefault(figure, 0),
      /** By how much the credit line was raised in the month. */
      upgrade_quota: withDefault(figure, 0),
      /** The used part of the credit line. */
      use_quota: withDefault(figure, 0),
    }),
  ),
  use_quota_list: rows(
    record({
      name: text,
      order_count: withDefault(figure, 0),
      /** The credit that was used in the month. */
      upgrade_use_quota: withDefault(figure, 0),
      /** The current loans. */
      loan_amount: withDefault(figure, 0),
    }),
  ),
});
export type FinanceMonthData = Answer<typeof financeMonth>;

export const FinanceDataActions = actionGroup({
  loadHome: withType('LOAD_FINANCE_HOME', allFields<MonthQuery>()),
  loadHomeDone: withType('LOAD_FINANCE_HOME_DONE', fields('result')),
  loadHomeFail: withType('LOAD_FINANCE_HOME_FAIL', fields('error')),
  refreshHome: withType('REFRESH_FINANCE_HOME', allFields<MonthQuery>()),
  refreshHomeDone: withType('REFRESH_FINANCE_HOME_DONE', fields('result')),
});

export const FinanceMonthApi = {
  get: endpoint<MonthQuery>(VeloraFinanceAccountApiPath, 'GET /financial_data/month.json', {
    query: ({ params }: MonthQuery) => params,
  }).answers(financeMonth),
};

export const financeData = loadsRecord(FinanceDataActions, 'Home', FinanceMonthApi.get, {
  sliceName: 'financeData',
  keepOnLoad: true,
});
