/*
 * Builds the retailer's purchase orders as repeatable sample data. Each loan from `creditOf`
 * becomes a paid order that is finished or still being repaid, and a fixed list of other states
 * supplies the orders without a loan. Both kinds start from `newOrder`, which returns an order
 * under audit; the caller then overlays its own state and records what happened through
 * `logEvent`. Since that function copies the order's current state into the event, the state has
 * to be assigned before the event is logged.
 */
import type { Db } from './area.ts';
import { creditOf, type Owner, totalAmount } from './areas/credit.ts';
import { sumOf } from './arithmetic.ts';
import { day, now, plainDate } from './dates.ts';
import { type Random, seededRandom } from './random.ts';
import type { Goods, World } from './world.ts';

/**
 * A payment by one legal person for an order. `newPayment` creates it as locked, and `user_id` and
 * the id of the credit account both hold the id of the same owner.
 */
export interface Payment {
  id: number;
  code: string;
  user_id: number;
  partner_code: string;
  amount: number;
  state: 'locked' | 'pending' | 'succeed';
  business_contract_state: boolean;
  owner_name: string;
  owner_phone: string;
  financial_credit_account: {
    id: number;
    person_name: string;
    funder_name: string;
    funder_code: string;
  };
}

/**
 * One product of an order. `price` is per unit, so the line is worth `qty * price`, and the lines
 * of a new order add up to its `amount`.
 */
interface Line {
  product_code: string;
  product_name: string;
  price: number;
  type: string;
  need_pay: string;
  qty: number;
  shipped_qty: number;
  refunding_qty: number;
  refunded_qty: number;
}

interface CompanyContact {
  real_name: string;
  company: string;
}

/**
 * The optional times and payment fields are filled in as an order advances: `newOrder` leaves
 * `review_at`, `pay_at` and `finished_at` unset.
 */
export interface PurchaseOrder {
  id: number;
  code: string;
  state: string;
  type: string;
  buz_type?: string;
  org_code: string;
  retailer?: { code: string; name: string; boss_name?: string };
  real_partner?: CompanyContact;
  tp_partner?: CompanyContact;
  tp_partner_code?: string;
  amount: number;
  fee_amount?: number;
  refunded_amount?: number;
  /** What the retailer has to repay. */
  charge_retailer_amount?: number;
  /** What the retailer has already repaid. */
  charged_retailer_amount?: number;
  repayment_type?: string;
  /**
   * 3 for orders repaid in stages, null for loan orders settled in real time, and unset for orders
   * without a loan.
   */
  staging?: number | null;
  qty: number;
  details: Line[];
  visible_events: object[];
  description?: string;
  person_names?: string;
  pay_state?: string;
  receipt_of_fee?: string;
  payment_vouchers?: { url: string } | null;
  created_by?: string;
  created_at?: string;
  review_at?: string;
  pay_at?: string;
  confirm_receipt_at?: string;
  updated_at?: string;
  finished_at?: string;
  configuration?: object;
  payments: Payment[];
  /** Whether the retailer has chosen who pays. */
  has_chosen_payers?: boolean;
}

/** Orders in different states that no loan has paid for, newest last. */
const withoutLoan: Pick<PurchaseOrder, 'state' | 'type' | 'buz_type' | 'description'>[] = [
  { state: 'closed', type: 'regular', buz_type: 'partner_purchase' },
  {
    state: 'rejected',
    type: 'pulse',
    buz_type: 'partner_purchase',
    description: '活动备货量超过门店三个月的销量',
  },
  { state: 'renewing', type: 'display', buz_type: 'retailer_sales' },
  { state: 'delivering', type: 'display', buz_type: 'partner_purchase' },
  { state: 'delivering', type: 'regular', buz_type: 'partner_purchase' },
  { state: 'delivering', type: 'gift', buz_type: 'retailer_sales' },
  { state: 'approved', type: 'regular', buz_type: 'partner_one_times' },
  { state: 'paid', type: 'regular', buz_type: 'retailer_sales' },
  { state: 'auditing', type: 'display', buz_type: 'partner_purchase' },
  { state: 'auditing', type: 'pulse', buz_type: 'partner_purchase' },
  // The deposit that activates a credit line.
  { state: 'approved', type: 'mortgage', buz_type: 'quota_activation' },
];

