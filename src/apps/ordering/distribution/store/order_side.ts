import type { OrderSide } from '#features/purchase_orders/sided_requests.ts';
import { useLaunch } from '#shell/launch.ts';

/** Who looks at the orders: the retailer, a distributor, or those who review them for it. */
export type OrderView = 'retailer' | 'distribution' | 'review';

/** The fields of each request that say whose orders are asked for. */
export function useOrderSide(view: OrderView): OrderSide & { scene: OrderView } {
  const { staff, partner } = useLaunch();
  return view === 'retailer'
    ? { scene: view, orgCode: staff.retailer.code }
    : { scene: view, partner: { code: partner.code } };
}
