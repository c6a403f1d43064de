import type { Launch } from '#shell/launch.ts';
import { articlesPart } from '../articles/documents';
import { unreadCountPart } from './dashboard';
import { rolesPart } from './roles';
import { workbenchPart } from './workbench';

/** What the mini apps around a workbench and a personal page are made of. */
export const staffShell = {
  parts: [workbenchPart, rolesPart, unreadCountPart, articlesPart],
  sceneProps: ({ appInfo, params, staff, contentHost }: Launch) => ({
    appInfo,
    params,
    staff,
    org: staff.retailer,
    user: staff,
    contentHost,
  }),
};
