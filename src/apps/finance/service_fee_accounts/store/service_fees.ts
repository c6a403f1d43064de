import { onceEach } from '#apps/finance/once_each.ts';
import { Toast } from '#components/popups/Toast.tsx';
import { FinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { formatFenPlain, formatMoney } from '#shell/common/money.ts';
import { Notification } from '#shell/services/notification.ts';
import type { StorePart } from '#store/create_store.ts';
import { countedEndpoint, endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord, saves } from '#store/loads.ts';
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

interface Withdrawal extends OfRetailer {
  id: Id;
  amount: number;
  /** What could be withdrawn. */
  available: number;
  card: SettlementCard;
}

const withdrawing = async ({ code }: Withdrawal) =>
  (await getAccount({ code })).withdrawing_amount ?? 0;

/** Asks for money to be paid out. What is under way shows in the account, as one sum. */
export const withdraw = saves(
  'withdraw',
  onceEach({
    name: 'service-fee-withdrawal',
    send: endpoint<Withdrawal, unknown>(
      FinanceAccountApiPath,
      `POST ${ACCOUNTS}/withdraw/{id}/initiate.json`,
      {
        body: ({ amount, available, card }: Withdrawal) => ({
          amount,
          properties: {
            bank_card: {
              ...card,
              amount: formatFenPlain(amount),
              available_amount: available / 100,
            },
          },
        }),
      },
    ),
    // Another one would change the sum that tells what became of the first.
    keyOf: ({ id }) => [id],
    before: withdrawing,
    hasArrived: async ({ request, before }) =>
      (await withdrawing(request)) >= before + request.amount,
  }),
  {
    running: '正在提交...',
    failure: '提现失败',
    renews: [home],
    after({ request: { amount }, isEarlier }) {
      if (!isEarlier) return Toast.success('提现申请成功', 1);
      return Notification.alert(
        `此前${formatMoney(amount)}的提现申请已成功，这次没有提交。如需再次提现，请重新申请`,
      );
    },
  },
);

export const serviceFeesPart: StorePart = { parts: [home, bill, detail, overview, withdraw] };
