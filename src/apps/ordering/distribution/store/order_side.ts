import type { OrderSide } from '#features/purchase_orders/sided_requests.ts';
import { useLaunch } from '#shell/launch.ts';

/** Who looks at the orders: a retailer, a distributor, or the distributor's reviewers. Screens get it as `scene`. */
export type OrderView = 'retailer' | 'distribution' | 'review';

/** Returns the fields with which a request selects the orders of the user's retailer or distributor. */
export function useOrderSide(view: OrderView): OrderSide & { scene: OrderView } {
  const { staff, partner } = useLaunch();
  return view === 'retailer'
    ? { scene: view, orgCode: staff.retailer.code }
    : { scene: view, partner: { code: partner.code } };
}
