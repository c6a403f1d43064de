import { useLaunch } from '#shell/launch.ts';
import type { AccountOwner } from './store/service_fees';

/** The owner of the shown account: in the distributors' host app the distributor, otherwise the retailer. */
export function useAccountOwner(): AccountOwner {
  const { isCorvan, partner, staff } = useLaunch();
  return isCorvan
    ? { code: partner.code, role: 'partner' }
    : { code: staff.org.code, role: 'retailer' };
}
