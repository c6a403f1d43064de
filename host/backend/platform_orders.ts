import { type Call, type Db, refuse } from './area.ts';
import { creditOf, dueAfter, type Loan, totalAmount } from './areas/credit.ts';
import { isBillIssued } from './areas/cycle_bills.ts';
import { isPaidFor } from './areas/recharge.ts';
import { sumOf } from './arithmetic.ts';
import { day, now } from './dates.ts';
import { lendForPlatformOrder } from './order_payments.ts';
import { type Line, newLine } from './platform_cart.ts';
import { offeredBy, type Partner } from './platform_goods.ts';
import { seededRandom } from './random.ts';
import type { World } from './world.ts';

/** What the retailer has repaid, or has to repay, on one day. */
interface RepaymentPlan {
  amount: number;
  last_repay_date: string;
  state: string;
  billed: boolean;
  expired: boolean;
}

/** An order of the platform; amounts are in fen. */
export interface EosOrder {
  id: number;
  /** See `OrderStates` of the mini apps. */
  order_state: string;
  payment_type: string;
  payments: { amount: number; order_no: string; period: number; state?: string }[];
  partner_code: string;
  partner_name: string;
  retailer_name: string;
  tp_partner_code?: string;
  tp_partner_name?: string;
  order_time: string;
  real_amount: number;
  defer_amount: number;
  is_defer_order: boolean;
  credit_account_id?: number;
  last_error?: string;
  check_result?: object;
  consignee: object;
  items: ReturnType<typeof itemOf>[];
  payment_summary?: object;
  repayment_plans?: (RepaymentPlan & { id: number })[];
  /**
   * Time at which the retailer placed the order in the app. The distributor soon accepts such orders, while the sample
   * orders wait until the user accepts them as the distributor.
   */
  placed_at?: number;
  /** Time at which a loan was requested. */
  loan_requested_at?: number;
  /** The loans of the bank, one for each instalment. */
  loans?: Loan[];
}

const itemOf = (line: Line) => ({
  id: line.id,
  product_id: line.product_id,
  stock_id: line.stock_id,
  product_name: line.product_name,
  product_snapshot: {
    images: line.images,
    spec_name: line.spec_name,
    package_size: line.minimum_quantity,
    package_unit: line.package_unit,
    unit: line.unit,
  },
  quantity: line.quantity,
  sale_price: line.sale_price,
  deal_amount: line.deal_amount,
  period: line.period,
});

/** Creates an order. `more` replaces the default fields. */
export function newPlatformOrder(
  db: Db,
  partner: Partner,
  lines: Line[],
  id: number,
  more: Partial<EosOrder>,
): EosOrder {
  const { world } = db;
  const amount = sumOf(lines, ({ deal_amount }) => deal_amount);
  const [shop] = world.shops;
  return {
    id,
    order_state: 'TBD',
    payment_type: 'unipay',
    payments: [{ amount, order_no: `CH${id}`, period: 1 }],
    partner_code: partner.code,
    partner_name: partner.name,
    retailer_name: world.org.name,
    order_time: now(),
    real_amount: amount,
    defer_amount: 0,
    is_defer_order: false,
    check_result: {
      // For every third order, the balance of the distributor is too low.
      service_fee_enough: id % 3 !== 0,
      service_fee_text: '平台服务费余额不足，还差 126.50 元',
      deposit_enough: true,
    },
    consignee: { name: world.staff[0]!.name, phone: shop!.phone, address: shop!.address },
    items: lines.map(itemOf),
    ...more,
  };
}

/** Two lines of goods, together worth about the amount. */
function linesFor(world: World, partner: Partner, amount: number, seed: string): Line[] {
  const random = seededRandom(seed);
  const products = offeredBy(world, partner.code).filter((one) => one.is_support_finance);
  return [0, 1].map((index) => {
    const product = random.pick(products.slice(index * 8, index * 8 + 8));
    const variant = product.stocks![0]!;
    const box = product.minimum_quantity ?? 1;
    const boxes = Math.max(1, Math.round(amount / 2 / variant.price / box));
    return newLine(product, variant, boxes * box, index + 1);
  });
}

/** Splits an amount into monthly instalments, as many as the longest interest-free period of the goods allows. */
export function instalmentsOf(total: number, goods: { period?: number }[]) {
  const count = Math.max(1, ...goods.map(({ period = 1 }) => period));
  const part = Math.floor(total / count);
  return Array.from({ length: count }, (_, index) => ({
    amount: index + 1 === count ? total - part * index : part,
    // One is due each month, from next month on: `dueAfter` adds sixty days to its offset.
    due_on: dueAfter(30 * (index - 1)),
  }));
}

function planStateOf({ repaid_on, due_on }: Loan) {
  if (repaid_on) return 'repaid';
  if (due_on < day()) return 'expired';
  return isBillIssued(due_on.slice(0, 7)) ? 'billed' : 'draft';
}

const newPlan = (amount: number, last_repay_date: string, state: string): RepaymentPlan => ({
  amount,
  last_repay_date,
  state,
  billed: state !== 'draft',
  expired: state === 'expired',
});

/** The plans of a loan: one for each early repayment, and one for the rest. */
function plansOf(loan: Loan): RepaymentPlan[] {
  const early = loan.repayments.filter(({ type }) => type === 'autonomy_repay');
  const plans = early.map(({ amount, date }) => newPlan(amount, date, 'repaid'));
  const rest = loan.amount - totalAmount(early);
  return rest ? [...plans, newPlan(rest, loan.due_on, planStateOf(loan))] : plans;
}

