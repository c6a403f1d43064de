import { CommerceBackendApiPath, CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import { page, record } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { paging } from './paging';

// No screen loads these data so far, so the fields of the answers aren't described.

const ACHIEVEMENT_NUM_PER_PAGE = 5;

interface MonthQuery {
  /** The month: "2026-12". */
  date: string;
}
/** Without a code the signed-in distributor is meant. */
type TotalQuery = MonthQuery & { partnerCode?: string };

const statistics = '/data_statistics/partner';

/** What a distributor has sold in a month, shop by shop. */
export const achievementList = loadsList(
  'Achievement',
  endpoint<MonthQuery & Paging>(
    CommerceBackendJavaPathV3,
    `GET ${statistics}/:orgCode/achievements.json`,
    {
      query: ({ date, ...pageQuery }) => ({
        ...paging(pageQuery),
        month: date,
      }),
    },
  ).answers(page(record({}))),
  { sliceName: 'achievementList', pageSize: ACHIEVEMENT_NUM_PER_PAGE },
);

const totalEndpoint = (codeInPath: string) =>
  endpoint<TotalQuery>(
    CommerceBackendJavaPathV3,
    `GET ${statistics}/${codeInPath}/total_achievement.json`,
    { query: ({ date }) => ({ month: date }) },
  ).answers(record({}));
const getOwnTotal = totalEndpoint(':orgCode');
const getPartnerTotal = totalEndpoint('{partnerCode}');

/** The total that a distributor has sold in a month. */
export const achievementTotal = loadsRecord('AchievementTotal', (query: TotalQuery) =>
  query.partnerCode ? getPartnerTotal(query) : getOwnTotal(query),
);

export const partnerConfig = loadsRecord(
  'PartnerConfig',
  endpoint<object>(CommerceBackendApiPath, 'GET /partners/:orgCode/configuration.json').answers(
    record({}),
  ),
);

export const distributorPart: StorePart = {
  parts: [achievementList, achievementTotal, partnerConfig],
};
