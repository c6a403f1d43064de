/*
 * Checks the pure functions that decide how an order is shown and what may be done with it: its
 * buttons and their questions, state texts, steps, quantities and instalments. Orders are made by
 * `orderIn`, which sends a plain object through the same reader as an answer of the back-end, so
 * that derived fields such as `periodsText` exist. Only the quantity cases cast a bare object
 * instead. No screen is drawn, and the date is passed in where one counts.
 */
import dayjs from 'dayjs';
import { expect, test } from 'vitest';
import { buttonsOf, type OrderButton, payQuestion } from './order_buttons';
import { type EosOrder, eosOrder, type OrderItem } from './order_records';
import { countText, shownStateOf, stepsOfOrder } from './order_rules';
import { currentInstalment } from './orders/current_instalment';

/**
 * `more` is spread last, so a case can override the payment type or the amount. The assertion at
 * the end holds because `id` is the one field that an order requires. The 1,000,000 fen are the
 * ¥10,000.00 in the questions below.
 */
const orderIn = (order_state: string, more: object = {}) =>
  eosOrder.read({
    id: 1,
    order_state,
    payment_type: 'unipay',
    real_amount: 1_000_000,
    ...more,
  })!;
/**
 * Only the state of the first payment counts. With TBP it makes a loan in review, which takes the
 * pay button from the shop; with TBD the button for adjusting is expected to go.
 */
const paying = { payments: [{ amount: 1, order_no: '1', state: 'paying' }] };
/**
 * The service fee is covered, so that the deposit alone has to disable the button for delivery.
 */
const lowDeposit = { check_result: { deposit_enough: false, service_fee_enough: true } };

// The states in the cases: TBA is to be approved, TBD to be delivered, TBP to be paid, TBR to be received, FO finished,
// CO cancelled. In the state RECYCLING the shop is paying back its loan.

/** Puts the label of a secondary button in brackets, and a minus before the label of a disabled one. */
function describeButton({ label, isSecondary, isDisabled }: OrderButton, order: EosOrder) {
  // This returns before `isDisabled` is asked, so a secondary button that is disabled looks here
  // like an enabled one.
  if (isSecondary) return `(${label})`;
  return isDisabled?.(order) ? `-${label}` : label;
}

// The order of the labels counts too, since whole arrays are compared.
test.each([
  ['shop', 'TBA', {}, ['再来一单', '取消订单']],
  ['shop', 'TBD', {}, ['再来一单', '取消订单']],
  ['shop', 'TBP', {}, ['再来一单', '立即付款']],
  ['shop', 'TBP', paying, ['再来一单']],
  ['shop', 'TBR', {}, ['再来一单', '确认收货']],
  ['shop', 'FO', {}, ['再来一单']],
  ['shop', 'CO', {}, ['再来一单', '删除订单']],
  ['shop', 'RECYCLING', {}, ['再来一单', '去还款']],
  ['distributor', 'TBA', {}, ['关闭订单', '(分享发货单)', '提交审核']],
  [
    'distributor',
    'TBD',
    { payment_type: 'finance' },
    ['关闭订单', '(分享发货单)', '调整订单', '(转为线下支付)', '审核发货'],
  ],
  ['distributor', 'TBD', lowDeposit, ['关闭订单', '(分享发货单)', '调整订单', '-审核发货']],
  ['distributor', 'TBD', paying, ['关闭订单', '(分享发货单)', '审核发货']],
  ['distributor', 'TBP', {}, ['(分享发货单)']],
  ['distributor', 'TBP', { payment_type: 'offline' }, ['(分享发货单)', '确认收款']],
  ['distributor', 'RECYCLING', {}, ['(分享发货单)']],
  ['distributor', 'CO', {}, []],
] as const)(
  'a %s sees for an order in state %s with %o the buttons %o',
  (side, state, more, wanted) => {
    const order = orderIn(state, more);
    const buttons = buttonsOf(order, side === 'distributor');
    expect(buttons.map((button) => describeButton(button, order))).toEqual(wanted);
  },
);

// Of 1,000,000 fen, 200,000 are deferred: 800,000 fen, or 8000.00元, go to the distributor and
// 2000.00元 to the collecting partner.
test('before an order with a deferral is paid, a question says where each part of the loan goes', () => {
  const deferred = orderIn('TBP', {
    is_defer_order: true,
    defer_amount: 200_000,
    tp_partner_code: 'T1',
    tp_partner_name: '代收公司',
  });
  expect(payQuestion(deferred)?.message).toContain(
    '借款10000.00元，其中8000.00元会支付给经销商，2000.00元将暂存[T1]代收公司，',
  );
  expect(payQuestion(orderIn('TBP'))).toBeUndefined();
});

// A distributor's texts replace the common ones singly: CO overrides only the label and RECYCLING
// only the title, so the other text stays. An unknown state gives no display at all, hence two
// undefined texts.
test.each([
  ['shop', 'TBP', {}, '待付款', '等待付款'],
  ['shop', 'TBP', paying, '放款审批中', '放款审批中'],
  ['distributor', 'CO', {}, '已关闭', '已取消'],
  ['distributor', 'RECYCLING', {}, '还款中', '商户还款中'],
  ['shop', 'NEW', {}, undefined, undefined],
])(
  'a %s sees an order in state %s with %o as %s in lists, and as %s in its detail',
  (side, state, more, label, title) => {
    const texts = shownStateOf(orderIn(state, more), side === 'distributor');
    expect([texts?.label, texts?.title]).toEqual([label, title]);
  },
);

