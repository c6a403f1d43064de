import type { Launch } from './launch';
import { setPresentLaunch } from './present_launch';

/** Signs in a member of a retailer's staff. */
export const signInAs = (id: string | number, retailer = '禾贝') =>
  setPresentLaunch({ appType: 'velora', staff: { id, org: { code: retailer } } } as Launch);
