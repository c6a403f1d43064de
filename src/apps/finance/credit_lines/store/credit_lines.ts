import { getQuotas, getSummary, type Id, type OfOrg } from '#apps/finance/quotas.ts';
import { creditOwnersPart } from '#features/credit_owners/credit_owners.ts';
import { FinanceAccountApiPath, VeloraFinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { noop } from '#shell/common/noop.ts';
import type { Page, Paging } from '#shell/common/page.ts';
import { asRequestError, type RequestError } from '#shell/services/http.ts';
import { Toast } from '#shell/services/toast.ts';
import type { StorePart } from '#store/create_store.ts';
import { countedEndpoint, endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord, saves } from '#store/loads.ts';

// Amounts are in fen.

const ACCOUNTS = '/retailers/{org_code}/credit_accounts';
const PAGE = ['page', 'limit'];
const pageSize = 10;

const getBalance = countedEndpoint<OfOrg, { balance: number }>(
  FinanceAccountApiPath,
  'GET /corvan/service_fee_accounts/balance/retailer/{org_code}',
  { needs: ['balance'] },
);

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
  endpoint<CreditStateQuery, object>(
    VeloraFinanceAccountApiPath,
    `GET ${ACCOUNTS}/dwm_pre_credit.json`,
    { query: ['org_code', 'owner_name'], needs: [] },
  ),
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
    const found = accounts.find((one) => String(one.business_credit_account_id) === String(id));
    if (!found) throw { message: '没有查询到该额度账户' };
    return found;
  },
);

/** What one legal person has borrowed and repaid so far. */
export interface CreditUsedSummary {
  financial_credit_account_id: Id;
  person_name: string;
  total_purchasing_amount?: number;
  total_purchase_amount?: number;
  total_repay_amount?: number;
  total_margin_in_debt_amount?: number;
}
export const ownerUsed = loadsRecord(
  'OwnerUsed',
  countedEndpoint<OfOrg, CreditUsedSummary[]>(
    VeloraFinanceAccountApiPath,
    `GET ${ACCOUNTS}/credit_amount_used_summary`,
    { needs: 'list' },
  ),
  { empty: [] },
);

/** The months that flows can be looked up for. */
export const month = loadsRecord(
  'Month',
  endpoint<OfOrg, string[]>(
    VeloraFinanceAccountApiPath,
    `GET ${ACCOUNTS}/credit_account_approve_time`,
    { needs: 'list' },
  ),
  { empty: [] },
);

export interface CreditFlow {
  properties?: { title?: string } | null;
  amount: number;
  trade_at: string;
  /** Of a loan. */
  csn?: Id;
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

const accountOrder = countedEndpoint<FlowQuery, Page<Omit<CreditFlow, 'account'>>>(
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
    needs: ['records'],
  },
);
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
  account_id: Id;
}

export interface CreditLoan {
  id: Id;
  effect_date: string;
  amount: number;
  paid_amount?: number;
  /** Repaid, and not yet settled by the bank. */
  wait_repay_amount?: number;
  updated_at?: string;
  bank_loan_no?: string;
  bank_name?: string;
}

const queryLoans = (state: 'unsettled' | 'settled') =>
  countedEndpoint<OfAccount & Paging, Page<CreditLoan>>(
    VeloraFinanceAccountApiPath,
    `GET ${ACCOUNTS}/{account_id}/loans.json`,
    { query: ({ page, limit }) => ({ page, limit, state }) },
  );
export const amount = loadsList('Amount', queryLoans('unsettled'), { pageSize });
export const historyOrder = loadsList('HistoryOrder', queryLoans('settled'), { pageSize });
/** The loans that an account's used amount consists of. */
export const amountUsedDetailed = loadsList('AmountUsedDetailed', queryLoans('unsettled'), {
  pageSize,
});

export interface LoanContract {
  scene_type: string;
  scene_type_cn: string;
  url?: string;
}

export interface BorrowDetail {
  amount?: number;
  borrower_name?: string;
  bank_name?: string;
  funder_code?: string;
  flows?: { after_state?: string; content?: string; created_at?: string }[];
  contracts?: LoanContract[];
}
export const borrowDetails = loadsRecord(
  'BorrowDetails',
  countedEndpoint<OfOrg & { financial_account_id: Id; csn: Id }, BorrowDetail>(
    VeloraFinanceAccountApiPath,
    'GET /retailers/{org_code}/transactions/{financial_account_id}/detail/{csn}.json',
    { needs: ['amount'] },
  ),
);

export interface CreditDeposit {
  id: Id;
  pay_time: string;
  amount: number;
  /** "draft" while the bank holds it. */
  state?: string;
  refund_time?: string | null;
  // Vouchers.
  pay_url?: string | null;
  refund_url?: string | null;
}
export const depositPaid = loadsList(
  'DepositPaid',
  countedEndpoint<OfAccount & Paging, Page<CreditDeposit>>(
    VeloraFinanceAccountApiPath,
    `GET ${ACCOUNTS}/{account_id}/deposits`,
    { query: PAGE },
  ),
  { pageSize },
);

export interface QuotaChange {
  funder_name?: string;
  cust_name?: string;
  shops?: string[];
  /** 1 for an application, else the bank has adjusted it. */
  use_type?: Id;
  before_amount?: number;
  after_amount?: number;
  approve_time?: string;
}
export const history = loadsList(
  'History',
  countedEndpoint<OfOrg & Paging, Page<QuotaChange>>(
    VeloraFinanceAccountApiPath,
    `GET ${ACCOUNTS}/quota_change_history.json`,
    { query: PAGE },
  ),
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
