import type { Choice } from '#features/share_tasks/records.ts';
import { GbjPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import type { Id } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';
import { CommonSpeechesAction, ShopsAction, StaffsAction, TasksAction } from './actions';
import { shareCall } from './share_path';

// What the pickers of share tasks choose from.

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
const queryTasks = shareCall<Search>('GET tasks/simple_list', {
  query: ({ keywords }) => ({ keywords }),
  paged: true,
});
const querySpeeches = endpoint<Paging>(GbjPath, 'GET suggest_words', {
  query: ({ page, limit }) => ({ page, limit, pagination: 'body' }),
});

export const shops = loadsList(ShopsAction, 'Shops', ({ keywords }) => findShops(keywords));
export const staffs = loadsList(StaffsAction, 'Staffs', queryStaffs);
export const tasks = loadsList(TasksAction, 'Tasks', queryTasks);
export const commonSpeeches = loadsList(CommonSpeechesAction, 'CommonSpeeches', querySpeeches, {
  pageSize: 200,
  keepOnLoad: true,
});

export const choicesPart: StorePart = { parts: [shops, staffs, tasks, commonSpeeches] };
