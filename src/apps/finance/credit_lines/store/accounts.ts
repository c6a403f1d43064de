import {
  CREDIT_ACCOUNTS_PATH,
  getCreditAccounts,
  getQuotaSummary,
  type OrgQuery,
  type QuotaManagementAccount,
} from '#apps/finance/quotas.ts';
import { FinanceAccountApiPath, VeloraFinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { noop } from '#shell/common/noop.ts';
import type { Paging } from '#shell/common/page.ts';
import { loadingNotices } from '#shell/services/alert_load_failed.ts';
import { asRequestError } from '#shell/services/http.ts';
import { Toast } from '#shell/services/toast.ts';
import {
  type Answer,
  asReceived,
  figure,
  type Id,
  isSameId,
  page,
  record,
  required,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { saves } from '#store/saves.ts';
import { on } from '#store/slices.ts';

// Amounts are in fen.

const getBalance = endpoint<OrgQuery>(
  FinanceAccountApiPath,
  'GET /corvan/service_fee_accounts/balance/retailer/{org_code}',
).answers(record({ balance: required(figure) }));

/**
 * The retailer's quota. `arrears_amount` is the balance of its platform account, which is negative while the retailer
 * owes money.
 */
export const quotaSummary = loadsRecord(
  'Home',
  async (org: OrgQuery) => {
    const summary = await getQuotaSummary(org);
    // The quota is shown even if the balance fails to load.
    const platformAccount = await getBalance(org).catch(noop);
    return { ...summary, arrears_amount: platformAccount?.balance };
  },
  loadingNotices,
);

/** Loads the credit accounts. For a retailer without a distributor, the back-end's technical message is replaced. */
async function loadCreditAccounts(org: OrgQuery) {
  try {
    return await getCreditAccounts(org);
  } catch (cause) {
    const error = asRequestError(cause);
    throw error.message.startsWith('No content to map')
      ? { ...error, message: '当前客户的经销商未配置' }
      : error;
  }
}

interface CreditStateQuery extends OrgQuery {
  owner_name: string;
  callbackFn?: (state: object) => void;
}
/** Asks whether a bank would lend to a legal person, and saves nothing. No screen asks so far. */
export const loadCreditState = saves(
  'loadCreditState',
  endpoint<CreditStateQuery>(
    VeloraFinanceAccountApiPath,
    `GET ${CREDIT_ACCOUNTS_PATH}/dwm_pre_credit.json`,
    { query: ['org_code', 'owner_name'] },
  ).answers(asReceived<object>()),
  {
    running: '信息加载中...',
    showError: (message) => Toast.info(message, 1),
    onSuccess: (answer, { callbackFn }) => callbackFn?.(answer),
  },
);

/** The credit accounts of the legal persons, and the progress and result of the last `loadCreditState`. */
export const creditAccounts = loadsRecord('Manage', loadCreditAccounts, {
  empty: [],
  initialFields: {
    // `creating` is true while `loadCreditState` runs, and `created` once it has ended, even with a failure.
    creating: false,
    created: false,
    // Stays null: `saveError` holds the error.
    createError: null,
    saveError: undefined as string | undefined,
    loadCreditStateResult: {},
  },
  handlers: [
    on(loadCreditState.actions.loadCreditState, () => ({
      creating: true,
      created: false,
    })),
    on(loadCreditState.actions.loadCreditStateDone, (_, { result }) => ({
      creating: false,
      created: true,
      loadCreditStateResult: result,
    })),
    on(loadCreditState.actions.loadCreditStateFail, (_, { error }) => ({
      creating: false,
      created: true,
      saveError: error,
    })),
  ],
});

/** Whether the legal person of an account has applied for credit. */
export const hasApplied = ({ apply_state }: QuotaManagementAccount) => apply_state !== '0';

/** One credit account of the retailer with the code `ownerCode`. No screen shows it so far. */
export const account = loadsRecord(
  'Account',
  async ({ ownerCode, id }: { ownerCode: string; id: Id }) => {
    const accounts = await getCreditAccounts({ org_code: ownerCode });
    const match = accounts.find((row) => isSameId(row.business_credit_account_id, id));
    if (!match) throw { message: '没有查询到该额度账户' };
    return match;
  },
);

const quotaChange = record({
  funder_name: text,
  cust_name: text,
  shops: rows(text),
  /** "1" if the person applied for a quota, otherwise the quota was adjusted. */
  use_type: text,
  before_amount: withDefault(figure, 0),
  after_amount: withDefault(figure, 0),
  approve_time: text,
});
export type QuotaChange = Answer<typeof quotaChange>;
export const quotaChanges = loadsList(
  'History',
  endpoint<OrgQuery & Paging>(
    VeloraFinanceAccountApiPath,
    `GET ${CREDIT_ACCOUNTS_PATH}/quota_change_history.json`,
    { query: ['page', 'limit'] },
  ).answers(page(quotaChange)),
  { pageSize: 10 },
);
