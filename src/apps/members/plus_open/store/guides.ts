/*
 * Keeps the guides of a shop in one slice that is filled in two ways through the same endpoint.
 * The paged list collects `records`, 15 at a time, while `loadAllGuides` puts everything into
 * `allGuides` with a single request.
 */
import type { Page, Paging } from '#shell/common/page.ts';
import { actionGroup, failure, fields, listActions } from '#store/actions.ts';
import { type Id, page } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';
import { requestListener } from '#store/requests.ts';
import { type PlusLogoGuide, plusLogoGuide } from './records';

interface ShopQuery {
  shopId: Id;
}

export const GuidesAction = actionGroup({
  ...listActions('Guides', {
    query: fields<ShopQuery>('shopId'),
    nextPage: fields<ShopQuery & { page: number }>('shopId', 'page'),
    done: fields<Page<PlusLogoGuide>>('records', 'total'),
    fail: failure,
  }),
  loadAllGuides: (shopId: Id) => ({ shopId }),
  loadAllGuidesDone: (allGuides: PlusLogoGuide[]) => ({ allGuides }),
  loadAllGuidesFail: failure,
});

/**
 * The server expects `shop_id`, so shop 101 with page 1 and limit 9999 is sent as
 * `limit=9999&page=1&shop_id=101`.
 */
const queryGuides = endpoint<ShopQuery & Paging>(null, 'GET /guides/plus_logo_guides.json', {
  query: ({ limit, page, shopId }) => ({ limit, page, shop_id: shopId }),
}).answers(page(plusLogoGuide));

/** The guides of a shop, page by page. `loadAllGuides` loads all guides at once into `allGuides`. */
export const guides = loadsList(GuidesAction, 'Guides', queryGuides, {
  pageSize: 15,
  initialFields: { allGuides: [] as PlusLogoGuide[] },
  handlers: {
    // Empties `allGuides` at the start, so the guides of one shop don't stand in for another's
    // while loading. The failure handler relies on this and leaves the field alone.
    LOAD_ALL_GUIDES: () => ({ loading: true, loaded: false, error: null, allGuides: [] }),
    LOAD_ALL_GUIDES_DONE: (_, { allGuides }) => ({ loading: false, loaded: true, allGuides }),
    LOAD_ALL_GUIDES_FAIL: (_, { error }) => ({ loading: false, loaded: false, error }),
  },
});

export const guidesPart: StorePart = {
  parts: [guides],
  listeners: [
    requestListener(GuidesAction, 'loadAllGuides', {
      // No further page is requested, so the limit has to exceed the number of guides in any shop.
      call: ({ shopId }) => queryGuides({ shopId, page: 1, limit: 9999 }),
      // Passes on the bare array that `loadAllGuidesDone` takes, without the total.
      done: ({ records }) => records,
      toast: '数据加载中...',
    }),
  ],
};
