import { getQuotas, getSummary, type OfOrg } from '#apps/finance/quotas.ts';
import { creditOwnersPart } from '#features/credit_owners/credit_owners.ts';
import { FinanceAccountApiPath, VeloraFinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { noop } from '#shell/common/noop.ts';
import type { Paging } from '#shell/common/page.ts';
import { asRequestError, type RequestError } from '#shell/services/http.ts';
import { Toast } from '#shell/services/toast.ts';
import {
  type Answer,
  figure,
  type Id,
  id,
  isSameId,
  needed,
  or,
  page,
  record,
  rows,
  text,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { saves } from '#store/saves.ts';

// Amounts are in fen.

const ACCOUNTS = '/retailers/{org_code}/credit_accounts';
const PAGE = ['page', 'limit'] as const;
const pageSize = 10;

const getBalance = endpoint<OfOrg>(
  FinanceAccountApiPath,
  'GET /corvan/service_fee_accounts/balance/retailer/{org_code}',
).answers(record({ balance: needed(figure) }));

/** The quota of the retailer, and the balance of its account on the platform: below 0 it is in arrears. */
export const home = loadsRecord('Home', async (org: OfOrg) => {
  const summary = await getSummary(org);
  // The quotas show also while nobody can tell the balance.
  const account = await getBalance(org).catch(noop);
  return { ...summary, arrears_amount: account?.balance };
});

async function listQuotas(org: OfOrg) {
  try {
    return await getQuotas(org);
  } catch (cause) {
    const error = asRequestError(cause);
    throw error.message.startsWith('No content to map')
      ? { ...error, message: '当前客户的经销商未配置' }
      : error;
  }
}

interface CreditStateQuery extends OfOrg {
  owner_name: string;
  callbackFn?: (state: object) => void;
}
/** Whether a bank would lend to a legal person; whoever asks decides what is done with it. */
export const loadCreditState = saves(
  'loadCreditState',
  endpoint<CreditStateQuery>(VeloraFinanceAccountApiPath, `GET ${ACCOUNTS}/dwm_pre_credit.json`, {
    query: ['org_code', 'owner_name'],
  }).answers(record({})),
  {
    running: '信息加载中...',
    tell: (message) => Toast.info(message, 1),
    after: (answer, { callbackFn }) => callbackFn?.(answer),
  },
);

export const manage = loadsRecord('Manage', listQuotas, {
  empty: [],
  more: {
    creating: false,
    created: false,
    createError: null,
    saveError: undefined as string | undefined,
    loadCreditStateResult: {},
  },
  handlers: {
    LOAD_CREDIT_STATE: () => ({ creating: true, created: false, createError: null }),
    LOAD_CREDIT_STATE_DONE: (_, { result }) => ({
      creating: false,
      created: true,
      createError: null,
      loadCreditStateResult: result,
    }),
    LOAD_CREDIT_STATE_FAIL: (_, { error }) => ({
      creating: false,
      created: true,
      saveError: error,
    }),
  },
});

/** One credit account of the retailer. */
export const account = loadsRecord(
  'Account',
  async ({ ownerCode, id }: { ownerCode: string; id: Id }) => {
    const accounts = await getQuotas({ org_code: ownerCode });
    const found = accounts.find((one) => isSameId(one.business_credit_account_id, id));
    if (!found) throw { message: '没有查询到该额度账户' };
    return found;
  },
);

/** What one legal person has borrowed and repaid so far. */
const creditUsedSummary = record({
  financial_credit_account_id: needed(id),
  person_name: text,
  total_purchasing_amount: or(figure, 0),
  total_purchase_amount: or(figure, 0),
  total_repay_amount: or(figure, 0),
  total_margin_in_debt_amount: or(figure, 0),
});
export type CreditUsedSummary = Answer<typeof creditUsedSummary>;
export const ownerUsed = loadsRecord(
  'OwnerUsed',
  endpoint<OfOrg>(
    VeloraFinanceAccountApiPath,
    `GET ${ACCOUNTS}/credit_amount_used_summary`,
  ).answers(rows(creditUsedSummary)),
  { empty: [] },
);

/** The months that flows can be looked up for. */
export const month = loadsRecord(
  'Month',
  endpoint<OfOrg>(
    VeloraFinanceAccountApiPath,
    `GET ${ACCOUNTS}/credit_account_approve_time`,
  ).answers(rows(text)),
  { empty: [] },
);

const creditFlow = record({
  properties: record({ title: text }),
  amount: or(figure, Number.NaN),
  trade_at: text,
  /** Of a loan. */
  csn: id,
});
export interface CreditFlow extends Answer<typeof creditFlow> {
  /** The credit account that was asked for. */
  account: Id;
}

export interface FlowFilter {
  financial_credit_account_id: Id;
  /** "PURCHASING_BUSINESS", "MARGIN_BUSINESS" or all. */
  business_type: string;
  /** "LOAN", "REPAY" or all. */
  operate_type: string;
  /** Days, as "2024-05-01". */
  begin_date?: string;
  end_date?: string;
}

type FlowQuery = OfOrg & FlowFilter & Paging;

const accountOrder = endpoint<FlowQuery>(
  VeloraFinanceAccountApiPath,
  `GET ${ACCOUNTS}/flows.json`,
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
async function queryFlows(asked: FlowQuery) {
  const { records, total } = await accountOrder(asked);
  const account = asked.financial_credit_account_id;
  return { records: records.map((flow): CreditFlow => ({ ...flow, account })), total };
}
// The failure whole: of one that was sent elsewhere the screen offers only the way back.
const flows = { pageSize, fail: (error: RequestError) => error };
export const accountDetailsAll = loadsList('AccountDetailsAll', queryFlows, flows);
/** The same beside each other: what was repaid, and what was used. */
export const accountDetailsBack = loadsList('AccountDetailsBack', queryFlows, flows);
export const accountDetailsUse = loadsList('AccountDetailsUse', queryFlows, flows);

/** `account_id` is the credit account. */
interface OfAccount extends OfOrg {
  account_id?: Id;
}

const creditLoan = record({
  effect_date: text,
  /** Unknown, what is left of it is unknown too. */
  amount: or(figure, Number.NaN),
  paid_amount: or(figure, 0),
  /** Repaid, and not yet settled by the bank. */
  wait_repay_amount: or(figure, 0),
  updated_at: text,
  bank_loan_no: text,
  bank_name: text,
});
export type CreditLoan = Answer<typeof creditLoan>;

const queryLoans = (state: 'unsettled' | 'settled') =>
  endpoint<OfAccount & Paging>(
    VeloraFinanceAccountApiPath,
    `GET ${ACCOUNTS}/{account_id}/loans.json`,
    { query: ({ page, limit }) => ({ page, limit, state }) },
  ).answers(page(creditLoan));
/** Every repayment may settle some. */
const unsettled = {
  pageSize,
  idOf: ({ bank_loan_no }: CreditLoan) => bank_loan_no,
};
export const amount = loadsList('Amount', queryLoans('unsettled'), unsettled);
export const historyOrder = loadsList('HistoryOrder', queryLoans('settled'), { pageSize });
/** The loans that an account's used amount consists of. */
export const amountUsedDetailed = loadsList(
  'AmountUsedDetailed',
  queryLoans('unsettled'),
  unsettled,
);

const loanContract = record({ scene_type: text, scene_type_cn: text, url: text });
export type LoanContract = Answer<typeof loanContract>;

const borrowDetail = record({
  amount: needed(figure),
  borrower_name: text,
  bank_name: text,
  funder_code: text,
  flows: rows(record({ after_state: text, content: text, created_at: text })),
  contracts: or(rows(loanContract), undefined),
});
export type BorrowDetail = Answer<typeof borrowDetail>;
export const borrowDetails = loadsRecord(
  'BorrowDetails',
  endpoint<OfOrg & { financial_account_id: Id; csn: Id }>(
    VeloraFinanceAccountApiPath,
    'GET /retailers/{org_code}/transactions/{financial_account_id}/detail/{csn}.json',
  ).answers(borrowDetail),
);

const creditDeposit = record({
  pay_time: text,
  amount: figure,
  /** "draft" while the bank holds it. */
  state: text,
  refund_time: text,
  // Vouchers.
  pay_url: text,
  refund_url: text,
});
export type CreditDeposit = Answer<typeof creditDeposit>;
export const depositPaid = loadsList(
  'DepositPaid',
  endpoint<OfAccount & Paging>(
    VeloraFinanceAccountApiPath,
    `GET ${ACCOUNTS}/{account_id}/deposits`,
    { query: PAGE },
  ).answers(page(creditDeposit)),
  { pageSize },
);

const quotaChange = record({
  funder_name: text,
  cust_name: text,
  shops: rows(text),
  /** 1 for an application, else the bank has adjusted it. */
  use_type: text,
  before_amount: or(figure, 0),
  after_amount: or(figure, 0),
  approve_time: text,
});
export type QuotaChange = Answer<typeof quotaChange>;
export const history = loadsList(
  'History',
  endpoint<OfOrg & Paging>(
    VeloraFinanceAccountApiPath,
    `GET ${ACCOUNTS}/quota_change_history.json`,
    { query: PAGE },
  ).answers(page(quotaChange)),
  { pageSize },
);

export const creditLinesPart: StorePart = {
  parts: [
    home,
    manage,
    loadCreditState,
    account,
    ownerUsed,
    month,
    accountDetailsAll,
    accountDetailsBack,
    accountDetailsUse,
    amount,
    historyOrder,
    amountUsedDetailed,
    borrowDetails,
    depositPaid,
    history,
    creditOwnersPart,
  ],
};
