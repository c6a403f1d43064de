/*
 * Derives the account of the retailer from a list of lines instead of storing a balance. `linesOf`
 * joins the lines booked at the start with the successful payments from the recharge orders, and
 * the balances, monthly bills and exports are computed from that list. Requested withdrawals are
 * kept in a table of their own and lower only the available amount. A recharge therefore shows up
 * once its payment has succeeded, without a booking step here.
 */
import type { Area, Call, Db } from '../area.ts';
import { paged, refuse, withOrgCheck } from '../area.ts';
import { inRange, newestFirst, now } from '../dates.ts';
import { purchaseOrdersOf } from '../purchase_orders.ts';
import { companyOf } from '../world.ts';
import { creditOf, totalAmount } from './credit.ts';
import { depositsOf } from './cycle_bills.ts';
import { paidInto } from './recharge.ts';

/** The fee for a loan, as a share of its amount. */
const FEE_RATE = 0.0008;

/** The kind of a line. The apps read it from `tab`, not from `operate_type`. */
type Tab = 'deposit' | 'paid' | 'locked';

interface Line {
  tab: Tab;
  operate_type: string;
  /** Positive for income, negative for expenses. Locked amounts stay in the account. */
  amount: number;
  memo: string;
  created_at: string;
  properties?: { title: string; purchase_order_no?: string; purchase_order_id?: number };
}

/** Requested withdrawals that aren't paid out yet. */
const withdrawalsOf = (db: Db) =>
  db.table('service_fee_withdrawals', (): { amount: number; created_at: string }[] => []);

/** The lines that the account starts with. Each loan costs a fee. A recharge in the next month covers the fees. */
function bookedLines(db: Db): Line[] {
  const { owners, loans } = creditOf(db);
  // A deposit becomes two lines of the same amount, so it raises both the balance and the locked
  // part and leaves the available amount as it was.
  const deposits = owners.flatMap((owner) =>
    depositsOf(owner).flatMap(({ date, amount }): Line[] => {
      const properties = { title: `${owner.name}的平台保证金` };
      const common = { amount, created_at: `${date} 09:00:00`, properties };
      return [
        { ...common, tab: 'deposit', operate_type: 'SERVICE_FEE_ADJUST', memo: '缴纳保证金' },
        {
          ...common,
          tab: 'locked',
          operate_type: 'DISPOSABLE_LOCK_SERVICE_FEE',
          memo: '锁定保证金',
        },
      ];
    }),
  );
  // A loan of 1,000,000 costs 800, booked as -800.
  const fees = loans.map(({ date, amount, order_id }): Line => {
    // The order of a loan must exist, or this destructuring throws.
    const { code } = purchaseOrdersOf(db).find(({ id }) => id === order_id)!;
    return {
      tab: 'paid',
      operate_type: 'DAILY_DEDUCT_SERVICE_FEE',
      amount: -Math.round(amount * FEE_RATE),
      memo: '账单逾期或超出贴息范围的利息',
      created_at: `${date} 23:10:00`,
      properties: { title: '日结贴息', purchase_order_no: code, purchase_order_id: order_id },
    };
  });
  // The months stand in the order of the loans, and the next step pairs neighbours, so it counts
  // on loans sorted by date.
  const months = [...new Set(fees.map(({ created_at }) => created_at.slice(0, 7)))];
  // `slice(1)` shifts the index by one, so `months[index]` is the previous entry: with March,
  // April and May, April covers the fees of March. The fees of the last month stay uncovered.
  const recharges = months.slice(1).map((month, index): Line => {
    const monthBefore = months[index]!;
    const coveredFees = fees.filter(({ created_at }) => created_at.startsWith(monthBefore));
    return {
      tab: 'deposit',
      operate_type: 'SERVICE_FEE_DEPOSIT',
      amount: -totalAmount(coveredFees),
      memo: '线上充值',
      created_at: `${month}-01 10:05:00`,
      properties: { title: '充值' },
    };
  });
  // Times in this format sort as text, so the comparison drops recharges that are still to come.
  return [...deposits, ...fees, ...recharges.filter(({ created_at }) => created_at <= now())];
}

/** All lines of the account, newest first. */
const linesOf = (db: Db) =>
  [
    ...db.table('service_fee_lines', () => bookedLines(db)),
    ...paidInto(db, db.world.org.code).map(
      ({ amount, paid_at }): Line => ({
        tab: 'deposit',
        operate_type: 'SERVICE_FEE_DEPOSIT',
        amount,
        memo: '线上充值',
        created_at: paid_at,
        properties: { title: '充值' },
      }),
    ),
  ].sort(newestFirst('created_at'));

const tabTotal = (lines: Line[], tab: Tab) => totalAmount(lines.filter((line) => line.tab === tab));

