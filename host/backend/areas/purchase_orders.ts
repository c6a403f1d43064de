import type { Area, Call, Db } from '../area.ts';
import { checkOrg, paged, refuse } from '../area.ts';
import { chance, day } from '../chance.ts';
import { now } from '../figures.ts';
import { companyOf, type Goods, type World } from '../world.ts';
import { creditOf, dueAfter, type Loan, type Owner, owed, sum } from './credit.ts';
import { contractsOf, signContracts, signedPartners } from './legal_contracts.ts';

interface Payment {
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

interface Side {
  real_name: string;
  company: string;
}

interface Order {
  id: number;
  code: string;
  state: string;
  type: string;
  buz_type?: string;
  org_code: string;
  retailer?: { code: string; name: string; boss_name?: string };
  real_partner?: Side;
  tp_partner?: Side;
  tp_partner_code?: string;
  amount: number;
  fee_amount?: number;
  refunded_amount?: number;
  charge_retailer_amount?: number;
  charged_retailer_amount?: number;
  repayment_type?: string;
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
  /** Whether the retailer has chosen who pays. Otherwise the proposal is used. */
  has_chosen_payers?: boolean;
}

/** Unpaid orders, newest last. */
const unpaid: Pick<Order, 'state' | 'type' | 'buz_type' | 'description'>[] = [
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

/** Goods for an amount. The rest pays for display material. */
function linesFor(amount: number, goods: Goods[], luck: ReturnType<typeof chance>) {
  const first = luck.between(0, goods.length - 1);
  const lines = [0, 7, 19].map((step) => {
    const { code, name, cost } = goods[(first + step) % goods.length]!;
    return {
      product_code: code,
      product_name: name,
      price: cost,
      type: 'normal',
      need_pay: 'need_pay',
      qty: Math.floor(amount / 3 / cost),
    };
  });
  const rest = amount - lines.reduce((sum, { qty, price }) => sum + qty * price, 0);
  const material = { product_code: 'CL001', product_name: '陈列物料包', price: rest, qty: 1 };
  return [...lines, { ...material, type: 'normal', need_pay: '' }];
}

const sideOf = ({ contact, name }: World['partners'][number]) => ({
  real_name: contact,
  company: name,
});

export function newOrder(world: World, id: number, amount: number, date: string): Order {
  const luck = chance(`order ${id}`);
  const { org, staff, partners } = world;
  const partner = partners[id % partners.length]!;
  // Some goods come from another distributor than the one that receives the payment.
  const supplier = id % 4 === 2 ? partners[(id + 1) % partners.length]! : partner;
  const details = linesFor(amount, world.goods, luck);
  const fee_amount = Math.round(amount * 0.015);
  return {
    id,
    code: `PH${date.replaceAll('-', '')}${id}`,
    state: 'auditing',
    type: 'regular',
    org_code: org.code,
    retailer: { code: org.code, name: org.name, boss_name: staff[0]!.name },
    real_partner: sideOf(supplier),
    tp_partner: sideOf(partner),
    tp_partner_code: partner.code,
    amount,
    fee_amount,
    refunded_amount: 0,
    charge_retailer_amount: amount,
    charged_retailer_amount: 0,
    qty: details.reduce((sum, { qty }) => sum + qty, 0),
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

export const payment = (order: Order, owner: Owner, amount: number): Payment => ({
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

function log(order: Order, comment: string, time = now()) {
  const { state, fee_amount, amount: pay_amount } = order;
  order.updated_at = time;
  order.visible_events!.unshift({
    comment,
    created_at: time,
    type: state,
    properties: { fee_amount, pay_amount },
  });
}

/** All orders, newest first. Each loan of the legal persons has paid for one of them. */
export const ordersOf = (db: Db) =>
  db.table('purchase_orders', (world) => {
    const { owners, loans } = creditOf(db);
    const orders = loans.map((loan, index) => {
      const order = newOrder(world, 1 + index, loan.amount, loan.date);
      const owner = owners.find(({ id }) => id === loan.owner_id)!;
      const isStaged = index % 4 === 0;
      const repaid = sum(loan.repayments);
      const time = `${loan.date} 15:20:00`;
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
      } satisfies Partial<Order>);
      for (const line of order.details) {
        line.shipped_qty = Math.floor((line.qty! * repaid) / loan.amount);
      }
      order.payments = [{ ...payment(order, owner, loan.amount), state: 'succeed' }];
      log(order, '审核通过', `${loan.date} 11:00:00`);
      log(order, '商户确认收货', time);
      return order;
    });
    unpaid.forEach((kind, index) => {
      const amount = 1_000_000 + index * 235_000;
      const order = newOrder(world, 1 + orders.length, amount, day(index - unpaid.length));
      const time = `${day(index - unpaid.length)} 14:00:00`;
      Object.assign(order, kind, {
        review_at: time,
        pay_at: kind.state === 'paid' ? time : undefined,
      });
      if (kind.state === 'rejected') log(order, '审核不通过', time);
      else if (kind.state !== 'auditing') log(order, '审核通过', time);
      orders.push(order);
    });
    return orders.reverse();
  });

const groups: Record<string, string[]> = {
  retailer_ongoing: ['approved', 'paid', 'delivering', 'renewing'],
  ongoing: ['auditing', 'rejected', 'approved', 'paid', 'delivering', 'renewing'],
  all_recycling: ['recycling', 'wait_recycle', 'will_recycle'],
  processed: ['approved', 'rejected'],
};

const partnerOf = (db: Db, code = '') =>
  db.world.partners.find((partner) => partner.code === code) ?? refuse(404, '经销商不存在');

/** Other retailers of the distributors. */
const otherRetailers = [
  { code: 'xhm002', name: '小禾苗母婴生活馆', boss_name: '沈丽娟', properties: {} },
  {
    code: 'qtb003',
    name: '青藤贝母婴',
    boss_name: '方志远',
    properties: { disable_purchase: true },
  },
];

/** The orders of other retailers: three for each distributor. */
const ordersElsewhere = (db: Db) =>
  db.table('purchase_orders_elsewhere', (world) =>
    Array.from({ length: 9 }, (_, index): Order => {
      const [retailer] = otherRetailers;
      const order = newOrder(world, 900 + index, 860_000 + index * 95_000, day(-1 - index));
      const state = index < 6 ? 'auditing' : 'closed';
      return { ...order, state, org_code: retailer!.code, retailer };
    }),
  );

/** The orders of the retailer or distributor in the path. */
function ownOrders({ params, query, db }: Call): Order[] {
  if (params.partner) {
    const { code } = partnerOf(db, params.partner);
    return [...ordersOf(db), ...ordersElsewhere(db)].filter(
      ({ tp_partner_code, org_code }) =>
        tp_partner_code === code && org_code === (query.org_code ?? org_code),
    );
  }
  checkOrg(params.org, db);
  return ordersOf(db);
}

const orderOf = (call: Call) =>
  ownOrders(call).find(({ id }) => String(id) === call.params.id) ?? refuse(404, '铺货单不存在');

function paymentOf(call: Call): { order: Order; payment: Payment } {
  const order = orderOf(call);
  const found = order.payments.find(({ id }) => String(id) === call.params.payment);
  return { order, payment: found ?? refuse(404, '付款单不存在') };
}

function expectState(order: Order, state: string, operation: string) {
  if (order.state !== state) refuse(422, `铺货单当前不能${operation}`);
}

/** Creates an order from the fields that a distributor sends. */
function placed(order: any) {
  if (!order?.details?.length) refuse(422, '请选择商品');
  const details = order.details.map((line: any) => ({
    ...line,
    qty: line.report_count ?? line.qty,
  }));
  const sum = (amount: (line: any) => number): number =>
    details.reduce((total: number, line: any) => total + amount(line), 0);
  const amount = sum(({ qty, price }) => qty * price);
  return { ...order, details, amount, charge_retailer_amount: amount, qty: sum(({ qty }) => qty) };
}

/** Amount that the distributor's deposit covers, in fen. */
const COVERED = 3_000_000;

const operations: Record<string, (order: Order, body: any) => unknown> = {
  approve(order) {
    expectState(order, 'auditing', '审核');
    const gap = order.amount - COVERED;
    if (gap > 0) {
      return {
        success: false,
        deposit_check_result: {
          enough: false,
          funder_code: 'xib',
          need_amount: gap,
          suggest_amount: gap + 500_000,
        },
        service_fee_check_result: { enough: true, gap: 0 },
      };
    }
    order.state = 'approved';
    order.review_at = now();
    log(order, '审核通过');
  },
  reject(order, body) {
    expectState(order, 'auditing', '审核');
    order.state = 'rejected';
    order.description = body?.description;
    log(order, '审核不通过');
  },
  confirm_receipt(order) {
    expectState(order, 'delivering', '确认采购');
    if (!['gift', 'cash'].includes(order.type)) refuse(422, '请先付款');
    order.state = 'finished';
    order.confirm_receipt_at = now();
    order.finished_at = order.confirm_receipt_at;
    log(order, '商户确认收货');
  },
};

/** The legal persons with their remaining credit, and their chosen parts of an order. */
function payersOf(db: Db, order: Order) {
  const { owners, loans } = creditOf(db);
  // A deposit is paid by the person whose credit it activates.
  const own = owners.filter(({ name }) => name === order.person_names);
  const payers = order.buz_type === 'quota_activation' && own.length > 0 ? own : owners;
  const choose = payers.map((owner) => {
    const debt = owed(loans.filter((loan) => loan.owner_id === owner.id));
    const locked = order.payments.filter(
      ({ user_id, state }) => user_id === owner.id && state === 'locked',
    );
    return {
      financial_account_id: owner.id,
      owner_name: owner.name,
      amount: Math.max(0, sum(owner.grants) - debt),
      lock_amount: order.has_chosen_payers ? sum(locked) : 0,
    };
  });
  return { choose, total_amount: order.charge_retailer_amount!, pay_type: 'normal' };
}

type Payers = ReturnType<typeof payersOf>['choose'];

/** Splits an amount among the payers, in their order. */
function split(payers: Payers, total: number) {
  let rest = total;
  const shares = payers.map((payer) => {
    const lock_amount = Math.min(rest, payer.amount);
    rest -= lock_amount;
    return { ...payer, lock_amount };
  });
  if (rest > 0) refuse(422, '所选付款人的可用额度不足');
  return shares.filter(({ lock_amount }) => lock_amount > 0);
}

function setPayers(db: Db, order: Order, payers: Payers) {
  order.payments = [];
  for (const { financial_account_id, lock_amount } of split(
    payers,
    order.charge_retailer_amount!,
  )) {
    const owner = creditOf(db).owners.find(({ id }) => id === financial_account_id)!;
    order.payments.push(payment(order, owner, lock_amount));
  }
}

/** The payments of an order. Until the payers are chosen, they follow the proposal. */
function paymentsOf(db: Db, order: Order): Payment[] {
  const isOpen =
    order.buz_type === 'quota_activation' ||
    (order.state === 'delivering' && !['gift', 'cash'].includes(order.type));
  if (isOpen && order.payments.length === 0) setPayers(db, order, payersOf(db, order).choose);
  return order.payments.map((one) => ({
    ...one,
    business_contract_state: contractsOf(db).some(
      ({ type, state, owner_phone }) =>
        type === 'business' && state === 1 && owner_phone === one.owner_phone,
    ),
  }));
}

type Instalment = Pick<Loan, 'amount' | 'due_on'>;

/** Lends the amount of a payment. When all payments are made, the order is paid. */
function lend(
  db: Db,
  order: Order,
  payment: Payment,
  instalments: Instalment[] = [{ amount: payment.amount, due_on: dueAfter() }],
) {
  if (payment.state === 'succeed') refuse(422, '该笔付款已完成');
  payment.state = 'succeed';
  const { loans } = creditOf(db);
  for (const instalment of instalments) {
    loans.push({
      id: 6001 + loans.length,
      owner_id: payment.user_id,
      order_id: order.id,
      date: day(),
      repayments: [],
      ...instalment,
    });
  }
  if (order.payments.every(({ state }) => state === 'succeed')) {
    order.state = 'recycling';
    order.pay_state = 'succeed';
    order.person_names = order.payments.map(({ owner_name }) => owner_name).join('、');
    order.pay_at = now();
    order.confirm_receipt_at = order.pay_at;
    log(order, '商户确认支付');
  }
  return payment;
}

/** Lends for goods that were ordered on the platform. */
export function lendFor(
  db: Db,
  ownerId: number,
  partnerCode: string,
  goods: { name: string; price: number; qty: number }[],
  instalments: Instalment[],
): Loan[] {
  const { world } = db;
  const orders = ordersOf(db);
  const { loans, owners } = creditOf(db);
  const owner = owners.find(({ id }) => id === ownerId) ?? refuse(422, '付款法人不存在');
  const order = newOrder(world, 1 + orders.length, sum(instalments), day());
  const side = sideOf(partnerOf(db, partnerCode));
  Object.assign(order, {
    buz_type: 'partner_purchase',
    real_partner: side,
    tp_partner: side,
    tp_partner_code: partnerCode,
    qty: goods.reduce((total, { qty }) => total + qty, 0),
    details: goods.map(({ name, price, qty }) => ({
      product_code: world.goods.find((one) => one.name === name)?.code,
      product_name: name,
      price,
      qty,
      type: 'normal',
      need_pay: 'need_pay',
      shipped_qty: 0,
      refunding_qty: 0,
      refunded_qty: 0,
    })),
  });
  order.payments = [payment(order, owner, order.amount)];
  orders.unshift(order);
  lend(db, order, order.payments[0]!, instalments);
  return loans.slice(-instalments.length);
}

/** Uses a transfer of a legal person to repay the loans that are due first. */
export function repay(db: Db, ownerId: number, amount: number) {
  const { loans } = creditOf(db);
  const open = loans
    .filter((loan) => loan.owner_id === ownerId && owed([loan]) > 0)
    .sort((one, other) => one.due_on.localeCompare(other.due_on));
  let rest = amount;
  for (const loan of open) {
    const part = Math.min(rest, owed([loan]));
    if (!part) return;
    rest -= part;
    const id = 8500 + loans.flatMap(({ repayments }) => repayments).length;
    loan.repayments.push({ id, date: day(), amount: part, type: 'autonomy_repay' });
    if (!owed([loan])) loan.repaid_on = day();
    const order = ordersOf(db).find((one) => one.id === loan.order_id)!;
    order.charged_retailer_amount! += part;
    if (order.charged_retailer_amount! < order.amount) continue;
    order.state = 'finished';
    order.finished_at = now();
  }
}

const root = '/cbj/api/commerce_backend';

const ofOneSide = (side: string): Area => ({
  [`GET ${side}/purchase_orders.json`]: (call: Call) => {
    const { state = 'overall', handler } = call.query;
    const states = groups[state] ?? [state];
    const rows = ownOrders(call).filter(
      (order) =>
        (state === 'overall' || states.includes(order.state)) &&
        (!handler || order.created_by === handler),
    );
    return paged(rows, call.query);
  },
  [`GET ${side}/purchase_orders/summary.json`]: (call: Call) => {
    const open = ownOrders(call).filter(({ state }) => state === 'recycling');
    const totals = (orders: Order[]) => {
      const sum = (amount: (order: Order) => number) =>
        orders.reduce((total, order) => total + amount(order), 0);
      return {
        used_amount: sum((order) => order.amount),
        deposit_amount: sum((order) => Math.round(order.amount / 10)),
        waiting_payment_amount: sum((order) => order.charged_retailer_amount!),
      };
    };
    const { used_amount, deposit_amount, waiting_payment_amount } = totals(open);
    return {
      unclosed_purchase_order_num: open.length,
      total_used_amount: used_amount,
      total_deposit_amount: deposit_amount,
      waiting_payment_amount,
      accounts: creditOf(call.db).owners.map(({ name }) => ({
        person_name: name,
        ...totals(open.filter(({ person_names }) => person_names === name)),
      })),
    };
  },
  [`GET ${side}/purchase_orders/:id.json`]: orderOf,
  [`PUT ${side}/purchase_orders/:id/:operate.json`]: (call: Call) => {
    const operate = operations[call.params.operate!] ?? refuse(404, '不支持该操作');
    return operate(orderOf(call), call.body) ?? { success: true };
  },
  [`GET ${side}/purchase_order_details/:id/refund_details.json`]: () => [],
});

const retailer = `${root}/retailers/:org`;
const partner = `${root}/partners/:partner`;

/** Goods that distributors place in the retailer's shops, and their payment. */
export const purchaseOrders: Area = {
  ...ofOneSide(retailer),
  ...ofOneSide(partner),

  'GET /velora/:partner/contracts/check': ({ params, db }) => ({
    result: signedPartners(db).has(partnerOf(db, params.partner).code),
  }),

  [`POST ${partner}/purchase_orders.json`]: ({ params, body, db }) => {
    const { code } = partnerOf(db, params.partner);
    const sent = placed(body?.purchase_order);
    const orders = ordersOf(db);
    const order = newOrder(db.world, 1 + orders.length, sent.amount, day());
    Object.assign(order, sent, { id: order.id, state: 'auditing', tp_partner_code: code });
    orders.unshift(order);
    return order;
  },
  [`PUT ${partner}/purchase_orders/:id.json`]: (call) => {
    const order = orderOf(call);
    if (!['auditing', 'rejected'].includes(order.state)) refuse(422, '铺货单已审核，不能修改');
    Object.assign(order, placed(call.body?.purchase_order), { id: order.id, state: 'auditing' });
    log(order, '修改铺货信息');
    return order;
  },

  [`GET ${root}/partners/:partner.json`]: ({ params, db }) => {
    const found = db.world.partners.find(({ id }) => String(id) === params.partner);
    return found ? { ...found, properties: {} } : refuse(404, '经销商不存在');
  },
  [`GET ${partner}/retailers.json`]: ({ params, query, db }) => {
    partnerOf(db, params.partner);
    const { org, staff } = db.world;
    const rows = [
      { code: org.code, name: org.name, boss_name: staff[0]!.name, properties: {} },
      ...otherRetailers,
    ];
    return paged(
      rows.filter(({ name }) => name.includes(query.keywords ?? '')),
      query,
    );
  },
  [`GET ${root}/partner/:partner/corvan/employees.json`]: ({ params, query, db }) => {
    const { id, contact } = partnerOf(db, params.partner);
    const rows = [contact, '沈立', '钱小芳'].map((name, index) => ({
      id: id * 10 + index,
      name,
      employee_no: `E${id}${index}`,
      state: index === 2 ? 0 : 1,
    }));
    return paged(
      rows.filter(({ name }) => name.includes(query.keywords ?? '')),
      query,
    );
  },
  [`GET ${partner}/retailers/:org/products.json`]: ({ params, query, db }) => {
    partnerOf(db, params.partner);
    checkOrg(params.org, db);
    const codes = query.product_codes?.split(',');
    const rows = db.world.goods
      .filter(
        ({ code, name }) => (codes?.includes(code) ?? true) && name.includes(query.keywords ?? ''),
      )
      .map(({ code, name, cost, stock }, index) => ({
        product_code: code,
        product_name: name,
        price: cost,
        displayed: index % 6 === 0,
        shipping_qty: index % 4 === 0 ? 12 : 0,
        displaying_qty: index % 6 === 0 ? 6 : 0,
        current_stock_qty: stock,
        daily_shipment_qty: Math.ceil(stock / 30),
      }));
    return paged(rows, query);
  },

  [`GET ${partner}/purchase_orders/:id/owners.json`]: (call) => {
    const order = orderOf(call);
    const payers = payersOf(call.db, order);
    return { ...payers, acquiescence: split(payers.choose, payers.total_amount) };
  },
  [`POST ${partner}/purchase_orders/:id/owners.json`]: (call) => {
    const { body, db } = call;
    const order = orderOf(call);
    if (order.payments.some(({ state }) => state !== 'locked')) {
      refuse(422, '你已支付过一笔订单或者有一笔正在支付中，切勿重复提交请求，请稍后重试！');
    }
    const ids = body?.choose?.map((payer: any) => payer.financial_account_id);
    const { choose } = payersOf(db, order);
    setPayers(
      db,
      order,
      choose.filter((payer) => ids?.includes(payer.financial_account_id) ?? true),
    );
    order.has_chosen_payers = !!ids;
    return { success: true };
  },
  [`GET ${retailer}/purchase_orders/:id/payments.json`]: (call) =>
    paymentsOf(call.db, orderOf(call)),
  [`GET ${retailer}/purchase_orders/:id/payments/:payment.json`]: (call) => paymentOf(call).payment,
  [`PUT ${retailer}/purchase_orders/:id/payments/:payment/applied.json`]: (call) => {
    const { payment } = paymentOf(call);
    if (payment.state !== 'locked') refuse(422, '该笔付款已提交');
    payment.state = 'pending';
    return payment;
  },
  [`PUT ${retailer}/purchase_orders/:id/payments/:payment/loan.json`]: (call) => {
    const { order, payment } = paymentOf(call);
    return lend(call.db, order, payment);
  },
  // Pages of the bank and the platform. Opening one makes the payment.
  [`GET ${retailer}/purchase_orders/:id/payments/:payment/loan.json`]: (call) => {
    const { order, payment } = paymentOf(call);
    return lend(call.db, order, payment);
  },
  'GET /h5-vue-redirect/business_contract.html/sign_contract_business': ({ query, db }) =>
    signContracts(db, ({ id }) => String(id) === query.sign_id),
  'GET /h5-vue-redirect/payment.html/home/': ({ query, db }) => {
    for (const order of ordersOf(db)) {
      const payment = order.payments.find(({ id }) => String(id) === query.payment_id);
      if (payment) lend(db, order, payment);
    }
  },
  [`GET ${retailer}/purchase_orders/:id/purchase_order_repay_plans.json`]: (call) => {
    const { staging, amount, charged_retailer_amount, confirm_receipt_at } = orderOf(call);
    let repaid = charged_retailer_amount!;
    return Array.from({ length: staging ?? 0 }, (_, index) => {
      const share = Math.floor(amount / staging!);
      const due = index === staging! - 1 ? amount - share * index : share;
      const repay_amount = Math.min(due, repaid);
      repaid -= repay_amount;
      const last = new Date(confirm_receipt_at!);
      last.setMonth(last.getMonth() + index + 1);
      return {
        title: `第${index + 1}期`,
        estimated_repay_date: last.toISOString().slice(0, 10),
        amount: due,
        repay_amount,
        remaining_amount: due - repay_amount,
      };
    });
  },

  'GET /api/finance_account/api/corvan/service_fee_accounts/balance/partner/:code': () => ({
    balance: -8600,
  }),
  'GET /api/jmp/business_contract/sign': () => ({ success: true }),
  'GET /gbj/velora/collect/collect_tasks/:org/related/enterprise_infos': ({ params, db }) => {
    checkOrg(params.org, db);
    const { org, shops } = db.world;
    return {
      records: [org, ...shops.slice(0, 4)].map(({ id, name }, index) => ({
        id,
        enterprise_name: index ? `杭州${name}母婴用品有限公司` : companyOf(org),
        used: index < 3,
      })),
    };
  },
};
