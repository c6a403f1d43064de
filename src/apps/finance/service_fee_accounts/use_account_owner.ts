import { useLaunch } from '#shell/launch.ts';
import type { AccountOwner } from './store/service_fees';

/** Whose account is shown: in their own host app the partners' too. */
export function useAccountOwner(): AccountOwner {
  const { isCorvan, partner, staff } = useLaunch();
  return isCorvan
    ? { code: partner.code, role: 'partner' }
    : { code: staff.org.code, role: 'retailer' };
}
