/*
 * Handles the purchase orders between distributors and a retailer, from creation and review
 * through payment and receipt to repayment. Both sides send the same list, summary and operation
 * requests under different paths, so sharedHandlers builds them for each path, and ownOrders
 * decides from the path which orders the caller sees. A review moves an order from auditing to
 * approved or rejected, a receipt from delivering to finished, and editing puts it back to
 * auditing. Handlers change the stored orders in place. The payers and loans are worked out in
 * order_payments.
 */
import { type Area, type Call, checkOrg, type Db, paged, refuse } from '../area.ts';
import { sumOf } from '../arithmetic.ts';
import { day, now } from '../dates.ts';
import {
  payersOf,
  payWithLoans,
  preparePayments,
  setPayers,
  splitAmount,
} from '../order_payments.ts';
import { partnerOf } from '../platform_goods.ts';
import {
  logEvent,
  newOrder,
  type Payment,
  type PurchaseOrder,
  purchaseOrdersOf,
} from '../purchase_orders.ts';
import { companyOf } from '../world.ts';
import { creditOf, totalAmount } from './credit.ts';
import { signContracts, signedPartners } from './legal_contracts.ts';

/** The order states behind the tabs of the lists. */
const stateGroups: Record<string, string[]> = {
  retailer_ongoing: ['approved', 'paid', 'delivering', 'renewing'],
  ongoing: ['auditing', 'rejected', 'approved', 'paid', 'delivering', 'renewing'],
  all_recycling: ['recycling', 'wait_recycle', 'will_recycle'],
  processed: ['approved', 'rejected'],
};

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

/** The orders of the first of these retailers: three for each distributor. */
const ordersElsewhere = (db: Db) =>
  db.table('purchase_orders_elsewhere', (world) =>
    Array.from({ length: 9 }, (_, index): PurchaseOrder => {
      const [retailer] = otherRetailers;
      // Numbers from 900 up stay apart from those of the retailer's new orders, which follow the
      // length of its list. The amounts run from 860000 to 1620000, which is below what the
      // deposit covers, so the deposit does not stop their approval.
      const order = newOrder(world, 900 + index, 860_000 + index * 95_000, day(-1 - index));
      const state = index < 6 ? 'auditing' : 'closed';
      return { ...order, state, org_code: retailer!.code, retailer };
    }),
  );

/** The orders of the retailer or distributor in the path. */
function ownOrders({ params, query, db }: Call): PurchaseOrder[] {
  // A distributor sees its own orders at all these retailers, or at one of them if org_code is
  // given. A retailer sees the orders of its own organisation. Either way the result holds the
  // stored objects, so a change to an order found here lasts.
  if (params.partner) {
    const { code } = partnerOf(db.world, params.partner);
    return [...purchaseOrdersOf(db), ...ordersElsewhere(db)].filter(
      ({ tp_partner_code, org_code }) =>
        tp_partner_code === code && (!query.org_code || org_code === query.org_code),
    );
  }
  checkOrg(params.org, db);
  return purchaseOrdersOf(db);
}

/**
 * Searches only what the caller may see, so the id of an order outside that list leads to the same
 * 404 as an unknown id.
 */
const orderOf = (call: Call) =>
  ownOrders(call).find(({ id }) => String(id) === call.params.id) ?? refuse(404, '铺货单不存在');

/**
 * Looks for the payment only within the order from the path. The id of a payment that belongs to
 * another order is refused.
 */
function paymentOf(call: Call): { order: PurchaseOrder; payment: Payment } {
  const order = orderOf(call);
  const payment =
    order.payments.find(({ id }) => String(id) === call.params.payment) ??
    refuse(404, '付款单不存在');
  return { order, payment };
}

function payRequestedPayment(call: Call) {
  const { order, payment } = paymentOf(call);
  return payWithLoans(call.db, order, payment);
}

/**
 * Each operation starts from a single state and leaves it on success, so repeating an approval or
 * a receipt is refused.
 */
function expectState(order: PurchaseOrder, state: string, operation: string) {
  if (order.state !== state) refuse(422, `铺货单当前不能${operation}`);
}

