/*
 * Checks what an order offers and shows to each kind of viewer: its operations, last line, state
 * label, tag, title and log. Raw fields go through the record readers first, so the tests cover
 * both how an answer is read and the functions that work on the result. No store or host is
 * needed.
 */
import { expect, test } from 'vitest';
import { orderEvent, purchaseOrder } from '#features/purchase_orders/records.ts';
import { rows } from '#store/answer.ts';
import { eventText, withoutOverdue } from './order_events';
import { type Operation, operationsOf } from './order_operations';
import type { OrderView } from './order_side';
import { detailTitle, footText, repaymentTag, retailerState } from './order_texts';

/**
 * Each case starts from a delivering order of 1000 and overrides what it needs. The `!` relies on
 * these defaults being enough for `read` to return a record.
 */
const order = (fields: object) =>
  purchaseOrder.read({ id: 1, state: 'delivering', type: 'regular', amount: 1000, ...fields })!;

const withReceipt = { state: 'finished', receipt_of_fee: '/r' };
const inInstalments = { repayment_type: 'staging_cycle' } as const;

// A case without a view is the retailer's. The operations are compared in order too, so `plan` has
// to come before `confirm`.
test.each<[object, Operation[], OrderView?]>([
  [{}, ['confirm']],
  [inInstalments, ['plan', 'confirm']],
  [{ ...inInstalments, type: 'display' }, ['confirm']],
  [{ buz_type: 'eos' }, []],
  [{ buz_type: 'eos_loan' }, ['confirm']],
  [{ state: 'approved' }, []],
  [withReceipt, ['receipt']],
  [{ ...withReceipt, payment_vouchers: null }, ['receipt']],
  // A voucher without an address hides the receipt as well.
  [{ ...withReceipt, payment_vouchers: { url: '' } }, []],
  [{ ...withReceipt, payment_vouchers: { url: null } }, []],
  [{ ...withReceipt, payment_vouchers: {} }, []],
  [
    { ...withReceipt, ...inInstalments, payment_vouchers: { url: '/v' } },
    ['receipt', 'voucher', 'plan'],
  ],
  [{ state: 'auditing' }, ['approve', 'reject'], 'review'],
  [{ state: 'approved' }, [], 'review'],
  [{ ...withReceipt, ...inInstalments }, ['receipt'], 'distribution'],
  [{}, [], 'distribution'],
])('%o offers %o', (fields, operations, view = 'retailer') => {
  const isBoss = true;
  expect(operationsOf(order(fields), view, isBoss)).toEqual(operations);
});

test("a distributor's employees don't see what was paid", () => {
  expect(operationsOf(order(withReceipt), 'distribution', false)).toEqual([]);
});

// 333 repaid of 1000 gives 33.3%, and an amount of 0 gives 0% rather than a failed division. The
// delivering order has no `review_at`, so its label ends in a space with no date after it.
test.each<[object, string, OrderView?]>([
  [
    { state: 'will_recycle', type: 'mortgage', charged_retailer_amount: 333 },
    '到期还款，回款进度 33.3%',
  ],
  [{ state: 'recycling', amount: 0 }, '回款进度 0%'],
  [{ state: 'paid', pay_at: '2026-12-20 14:00:00' }, '付款日期 2026-12-20'],
  [{ state: 'paid', pay_at: '2026-12-20 14:00:00' }, '', 'distribution'],
  [{ state: 'delivering' }, '发货日期 '],
  [{ state: 'recycling', created_by: '吴建明' }, '提交人：吴建明', 'review'],
])('the card of %o ends with "%s"', (fields, text, view = 'retailer') => {
  expect(footText(order(fields), view)).toBe(text);
});

test('the deposit for a credit line is locked, and not repaid in instalments', () => {
  // The instalment fields alone would give a tag. `repaymentTag` still returns null because it
  // tests `buz_type` first.
  const deposit = order({ state: 'recycling', buz_type: 'quota_activation', ...inInstalments });
  expect(retailerState(deposit)?.label).toBe('锁定中');
  expect(repaymentTag(deposit)).toBeNull();
});

test('the title of an order names its supplier', () => {
  const partners = {
    real_partner: { real_name: '韩晓东', company: '' },
    tp_partner: { real_name: '吴建明', company: '' },
    retailer: { code: 'R9', name: '禾贝' },
  };
  // The two partners have different names, so the title shows which one was taken: `real_partner`
  // for a purchase, `tp_partner` for `retailer_sales`.
  const titleOf = (buz_type: string, view: OrderView) =>
    detailTitle(order({ ...partners, buz_type }), view);
  expect(titleOf('partner_purchase', 'retailer')).toBe('韩晓东 铺货详情');
  expect(titleOf('retailer_sales', 'retailer')).toBe('吴建明 铺货详情');
  expect(titleOf('retailer_sales', 'review')).toBe('禾贝 吴建明 铺货详情');
});

test('the log leaves out overdue payments, and its texts have the amounts', () => {
  // The amounts are in hundredths: 1500 reads as ¥15.00 and 90,000 as ¥900.00. All four events
  // carry them, yet 审核通过 shows none, so the comment decides which amounts appear.
  const properties = { fee_amount: 1500, charged_retailer_amount: 90_000 };
  const events = ['发起铺货', '账单逾期', '活动达标', '审核通过'].map((comment) => ({
    comment,
    properties,
  }));
  const blank = { comment: null, properties: null };
  const log = rows(orderEvent).read([...events, blank])!;
  expect(withoutOverdue(log).map(eventText)).toEqual([
    '发起铺货服务费¥15.00',
    '回款金额¥900.00，活动达标 返还服务费¥15.00',
    '审核通过',
    '',
  ]);
});
