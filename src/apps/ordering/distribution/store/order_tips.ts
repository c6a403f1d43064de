/*
 * Chooses at most one tip from an order's state, its type and who is looking. The first match
 * wins, and null means that there is no tip. The retailer's branch returns in every case, so the
 * checks after it serve only the distributor and the reviewers.
 */
import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import type { PurchaseOrder } from '#features/purchase_orders/records.ts';
import { Theme } from '#shell/common/theme.ts';
import type { OrderView } from './order_side';

const { APPROVED, DELIVERING, DISPLAY, REJECTED, RENEWING } = PurchaseOrderConstants;

/** The tip above an order's details. A tip without a colour is drawn in the colour of the order's state. */
export function orderTip(
  { state, type, description, enough }: PurchaseOrder,
  view: OrderView,
): { text: string; color?: string } | null {
  const isDisplayOrder = type === DISPLAY;
  if (view === 'retailer') {
    if (state === DELIVERING && isDisplayOrder) {
      return { text: '确认采购后商品款项会打到经销商账户，请确认货品已收到。' };
    }
    if (state === APPROVED && !isDisplayOrder) {
      return {
        text: '付款将锁定额度，锁定的额度无法在其他铺货使用，确认收货后打款给经销商，请注意资金风险',
      };
    }
    return null;
  }
  if (state === REJECTED && description) return { text: `不通过原因：${description}` };
  // Only an explicit false counts as a failed payment; a missing `enough` gives no tip.
  if (state === DELIVERING && enough === false) {
    return {
      text: '商户付款失败，您可以重试或转为现金补货（线下收款，系统不回款）',
      color: Theme.DANGER_COLOR,
    };
  }
  if (state === RENEWING && isDisplayOrder) {
    return { text: '新发底货陈列铺货借款周期快到了，需重新续费。' };
  }
  return null;
}
