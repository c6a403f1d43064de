import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import type { PurchaseOrder } from '#features/purchase_orders/records.ts';
import type { OrderView } from './order_side';

const { AUDITING, DELIVERING, DISPLAY, EOS, FINISHED, GIFT, RECYCLING, WAITRECYCLE, WILLRECYCLE } =
  PurchaseOrderConstants;

export type Operation = 'confirm' | 'plan' | 'receipt' | 'voucher' | 'approve' | 'reject';

const received: string[] = [RECYCLING, FINISHED, WAITRECYCLE, WILLRECYCLE];

/** Whether a question comes before the retailer confirms the goods. */
export const needsQuestion = ({ type }: PurchaseOrder) => type === DISPLAY || type === GIFT;

/** The operations that an order offers, in the order of their buttons. */
export function operationsOf(order: PurchaseOrder, view: OrderView, isBoss = false): Operation[] {
  const { state, buz_type, repayment_type, receipt_of_fee, payment_vouchers } = order;
  const voucher = payment_vouchers?.url;
  const withVoucher: Operation[] = voucher ? ['voucher'] : [];
  if (view === 'review') return state === AUDITING ? ['approve', 'reject'] : [];
  if (view === 'distribution') {
    if (!isBoss || !received.includes(state)) return [];
    return receipt_of_fee ? ['receipt', ...withVoucher] : withVoucher;
  }
  const plan: Operation[] = repayment_type === 'staging_cycle' ? ['plan'] : [];
  if (state === DELIVERING) {
    if (buz_type === EOS) return [];
    return needsQuestion(order) ? ['confirm'] : [...plan, 'confirm'];
  }
  if (!received.includes(state)) return [];
  const isVoucherOpen =
    !voucher && Object.values(payment_vouchers ?? {}).some((value) => value != null);
  const receipt: Operation[] = receipt_of_fee && !isVoucherOpen ? ['receipt'] : [];
  return [...receipt, ...withVoucher, ...plan];
}
