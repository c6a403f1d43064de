import dayjs from 'dayjs';
import { FinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { formatFenPlain, formatMoney } from '#shell/common/money.ts';
import { noop } from '#shell/common/noop.ts';
import type { Paging } from '#shell/common/page.ts';
import { presentRetailer } from '#shell/present_launch.ts';
import { Notification } from '#shell/services/notification.ts';
import {
  type Answer,
  figure,
  flag,
  type Id,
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
import { CLOCKS, LONGEST_BOOKING, LONGEST_WORK, once, throwUnsent, unknown } from '#store/once.ts';
import { saves } from '#store/saves.ts';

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

const ACCOUNTS = '/corvan/service_fee_accounts';

const getAccount = endpoint<AccountOwner>(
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

const settlementCard = record({ account_name: text, bank_branch_name: text, account_no: text });
export type SettlementCard = Answer<typeof settlementCard>;

/** The first is the one to pay out to. */
export const findSettlementCards = endpoint<{ id: Id }>(
  FinanceAccountApiPath,
  `GET ${ACCOUNTS}/{id}/find_default_settlement_card`,
).answers(rows(settlementCard));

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
  const booked = lines?.records.filter((line) => dayjs(line.created_at).valueOf() > start) ?? [];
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

interface Withdrawal extends AccountOwner {
  id: Id;
  amount: number;
  card: SettlementCard;
}

const postWithdrawal = endpoint<Withdrawal & { available: number }>(
  FinanceAccountApiPath,
  `POST ${ACCOUNTS}/withdraw/{id}/initiate.json`,
  {
    body: ({ amount, available, card }) => ({
      amount,
      properties: {
        bank_card: { ...card, amount: formatFenPlain(amount), available_amount: available / 100 },
      },
    }),
  },
);

/** What a withdrawal changes. Once it is paid out, it is no longer under way, but still not available. */
async function sumsOf({ code, role }: AccountOwner) {
  const { available_amount, withdrawing_amount } = await getAccount({ code, role });
  return { available: available_amount, withdrawing: withdrawing_amount };
}
type Sums = Partial<Awaited<ReturnType<typeof sumsOf>>>;

/** Nothing can be withdrawn from what is overdrawn. */
const withdrawable = (available: number) => Math.max(0, available);

/** What can be withdrawn now: colleagues withdraw from the same account. */
export const findAvailable = async (owner: AccountOwner) =>
  withdrawable((await sumsOf(owner)).available);

const changesOf = (before: Sums, now: Sums) =>
  [
    ['可用余额', before.available, now.available] as const,
    ['提现中的金额', before.withdrawing, now.withdrawing] as const,
  ]
    .filter(([, one, other]) => one !== other)
    .map(([name, one, other]) => `${name}由${formatMoney(one)}变为${formatMoney(other)}`)
    .join('，');

/** Money came and went, and the account doesn't tell whether the withdrawal was among it. */
async function askForOutcome(name: string) {
  const [yes, no] = ['已成功', '没有成功'];
  const answer = await Notification.choose({
    message: `之前的提现申请没有收到结果：\n${name}\n请核对对账单。那笔申请成功了吗？`,
    choices: [yes, no],
    cancelText: '稍后再说',
  });
  if (!answer) throw unknown();
  return answer === yes ? { name } : null;
}

/**
 * `known` is what the user was told can be withdrawn. It is no part of the request: the same one, pressed again, finds
 * another balance.
 */
function withdrawalKnowing(known: number) {
  /** As it stands just before. A question about an earlier one may have taken long. */
  let present: number | undefined;
  return once<Withdrawal, { name?: string }, Sums, Pick<Withdrawal, 'code' | 'role' | 'amount'>>({
    name: 'service-fee-withdrawal',
    async send(withdrawal) {
      const available = present ?? (await findAvailable(withdrawal).catch(throwUnsent));
      if (available !== known) throw { message: '可提现余额刚刚有变动', isOutdated: true };
      await postWithdrawal({ ...withdrawal, available });
      return {};
    },
    keep: ({ code, role, amount }) => ({ code, role, amount }),
    // Another one would change the sums that tell what became of the first.
    keyOf: ({ id }) => [id],
    async before(withdrawal) {
      const sums = await sumsOf(withdrawal);
      present = withdrawable(sums.available);
      return sums;
    },
    /** The account tells but sums, in which a colleague's withdrawal looks the same. */
    async find({ request, before: kept, at, isOffline }, isHis) {
      const { amount } = request;
      // Earlier versions kept only what was under way, and no role.
      const before = typeof kept === 'number' ? { withdrawing: kept } : kept;
      const now = await sumsOf({ ...request, role: request.role ?? 'retailer' });
      const changes = changesOf(before, now);
      const name = `提现${formatMoney(amount)}（${changes}）`;
      const isTaken =
        now.withdrawing >= before.withdrawing! + amount ||
        now.available <= before.available! - amount;
      if (isTaken) return (await isHis(changes, name)) ? { name } : undefined;
      // Without a connection it wasn't among what came and went.
      const isDoubtful = !isOffline && Date.now() - at >= LONGEST_WORK;
      return changes && isDoubtful ? askForOutcome(name) : undefined;
    },
    nameOf: ({ name = '' }) => name,
    nameNew: ({ amount }) => `提现${formatMoney(amount)}`,
    isNameless: true,
    ownerOf: presentRetailer,
  });
}

/** Asks for money to be paid out. Where the balance has changed, the form tells that and asks again. */
export const withdraw = saves(
  'withdraw',
  ({ known, ...withdrawal }: Withdrawal & { known: number }, opening) =>
    withdrawalKnowing(known)(withdrawal, opening),
  {
    running: '正在提交...',
    success: '提现申请成功',
    failure: '提现失败',
    refused: ({ isOutdated }) => !!isOutdated,
    renews: [home],
    isShared: true,
  },
);

export const serviceFeesPart: StorePart = { parts: [home, bill, detail, overview, withdraw] };
