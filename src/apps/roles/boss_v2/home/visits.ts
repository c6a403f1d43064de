import { Dudod } from '#shell/services/device.ts';

/** Counts which entries of the home are opened. */
export const visit = (event: string) => Dudod.uploadDudodInfo(event, { from_page: 'vure首页' });