/** Completes the fields that a distributor sends for an order. */
function orderFields(order: any) {
  if (!order?.details?.length) refuse(422, '请选择商品');
  // The report_count of a line takes precedence over its qty. This is settled before the sums, as
  // both of them use qty.
  const details = order.details.map((line: any) => ({
    ...line,
    qty: line.report_count ?? line.qty,
  }));
  // Lines of 3 at 5000 and 2 at 1000 give an amount of 17000 and a qty of 5. The computed values
  // come last in the result, so they replace any totals that were sent along.
  const amount = sumOf(details, ({ qty, price }: any) => qty * price);
  const qty = sumOf(details, (line: any) => line.qty);
  return { ...order, details, amount, charge_retailer_amount: amount, qty };
}

/** Amount that the distributor's deposit covers, in fen. */
const COVERED = 3_000_000;

/**
 * An operation that returns nothing has succeeded, and the handler then answers with success. Only
 * approve may return an answer of its own.
 */
const operations: Record<string, (order: PurchaseOrder, body: any) => unknown> = {
  approve(order) {
    expectState(order, 'auditing', '审核');
    // An order of exactly 3000000 passes. For 3200000 the gap is 200000 and the suggested amount
    // 700000, and the order is left unchanged in auditing.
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
    logEvent(order, '审核通过');
  },
  reject(order, body) {
    expectState(order, 'auditing', '审核');
    order.state = 'rejected';
    order.description = body?.description;
    logEvent(order, '审核不通过');
  },
  confirm_receipt(order) {
    expectState(order, 'delivering', '确认采购');
    // Gift and cash orders can be confirmed directly. Other types are refused with the request to
    // pay first.
    if (!['gift', 'cash'].includes(order.type)) refuse(422, '请先付款');
    order.state = 'finished';
    // The repayment plan counts its due dates from this time.
    order.confirm_receipt_at = now();
    order.finished_at = order.confirm_receipt_at;
    logEvent(order, '商户确认收货');
  },
};

const root = '/cbj/api/commerce_backend';

