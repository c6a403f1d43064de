import { FinanceAccountApiPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import {
  type Answer,
  figure,
  flag,
  id,
  page,
  record,
  required,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

// Amounts are in fen.

/** The retailer or distributor that owns an account. */
export interface AccountOwner {
  code: string;
  role: 'retailer' | 'partner';
}

/** The account that the platform keeps for a retailer or a distributor. */
const serviceFeeAccount = record({
  id: required(id),
  balance: required(figure),
  /** Below 0 while the account is overdrawn. */
  available_amount: required(figure),
  lock_amount: withDefault(figure, 0),
  withdrawing_amount: withDefault(figure, 0),
});
export type ServiceFeeAccount = Answer<typeof serviceFeeAccount>;

const serviceFeeBill = record({
  /** "2024-05" */
  bill_month: text,
  total_deposit: withDefault(figure, 0),
  total_paid: withDefault(figure, 0),
  total_balance: withDefault(figure, 0),
  /** True for a placeholder, which isn't shown. */
  fake: flag,
});
export type ServiceFeeBill = Answer<typeof serviceFeeBill>;

const serviceFeeDetailLine = record({
  /** The operation behind the line, such as "DAILY_DEDUCT_SERVICE_FEE". */
  operate_type: text,
  /** NaN if missing, which is shown as "-". */
  amount: withDefault(figure, Number.NaN),
  /** The kind of the line: "deposit", "paid", "surplus" (unlocked) or "locked". */
  tab: text,
  memo: text,
  created_at: text,
  properties: record({ title: text, purchase_order_no: text, purchase_order_id: id }),
});
export type ServiceFeeDetailLine = Answer<typeof serviceFeeDetailLine>;

const serviceFeeMonthOverview = record({
  deposit_amount: withDefault(figure, 0),
  paid_amount: withDefault(figure, 0),
  balance: withDefault(figure, 0),
  /** The available part of the balance. */
  surplus_amount: withDefault(figure, 0),
  locked_amount: withDefault(figure, 0),
});
export type ServiceFeeMonthOverview = Answer<typeof serviceFeeMonthOverview>;

interface DetailQuery extends AccountOwner {
  /** The wanted values of `tab`, separated by commas: "deposit,paid". */
  operate_type: string;
  begin_date: string;
  end_date: string;
}

export const ACCOUNTS_PATH = '/corvan/service_fee_accounts';

export const getAccount = endpoint<AccountOwner>(
  FinanceAccountApiPath,
  `GET ${ACCOUNTS_PATH}/{code}/{role}/balance`,
).answers(serviceFeeAccount);

export const feeAccount = loadsRecord('Home', getAccount);
export const feeBills = loadsList(
  'Bill',
  endpoint<AccountOwner & Paging>(FinanceAccountApiPath, 'GET /corvan/service_fee_bills/list', {
    query: ({ code, role, page, limit }) => ({ code, type: role, page, limit }),
  }).answers(rows(serviceFeeBill)),
);
const queryDetails = endpoint<DetailQuery & Paging>(
  FinanceAccountApiPath,
  `GET ${ACCOUNTS_PATH}/paginate/details`,
  {
    query: ({ page, limit, code, role, ...query }) => ({
      page,
      limit,
      code,
      type: role,
      ...query,
      sort_rule: '0',
      'sort[id]': 'desc',
      'sort[updated_at]': 'desc',
    }),
  },
).answers(page(serviceFeeDetailLine));
export const statementLines = loadsList('Detail', queryDetails);
/** The totals of a month. `date` is the month, such as "2024-05". */
export const monthSums = loadsRecord(
  'Overview',
  endpoint<AccountOwner & { date: string }>(
    FinanceAccountApiPath,
    `GET ${ACCOUNTS_PATH}/{code}/{role}/balance_of_month`,
    { query: ['date'] },
  ).answers(serviceFeeMonthOverview),
);

/** Creates a recharge. `record({})` keeps all fields of the answer, which are passed on to the payment. */
export const createRecharge = endpoint<{ code: string; amount: number }>(
  FinanceAccountApiPath,
  'POST /corvan/service_fee_transfer_records/{code}/online',
  { body: ['amount'] },
).answers(record({}));

export const serviceFeesPart: StorePart = {
  parts: [feeAccount, feeBills, statementLines, monthSums],
};
