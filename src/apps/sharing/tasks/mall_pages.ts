/*
 * Fetches mall items of a chosen kind and the share settings of mall pages, both through
 * `shareCall`, so their addresses lie below the organisation's share path. The kind in a query
 * does two jobs: it selects the folder in the path, and it is sent as `page_type`. The loaders put
 * the answers into the store, which receives them through `mallPagesPart`.
 */
import type { MallItemType } from '#features/share_tasks/constants.ts';
import { mallItem, type StaffRequest, shareParamConfig } from '#features/share_tasks/records.ts';
import { failureOrDefault } from '#shell/failure_text.ts';
import { Toast } from '#shell/services/toast.ts';
import { page, rows } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { ActivitiesAction, ShareParamConfigsAction } from './actions';
import { shareCall } from './share_path';

/** The last part of the path that lists the pages, products or activities of a kind. */
const folders: Record<MallItemType, string> = {
  page: 'pages',
  product: 'products',
  promotion: 'promotions',
  sales_promotion: 'sales_promotions',
  buddy_bargain_buy_activity: 'buddy_bargain_buys',
  sign_up: 'sign_ups',
  vote: 'votes',
  rush_to_get_coupon: 'coupon_centres',
  prize_event: 'prize_events',
  private_live_room: 'live_rooms',
  platform_live_room: 'live_rooms',
};

const queryItems = shareCall<{
  folder: string;
  pageType: MallItemType;
  keywords?: string | null;
}>('GET activities/{folder}', {
  // `page_type` tells apart the kinds that share a folder: `private_live_room` and
  // `platform_live_room` both request `live_rooms`. The folder itself only fills the path.
  query: ({ pageType, keywords }) => ({ page_type: pageType, keywords }),
  paged: true,
}).answers(page(mallItem));

/** The pages, products or activities of one kind. */
export const activities = loadsList(ActivitiesAction, 'Activities', (query) =>
  queryItems({ ...query, folder: folders[query.pageType] }),
);

/** The titles and pictures with which pages of the mall are shared. */
export const shareParamConfigs = loadsRecord(
  ShareParamConfigsAction,
  'ShareParamConfigs',
  shareCall<StaffRequest>('GET activities/share_param_configs').answers(rows(shareParamConfig)),
  {
    empty: [],
    keepOnLoad: true,
    toast: { load: '分享信息加载中...' },
    // `successFn` comes with the action and is optional, so a caller can use the rows without
    // reading the slice.
    onSuccess: (configs, { successFn }) => {
      Toast.info('加载成功', 1);
      successFn?.(configs);
    },
    onFailure: ({ message }) => Toast.fail(failureOrDefault(message)),
  },
);

export const mallPagesPart: StorePart = { parts: [activities, shareParamConfigs] };
