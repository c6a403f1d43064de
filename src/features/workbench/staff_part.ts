import type { StorePart } from '#store/create_store.ts';
import { articlesPart } from '../articles/documents';
import { unreadCountPart } from './dashboard';
import { rolesPart } from './roles';
import { workbenchPart } from './workbench';

/** What the mini apps around a workbench and a personal page keep. */
export const staffPart: StorePart = {
  parts: [workbenchPart, rolesPart, unreadCountPart, articlesPart],
};
