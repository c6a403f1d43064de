import dayjs from 'dayjs';
import { FinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { noop } from '#shell/common/noop.ts';
import type { Paging } from '#shell/common/page.ts';
import {
  type Answer,
  figure,
  flag,
  id,
  needed,
  or,
  page,
  record,
  rows,
  text,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { journal } from '#store/journal.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { CLOCKS, LONGEST_BOOKING } from '#store/old_once.ts';

// Amounts are in fen.

/** Whose account it is: retailers and distributors are known by their codes. */
export interface AccountOwner {
  code: string;
  role: 'retailer' | 'partner';
}

/** What the platform keeps for a retailer. */
const serviceFeeAccount = record({
  id: needed(id),
  balance: needed(figure),
  /** Below 0 the retailer owes it. */
  available_amount: needed(figure),
  lock_amount: or(figure, 0),
  withdrawing_amount: or(figure, 0),
});
export type ServiceFeeAccount = Answer<typeof serviceFeeAccount>;

const serviceFeeBill = record({
  /** "2024-05" */
  bill_month: text,
  total_deposit: or(figure, 0),
  total_paid: or(figure, 0),
  total_balance: or(figure, 0),
  /** Stands for none. */
  fake: flag,
});
export type ServiceFeeBill = Answer<typeof serviceFeeBill>;

const serviceFeeDetailLine = record({
  operate_type: text,
  amount: or(figure, Number.NaN),
  tab: text,
  memo: text,
  created_at: text,
  properties: record({ title: text, purchase_order_no: text, purchase_order_id: id }),
});
export type ServiceFeeDetailLine = Answer<typeof serviceFeeDetailLine>;

const serviceFeeMonthOverview = record({
  deposit_amount: or(figure, 0),
  paid_amount: or(figure, 0),
  balance: or(figure, 0),
  /** What of it can be spent. */
  surplus_amount: or(figure, 0),
  locked_amount: or(figure, 0),
});
export type ServiceFeeMonthOverview = Answer<typeof serviceFeeMonthOverview>;

/** Lines of some kinds, with commas between them, in a period. */
interface DetailQuery extends AccountOwner {
  operate_type: string;
  begin_date: string;
  end_date: string;
}

export const ACCOUNTS = '/corvan/service_fee_accounts';

export const getAccount = endpoint<AccountOwner>(
  FinanceAccountApiPath,
  `GET ${ACCOUNTS}/{code}/{role}/balance`,
).answers(serviceFeeAccount);

export const home = loadsRecord('Home', getAccount, {
  // Whoever sees a payment booked isn't told later that it is on its way, whatever the account owes by then.
  after: (account, query) => void findOnItsWay(query, account).catch(noop),
});
export const bill = loadsList(
  'Bill',
  endpoint<AccountOwner & Paging>(FinanceAccountApiPath, 'GET /corvan/service_fee_bills/list', {
    query: ({ code, role, page, limit }) => ({ code, type: role, page, limit }),
  }).answers(rows(serviceFeeBill)),
);
const askDetails = endpoint<DetailQuery & Paging>(
  FinanceAccountApiPath,
  `GET ${ACCOUNTS}/paginate/details`,
  {
    query: ({ page, limit, code, role, ...asked }) => ({
      page,
      limit,
      code,
      type: role,
      ...asked,
      sort_rule: '0',
      'sort[id]': 'desc',
      'sort[updated_at]': 'desc',
    }),
  },
).answers(page(serviceFeeDetailLine));
export const detail = loadsList('Detail', askDetails);
/** One month, as "2024-05". */
export const overview = loadsRecord(
  'Overview',
  endpoint<AccountOwner & { date: string }>(
    FinanceAccountApiPath,
    `GET ${ACCOUNTS}/{code}/{role}/balance_of_month`,
    { query: ['date'] },
  ).answers(serviceFeeMonthOverview),
);

/** Begins a recharge; gives what the payment order is made of. */
export const createRecharge = endpoint<AccountOwner & { amount: number }>(
  FinanceAccountApiPath,
  'POST /corvan/service_fee_transfer_records/{code}/online',
  { body: ['amount'] },
).answers(record({}));

/** What was paid into an account that hasn't booked it, and what was available there before. */
interface Unbooked {
  amount: number;
  before: number;
  at: number;
  /** When the first of it was paid. */
  since?: number;
}
const unbooked = ({ code, role }: AccountOwner) =>
  journal<Unbooked>('service-fee-recharge', role === 'partner' ? `${role} ${code}` : code);

/** Fees go off the balance as well: where it doesn't show a payment, the account's lines may. */
async function isBooked(
  owner: AccountOwner,
  { amount, before, at, since = at }: Unbooked,
  available: number,
) {
  if (available >= before + amount || Date.now() - at > LONGEST_BOOKING) return true;
  const start = since - CLOCKS;
  const lines = await askDetails({
    ...owner,
    begin_date: Formatter.formatDay(start),
    end_date: Formatter.formatDay(new Date()),
    operate_type: 'deposit',
    page: 1,
    limit: 50,
  }).catch(() => null);
  // What is more than was paid is something else, such as a guarantee.
  const booked =
    lines?.records.filter(
      (line) => line.amount <= amount && dayjs(line.created_at).valueOf() > start,
    ) ?? [];
  return booked.reduce((sum, line) => sum + line.amount, 0) >= amount;
}

/** What was paid and doesn't show in the account yet. */
async function findOnItsWay(owner: AccountOwner, { available_amount }: ServiceFeeAccount) {
  const paid = await unbooked(owner).find(owner.code);
  if (!paid) return 0;
  if (!(await isBooked(owner, paid, available_amount))) return paid.amount;
  await unbooked(owner).forget(owner.code);
  return 0;
}

/** What the account lacks, without what is on its way. */
export async function findOverdraft(query: AccountOwner) {
  const account = await getAccount(query);
  const onItsWay = await findOnItsWay(query, account);
  const available = account.available_amount;
  return { available, onItsWay, overdraft: Math.max(0, -available - onItsWay) };
}

/** The user may learn of a payment long after it has started. */
export async function rememberPaid(
  owner: AccountOwner,
  amount: number,
  available: number,
  startedAt: number,
) {
  const earlier = await unbooked(owner).find(owner.code);
  const {
    before,
    amount: more,
    at,
    since = at,
  } = earlier ?? {
    before: available,
    amount: 0,
    at: startedAt,
  };
  const paid = { before, amount: amount + more, at: Date.now(), since: Math.min(since, startedAt) };
  await unbooked(owner).hold(owner.code, paid);
}

export const serviceFeesPart: StorePart = { parts: [home, bill, detail, overview] };
