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
  /** Such as "new_customer". */
  kind?: string;
  /** "yesterday", "current_month" or "last_month". */
  period: string;
}
const queryAwards = endpoint<AwardQuery & Paging>(null, 'GET /members/award_details.json', {
  query: ({ kind, period, page, limit }) => ({ award_key: period, award_type: kind, limit, page }),
}).answers(page(row));
const queryStatistics = endpoint<{ period: string }>(null, 'GET /members/award.json', {
  query: ({ period }) => ({ award_key: period }),
}).answers(record({ result: required(row) }));

// In the slice, `key` is the kind of awards and `type` the period. In the actions they are `awardKey` and `awardType`.
// The back-end names them the other way round.

/** What the slice holds beside the awards. */
interface AwardSummary {
  type: string;
  key?: string;
  /** All kinds of award. */
  keys: string[];
  stat?: Row | null;
}

const awardFields = (awardKey: string | undefined, awardType: string) => ({ awardKey, awardType });
export const AwardAction = actionGroup({
  ...listActions('Awards', {
    query: awardFields,
    nextPage: (awardKey: string | undefined, awardType: string, page: number) => ({
      ...awardFields(awardKey, awardType),
      page,
    }),
    done: (result: Page<Row> & Partial<AwardSummary>) => ({ result }),
    fail: args('error'),
  }),
  resetAwards: noFields,
});

async function loadAwards(action: ReturnType<typeof awardFields> & Paging & { type: string }) {
  const { awardType: period, page, limit } = action;
  const isRefreshOrNextPage = action.type !== AwardAction.loadAwards.type;
  const kinds = isRefreshOrNextPage ? undefined : await queryAwardTypes({});
  const kind = action.awardKey ?? kinds?.[0];
  const [awardPage, statistics] = await Promise.all([
    queryAwards({ kind, period, page, limit }),
    page === 1 ? queryStatistics({ period }) : undefined,
  ]);
  return { ...awardPage, key: kind, keys: kinds, type: period, stat: statistics?.result };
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
