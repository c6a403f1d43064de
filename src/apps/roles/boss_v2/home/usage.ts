import { Dudod } from '#shell/services/device.ts';

/** Reports which entry of the home was opened. */
export const report = (event: string) => Dudod.uploadDudodInfo(event, { from_page: 'vure首页' });