/** Answers the requests that both retailers and distributors send, each under their own path. */
const sharedHandlers = (path: string): Area => ({
  [`GET ${path}/purchase_orders.json`]: (call: Call) => {
    const { state = 'overall', handler } = call.query;
    // A state that names no group stands for itself: "ongoing" covers six states, "paid" just one.
    // The value "overall" skips this filter.
    const states = stateGroups[state] ?? [state];
    const rows = ownOrders(call).filter(
      (order) =>
        (state === 'overall' || states.includes(order.state)) &&
        (!handler || order.created_by === handler),
    );
    return paged(rows, call.query);
  },
  [`GET ${path}/purchase_orders/summary.json`]: (call: Call) => {
    // Only the state recycling counts as open here, not the wider all_recycling group of the
    // lists.
    const open = ownOrders(call).filter(({ state }) => state === 'recycling');
    // Used once for all open orders and once for each owner. An order counts for an owner only if
    // person_names is exactly that name, so the accounts can add up to less than the totals. The
    // deposit is a tenth, rounded for each order before adding: 1005 gives 101.
    const totals = (orders: PurchaseOrder[]) => ({
      used_amount: totalAmount(orders),
      deposit_amount: sumOf(orders, ({ amount }) => Math.round(amount / 10)),
      // Repaid by the retailer, but not settled yet.
      waiting_payment_amount: sumOf(orders, (order) => order.charged_retailer_amount!),
    });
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
  [`GET ${path}/purchase_orders/:id.json`]: orderOf,
  [`PUT ${path}/purchase_orders/:id/:operate.json`]: (call: Call) => {
    // An unknown operation is refused before the order is looked up.
    const operate = operations[call.params.operate!] ?? refuse(404, '不支持该操作');
    return operate(orderOf(call), call.body) ?? { success: true };
  },
  [`GET ${path}/purchase_order_details/:id/refund_details.json`]: () => [],
});

const retailerPath = `${root}/retailers/:org`;
const partnerPath = `${root}/partners/:partner`;

/** Goods that distributors place in the retailer's shops, and their payment. */
export const purchaseOrders: Area = {
  ...sharedHandlers(retailerPath),
  ...sharedHandlers(partnerPath),

  'GET /velora/:partner/contracts/check': ({ params, db }) => ({
    result: signedPartners(db).has(partnerOf(db.world, params.partner).code),
  }),

  [`POST ${partnerPath}/purchase_orders.json`]: ({ params, body, db }) => {
    const { code } = partnerOf(db.world, params.partner);
    const sent = orderFields(body?.purchase_order);
    const orders = purchaseOrdersOf(db);
    const order = newOrder(db.world, 1 + orders.length, sent.amount, day());
    // The order of the sources matters. The sent fields replace those from newOrder, while the id,
    // the state and the distributor's code come last, so the request cannot set them.
    Object.assign(order, sent, { id: order.id, state: 'auditing', tp_partner_code: code });
    // The new order goes to the front. The list is now one longer, which gives the next order the
    // next number.
    orders.unshift(order);
    return order;
  },
  [`PUT ${partnerPath}/purchase_orders/:id.json`]: (call) => {
    const order = orderOf(call);
    if (!['auditing', 'rejected'].includes(order.state)) refuse(422, '铺货单已审核，不能修改');
    // An edit always leads back to auditing, so a rejected order goes through the review again.
    // The id is kept even if the request sends another one.
    Object.assign(order, orderFields(call.body?.purchase_order), {
      id: order.id,
      state: 'auditing',
    });
    logEvent(order, '修改铺货信息');
    return order;
  },

  [`GET ${root}/partners/:id.json`]: ({ params, db }) => {
    const partner = db.world.partners.find(({ id }) => String(id) === params.id);
    return partner ? { ...partner, properties: {} } : refuse(404, '经销商不存在');
  },
  [`GET ${partnerPath}/retailers.json`]: ({ query, db }) => {
    const { org, staff } = db.world;
    const rows = [
      { code: org.code, name: org.name, boss_name: staff[0]!.name, properties: {} },
      ...otherRetailers,
    ];
    // Without keywords the search is for an empty text, which each name contains, so all rows
    // stay.
    return paged(
      rows.filter(({ name }) => name.includes(query.keywords ?? '')),
      query,
    );
  },
  [`GET ${root}/partner/:partner/corvan/employees.json`]: ({ params, query, db }) => {
    const { id, contact } = partnerOf(db.world, params.partner);
    // A distributor with id 3 gets the employees 30, 31 and 32. The first is its contact, and the
    // third is the one with state 0.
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
  [`GET ${partnerPath}/retailers/:org/products.json`]: ({ params, query, db }) => {
    checkOrg(params.org, db);
    const codes = query.product_codes?.split(',');
    // Without product_codes all goods qualify; otherwise both the code and the keywords must
    // match. The index counts the rows left after this filter: row 0 is displayed and being
    // shipped, row 4 only shipped, row 6 only displayed. A stock of 45 gives 45 / 30, rounded up
    // to 2 a day.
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

  /** The possible payers. `acquiescence` proposes how much each of them pays. */
  [`GET ${partnerPath}/purchase_orders/:id/owners.json`]: (call) => {
    const order = orderOf(call);
    const choose = payersOf(call.db, order);
    const total_amount = order.charge_retailer_amount!;
    // This is only a proposal. The choice takes effect with the POST request below.
    const acquiescence = splitAmount(choose, total_amount);
    return { choose, total_amount, pay_type: 'normal', acquiescence };
  },
  [`POST ${partnerPath}/purchase_orders/:id/owners.json`]: (call) => {
    const { body, db } = call;
    const order = orderOf(call);
    // The payers can change only while all payments are still locked. An order without payments
    // passes this check.
    if (order.payments.some(({ state }) => state !== 'locked')) {
      refuse(422, '你已支付过一笔订单或者有一笔正在支付中，切勿重复提交请求，请稍后重试！');
    }
    const chosenIds = body?.choose?.map((payer: any) => payer.financial_account_id);
    const all = payersOf(db, order);
    // Filtering the order's own payers drops ids that do not belong to it. If the request has no
    // choice at all, all payers are set, and has_chosen_payers records that nobody chose.
    const chosen = all.filter((payer) => chosenIds?.includes(payer.financial_account_id));
    setPayers(db, order, chosenIds ? chosen : all);
    order.has_chosen_payers = !!chosenIds;
    return { success: true };
  },
  [`GET ${retailerPath}/purchase_orders/:id/payments.json`]: (call) =>
    preparePayments(call.db, orderOf(call)),
  [`GET ${retailerPath}/purchase_orders/:id/payments/:payment.json`]: (call) =>
    paymentOf(call).payment,
  [`PUT ${retailerPath}/purchase_orders/:id/payments/:payment/applied.json`]: (call) => {
    const { payment } = paymentOf(call);
    // A payment goes from locked to pending once. That step also ends the choice of payers, which
    // needs all payments locked.
    if (payment.state !== 'locked') refuse(422, '该笔付款已提交');
    payment.state = 'pending';
    return payment;
  },
  [`PUT ${retailerPath}/purchase_orders/:id/payments/:payment/loan.json`]: payRequestedPayment,
  // The next three are web pages of the bank and the platform. Opening the page signs or pays.
  [`GET ${retailerPath}/purchase_orders/:id/payments/:payment/loan.json`]: payRequestedPayment,
  'GET /h5-vue-redirect/business_contract.html/sign_contract_business': ({ query, db }) =>
    signContracts(db, ({ id }) => String(id) === query.sign_id),
  'GET /h5-vue-redirect/payment.html/home/': ({ query, db }) => {
    // The page knows the payment id but not the order, so all orders of the retailer are searched.
    // An unknown id pays nothing.
    for (const order of purchaseOrdersOf(db)) {
      const payment = order.payments.find(({ id }) => String(id) === query.payment_id);
      if (payment) payWithLoans(db, order, payment);
    }
  },
  [`GET ${retailerPath}/purchase_orders/:id/purchase_order_repay_plans.json`]: (call) => {
    const { staging, amount, charged_retailer_amount, confirm_receipt_at } = orderOf(call);
    const count = staging ?? 0;
    // An order without instalments divides by zero here, but the share is then never used, because
    // the plan has no entries.
    const share = Math.floor(amount / count);
    // What the retailer has repaid counts for the first instalments.
    let unassigned = charged_retailer_amount!;
    return Array.from({ length: count }, (_, index) => {
      const isLast = index === count - 1;
      // The last instalment takes the remainder: 100000 in 3 parts gives 33333, 33333 and 33334.
      // If 40000 has been repaid, the parts receive 33333, 6667 and 0, which leaves 0, 26666 and
      // 33334.
      const instalment = isLast ? amount - share * index : share;
      const repaid = Math.min(instalment, unassigned);
      // Carries the rest over to the next instalment, so they have to be worked out in order.
      unassigned -= repaid;
      // Each instalment needs a date object of its own, because setMonth changes the object. A
      // receipt on 10 March puts the first instalment on 10 April.
      const dueDate = new Date(confirm_receipt_at!);
      dueDate.setMonth(dueDate.getMonth() + index + 1);
      return {
        title: `第${index + 1}期`,
        estimated_repay_date: dueDate.toISOString().slice(0, 10),
        amount: instalment,
        repay_amount: repaid,
        remaining_amount: instalment - repaid,
      };
    });
  },

  // The distributor is in arrears.
  'GET /api/finance_account/api/corvan/service_fee_accounts/balance/partner/:code': () => ({
    balance: -8600,
  }),
  'GET /api/jmp/business_contract/sign': () => ({ success: true }),
  'GET /gbj/velora/collect/collect_tasks/:org/related/enterprise_infos': ({ params, db }) => {
    checkOrg(params.org, db);
    const { org, shops } = db.world;
    // The organisation stands first under its company name. Up to four shops follow, with company
    // names made from theirs. The first three records count as used.
    return {
      records: [org, ...shops.slice(0, 4)].map(({ id, name }, index) => ({
        id,
        enterprise_name: index ? `杭州${name}母婴用品有限公司` : companyOf(org),
        used: index < 3,
      })),
    };
  },
};
