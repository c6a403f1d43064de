/*
 * Ties four list actions to the queries that answer them and gathers the resulting slices in one
 * store part. Shops are fetched whole and filtered here, while staff and tasks are searched by the
 * back-end and come in pages, as do the speeches, which take no keywords.
 */
import { queryOwnShops } from '#features/own_shops/own_shops.ts';
import { type Choice, choice, commonSpeech } from '#features/share_tasks/records.ts';
import { GbjPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import { type Id, page } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';
import { CommonSpeechesAction, ShopsAction, StaffsAction, TasksAction } from './actions';
import { shareCall } from './share_path';

// The lists that the pickers of the share tasks offer.

/** Searches the user's shops on the phone, because the back-end sends them all at once. */
async function findShops(keywords?: string | null): Promise<Choice[]> {
  const ownShops = await queryOwnShops({ without_virtual: true, scenes: 'mall' });
  // The nickname wins over the name, and only the text that is shown is searched: a shop with a
  // nickname isn't found by its other name. Without keywords the empty string matches each shop,
  // so all of them stay.
  return ownShops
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
}).answers(page(choice));
const queryTasks = shareCall<Search>('GET tasks/simple_list', {
  query: ({ keywords }) => ({ keywords }),
  paged: true,
}).answers(page(choice));
/**
 * Doesn't go through `shareCall` with its `paged` option, so it names `page` and `limit` itself.
 */
const querySpeeches = endpoint<Paging>(GbjPath, 'GET suggest_words', {
  query: ({ page, limit }) => ({ page, limit, pagination: 'body' }),
}).answers(page(commonSpeech));

/**
 * `findShops` gives a plain array, where the other three queries give a page.
 */
export const shops = loadsList(ShopsAction, 'Shops', ({ keywords }) => findShops(keywords));
export const staffs = loadsList(StaffsAction, 'Staffs', queryStaffs);
export const tasks = loadsList(TasksAction, 'Tasks', queryTasks);
export const commonSpeeches = loadsList(CommonSpeechesAction, 'CommonSpeeches', querySpeeches, {
  pageSize: 200,
  keepOnLoad: true,
});

export const choicesPart: StorePart = { parts: [shops, staffs, tasks, commonSpeeches] };
