/*
 * Connects the journeys' back-end with the store. Each endpoint describes one GET request, and
 * `loadsRecord` or `loadsList` turns it into a store part under the name given. `journeysPart`
 * gathers these with the members' part, so that the store can take them as one.
 */
import { orNoRows, type Page } from '#shell/common/page.ts';
import type { Id } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { journeyMembersPart } from './journey_members';
import type {
  AwardType,
  JourneyEvent,
  JourneyOrder,
  JourneyOwner,
  JourneyPeriod,
  JourneyPolicy,
  JourneyReward,
  JourneySummary,
  OfJourney,
  RewardSummary,
} from './journey_records';

/**
 * The names in plain braces stay in the text and stand for keys of the query, so a request needs
 * `orgCode` and `guideId`, and `journeyId` where the address goes on with it.
 */
const base = '/api/commerce_journey/retailers/{orgCode}/guides/{guideId}/journeys';
/**
 * Repeats the retailer as `org_code` in the query string, for the endpoints that spread it.
 */
const ofOrg = { query: ({ orgCode }: JourneyOwner) => ({ org_code: orgCode }) };

const findSummaries = endpoint<JourneyOwner, JourneySummary[]>(null, `GET ${base}/summaries.json`, {
  ...ofOrg,
  needs: 'list',
});
/**
 * Answers with one policy, so `needs` names a key of it, where the endpoints for arrays say
 * "list".
 */
const findJourney = endpoint<OfJourney, JourneyPolicy>(null, `GET ${base}/{journeyId}.json`, {
  ...ofOrg,
  needs: ['activity_code'],
});
const findRewardSummaries = endpoint<OfJourney, RewardSummary[]>(
  null,
  `GET ${base}/{journeyId}/rewards/summaries.json`,
  { needs: 'list' },
);
const findEvents = endpoint<OfJourney, JourneyEvent[]>(
  null,
  `GET ${base}/{journeyId}/rewards/events.json`,
  { ...ofOrg, needs: 'list' },
);
/**
 * The keys have to match those that `loadCommerceJourneyAwards` lists by name.
 */
interface AwardsQuery extends OfJourney {
  awardType: AwardType;
  dateType: JourneyPeriod;
}
const findRewards = endpoint<AwardsQuery, JourneyReward[]>(
  null,
  `GET ${base}/{journeyId}/rewards.json`,
  {
    // "commission" with "today" is sent as `reward_type` "commission" and `period` "today"; "all"
    // is not sent as a word but leaves `reward_type` empty.
    query: ({ dateType, awardType }) => ({
      period: dateType,
      reward_type: awardType === 'all' ? '' : awardType,
    }),
    needs: 'list',
  },
);

interface OrdersQuery extends OfJourney {
  /** Nothing for the orders of all members. */
  tlId: Id;
  page: number;
  /**
   * Not part of the order actions; the list below sets its page size to 10.
   */
  limit: number;
}
/**
 * The list does not call this directly: the answer passes through `orNoRows` first.
 */
const findOrders = endpoint<OrdersQuery, Page<JourneyOrder>>(
  null,
  `GET ${base}/{journeyId}/orders.json`,
  { query: ({ page, limit, tlId }) => ({ tl_id: tlId, page, limit, pagination: 'body' }) },
);

// They run side by side, and fail and are tried again alone.

/** The guide's journeys. */
export const commerceJourneySummaries = loadsRecord('CommerceJourneySummaries', findSummaries, {
  empty: [],
});

/** What one journey promises. */
export const commerceJourney = loadsRecord('CommerceJourney', findJourney);

/** What the guide earned on it, by period. */
export const commerceJourneySummary = loadsRecord('CommerceJourneySummary', findRewardSummaries, {
  empty: [],
});

/** What happened on it today. */
export const commerceJourneyEvents = loadsRecord('CommerceJourneyEvents', findEvents, {
  empty: [],
});

/** The single rewards. */
export const commerceJourneyAwards = loadsRecord('CommerceJourneyAwards', findRewards, {
  as: 'commerceJourneyAward',
  empty: [],
});

/** What was bought on it. */
export const commerceJourneyOrders = loadsList(
  'CommerceJourneyOrders',
  async (query: OrdersQuery) => orNoRows(await findOrders(query)) as Page<JourneyOrder>,
  {
    pageSize: 10,
  },
);

/**
 * A part has to be listed here to get into the store with the others; screens then read it by its
 * slice's name.
 */
export const journeysPart: StorePart = {
  parts: [
    journeyMembersPart,
    commerceJourneySummaries,
    commerceJourney,
    commerceJourneySummary,
    commerceJourneyEvents,
    commerceJourneyAwards,
    commerceJourneyOrders,
  ],
};
