import type { StorePart } from '#store/create_store.ts';
import { choicesPart } from './choices';
import { lookupsPart } from './lookups';
import { mallPagesPart } from './mall_pages';
import { managedTasksPart } from './managed_tasks';
import { staffTasksPart } from './staff_tasks';
import { statisticsPart } from './statistics';
import { countByState } from './task_counts';
import { taskRecordPart } from './task_record';

/** The store of the mini apps for share tasks. */
export const shareTasksPart: StorePart = {
  parts: [
    managedTasksPart,
    staffTasksPart,
    countByState,
    taskRecordPart,
    statisticsPart,
    choicesPart,
    mallPagesPart,
    lookupsPart,
  ],
};
