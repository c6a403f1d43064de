/*
 * Loads the guides of a shop and keeps them in a map by shop code. The request marks the shop's
 * entry as loading, and the listener hands the shop code on to the done or fail action, by which
 * the reducer finds the entry again. Codes become strings for the map and for the request key, so
 * 12 and '12' mean the same shop.
 */
import { rows } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { requestListener } from '#store/requests.ts';
import { slice } from '#store/slices.ts';
import { get } from './paths';
import { type ShopGuide, shopGuide } from './people_records';
import type { OptionalCode } from './queries';
import { ShopDataActions } from './shop_data_actions';

const { GuideAction } = ShopDataActions;

interface GuidesOfShop {
  loading: boolean;
  loaded: boolean;
  records: ShopGuide[];
  error: string | null;
}

const emptyEntry: GuidesOfShop = { loading: false, loaded: false, records: [], error: null };

interface GuidesState {
  /**
   * A shop that was never requested has no entry, so readers must expect undefined.
   */
  guides: Record<string, GuidesOfShop | undefined>;
}

/** Replaces the entry of the shop that the action is about. */
const replaceEntry = (
  { guides }: GuidesState,
  { shopCode }: { shopCode: OptionalCode },
  entry: Partial<GuidesOfShop>,
): GuidesState => ({ guides: { ...guides, [String(shopCode)]: { ...emptyEntry, ...entry } } });

/** The guides of each shop, by the shop's code. */
export const guides = slice(GuideAction, { guides: {} } as GuidesState, {
  // The entry is rebuilt from `emptyEntry`, so loading again drops the earlier guides and error at
  // once.
  LOAD_GUIDES: (state, action) => replaceEntry(state, action, { loading: true }),
  LOAD_GUIDES_DONE: (state, action) =>
    replaceEntry(state, action, { loaded: true, records: action.guides }),
  LOAD_GUIDES_FAIL: (state, action) => replaceEntry(state, action, { error: action.error }),
});

export const guidesPart: StorePart = {
  reducers: { guides },
  listeners: [
    requestListener(GuideAction, 'loadGuides', {
      call: get(rows(shopGuide), '/super_data/shops/{shopCode}/guides.json'),
      done: (records: ShopGuide[], { shopCode }) => ({ shopCode, guides: records }),
      fail: ({ message }, { shopCode }) => ({ shopCode, error: message }),
      // With a key for each shop, a request for one shop does not cancel another's.
      keyOf: ({ shopCode }) => String(shopCode),
    }),
  ],
};
