import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import type { Page, Paging } from '#shell/common/page.ts';
import { failureOrDefault } from '#shell/failure_text.ts';
import { actionGroup, failure, fields, listActions } from '#store/actions.ts';
import {
  type Answer,
  figure,
  flag,
  id,
  page,
  record,
  required,
  text,
  withDefault,
} from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';

const speakerShop = record({
  id: required(id),
  code: text,
  nickname: text,
  boss_name: text,
  /** How many speakers the shop has. */
  amount: withDefault(figure, 0),
  disabled: flag,
});
export interface SpeakerShop extends Answer<typeof speakerShop> {
  /** The same as `nickname`, because `SearchPicker` shows the `name` of its options. */
  name: string;
}

interface ShopsQuery {
  keywords?: string;
  /** Called with all loaded shops, so that the screen can choose what to show first. */
  getFirstShopFn?: (shops: SpeakerShop[]) => void;
}

export const ShopsAction = actionGroup(
  listActions('Shops', {
    query: ({ keywords, getFirstShopFn }: ShopsQuery) => ({ keywords, getFirstShopFn }),
    nextPage: (query: ShopsQuery & { page: number }) => query,
    done: fields<Page<SpeakerShop>>('records', 'total'),
    fail: failure,
  }),
);

const queryShops = endpoint<ShopsQuery & Paging>(
  UnipayBackendApiPath,
  'GET api/velora/device/find_shop_infos.json',
  {
    query: ({ page, limit, keywords }) => ({
      'page[index]': page,
      'page[size]': limit,
      keywords: keywords || null,
    }),
  },
).answers(page(speakerShop));

/** The shops that speakers can be bound to. The first page has room for all of them. */
export const shops = loadsList(
  ShopsAction,
  'Shops',
  async (query) => {
    const { records, total } = await queryShops(query);
    return { records: records.map((shop) => ({ ...shop, name: shop.nickname })), total };
  },
  {
    pageSize: 999,
    fail: ({ message }) => failureOrDefault(message),
    onSuccess: ({ records }, { getFirstShopFn }) => getFirstShopFn?.(records),
  },
);