/** The fields that show how the loans of an order are repaid. */
function loanFields(db: Db, loans: Loan[]) {
  const first = loans[0]!;
  const owner = creditOf(db).owners.find(({ id }) => id === first.owner_id)!;
  const plans = loans.flatMap(plansOf);
  const current = plans.find(({ state }) => state !== 'repaid') ?? plans.at(-1)!;
  return {
    payments: plans.map(({ amount }, index) => ({
      amount,
      order_no: `CH${first.id}-${index + 1}`,
      state: 'succeed',
      period: index + 1,
    })),
    payment_summary: {
      credit_account_name: owner.name,
      pay_at: first.date,
      last_repay_date: loans.at(-1)!.due_on,
      amount: totalAmount(loans),
      period: plans.length,
      billed: current.billed,
      current_repayment_amount: current.amount,
      current_repaid_amount: current.state === 'repaid' ? current.amount : 0,
      current_repay_date: current.last_repay_date,
      legacy_repayment_amount: 0,
      periods: plans.map((_, index) => index + 1),
    },
    repayment_plans: plans.map((plan, index) => ({ id: index + 1, ...plan })),
  };
}

/** Orders in different states, none of them with a loan yet, newest first. */
const ordersWithoutLoans: Partial<EosOrder>[] = [
  { order_state: 'TBA', last_error: '发货地址与门店登记地址不一致' },
  { order_state: 'TBD', payment_type: 'finance' },
  { order_state: 'TBD', payment_type: 'finance', is_defer_order: true, defer_amount: 200_000 },
  { order_state: 'TBP' },
  { order_state: 'TBP', payment_type: 'offline' },
  { order_state: 'TBP', payment_type: 'finance' },
  { order_state: 'TBR' },
  { order_state: 'CO' },
];

/** Deferred orders are paid through this distributor. */
export const intermediaryFields = ({ partners }: World) => ({
  tp_partner_code: partners[2]!.code,
  tp_partner_name: partners[2]!.name,
});

/** The orders of the platform, newest first, in their present states. */
export function platformOrdersOf(db: Db) {
  const orders = storedOrders(db);
  for (const order of orders) updateOrder(db, order);
  return orders;
}

const storedOrders = (db: Db) =>
  db.table('eos_orders', (world): EosOrder[] => {
    const { partners } = world;
    const { owners, loans } = creditOf(db);
    const withoutLoans = ordersWithoutLoans.map((more, index) => {
      const partner = partners[index % 4 === 3 ? 1 : 0]!;
      const lines = linesFor(world, partner, 420_000 + index * 36_500, `eos ${index}`);
      const order = newPlatformOrder(db, partner, lines, 9100 - index, more);
      order.order_time = `${day(-index)} 10:${String(12 + index * 5)}:00`;
      if (order.payment_type === 'finance') order.credit_account_id = owners[0]!.id;
      if (order.is_defer_order) Object.assign(order, intermediaryFields(world));
      return order;
    });
    // Every third loan has paid for goods of this platform.
    const withLoans = loans
      .filter((_, index) => index % 3 === 1)
      .map((loan) => {
        const partner = partners[loan.id % partners.length]!;
        const lines = linesFor(world, partner, loan.amount, `loan ${loan.id}`);
        // The distributor has rounded the price to the amount of the loan.
        lines[1]!.deal_amount = loan.amount - lines[0]!.deal_amount;
        return newPlatformOrder(db, partner, lines, loan.id + 2000, {
          order_state: 'RECYCLING',
          payment_type: 'finance',
          credit_account_id: loan.owner_id,
          order_time: `${loan.date} 15:20:00`,
          loans: [loan],
        });
      });
    return [...withoutLoans, ...withLoans.reverse()];
  });

/** The orders that the shop has received and paid. */
export const receivedPlatformOrdersOf = (db: Db) =>
  platformOrdersOf(db).filter(({ order_state }) => ['FO', 'RECYCLING'].includes(order_state));

/** Time that the distributor and the bank need for a decision, in milliseconds. */
const DECISION_TIME = 15_000;
const isDecided = (requestedAt?: number) =>
  !!requestedAt && Date.now() > requestedAt + DECISION_TIME;

/** Sets the state that an order has reached by now: accepted, paid or repaid. */
function updateOrder(db: Db, order: EosOrder) {
  const payment = order.payments[0]!;
  if (order.order_state === 'TBD' && isDecided(order.placed_at)) order.order_state = 'TBP';
  if (order.order_state === 'TBP') {
    if (isDecided(order.loan_requested_at)) order.loans = lendFor(db, order);
    if (order.loans || isPaidFor(db, payment.order_no)) {
      order.order_state = 'TBR';
      payment.state = 'succeed';
    }
  }
  if (!order.loans) return;
  Object.assign(order, loanFields(db, order.loans));
  const isReceived = order.order_state !== 'TBR';
  const isRepaid = order.loans.every(({ repaid_on }) => repaid_on);
  if (isReceived) order.order_state = isRepaid ? 'FO' : 'RECYCLING';
}

function lendFor(db: Db, order: EosOrder): Loan[] {
  const goods = order.items.map(({ product_name: name, quantity, deal_amount }) => ({
    name,
    price: Math.round(deal_amount / quantity),
    qty: quantity,
  }));
  const instalments = instalmentsOf(order.real_amount, order.items);
  const payer = Number(order.credit_account_id);
  return lendForPlatformOrder(db, payer, order.partner_code, goods, instalments);
}

/** The orders that the signed-in user can see. */
export const visibleOrders = ({ params, user, db }: Call): EosOrder[] =>
  platformOrdersOf(db).filter(
    ({ partner_code }) => user.hostApp !== 'corvan' || partner_code === params.org,
  );
export const requestedOrder = (call: Call) =>
  visibleOrders(call).find(({ id }) => String(id) === call.params.id) ?? refuse(404, '订单不存在');
