import { Dudod } from '#shell/services/device.ts';

/** Reports to the analytics which entry of the home was opened. */
export const reportVisit = (event: string) =>
  Dudod.uploadDudodInfo(event, { from_page: 'vure首页' });
