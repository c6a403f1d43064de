import { setCurrentLaunch } from './current_launch';
import type { Launch } from './launch';

/** Makes a staff member of a retailer the signed-in user. */
export const signInAs = (id: string | number, retailer = '禾贝') =>
  setCurrentLaunch({ appType: 'velora', staff: { id, org: { code: retailer } } } as Launch);
