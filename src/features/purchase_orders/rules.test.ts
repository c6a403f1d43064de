/*
 * Checks the calculations for returns, repayment and quantity limits with numbers small enough to
 * work out by hand. The tests of returns follow the path of a real one: lines are prepared, packed
 * into groups, totalled and turned back into lines to save. Two shared lines, one paid in advance
 * and one not, serve as input, so the helpers must leave them unchanged.
 */
import { expect, test } from 'vitest';
import { PurchaseOrderConstants } from './constants';
import type { OrderLine } from './records';
import { PurchaseOrderHelpers } from './rules';

const { REFUND_BATCH, REFUND_FLUSH_ALL, REFUND_FLUSH_PRODUCTS } = PurchaseOrderConstants;
const {
  CheckedProducts,
  PackProducts,
  CalRefundTotalAmount,
  ParseProductGroup,
  RefundOrderRelations,
  DistributionChargedProgress,
  DayFeeRatio,
  CalProductDistributeLimit,
} = PurchaseOrderHelpers;

/**
 * Returned whole, this line is worth 5 * 200 = 1000 fen and the next one 4 * 30 = 120.
 */
const milk: OrderLine = { product_code: 'P1', need_pay: 'need_pay', remain_qty: 5, price: 200 };
const rack: OrderLine = { product_code: 'P2', need_pay: '', remain_qty: 4, price: 30 };

test('the pieces of an edited return are added to the remaining ones, but never twice', () => {
  const refund = { details: [{ product_code: 'P1', type: 'need_pay', qty: 3 }] };
  // The mode would check every line of a new return. With a `refund` given, only the lines found
  // in it are checked, so the second stays unchecked.
  const once = CheckedProducts([milk, rack], REFUND_FLUSH_ALL, refund);
  // `open_qty` still holds 5 here, so the maximum is 5 + 3 = 8 again. Starting from the raised
  // `remain_qty` would give 11.
  const twice = CheckedProducts(once, REFUND_FLUSH_ALL, refund);
  for (const [first, second] of [once, twice]) {
    expect(first).toMatchObject({ checked: true, report_count: 3, max: 8, remain_qty: 8 });
    expect(second).toMatchObject({ checked: false, report_count: 0, max: 4, remain_qty: 4 });
  }
  // A new return starts with the pieces that remained before the edit.
  expect(CheckedProducts(twice)[0]).toMatchObject({ report_count: 5, max: 5, remain_qty: 5 });
  expect(milk.remain_qty).toBe(5);
});

test('returned goods that the distributor has paid for in advance have their own total', () => {
  // The line paid in advance comes second on purpose: the groups must have their own order, not
  // that of the input.
  const lines = CheckedProducts([rack, milk], REFUND_FLUSH_ALL);
  const groups = PackProducts(lines);
  expect(groups.map(({ label, checked }) => [label, checked])).toEqual([
    ['垫资商品', true],
    ['非垫资商品', true],
  ]);
  expect(CalRefundTotalAmount(groups)).toEqual({ refundTotal: 1120, needPayRefundTotal: 1000 });

  // Totals look at the lines, not at the group's `checked`, which was worked out on packing and
  // stays true. So 1120 - 1000 = 120 remains.
  groups[0]!.products[0]!.checked = false;
  expect(CalRefundTotalAmount(groups)).toEqual({ refundTotal: 120, needPayRefundTotal: 0 });
  // `type` is overwritten with `need_pay`, here an empty string, which lets a saved return be
  // matched to its lines later.
  expect(ParseProductGroup(groups)).toMatchObject([{ product_code: 'P2', type: '' }]);
  // Empty groups are dropped. Otherwise they would appear as checked, because `every` is true for
  // no lines.
  expect(PackProducts([])).toEqual([]);
});

test('a line with an empty `need_pay` is grouped by its `type`', () => {
  // An empty string has to fall through to `type`, which `||` does and `??` would not.
  expect(PackProducts([{ need_pay: '', type: 'need_pay' }])[0]!.label).toBe('垫资商品');
});

test('the amount of a return is split over the orders that the goods came with', () => {
  const relation = (purchase_order_id: number, qty: number) => ({ purchase_order_id, qty });
  const lines = [
    { price: 100, report_count: 5, refund_detail_relations: [relation(2, 1), relation(1, 2)] },
    { price: 10, report_count: 3, refund_detail_relations: [relation(2, 1)] },
    // These goods came with no order.
    { price: 999, report_count: 1 },
  ];
  const amountsByOrder = (mode: string) =>
    RefundOrderRelations(lines, mode).map((row) => [row.purchase_order_id, row.amount]);
  // Order 2 gets 1 * 100 + 1 * 10 and order 1 gets 2 * 100. The rows keep the order in which the
  // orders first appear.
  expect(amountsByOrder(REFUND_FLUSH_PRODUCTS)).toEqual([
    [2, 110],
    [1, 200],
  ]);
  // In a batch return, the first order of each line counts with all returned pieces: 5 * 100 + 3 * 10.
  expect(amountsByOrder(REFUND_BATCH)).toEqual([
    [2, 530],
    [1, 200],
  ]);
});

// An amount of 0 gives 0 instead of a division by zero, and a missing repayment counts as 0. In
// between, 1234 / 5000 is 24.68 per cent.
test.each([
  [{ amount: 0, charged_retailer_amount: 0 }, 0],
  [{ amount: 5000, charged_retailer_amount: 1234 }, 24.68],
  [{ amount: 5000 }, 0],
])('%o is paid back to %d per cent', (order, progress) => {
  expect(DistributionChargedProgress(order)).toBe(progress);
});

test('the fee of a day is rounded to five places, in per cent to three', () => {
  // Both results come from the same rounded integer, 33333, divided by 100,000 or by 1000.
  expect([DayFeeRatio(1, 3), DayFeeRatio(1, 3, true)]).toEqual([0.33333, 33.333]);
});

test.each([
  ['regular', 12],
  ['display_supplement', 0],
  ['gift', 0],
])('a %s order counts %d pieces that are on their way', (kind, limitNum) => {
  const product = { product_name: '', product_code: '', shipping_qty: 12 };
  // Pieces on their way are only reported in `limitNum`; they don't lower `max`.
  expect(CalProductDistributeLimit(kind, product)).toEqual({ max: 999, min: 0, limitNum });
});
