import { GuideStoreActions } from '../../../../guide/guide_actions';
import type { StorePart } from '../../../../store/create_store';
import { endpoint } from '../../../../store/endpoint';
import { requestWorker } from '../../../../store/requests';
import { listSlice, recordSlice } from '../../../../store/slices';

const { AwardAction, RankAction } = GuideStoreActions;

/** What guides are rewarded for. */
export const AwardTypes = {
  NEW_CUSTOMER: 'new_customer',
  COMMAND_RPODUCT: 'commend_product',
  CYCLE_BUY: 'cycle_buy',
  MANUAL_ADJUST: 'manual_adjust',
} as const;
export type AwardType = (typeof AwardTypes)[keyof typeof AwardTypes];

const findAwardTypes = endpoint<unknown, AwardType[]>(null, 'GET /api/rodoz_areru/award_types', {
  needs: 'list',
});

/** The guide's awards of one type and period. */
export const awards = listSlice(AwardAction, 'Awards', {
  read: ({ result: { records, total } }) => ({ rows: records, total }),
});

/** The kinds of awards that the retailer has. They load beside the list, and fail alone. */
export const awardTypes = recordSlice(AwardAction, 'AwardTypes', {
  field: 'keys',
  read: ({ result }): AwardType[] => result.keys,
  empty: [],
  keepOnLoad: true,
});

export const rank = recordSlice(RankAction, 'Rank', { field: 'records', empty: [] });

export const awardsPart: StorePart = {
  reducers: { awards, awardTypes, rank },
  listeners: [
    requestWorker(AwardAction, 'loadAwardTypes', {
      call: findAwardTypes,
      done: (keys) => ({ keys }),
    }),
  ],
};