// TBP has the active index 3, so steps 0 to 2 are finished and step 4 waits. FO and CO have no
// index and fall back to 5, the number of steps, which leaves none active.
test.each([
  ['FO', 'finish finish finish finish finish'],
  ['TBP', 'finish finish finish active wait'],
  // A cancelled order is shown with finished steps as well.
  ['CO', 'finish finish finish finish finish'],
])('the steps of an order in state %s: %s', (state, steps) => {
  const all = stepsOfOrder(orderIn(state)).map(({ status }) => status);
  expect(all.join(' ')).toBe(steps);
});

// 25 pieces in packs of 12 make 2 packs and 1 piece. 24 leave no rest, so no pieces are written,
// and 5 don't fill a pack. Without a pack size the count stays in pieces, with the default unit.
test.each([
  [25, { package_size: 12, package_unit: '箱', unit: '罐' }, '2箱1罐'],
  [24, { package_size: 12, unit: '罐' }, '2箱'],
  [5, { package_size: 12, unit: '罐' }, '5罐'],
  [25, {}, '25个'],
])('a quantity of %i with %o reads %s', (quantity, product_snapshot, text) => {
  expect(countText({ quantity, product_snapshot } as OrderItem)).toBe(text);
});

// An empty list joins to an empty text, while an absent one stays undefined.
test.each([
  [[3, 6], '3期免息,6期免息'],
  [[], ''],
  [undefined, undefined],
])('the interest-free instalments %o read "%s"', (periods, text) => {
  const { payment_summary } = orderIn('RECYCLING', { payment_summary: { periods } });
  expect(payment_summary?.periodsText).toBe(text);
});

/**
 * The amount follows from the number of the instalment, so the expected 200 proves that the second
 * one was picked.
 */
const plan = (id: number, last_repay_date: string, more: object = {}) => ({
  id,
  amount: id * 100,
  last_repay_date,
  ...more,
});

// The first loan has its instalment 1 billed already, so number 2 is current, but it can't be paid
// before it is billed. April 30 is one day before the fixed date, hence `daysLate: 1`. An unknown
// amount must not count as repaid, although nothing is known to be due. Only the listed properties
// are compared.
test.each([
  [
    'whose next instalment is due on May 20 and billed on May 1',
    {},
    [plan(1, '2024-04-20', { billed: true }), plan(2, '2024-05-20')],
    { amount: 200, date: '2024-05-20', willBeBilledOn: '2024/05/01', isPayable: false },
  ],
  [
    'whose instalment is a day late',
    { billed: true, current_repayment_amount: 100, current_repay_date: '2024-04-30' },
    [plan(1, '2024-04-30', { billed: true, expired: true })],
    { amount: 100, isPayable: true, daysLate: 1 },
  ],
  [
    'whose instalment is repaid',
    { billed: true, current_repayment_amount: 100, current_repaid_amount: 100 },
    [],
    { isRepaid: true, isPayable: false, daysLate: 0 },
  ],
  [
    'whose instalment is billed without an amount',
    { billed: true },
    [],
    { isRepaid: false, isPayable: false },
  ],
  ['without a plan', {}, [], { amount: undefined, date: undefined }],
])('on May 1, the current instalment of a loan %s', (_, summary, plans, wanted) => {
  const { payment_summary, repayment_plans } = orderIn('RECYCLING', {
    // The amount is that of the whole loan.
    payment_summary: { amount: 300, ...summary },
    repayment_plans: plans,
  });
  // The day is fixed here, so that the results don't depend on when the tests run.
  const instalment = currentInstalment(payment_summary!, repayment_plans, dayjs('2024-05-01'));
  expect(instalment).toMatchObject(wanted);
});

// A shop reads the name of its distributor, and a distributor that of the shop. The payment is
// offline because only then does a distributor get the button that confirms a payment.
test.each([
  ['shop', 'TBD', '您确认取消该订单吗?\n安朵商贸，¥10,000.00'],
  ['shop', 'TBR', '您是否已收到该订单商品?\n安朵商贸，¥10,000.00'],
  ['shop', 'CO', '确认删除此订单？\n安朵商贸，¥10,000.00'],
  ['distributor', 'TBP', '是否确认收款？\n禾贝，¥10,000.00'],
  [
    'shop',
    'TBR',
    '您是否已收到该订单商品?\n安朵商贸，¥10,000.00，收货人：何丽娟 滨江路1号',
    '何丽娟',
  ],
  ['distributor', 'TBP', '是否确认收款？\n禾贝，¥10,000.00，收货人：何丽娟 滨江路1号', '何丽娟'],
])('a %s is asked about an order in state %s: %s', (side, state, message, name?: string) => {
  const names = { partner_name: '安朵商贸', retailer_name: '禾贝' };
  // Rows without a name give no consignee, and their message must end after the amount.
  const consignee = name && { name, address: '滨江路1号' };
  const order = orderIn(state, { ...names, consignee, payment_type: 'offline' });
  // Questions of all buttons are gathered, with undefined for a button that asks nothing; one of
  // them has to match.
  const questions = buttonsOf(order, side === 'distributor').map(
    ({ question }) => question?.(order)?.message,
  );
  expect(questions).toContain(message);
});

test('before an order with a deferral is delivered, a question names its shop', () => {
  const deferred = orderIn('TBD', {
    real_amount: 500_000,
    defer_amount: 200_000,
    retailer_name: '禾贝',
  });
  const deliver = buttonsOf(deferred, true).find(({ action }) => action === 'deliver');
  // The question names the whole loan of 500,000 fen, not what is left after the deferral, and
  // ends with the shop's name.
  expect(deliver!.question!(deferred)!.message).toMatch(/向银行借款5000.00元.*\n禾贝$/);
});
