import type { Paging } from '#shell/common/page.ts';
import { type Id, pageOrEmpty, rows } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { journeyMembersPart } from './journey_members';
import {
  type AwardType,
  type GuideQuery,
  type JourneyPeriod,
  type JourneyQuery,
  journeyEvent,
  journeyOrder,
  journeyPolicy,
  journeyReward,
  journeySummary,
  rewardSummaries,
} from './journey_records';

// A journey counts how much of one brand a member buys. Its stations bring rewards for the member and the guide.

const base = '/api/commerce_journey/retailers/{orgCode}/guides/{guideId}/journeys';
const orgQuery = { query: ({ orgCode }: GuideQuery) => ({ org_code: orgCode }) };

const findSummaries = endpoint<GuideQuery>(null, `GET ${base}/summaries.json`, orgQuery).answers(
  rows(journeySummary),
);
const findJourney = endpoint<JourneyQuery>(null, `GET ${base}/{journeyId}.json`, orgQuery).answers(
  journeyPolicy,
);
const findRewardSummaries = endpoint<JourneyQuery>(
  null,
  `GET ${base}/{journeyId}/rewards/summaries.json`,
).answers(rewardSummaries);
const findEvents = endpoint<JourneyQuery>(
  null,
  `GET ${base}/{journeyId}/rewards/events.json`,
  orgQuery,
).answers(rows(journeyEvent));
interface AwardsQuery extends JourneyQuery {
  awardType: AwardType;
  dateType: JourneyPeriod;
}
const findRewards = endpoint<AwardsQuery>(null, `GET ${base}/{journeyId}/rewards.json`, {
  query: ({ dateType, awardType }) => ({
    period: dateType,
    reward_type: awardType === 'all' ? '' : awardType,
  }),
}).answers(rows(journeyReward));

interface OrdersQuery extends JourneyQuery, Paging {
  /** Id of the member whose orders are loaded. Empty for the orders of all members. */
  tlId: Id;
}
// `pagination` asks for the total in the body of the answer, beside the rows.
const findOrders = endpoint<OrdersQuery>(null, `GET ${base}/{journeyId}/orders.json`, {
  query: ({ page, limit, tlId }) => ({ tl_id: tlId, page, limit, pagination: 'body' }),
}).answers(pageOrEmpty(journeyOrder));

/** The guide's journeys, each with the rewards by period. */
export const commerceJourneySummaries = loadsRecord('CommerceJourneySummaries', findSummaries, {
  empty: [],
  keepOnLoad: true,
});

/** The rewards and rules of one journey. */
export const commerceJourney = loadsRecord('CommerceJourney', findJourney, { keepOnLoad: true });

/** The guide's rewards on a journey, by period. */
export const journeyRewardSummaries = loadsRecord('CommerceJourneySummary', findRewardSummaries, {
  empty: [],
  keepOnLoad: true,
});

/** Today's purchases and returns on a journey. */
export const commerceJourneyEvents = loadsRecord('CommerceJourneyEvents', findEvents, {
  empty: [],
  keepOnLoad: true,
});

/** The guide's rewards of one period on a journey, one by one. */
export const commerceJourneyAwards = loadsRecord('CommerceJourneyAwards', findRewards, {
  sliceName: 'commerceJourneyAward',
  empty: [],
});

/** The orders of a journey: those of one member, or of all. */
export const commerceJourneyOrders = loadsList('CommerceJourneyOrders', findOrders, {
  pageSize: 10,
  keepOnLoad: true,
});

export const journeysPart: StorePart = {
  parts: [
    journeyMembersPart,
    commerceJourneySummaries,
    commerceJourney,
    journeyRewardSummaries,
    commerceJourneyEvents,
    commerceJourneyAwards,
    commerceJourneyOrders,
  ],
};
