import dayjs from 'dayjs';
import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import type { PurchaseOrder } from '#features/purchase_orders/records.ts';
import { PurchaseOrderHelpers } from '#features/purchase_orders/rules.ts';
import { Theme } from '#shell/common/theme.ts';
import type { OrderView } from './order_side';

const {
  APPROVED,
  CLOSED,
  DELIVERING,
  FINISHED,
  PAID,
  PARTNER_ONE_TIMES,
  PARTNER_PURCHASE,
  PURCHASE_ORDER_STATES,
  QUOTA_ACTIVATION,
  RECYCLING,
  WAITRECYCLE,
  WILLRECYCLE,
} = PurchaseOrderConstants;

/** Whether the repayment has begun. It has in `WAITRECYCLE`, but not yet in `WILLRECYCLE`. */
const isRepaying = ({ state }: PurchaseOrder) => state === RECYCLING || state === WAITRECYCLE;

export const stateColor = ({ state }: PurchaseOrder) => PURCHASE_ORDER_STATES[state]?.color;

/** The label and colour of an order's state, in the words for the retailer. */
export function retailerState(order: PurchaseOrder): { label: string; color: string } | undefined {
  if (!isRepaying(order)) return PURCHASE_ORDER_STATES[order.state];
  const label = order.buz_type === QUOTA_ACTIVATION ? '锁定中' : '回款中';
  return { label, color: Theme.PRIMARY_COLOR };
}

/** The tag that says how an order is paid back. */
export function repaymentTag({ buz_type, repayment_type, staging }: PurchaseOrder) {
  if (buz_type === QUOTA_ACTIVATION) return null;
  if (repayment_type === 'staging_cycle') {
    return {
      text: `分${staging ?? ''}期`,
      color: '#F7B500',
      background: 'rgba(247, 181, 0, 0.14)',
    };
  }
  if (repayment_type === 'real_time_settlement') {
    return { text: '实销实结', color: '#517EFF', background: 'rgba(81, 126, 255, 0.14)' };
  }
  return null;
}

/** The day of a time, or an empty text if the time is missing. */
export const dayOf = (time?: string | null) => (time ? dayjs(time).format('YYYY-MM-DD') : '');

/** The date that is shown in each state. Some dates are only for the retailer. */
const dates: Record<
  string,
  { label: string; field: keyof PurchaseOrder; isForRetailer?: boolean }
> = {
  [CLOSED]: { label: '关闭日期', field: 'updated_at' },
  [APPROVED]: { label: '创建日期', field: 'created_at', isForRetailer: true },
  [PAID]: { label: '付款日期', field: 'pay_at', isForRetailer: true },
  [DELIVERING]: { label: '发货日期', field: 'review_at', isForRetailer: true },
  [FINISHED]: { label: '完成日期', field: 'finished_at' },
};

/** The last line of an order's card: the submitter, the repaid part or a date. */
export function footText(order: PurchaseOrder, view: OrderView): string {
  if (view === 'review') return `提交人：${order.created_by}`;
  if (isRepaying(order) || order.state === WILLRECYCLE) {
    const label = order.type === 'mortgage' ? '到期还款，回款进度' : '回款进度';
    return `${label} ${PurchaseOrderHelpers.DistributionChargedProgress(order)}%`;
  }
  const date = dates[order.state];
  if (!date || (date.isForRetailer && view !== 'retailer')) return '';
  return `${date.label} ${dayOf(order[date.field] as string)}`;
}

/** The title of the screen with an order's details. */
export function detailTitle(order: PurchaseOrder, view: OrderView): string {
  const { buz_type, real_partner, tp_partner, retailer } = order;
  const isPurchase = buz_type === PARTNER_PURCHASE || buz_type === PARTNER_ONE_TIMES;
  const partner = isPurchase ? real_partner : tp_partner;
  const title = `${partner?.real_name ?? ''} 铺货详情`.trim();
  return view === 'retailer' ? title : `${retailer?.name ?? ''} ${title}`.trim();
}
