import { setCurrentLaunch } from './current_launch';
import type { Launch } from './launch';

/** Signs in a member of a retailer's staff. */
export const signInAs = (id: string | number, retailer = '禾贝') =>
  setCurrentLaunch({ appType: 'velora', staff: { id, org: { code: retailer } } } as Launch);
