import { CREDIT_ACCOUNTS_PATH, type OrgQuery } from '#apps/finance/quotas.ts';
import { VeloraFinanceAccountApiPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import type { RequestError } from '#shell/services/http.ts';
import {
  type Answer,
  figure,
  type Id,
  id,
  page,
  record,
  required,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

// Amounts are in fen.

/** The amounts that one legal person has borrowed and repaid. */
const creditUsedSummary = record({
  financial_credit_account_id: required(id),
  person_name: text,
  /** The current loans. */
  total_purchasing_amount: withDefault(figure, 0),
  /** All loans so far. */
  total_purchase_amount: withDefault(figure, 0),
  total_repay_amount: withDefault(figure, 0),
  total_margin_in_debt_amount: withDefault(figure, 0),
});
export type CreditUsedSummary = Answer<typeof creditUsedSummary>;
export const personTotals = loadsRecord(
  'OwnerUsed',
  endpoint<OrgQuery>(
    VeloraFinanceAccountApiPath,
    `GET ${CREDIT_ACCOUNTS_PATH}/credit_amount_used_summary`,
  ).answers(rows(creditUsedSummary)),
  { empty: [] },
);

/** The months that the flows can be filtered by, as "2024-05" or "2024年05月". */
export const flowMonths = loadsRecord(
  'Month',
  endpoint<OrgQuery>(
    VeloraFinanceAccountApiPath,
    `GET ${CREDIT_ACCOUNTS_PATH}/credit_account_approve_time`,
  ).answers(rows(text)),
  { empty: [] },
);

/** A loan, a repayment or another movement of a credit account. */
const creditFlow = record({
  properties: record({ title: text }),
  /** Positive for a loan. NaN if missing, which is shown as "-". */
  amount: withDefault(figure, Number.NaN),
  trade_at: text,
  /** Id of the loan, if the flow belongs to a loan. */
  csn: id,
});
export interface CreditFlow extends Answer<typeof creditFlow> {
  /** Id of the credit account, which the back-end leaves out. */
  account: Id;
}

export interface FlowFilter {
  financial_credit_account_id: Id;
  /** "PURCHASING_BUSINESS", "MARGIN_BUSINESS" or "" for all. */
  business_type: string;
  /** "LOAN", "REPAY" or "" for all. */
  operate_type: string;
  /** Days, as "2024-05-01". */
  begin_date?: string;
  end_date?: string;
}

type FlowQuery = OrgQuery & FlowFilter & Paging;

const getFlows = endpoint<FlowQuery>(
  VeloraFinanceAccountApiPath,
  `GET ${CREDIT_ACCOUNTS_PATH}/flows.json`,
  {
    query: ({ org_code, page, limit, ...filter }: FlowQuery) => ({
      ...filter,
      owner_code: org_code,
      page,
      limit,
      'sort[trade_at]': 'desc',
    }),
  },
).answers(page(creditFlow));
async function queryFlows(query: FlowQuery) {
  const { records, total } = await getFlows(query);
  const account = query.financial_credit_account_id;
  return { records: records.map((flow): CreditFlow => ({ ...flow, account })), total };
}
const options = {
  pageSize: 10,
  // Keeps the whole error: for the code 302, the screen offers a way back in place of a retry.
  fail: (error: RequestError) => error,
};
export const accountFlows = loadsList('AccountDetailsAll', queryFlows, options);

// No screen uses these two. They load the same as `accountFlows`.
export const repaymentFlows = loadsList('AccountDetailsBack', queryFlows, options);
export const usageFlows = loadsList('AccountDetailsUse', queryFlows, options);
