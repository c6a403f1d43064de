import { GuideConstants } from '#features/guide_data/guide_constants.ts';
import { type Page, type Paging, toPage } from '#shell/common/page.ts';
import { actionGroup, failure, listActions, noFields } from '#store/actions.ts';
import {
  type Answer,
  figure,
  id,
  optionalText,
  record,
  required,
  rows,
  text,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import type { GuidePeriod } from '../periods';

export const AwardTypes = {
  NEW_CUSTOMER: 'new_customer',
  /** For the sale of a key product. The value is spelt as the back-end spells it. */
  COMMAND_RPODUCT: 'commend_product',
  CYCLE_BUY: 'cycle_buy',
  MANUAL_ADJUST: 'manual_adjust',
} as const;

/** Amounts are in yuan. */
const award = record({ id, title: text, member_name: text, created_at: text, amount: figure });
export type Award = Answer<typeof award>;

const awardList = record({
  /** The type of the listed awards. */
  type: optionalText,
  /** All types that the guide can choose from. */
  types: rows(text),
  stat: record({ amount: figure, count: figure }),
  items: required(rows(award)),
  total: figure,
});
/** The fields that the slice keeps beside the rows. `type` is 0 until a type is known. */
interface KeptFields extends Pick<Answer<typeof awardList>, 'types' | 'stat'> {
  type: string | 0;
}

const rankedGuide = record({
  guider_no: optionalText,
  guider_name: text,
  avatar: text,
  shop_name: text,
  /** In yuan. */
  amount: figure,
});
export type RankedGuide = Answer<typeof rankedGuide> & { position: number };
export type RankScope = typeof GuideConstants.SHOP | typeof GuideConstants.COMPANY;

const findAwardTypes = endpoint(null, 'GET /api/rodoz_areru/award_types').answers(rows(text));

interface AwardQuery extends Paging {
  /** 0 leaves the choice to the back-end. */
  awardType: string | 0;
  dateType: GuidePeriod;
}
const findAwards = endpoint<AwardQuery>(null, 'GET /api/rodoz_areru/awards', {
  query: ({ awardType, dateType, page, limit }) => ({
    award_type: awardType || undefined,
    date_type: dateType,
    page,
    limit,
  }),
}).answers(awardList);

interface RankQuery {
  rankType: RankScope;
  rankRange: GuidePeriod;
  /** A filter of the back-end. No screen sets it. */
  attentionMember?: string;
}
const findRank = endpoint<RankQuery>(null, 'GET /api/rodoz_areru/award_rank_page', {
  query: ({ rankType: scope, rankRange: period, attentionMember }) => ({
    date_type: period,
    select_type: scope === GuideConstants.COMPANY ? 2 : 1,
    attention_member: attentionMember?.toLowerCase(),
  }),
}).answers(rows(rankedGuide));

export const AwardAction = actionGroup({
  loadAwardTypes: noFields,
  loadAwardTypesDone: (keys: string[]) => ({ keys }),
  loadAwardTypesFail: failure,
  ...listActions('Awards', {
    query: (awardType: string | 0, dateType: GuidePeriod) => ({ awardType, dateType }),
    nextPage: (awardType: string | 0, dateType: GuidePeriod, page: number) => ({
      awardType,
      dateType,
      page,
    }),
    done: (result: Page<Award> & KeptFields) => ({ result }),
    fail: failure,
  }),
  resetAwards: noFields,
});

const RankAction = actionGroup({
  loadRank: (rankType: RankScope, rankRange: GuidePeriod, attentionMember?: string) => ({
    rankType,
    rankRange,
    attentionMember,
  }),
  loadRankDone: (records: RankedGuide[]) => ({ records }),
  loadRankFail: failure,
});

/** Keeps the fields that an answer has beside its rows. */
const keepFields = (_: unknown, { result }: { result: KeptFields }) => {
  const { type, types, stat } = result;
  return { type, types, stat };
};

/** The guide's awards of one type and period. */
export const awards = {
  ...loadsList(AwardAction, 'Awards', findAwards, {
    clearedBy: AwardAction.resetAwards,
    initialFields: { type: 0, types: [] } as KeptFields,
    done: (answer, { awardType }) => ({
      ...toPage(answer),
      type: answer.type ?? awardType,
      types: answer.types,
      stat: answer.stat,
    }),
    handlers: {
      LOAD_AWARDS_DONE: keepFields,
      REFRESH_AWARDS_DONE: keepFields,
    },
  }),
  load: ({ awardType, dateType }: Omit<AwardQuery, keyof Paging>) =>
    AwardAction.loadAwards(awardType, dateType),
};

/** The types of awards that the retailer pays. The home needs them without a list of awards. */
export const awardTypes = loadsRecord(AwardAction, 'AwardTypes', findAwardTypes, {
  field: 'keys',
  empty: [],
  keepOnLoad: true,
});

/** The ranking of guides by their awards in one period. */
export const rank = {
  ...loadsRecord(
    RankAction,
    'Rank',
    async (query): Promise<RankedGuide[]> =>
      (await findRank(query)).map((row, index) => ({ ...row, position: index + 1 })),
    { field: 'records', empty: [] },
  ),
  load: ({ rankType, rankRange, attentionMember }: RankQuery) =>
    RankAction.loadRank(rankType, rankRange, attentionMember),
};

export const awardsPart: StorePart = { parts: [awards, awardTypes, rank] };