/**
 * Paid lines are already negative and are therefore added. Deposits of 10,800, fees of -800 and
 * 10,000 locked give a balance of 10,000 with nothing available.
 */
function balanceOf(lines: Line[]) {
  const balance = tabTotal(lines, 'deposit') + tabTotal(lines, 'paid');
  const locked = tabTotal(lines, 'locked');
  return { balance, locked, available: balance - locked };
}

function accountOf(db: Db) {
  const { balance, locked, available } = balanceOf(linesOf(db));
  const withdrawing = totalAmount(withdrawalsOf(db));
  return {
    id: 4101,
    balance,
    available_amount: available - withdrawing,
    lock_amount: locked,
    withdrawing_amount: withdrawing,
  };
}

/** A month with its final balance. */
function monthOf(db: Db, month: string) {
  // The balance needs the lines of earlier months too, while `deposit` and `paid` count only the
  // month itself, with `paid` turned positive. Months such as 2024-05 compare correctly as text.
  const linesUntil = linesOf(db).filter(({ created_at }) => created_at.slice(0, 7) <= month);
  const ownLines = linesUntil.filter(({ created_at }) => created_at.startsWith(month));
  return {
    ...balanceOf(linesUntil),
    deposit: tabTotal(ownLines, 'deposit'),
    paid: -tabTotal(ownLines, 'paid'),
  };
}

const root = '/api/finance_account/api/corvan/service_fee_accounts';

/** The lines of some kinds in a range of dates. In a request `operate_type` names the kinds. */
function requestedLines({ query, db }: Call) {
  // Several kinds are separated by commas, such as `deposit,paid`. Without any, the split gives
  // one empty text, which matches no line.
  const { operate_type: tabs = '', begin_date, end_date = '9999-12-31' } = query;
  const covers = inRange(begin_date, end_date);
  return linesOf(db).filter(
    ({ tab, created_at }) => tabs.split(',').includes(tab) && covers(created_at),
  );
}

/** The retailer's account on the platform. */
export const serviceFees: Area = {
  ...withOrgCheck({
    [`GET ${root}/:org/retailer/balance`]: ({ db }) => accountOf(db),
    /** This `balance` is only what the retailer can spend. */
    [`GET ${root}/balance/retailer/:org`]: ({ db }) => ({
      balance: accountOf(db).available_amount,
    }),
    [`GET ${root}/:org/retailer/balance_of_month`]: ({ query, db }) => {
      const { deposit, paid, balance, available, locked } = monthOf(db, query.date ?? '');
      return {
        deposit_amount: deposit,
        paid_amount: paid,
        balance,
        surplus_amount: available,
        locked_amount: locked,
      };
    },
    'POST /api/finance_account/api/corvan/service_fee_transfer_records/:org/online': ({ body }) => {
      // This only hands out a number for the order. A line appears after a payment to the account
      // code of the organisation has the outcome `paid`.
      if (!Number.isInteger(body?.amount) || body.amount < 0) refuse(422, '充值金额有误');
      return { busi_type: 'service_fee', business_order_no: `CZ${Date.now()}` };
    },
  }),
  'GET /api/finance_account/api/corvan/service_fee_bills/list': ({ db }) => {
    // The lines are sorted newest first and a set keeps the order of insertion, so the newest
    // month leads. Months without lines are left out.
    const months = [...new Set(linesOf(db).map(({ created_at }) => created_at.slice(0, 7)))];
    return months.map((month) => {
      const { deposit, paid, balance } = monthOf(db, month);
      return {
        bill_month: month,
        total_deposit: deposit,
        total_paid: paid,
        total_balance: balance,
      };
    });
  },
  [`GET ${root}/paginate/details`]: (call) => paged(requestedLines(call), call.query),
  /** The rows of the exported spreadsheet. */
  [`GET ${root}/export`]: requestedLines,
  [`GET ${root}/:id/find_default_settlement_card`]: ({ db }) => [
    {
      account_name: companyOf(db.world.org),
      bank_branch_name: '澄川银行文新支行',
      account_no: '3328580300004046643',
    },
  ],
  [`POST ${root}/withdraw/:id/initiate.json`]: ({ params, body, db }) => {
    const { id, available_amount } = accountOf(db);
    if (params.id !== String(id)) refuse(404, '账户不存在');
    if (!Number.isInteger(body?.amount) || body.amount <= 0) refuse(422, '提现金额有误');
    // The available amount already excludes earlier requests: with 1,000 available, a withdrawal
    // of 700 leaves 300 for the next one.
    if (body.amount > available_amount) refuse(422, '可用余额不足');
    withdrawalsOf(db).push({ amount: body.amount, created_at: now() });
    return { state: 'withdrawing' };
  },
};
