import type { OrderSide } from '#features/purchase_orders/sided_requests.ts';
import { useLaunch } from '#shell/launch.ts';

/** Who looks at the orders: a retailer, a distributor, or the distributor's reviewers. Screens get it as `scene`. */
export type OrderView = 'retailer' | 'distribution' | 'review';

/** The fields that tell a request whose orders it is about: those of the user's retailer or distributor. */
export function useOrderSide(view: OrderView): OrderSide & { scene: OrderView } {
  const { staff, partner } = useLaunch();
  return view === 'retailer'
    ? { scene: view, orgCode: staff.retailer.code }
    : { scene: view, partner: { code: partner.code } };
}
