/*
 * Decides which buttons an order gets, from its state, its documents and the side that looks at
 * it. `operationsOf` picks the rules for the view, and the helpers add operations in the order in
 * which the buttons appear. Nothing is carried out or changed here, so the functions can run on
 * each render.
 */
import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import type { PurchaseOrder } from '#features/purchase_orders/records.ts';
import type { OrderView } from './order_side';

const { AUDITING, DELIVERING, DISPLAY, EOS, FINISHED, GIFT, RECYCLING, WAITRECYCLE, WILLRECYCLE } =
  PurchaseOrderConstants;

export type Operation = 'confirm' | 'plan' | 'receipt' | 'voucher' | 'approve' | 'reject';

/** The states after the retailer has confirmed the purchase. */
const confirmedStates: string[] = [RECYCLING, FINISHED, WAITRECYCLE, WILLRECYCLE];

export const isDisplayOrGift = ({ type }: PurchaseOrder) => type === DISPLAY || type === GIFT;

/** What the user can do with an order, as its buttons from left to right. */
export function operationsOf(order: PurchaseOrder, view: OrderView, isBoss = false): Operation[] {
  if (view === 'review') return order.state === AUDITING ? ['approve', 'reject'] : [];
  // `isBoss` counts only in this view, and without it the list is empty.
  if (view === 'distribution') return isBoss ? distributorOperations(order) : [];
  return retailerOperations(order);
}

function distributorOperations({ state, receipt_of_fee, payment_vouchers }: PurchaseOrder) {
  const operations: Operation[] = [];
  if (!confirmedStates.includes(state)) return operations;
  if (receipt_of_fee) operations.push('receipt');
  if (payment_vouchers?.url) operations.push('voucher');
  return operations;
}

function retailerOperations(order: PurchaseOrder) {
  const { state, buz_type, repayment_type, receipt_of_fee, payment_vouchers } = order;
  const operations: Operation[] = [];
  const hasPlan = repayment_type === 'staging_cycle';
  // For an order in delivery that isn't `EOS`, repayment in stages gives plan and then confirm,
  // but a display or gift order gets confirm alone. In the confirmed states the plan comes last,
  // and the type of the order no longer matters.
  if (state === DELIVERING && buz_type !== EOS) {
    if (hasPlan && !isDisplayOrGift(order)) operations.push('plan');
    operations.push('confirm');
  }
  if (confirmedStates.includes(state)) {
    // A voucher without an address hides the receipt as well.
    if (receipt_of_fee && (!payment_vouchers || payment_vouchers.url)) operations.push('receipt');
    if (payment_vouchers?.url) operations.push('voucher');
    if (hasPlan) operations.push('plan');
  }
  return operations;
}
