import { useLaunch } from '#shell/launch.ts';
import type { AccountOwner } from './store/service_fees';

/** Whose account is shown. The platform also keeps some for its partners. */
export const useAccountOwner = (): AccountOwner => ({
  code: useLaunch().staff.org.code,
  role: 'retailer',
});
