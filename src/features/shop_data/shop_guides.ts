import { rows } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { requestWorker } from '#store/requests.ts';
import { slice } from '#store/slices.ts';
import { get } from './paths';
import { type ShopGuide, shopGuide } from './people_records';
import { ShopDataActions } from './shop_data_actions';

const { GuideAction } = ShopDataActions;

interface GuidesOfShop {
  loading: boolean;
  loaded: boolean;
  records: ShopGuide[];
  error: string | null;
}

const entry = { loading: false, loaded: false, records: [], error: null };

const shopCodeOf = ({ shopCode }: { shopCode: unknown }) => String(shopCode);

/** The guides of each shop, by its code. */
export const guides = slice(
  GuideAction,
  { guides: {} as Record<string, GuidesOfShop | undefined> },
  {
    LOAD_GUIDES: ({ guides }, action) => ({
      guides: { ...guides, [shopCodeOf(action)]: { ...entry, loading: true } },
    }),
    LOAD_GUIDES_DONE: ({ guides }, action) => ({
      guides: {
        ...guides,
        [shopCodeOf(action)]: { ...entry, loaded: true, records: action.guides },
      },
    }),
    LOAD_GUIDES_FAIL: ({ guides }, action) => ({
      guides: { ...guides, [shopCodeOf(action)]: { ...entry, error: action.error } },
    }),
  },
);

export const guidesPart: StorePart = {
  reducers: { guides },
  listeners: [
    requestWorker(GuideAction, 'loadGuides', {
      call: get(rows(shopGuide), '/super_data/shops/{shopCode}/guides.json'),
      done: (records: ShopGuide[], { shopCode }) => ({ shopCode, guides: records }),
      fail: ({ message }, { shopCode }) => ({ shopCode, error: message }),
      keyOf: shopCodeOf,
    }),
  ],
};
