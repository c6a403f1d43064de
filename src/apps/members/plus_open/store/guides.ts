import { actionGroup, failure, fields } from '#store/actions.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import type { Page } from '#store/page.ts';
import { requestWorkers } from '#store/requests.ts';
import { listSlice } from '#store/slices.ts';
import type { PlusLogoGuide } from './records';

type ShopId = string | number;

export const GuidesAction = actionGroup({
  loadGuides: fields<{ shopId: ShopId }>('shopId'),
  loadGuidesDone: fields<Page<PlusLogoGuide>>('records', 'total'),
  loadGuidesFail: failure,
  refreshGuides: fields<{ shopId: ShopId }>('shopId'),
  refreshGuidesDone: fields<Page<PlusLogoGuide>>('records', 'total'),
  loadMoreGuides: fields<{ shopId: ShopId; page: number }>('shopId', 'page'),
  loadMoreGuidesDone: fields<Page<PlusLogoGuide>>('records', 'total'),
});

/** The guides of a shop. */
export const guides = listSlice(GuidesAction, 'Guides');

export const guidesPart: StorePart = {
  reducers: { guides },
  listeners: [
    requestWorkers(GuidesAction, 'Guides', {
      pageSize: 15,
      call: endpoint<{ shopId: ShopId; page: number; limit: number }>(
        null,
        'GET /guides/plus_logo_guides.json',
        {
          query: ({ limit, page, shopId }) => ({ limit, page, shop_id: shopId }),
        },
      ),
    }),
  ],
};
