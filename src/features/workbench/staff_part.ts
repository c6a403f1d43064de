import type { StorePart } from '#store/create_store.ts';
import { articlesPart } from '../articles/documents';
import { unreadCountPart } from './dashboard';
import { rolesPart } from './roles';
import { workbenchPart } from './workbench';

/** The part of the store for mini apps with a workbench and a personal page. */
export const staffPart: StorePart = {
  parts: [workbenchPart, rolesPart, unreadCountPart, articlesPart],
};
