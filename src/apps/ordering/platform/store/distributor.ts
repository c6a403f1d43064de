import { CommerceBackendApiPath, CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import { page, record } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { paging } from './paging';

const ACHIEVEMENT_NUM_PER_PAGE = 5;

interface OfMonth {
  /** The month. */
  date: string;
}

const statistics = '/data_statistics/partner';

/** What a distributor has sold in a month, shop by shop. */
export const achievementList = loadsList(
  'Achievement',
  endpoint<OfMonth & Paging>(
    CommerceBackendJavaPathV3,
    `GET ${statistics}/:orgCode/achievements.json`,
    { query: ({ date, ...rows }: OfMonth & Paging) => ({ ...paging(rows), month: date }) },
  ).answers(page(record({}))),
  { sliceName: 'achievementList', pageSize: ACHIEVEMENT_NUM_PER_PAGE },
);

const totalOf = (partner: string) =>
  endpoint<OfMonth & { partnerCode?: string }>(
    CommerceBackendJavaPathV3,
    `GET ${statistics}/${partner}/total_achievement.json`,
    { query: ({ date }: OfMonth) => ({ month: date }) },
  ).answers(record({}));
const ownTotal = totalOf(':orgCode');
const totalOfPartner = totalOf('{partnerCode}');

/** What a distributor has sold in a month, in all. Without a code it is the signed-in one. */
export const achievementTotal = loadsRecord(
  'AchievementTotal',
  (query: Parameters<typeof ownTotal>[0]) => (query.partnerCode ? totalOfPartner : ownTotal)(query),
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
