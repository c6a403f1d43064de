import { CREDIT_ACCOUNTS_PATH, type OrgQuery } from '#apps/finance/quotas.ts';
import { VeloraFinanceAccountApiPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import {
  type Answer,
  figure,
  type Id,
  id,
  page,
  record,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

// Amounts are in fen.

interface AccountQuery extends OrgQuery {
  /** Id of the credit account. */
  account_id?: Id;
}

const creditLoan = record({
  id,
  effect_date: text,
  /** NaN if missing. The remaining amount is then NaN too, and NaN is shown as "-". */
  amount: withDefault(figure, Number.NaN),
  paid_amount: withDefault(figure, 0),
  /** Repaid, but not yet settled by the bank. */
  wait_repay_amount: withDefault(figure, 0),
  updated_at: text,
  bank_loan_no: text,
  bank_name: text,
});
export type CreditLoan = Answer<typeof creditLoan>;

const queryLoans = (state: 'unsettled' | 'settled') =>
  endpoint<AccountQuery & Paging>(
    VeloraFinanceAccountApiPath,
    `GET ${CREDIT_ACCOUNTS_PATH}/{account_id}/loans.json`,
    { query: ({ page, limit }) => ({ page, limit, state }) },
  ).answers(page(creditLoan));
export const unsettledLoans = loadsList('Amount', queryLoans('unsettled'), { pageSize: 10 });
export const settledLoans = loadsList('HistoryOrder', queryLoans('settled'), { pageSize: 10 });
/** The unsettled loans in a second slice, which no screen uses. */
export const amountUsedDetailed = loadsList('AmountUsedDetailed', queryLoans('unsettled'), {
  pageSize: 10,
});

const loanContract = record({ scene_type: text, scene_type_cn: text, url: text });
export type LoanContract = Answer<typeof loanContract>;

const borrowDetail = record({
  amount: withDefault(figure, 0),
  borrower_name: text,
  bank_name: text,
  funder_code: text,
  /** The steps of the loan. `after_state` is "FAIL" after a failed step. */
  flows: rows(record({ after_state: text, content: text, created_at: text })),
  /** Undefined if the back-end sends no list of contracts. */
  contracts: withDefault(rows(loanContract), undefined),
});
export type BorrowDetail = Answer<typeof borrowDetail>;
export const loanDetail = loadsRecord(
  'BorrowDetails',
  endpoint<OrgQuery & { financial_account_id: Id; csn: Id }>(
    VeloraFinanceAccountApiPath,
    'GET /retailers/{org_code}/transactions/{financial_account_id}/detail/{csn}.json',
  ).answers(borrowDetail),
);

const creditDeposit = record({
  id,
  pay_time: text,
  amount: figure,
  /** "draft" while the bank holds the deposit. */
  state: text,
  refund_time: text,
  // Addresses of the vouchers for the payment and the refund.
  pay_url: text,
  refund_url: text,
});
export type CreditDeposit = Answer<typeof creditDeposit>;
export const paidDeposits = loadsList(
  'DepositPaid',
  endpoint<AccountQuery & Paging>(
    VeloraFinanceAccountApiPath,
    `GET ${CREDIT_ACCOUNTS_PATH}/{account_id}/deposits`,
    { query: ['page', 'limit'] },
  ).answers(page(creditDeposit)),
  { pageSize: 10 },
);
