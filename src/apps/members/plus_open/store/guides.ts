import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';
import type { Page } from '#store/page.ts';
import type { PlusLogoGuide } from './records';

interface GuidesQuery {
  shopId: string | number;
  page: number;
  limit: number;
}

/** The guides of a shop. */
export const guides = loadsList(
  'Guides',
  endpoint<GuidesQuery, Page<PlusLogoGuide>>(null, 'GET /guides/plus_logo_guides.json', {
    query: ({ limit, page, shopId }) => ({ limit, page, shop_id: shopId }),
  }),
  { pageSize: 15 },
);
