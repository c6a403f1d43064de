import type { Launch } from './launch';
import { setPresentLaunch } from './present_launch';

/** Somebody of a retailer signs in on the phone. */
export const signInAs = (id: string | number, retailer = '禾贝') =>
  setPresentLaunch({ appType: 'velora', staff: { id, org: { code: retailer } } } as Launch);
