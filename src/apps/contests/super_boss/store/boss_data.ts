import type { Page, Paging } from '#shell/common/page.ts';
import { alertLoadFailed } from '#shell/services/alert_load_failed.ts';
import { actionGroup, args, listActions, noFields } from '#store/actions.ts';
import { asReceived, page, record, required, rows, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { wholeAnswer } from '#store/requests.ts';

type Row = Record<string, unknown>;
const row = asReceived<Row>();

const queryRank = endpoint<{ key: string; range: string }>(
  null,
  'GET /rodoz_areru/guide_{range}_rank.json',
  { query: ['key'] },
).answers(rows(row));
export const rank = loadsRecord('Rank', async (query: { key: string; range: string }) =>
  (await queryRank(query)).map((row, index) => ({ ...row, position: index + 1 })),
);

const queryAwardTypes = endpoint<object>(null, 'GET /members/award_types_cfg.json').answers(
  rows(text),
);
export const awardTypes = loadsRecord('AwardTypes', queryAwardTypes);

interface AwardQuery {
  /** The kind of award, such as "new_customer". By default, the first kind of the configuration. */
  awardKey?: string;
  /** Despite its name, the period: "yesterday", "current_month" or "last_month". */
  awardType: string;
}
// The back-end has the two names the other way round: `award_key` is the period, `award_type` the kind of award.
const queryAwards = endpoint<AwardQuery & Paging>(null, 'GET /members/award_details.json', {
  query: ({ awardKey, awardType, page, limit }) => ({
    award_key: awardType,
    award_type: awardKey,
    limit,
    page,
  }),
}).answers(page(row));
const queryStatistics = endpoint<AwardQuery>(null, 'GET /members/award.json', {
  query: ({ awardType }) => ({ award_key: awardType }),
}).answers(record({ result: required(row) }));

/** What the slice holds beside the awards. */
interface AwardSummary {
  /** The period, from `awardType`. */
  type: string;
  /** The kind of award. */
  key?: string;
  /** All kinds of award. */
  keys: string[];
  stat?: Row | null;
}

const awardQuery = (awardKey: string | undefined, awardType: string) => ({ awardKey, awardType });
const awardResult = (result: Page<Row> & Partial<AwardSummary>) => ({ result });
export const AwardAction = actionGroup({
  ...listActions('Awards', {
    query: awardQuery,
    nextPage: (awardKey: string | undefined, awardType: string, page: number) => ({
      awardKey,
      awardType,
      page,
    }),
    done: awardResult,
    fail: args('error'),
  }),
  resetAwards: noFields,
});

async function loadAwards(action: AwardQuery & Paging & { type: string }) {
  const { awardType, page, limit } = action;
  const isFirstLoad = action.type === AwardAction.loadAwards.type;
  const keys = isFirstLoad ? await queryAwardTypes({}) : undefined;
  const key = action.awardKey ?? keys?.[0];
  const query = { awardKey: key, awardType, page, limit };
  const [awardPage, statistics] = await Promise.all([
    queryAwards(query),
    page === 1 ? queryStatistics(query) : undefined,
  ]);
  return { ...awardPage, key, keys, type: awardType, stat: statistics?.result };
}

/** Takes the summary from the first page. A refresh has no `keys`, so the earlier ones stay. */
const updateSummary = (
  earlier: AwardSummary,
  { result: { type, key, stat, keys = earlier.keys } }: { result: Partial<AwardSummary> },
) => ({ type, key, stat, keys });

/** The awards of one kind and period. To refresh them or load more, pass the `key` and `type` of the slice. */
export const awards = loadsList(AwardAction, 'Awards', loadAwards, {
  clearedBy: AwardAction.resetAwards,
  done: wholeAnswer,
  initialFields: { type: 'yesterday', key: 'new_customer', keys: [], stat: null } as AwardSummary,
  handlers: { LOAD_AWARDS_DONE: updateSummary, REFRESH_AWARDS_DONE: updateSummary },
});

/** The member who placed an order. */
export const orderMember = loadsRecord(
  'Order',
  endpoint<{ id: string }>(null, 'GET /members/find_by_order_no.json', {
    query: ({ id }) => ({ order_no: id }),
  }).answers(row),
  { onFailure: alertLoadFailed },
);
export const qrcodes = loadsRecord(
  'QRCodes',
  endpoint<object>(null, 'GET /members/qrcodes.json').answers(rows(row)),
  { sliceName: 'qrcodes', onFailure: alertLoadFailed },
);
const queryCustomers = endpoint<{ startDate: string; endDate: string }>(
  null,
  'GET /members/acquire_customers.json',
  {
    query: ({ startDate, endDate }) => ({ start_date: startDate, end_date: endDate }),
  },
).answers(rows(row));
/** The number of new customers in a period. */
export const acquiredCustomers = loadsRecord(
  'GuideInfo',
  async (period: { startDate: string; endDate: string }) => (await queryCustomers(period))[0],
  { onFailure: alertLoadFailed },
);
export const replacedTasks = loadsRecord(
  'Tasks',
  endpoint<object>(null, 'GET /normalization/tasks/replaced.json').answers(rows(row)),
);
export const guideAppraisals = loadsList(
  'Appraises',
  endpoint<Paging>(null, 'GET /appraise/shopping_appraises.json', {
    query: ({ page, limit }) => ({ type: 'guide', limit, page }),
  }).answers(page(row)),
  { sliceName: 'appraise' },
);
export const groupStatistics = loadsRecord(
  'GroupStatistics',
  endpoint<object>(null, 'GET /api/group/my.json').answers(rows(row)),
  { sliceName: 'spellGroup' },
);

export const bossDataPart: StorePart = {
  parts: [
    awards,
    rank,
    awardTypes,
    orderMember,
    qrcodes,
    acquiredCustomers,
    replacedTasks,
    guideAppraisals,
    groupStatistics,
  ],
};
