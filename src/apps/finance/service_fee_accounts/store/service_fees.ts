import { Toast } from '#components/popups/Toast.tsx';
import { FinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { formatFenPlain, formatMoney } from '#shell/common/money.ts';
import { presentRetailer } from '#shell/owner.ts';
import type { StorePart } from '#store/create_store.ts';
import { countedEndpoint, endpoint } from '#store/endpoint.ts';
import { journal } from '#store/journal.ts';
import { loadsList, loadsRecord, saves } from '#store/loads.ts';
import { once } from '#store/once.ts';
import type { Paging } from '#store/page.ts';

// Amounts are in fen.

type Id = string | number;

/** A retailer is known by its code. */
interface OfRetailer {
  code: string;
}

/** What the platform keeps for a retailer. */
export interface ServiceFeeAccount {
  id: Id;
  balance: number;
  /** Below 0 the retailer owes it. */
  available_amount: number;
  lock_amount?: number;
  withdrawing_amount?: number;
}

export interface ServiceFeeBill {
  /** "2024-05" */
  bill_month: string;
  total_deposit?: number;
  total_paid?: number;
  total_balance?: number;
  /** Stands for none. */
  fake?: boolean;
}

export interface ServiceFeeDetailLine {
  operate_type: string;
  amount: number;
  tab?: string;
  memo?: string;
  created_at: string;
  properties?: {
    title?: string;
    purchase_order_no?: string;
    purchase_order_id?: Id;
  } | null;
}

export interface ServiceFeeMonthOverview {
  deposit_amount?: number;
  paid_amount?: number;
  balance?: number;
  /** What of it can be spent. */
  surplus_amount?: number;
  locked_amount?: number;
}

/** Lines of some kinds, with commas between them, in a period. */
interface DetailQuery extends OfRetailer {
  operate_type: string;
  begin_date: string;
  end_date: string;
}

const ACCOUNTS = '/corvan/service_fee_accounts';

const getAccount = countedEndpoint<OfRetailer, ServiceFeeAccount>(
  FinanceAccountApiPath,
  `GET ${ACCOUNTS}/{code}/retailer/balance`,
  { needs: ['id', 'balance', 'available_amount'] },
);

export const home = loadsRecord('Home', getAccount);
export const bill = loadsList(
  'Bill',
  countedEndpoint<OfRetailer & Paging, ServiceFeeBill[]>(
    FinanceAccountApiPath,
    'GET /corvan/service_fee_bills/list',
    {
      query: ({ code, page, limit }) => ({ code, type: 'retailer', page, limit }),
      needs: 'list',
    },
  ),
);
export const detail = loadsList(
  'Detail',
  countedEndpoint<DetailQuery & Paging, { records: ServiceFeeDetailLine[]; total: number }>(
    FinanceAccountApiPath,
    `GET ${ACCOUNTS}/paginate/details`,
    {
      query: ({ page, limit, code, ...asked }) => ({
        page,
        limit,
        code,
        type: 'retailer',
        ...asked,
        sort_rule: '0',
        'sort[id]': 'desc',
        'sort[updated_at]': 'desc',
      }),
    },
  ),
);
/** One month, as "2024-05". */
export const overview = loadsRecord(
  'Overview',
  countedEndpoint<OfRetailer & { date: string }, ServiceFeeMonthOverview>(
    FinanceAccountApiPath,
    `GET ${ACCOUNTS}/{code}/retailer/balance_of_month`,
    { query: ['date'], needs: [] },
  ),
);

export interface SettlementCard {
  account_name: string;
  bank_branch_name: string;
  account_no: string;
}

/** The first is the one to pay out to. */
export const findSettlementCards = endpoint<{ id: Id }, Partial<SettlementCard>[]>(
  FinanceAccountApiPath,
  `GET ${ACCOUNTS}/{id}/find_default_settlement_card`,
  { needs: 'list' },
);

/** Begins a recharge; gives what the payment order is made of. */
export const createRecharge = endpoint<OfRetailer & { amount: number }, object>(
  FinanceAccountApiPath,
  'POST /corvan/service_fee_transfer_records/{code}/online',
  { body: ['amount'], needs: [] },
);

/** How long a payment may take to show in the account. */
const BOOKING_TIME = 24 * 3600 * 1000;

/** What was paid into an account that hasn't booked it, and what was available there before. */
const unbooked = ({ code }: OfRetailer) =>
  journal<{ amount: number; before: number; at: number }>('service-fee-recharge', code);

/** What the account lacks, without what is on its way. */
export async function findOverdraft({ code }: OfRetailer) {
  const { available_amount: available } = await getAccount({ code });
  const paid = await unbooked({ code }).find(code);
  const isBooked =
    !paid || available >= paid.before + paid.amount || Date.now() - paid.at > BOOKING_TIME;
  if (paid && isBooked) await unbooked({ code }).forget(code);
  const onItsWay = isBooked ? 0 : paid.amount;
  return { available, onItsWay, overdraft: Math.max(0, -available - onItsWay) };
}

export async function rememberPaid({ code }: OfRetailer, amount: number, available: number) {
  const earlier = await unbooked({ code }).find(code);
  const { before, amount: more } = earlier ?? { before: available, amount: 0 };
  const paid = { before, amount: amount + more, at: Date.now() };
  await unbooked({ code }).hold(code, paid);
}

interface Withdrawal extends OfRetailer {
  id: Id;
  amount: number;
  /** What could be withdrawn. */
  available: number;
  card: SettlementCard;
}

const postWithdrawal = endpoint<Withdrawal, unknown>(
  FinanceAccountApiPath,
  `POST ${ACCOUNTS}/withdraw/{id}/initiate.json`,
  {
    body: ({ amount, available, card }: Withdrawal) => ({
      amount,
      properties: {
        bank_card: { ...card, amount: formatFenPlain(amount), available_amount: available / 100 },
      },
    }),
  },
);

const withdrawing = async ({ code }: OfRetailer) =>
  (await getAccount({ code })).withdrawing_amount ?? 0;

const askWithdrawal = once({
  name: 'service-fee-withdrawal',
  async send(withdrawal: Withdrawal): Promise<{ name?: string }> {
    await postWithdrawal(withdrawal);
    return {};
  },
  keep: ({ code, amount }) => ({ code, amount }),
  // Another one would change the sum that tells what became of the first.
  keyOf: ({ id }) => [id],
  before: withdrawing,
  /** What is under way shows in the account as one sum, also what a colleague has asked for. */
  async find({ request, before }, isHis) {
    const sum = await withdrawing(request);
    if (sum < before + request.amount) return undefined;
    const change = `提现中的金额由${formatMoney(before)}变为${formatMoney(sum)}`;
    const name = `提现${formatMoney(request.amount)}（${change}）`;
    return (await isHis(sum, name)) ? { name } : undefined;
  },
  nameOf: ({ name = '' }) => name,
  ownerOf: presentRetailer,
});

/** Asks for money to be paid out. */
export const withdraw = saves('withdraw', askWithdrawal, {
  running: '正在提交...',
  failure: '提现失败',
  renews: [home],
  after: () => Toast.success('提现申请成功', 1),
});

export const serviceFeesPart: StorePart = { parts: [home, bill, detail, overview, withdraw] };
