/*
 * Supplies the lists of shops, staff, tasks and common speeches as one part of the store. For each
 * list a slice holds the state and a request worker makes the calls, and the two are tied by the
 * same action group and list name. Shops are filtered on the device, while the other lists are
 * asked for page by page.
 */
import { GbjPath } from '#shell/common/api_paths.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { requestWorkers } from '#store/requests.ts';
import { listSlice } from '#store/slices.ts';
import { CommonSpeechesAction, ShopsAction, StaffsAction, TasksAction } from './actions';
import type { Choice, Id } from './records';
import { shareCall } from './share_path';

// What the pickers of share tasks choose from.

export const shops = listSlice(ShopsAction, 'Shops');
export const staffs = listSlice(StaffsAction, 'Staffs');
export const tasks = listSlice(TasksAction, 'Tasks');
export const commonSpeeches = listSlice(CommonSpeechesAction, 'CommonSpeeches', {
  keepOnLoad: true,
});

interface AccessibleShop {
  id: Id;
  code?: string;
  name?: string;
  nickname?: string;
}
const queryShops = endpoint<void, AccessibleShop[]>(
  null,
  'GET /super_data/shops/accessibles.json',
  { query: () => ({ without_virtual: true, scenes: 'mall' }), needs: 'list' },
);

/** All come at once, and are searched here. */
async function findShops(keywords?: string | null): Promise<Choice[]> {
  // The whole list is fetched again for each search. The nickname hides the name, so a shop named
  // "A1" with the nickname "West" is found by "West" but not by "A1". Without keywords every shop
  // matches, because each string includes the empty one.
  const all = await queryShops();
  return all
    .map(({ id, code, name, nickname }) => ({ id, code, name: nickname || name || '' }))
    .filter(({ name }) => name.includes(keywords ?? ''));
}

interface Search {
  shop_id?: Id | null;
  task_id?: Id | null;
  keywords?: string | null;
}
const queryStaffs = shareCall<Search>('GET tasks/staffs', {
  query: ({ shop_id, task_id, keywords }) => ({ shop_id, task_id, keywords }),
  paged: true,
});
/**
 * Only the keywords are sent on: a `shop_id` or `task_id` in the search has no effect here.
 */
const queryTasks = shareCall<Search>('GET tasks/simple_list', {
  query: ({ keywords }) => ({ keywords }),
  paged: true,
});
const querySpeeches = endpoint<{ page: number; limit: number }>(GbjPath, 'GET suggest_words', {
  query: ({ page, limit }) => ({ page, limit, pagination: 'body' }),
});

export const choicesPart: StorePart = {
  reducers: { shops, staffs, tasks, commonSpeeches },
  listeners: [
    requestWorkers(ShopsAction, 'Shops', {
      pageSize: 20,
      // Page and limit are dropped, as `findShops` returns all matches together.
      call: ({ keywords }) => findShops(keywords),
    }),
    requestWorkers(StaffsAction, 'Staffs', { pageSize: 20, call: queryStaffs }),
    requestWorkers(TasksAction, 'Tasks', { pageSize: 20, call: queryTasks }),
    requestWorkers(CommonSpeechesAction, 'CommonSpeeches', { pageSize: 200, call: querySpeeches }),
  ],
};
