import type { OrderSide } from '#features/purchase_orders/sided_requests.ts';
import { useLaunch } from '#shell/launch.ts';

/** The user of the screen: the retailer, a distributor, or the distributor's reviewers. */
export type OrderView = 'retailer' | 'distribution' | 'review';

/** The fields by which each request says whose orders it is about. */
export function useOrderSide(view: OrderView): OrderSide & { scene: OrderView } {
  const { staff, partner } = useLaunch();
  return view === 'retailer'
    ? { scene: view, orgCode: staff.retailer.code }
    : { scene: view, partner: { code: partner.code } };
}