/** Order lines worth exactly the amount. The last one is display material for the rest. */
function linesFor(amount: number, goods: Goods[], random: Random) {
  // The only random draw here; the fixed offsets below wrap around the end of the list and give
  // three different goods whenever it holds more than 19.
  const first = random.between(0, goods.length - 1);
  const lines = [0, 7, 19].map((offset) => {
    const { code, name, cost } = goods[(first + offset) % goods.length]!;
    return {
      product_code: code,
      product_name: name,
      price: cost,
      type: 'normal',
      need_pay: 'need_pay',
      qty: Math.floor(amount / 3 / cost),
    };
  });
  // Rounding down keeps each line within a third of the amount, so the rest is not negative. For
  // 1,000,000 and three goods costing 12,000, each line has 27 pieces worth 324,000, which leaves
  // 28,000 for the material. Goods costing more than a third get a quantity of 0.
  const rest = amount - sumOf(lines, ({ qty, price }) => qty * price);
  const material = { product_code: 'CL001', product_name: '陈列物料包', price: rest, qty: 1 };
  return [...lines, { ...material, type: 'normal', need_pay: '' }];
}

export const companyContact = ({ contact, name }: World['partners'][number]) => ({
  real_name: contact,
  company: name,
});

/** Creates an order of the retailer, not yet approved. */
export function newOrder(world: World, id: number, amount: number, date: string): PurchaseOrder {
  // Seeding with the id gives an order the same goods whenever it is built again from the same
  // data.
  const random = seededRandom(`order ${id}`);
  const { org, staff, partners } = world;
  const partner = partners[id % partners.length]!;
  // Some goods come from another distributor than the one that receives the payment.
  const supplier = id % 4 === 2 ? partners[(id + 1) % partners.length]! : partner;
  const details = linesFor(amount, world.goods, random);
  // The rate is 1.5%, so 1,000,000 gives 15,000. It must match `promise_fee_amount` in the
  // configuration below.
  const fee_amount = Math.round(amount * 0.015);
  return {
    id,
    code: `PH${plainDate(date)}${id}`,
    state: 'auditing',
    type: 'regular',
    org_code: org.code,
    retailer: { code: org.code, name: org.name, boss_name: staff[0]!.name },
    real_partner: companyContact(supplier),
    tp_partner: companyContact(partner),
    tp_partner_code: partner.code,
    amount,
    fee_amount,
    refunded_amount: 0,
    charge_retailer_amount: amount,
    charged_retailer_amount: 0,
    qty: sumOf(details, ({ qty }) => qty),
    details: details.map((line) => ({
      ...line,
      shipped_qty: 0,
      refunding_qty: 0,
      refunded_qty: 0,
    })),
    visible_events: [
      {
        comment: '发起铺货',
        created_at: `${date} 09:10:00`,
        type: 'auditing',
        properties: { fee_amount },
      },
    ],
    created_by: partner.contact,
    created_at: `${date} 09:10:00`,
    updated_at: `${date} 09:10:00`,
    configuration: {
      promise_period_name: '3个月',
      promise_fee_amount: 0.015,
      pay_back_policy: 'by_sale',
      goal_state: 1,
    },
    payments: [],
  };
}

/**
 * Derives the id and code from the number of payments already on the order: order 12 gets 120,
 * then 121. It doesn't add the payment itself, so the caller must store one before creating the
 * next, and ids stay unique only up to ten payments per order.
 */
export const newPayment = (order: PurchaseOrder, owner: Owner, amount: number): Payment => ({
  id: order.id * 10 + order.payments.length,
  code: `FK${order.id}${order.payments.length}`,
  user_id: owner.id,
  partner_code: order.tp_partner_code!,
  amount,
  state: 'locked',
  business_contract_state: true,
  owner_name: owner.name,
  owner_phone: owner.phone,
  financial_credit_account: {
    id: owner.id,
    person_name: owner.name,
    funder_name: '澄川银行',
    funder_code: 'dwm',
  },
});

