import type { Page, Paging } from '#shell/common/page.ts';
import { alertLoadFailed } from '#shell/services/alert_load_failed.ts';
import { actionGroup, args, noFields } from '#store/actions.ts';
import { asReceived, page, record, required, rows, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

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
  /** A kind of award, such as "new_customer"; without it the first one. */
  awardKey?: string;
  /** "yesterday", "current_month" or "last_month". */
  awardType: string;
}
// The back-end takes the period as the key and the kind as the type.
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

const awardsOf = (awardKey: string | undefined, awardType: string) => ({ awardKey, awardType });
const awardsDone = (result: Page<Row> & Partial<AwardList>) => ({ result });
export const AwardAction = actionGroup({
  loadAwards: awardsOf,
  loadAwardsDone: awardsDone,
  loadAwardsFail: args('error'),
  refreshAwards: awardsOf,
  refreshAwardsDone: awardsDone,
  loadMoreAwards: (awardKey: string | undefined, awardType: string, page: number) => ({
    awardKey,
    awardType,
    page,
  }),
  loadMoreAwardsDone: awardsDone,
  resetAwards: noFields,
});

async function loadAwards({
  type,
  awardKey,
  awardType,
  page,
  limit,
}: AwardQuery & Paging & { type: string }) {
  const keys = type === AwardAction.loadAwards.type ? await queryAwardTypes({}) : undefined;
  const query = { awardKey: awardKey ?? keys?.[0], awardType, page, limit };
  const [answer, statistics] = await Promise.all([
    queryAwards(query),
    page === 1 ? queryStatistics(query) : undefined,
  ]);
  const { awardKey: key } = query;
  return { ...answer, key, keys, type: awardType, stat: statistics?.result };
}

/** The fields that only the first page has. */
interface AwardList {
  type: string;
  key?: string;
  keys: string[];
  stat?: Row | null;
}
/** A refresh doesn't change the keys. */
const listOf = (
  { keys: known }: AwardList,
  { result: { type, key, stat, keys = known } }: { result: Partial<AwardList> },
) => ({ type, key, stat, keys });

/** The awards of one kind and period. Refreshes and further pages ask for the `key` that was loaded. */
export const awards = loadsList(AwardAction, 'Awards', loadAwards, {
  clearedBy: AwardAction.resetAwards,
  done: (page) => page,
  more: { type: 'yesterday', key: 'new_customer', keys: [], stat: null } as AwardList,
  handlers: { LOAD_AWARDS_DONE: listOf, REFRESH_AWARDS_DONE: listOf },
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
