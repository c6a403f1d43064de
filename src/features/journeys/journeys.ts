import type { ActionOf } from '#store/actions.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { requestWorker, requestWorkers } from '#store/requests.ts';
import { recordSlice } from '#store/slices.ts';
import { CommerceJourneyAction, CommerceJourneyAwardAction } from './journey_actions';
import { journeyMembersPart } from './journey_members';
import type {
  JourneyEvent,
  JourneyOwner,
  JourneyPolicy,
  JourneyReward,
  JourneySummary,
  OfJourney,
  RewardSummary,
} from './journey_records';

const base = '/api/commerce_journey/retailers/{orgCode}/guides/{guideId}/journeys';
const ofOrg = { query: ({ orgCode }: JourneyOwner) => ({ org_code: orgCode }) };

const findSummaries = endpoint<JourneyOwner, JourneySummary[]>(null, `GET ${base}/summaries.json`, {
  ...ofOrg,
  needs: 'list',
});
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
type AwardsQuery = ActionOf<Pick<typeof CommerceJourneyAwardAction, 'loadCommerceJourneyAwards'>>;
const findRewards = endpoint<AwardsQuery, JourneyReward[]>(
  null,
  `GET ${base}/{journeyId}/rewards.json`,
  {
    query: ({ dateType, awardType }) => ({
      period: dateType,
      reward_type: awardType === 'all' ? '' : awardType,
    }),
    needs: 'list',
  },
);

const journeyRequests = requestWorkers(CommerceJourneyAction, 'CommerceJourney', {
  call: findJourney,
});

// Each load has a slice of its own: they run side by side, and fail and are tried again alone.

/** The guide's journeys. */
export const commerceJourneySummaries = recordSlice(
  CommerceJourneyAction,
  'CommerceJourneySummaries',
  { field: 'records', read: ({ result }): JourneySummary[] => result, empty: [] },
);

/** What one journey promises. */
export const commerceJourney = recordSlice(CommerceJourneyAction, 'CommerceJourney', {
  field: 'journey',
  read: ({ result }): JourneyPolicy | null => result,
  empty: null,
});

/** What the guide earned on it, by period. */
export const commerceJourneySummary = recordSlice(CommerceJourneyAction, 'CommerceJourneySummary', {
  field: 'journeySummary',
  read: ({ result }): RewardSummary[] => result,
  empty: [],
});

/** What happened on it today. */
export const commerceJourneyEvents = recordSlice(CommerceJourneyAction, 'CommerceJourneyEvents', {
  field: 'events',
  read: ({ result }): JourneyEvent[] => result,
  empty: [],
});

/** The single rewards. */
export const commerceJourneyAward = recordSlice(
  CommerceJourneyAwardAction,
  'CommerceJourneyAwards',
  { field: 'records', read: ({ result }): JourneyReward[] => result, empty: [] },
);

export const journeysPart: StorePart = {
  parts: [journeyMembersPart],
  reducers: {
    commerceJourneySummaries,
    commerceJourney,
    commerceJourneySummary,
    commerceJourneyEvents,
    commerceJourneyAward,
  },
  listeners: [
    journeyRequests,
    requestWorker(CommerceJourneyAction, 'loadCommerceJourneySummaries', { call: findSummaries }),
    requestWorker(CommerceJourneyAction, 'loadCommerceJourneySummary', {
      call: findRewardSummaries,
    }),
    requestWorker(CommerceJourneyAction, 'loadCommerceJourneyEvents', { call: findEvents }),
    requestWorker(CommerceJourneyAwardAction, 'loadCommerceJourneyAwards', { call: findRewards }),
  ],
};