/** Adds an event to the history of an order. */
export function logEvent(order: PurchaseOrder, comment: string, time = now()) {
  // Read at the time of the call, so later changes of the order don't alter events already logged.
  const { state, fee_amount, amount: pay_amount } = order;
  order.updated_at = time;
  // New events go to the front and `updated_at` takes the given time, so events must be logged
  // from oldest to newest.
  order.visible_events.unshift({
    comment,
    created_at: time,
    type: state,
    properties: { fee_amount, pay_amount },
  });
}

/** The retailer's orders, newest first. Each loan of the legal persons has paid for one of them. */
export const purchaseOrdersOf = (db: Db) =>
  db.table('purchase_orders', (world) => {
    const { owners, loans } = creditOf(db);
    const orders = loans.map((loan, index) => {
      // Ids count up from 1 in the order of the loans, and the id also decides the partner and the
      // goods.
      const order = newOrder(world, 1 + index, loan.amount, loan.date);
      const owner = owners.find(({ id }) => id === loan.owner_id)!;
      const isStaged = index % 4 === 0;
      const repaid = totalAmount(loan.repayments);
      const time = `${loan.date} 15:20:00`;
      // Assigned before the events are logged, so both of them carry the final state, finished or
      // recycling, as their type.
      Object.assign(order, {
        state: loan.repaid_on ? 'finished' : 'recycling',
        buz_type: 'partner_purchase',
        repayment_type: isStaged ? 'staging_cycle' : 'real_time_settlement',
        staging: isStaged ? 3 : null,
        charged_retailer_amount: repaid,
        person_names: owner.name,
        pay_state: 'succeed',
        receipt_of_fee:
          index % 2 ? `/h5-vue-redirect/receipt.html?order_id=${order.id}` : undefined,
        payment_vouchers:
          index % 3 ? null : { url: `/h5-vue-redirect/voucher.html?order_id=${order.id}` },
        confirm_receipt_at: time,
        pay_at: time,
        finished_at: loan.repaid_on && `${loan.repaid_on} 10:00:00`,
      } satisfies Partial<PurchaseOrder>);
      // The retailer repays goods after selling them. `shipped_qty` counts the sold ones.
      for (const line of order.details) {
        // With 300 of 900 repaid, a line of 27 pieces counts 9 as sold. The single material piece
        // stays at 0 until everything is repaid. Multiplying before dividing makes a full
        // repayment yield exactly `qty`.
        line.shipped_qty = Math.floor((line.qty * repaid) / loan.amount);
      }
      // The list is still empty when `newPayment` reads its length, so the payment's id ends in 0.
      // The spread then replaces the locked state, as the loan has already paid.
      order.payments = [{ ...newPayment(order, owner, loan.amount), state: 'succeed' }];
      logEvent(order, '审核通过', `${loan.date} 11:00:00`);
      logEvent(order, '商户确认收货', time);
      return order;
    });
    withoutLoan.forEach((kind, index) => {
      // The eleven kinds fall on consecutive days, from eleven days ago up to yesterday.
      const date = day(index - withoutLoan.length);
      const time = `${date} 14:00:00`;
      // `orders` grows with each push below, so ids continue after the loans: after 20 loans the
      // first is 21. Amounts rise from 1,000,000 to 3,350,000.
      const order = newOrder(world, 1 + orders.length, 1_000_000 + index * 235_000, date);
      Object.assign(order, kind);
      // Orders under audit keep only their initial event. All others have been reviewed, and even
      // the closed one is logged as approved.
      if (kind.state !== 'auditing') {
        order.review_at = time;
        logEvent(order, kind.state === 'rejected' ? '审核不通过' : '审核通过', time);
      }
      if (kind.state === 'paid') order.pay_at = time;
      orders.push(order);
    });
    // The orders were appended with the newest last, so reversing puts yesterday's deposit first
    // and the loan orders at the end.
    return orders.reverse();
  });
