import { Dudod } from '#shell/services/device.ts';

/** Counts what people open from the home. */
export const visit = (event: string) => Dudod.uploadDudodInfo(event, { from_page: 'vure首页' });
