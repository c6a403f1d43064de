/*
 * Defines the actions of the journeys' slices in four groups: journeys, members, awards and
 * orders. The constants at the top say which keys a payload has, and the groups share them, so
 * that the load, the refresh and the next page of one list carry the same conditions. A screen
 * dispatches the request; the `Done` and `Fail` actions carry its outcome.
 */
import { actionGroup, args, fields } from '#store/actions.ts';
import type { AwardType, JourneyOwner, JourneyPeriod, OfJourney } from './journey_records';

const owner = fields<JourneyOwner>('orgCode', 'guideId');
const journey = fields<OfJourney>('orgCode', 'guideId', 'journeyId');
const result = args('result');
const error = fields('error');
const page = fields('records', 'total');

interface MembersQuery extends OfJourney {
  keywords?: string;
  /** A period, one of the filters, or nothing for all members. */
  dateType?: string;
}
/**
 * Spread into the load, the refresh and the next page alike, so a condition added here and in
 * `MembersQuery` reaches all three. `as const` keeps the keys as literal types.
 */
const members = ['orgCode', 'guideId', 'journeyId', 'keywords', 'dateType'] as const;

interface OrdersQuery extends OfJourney {
  /** Nothing for the orders of all members. */
  tlId: string | number;
}
const orders = ['orgCode', 'guideId', 'journeyId', 'tlId'] as const;

/**
 * `awardType` may be "all" here; the request in `journeys.ts` translates it.
 */
interface AwardsQuery extends OfJourney {
  awardType: AwardType;
  dateType: JourneyPeriod;
}

export interface MemberQuery extends OfJourney {
  tlId: string | number;
  memberNo: string;
}

/**
 * The types are made from these keys, as `loadMembers` gives `LOAD_MEMBERS`, so renaming a key
 * changes the action's type.
 */
export const CommerceJourneyAction = actionGroup({
  loadCommerceJourneySummaries: owner,
  loadCommerceJourneySummariesDone: result,
  loadCommerceJourneySummariesFail: error,
  loadCommerceJourney: journey,
  loadCommerceJourneyDone: result,
  loadCommerceJourneyFail: error,
  refreshCommerceJourney: journey,
  refreshCommerceJourneyDone: result,
  loadCommerceJourneySummary: journey,
  loadCommerceJourneySummaryDone: result,
  loadCommerceJourneySummaryFail: error,
  loadCommerceJourneyEvents: journey,
  loadCommerceJourneyEventsDone: result,
  loadCommerceJourneyEventsFail: error,
});

/**
 * A page of members ends with `records` and `total`, but a single member with the record and the
 * `brands`, both of which the edit screen reads from the slice.
 */
export const CommerceJourneyMemberAction = actionGroup({
  loadCommerceJourneyMemberSummary: journey,
  loadCommerceJourneyMemberSummaryDone: result,
  loadCommerceJourneyMemberSummaryFail: error,
  loadCommerceJourneyMembers: fields<MembersQuery>(...members),
  loadCommerceJourneyMembersDone: page,
  loadCommerceJourneyMembersFail: error,
  refreshCommerceJourneyMembers: fields<MembersQuery>(...members),
  refreshCommerceJourneyMembersDone: page,
  loadMoreCommerceJourneyMembers: fields<MembersQuery & { page: number }>('page', ...members),
  loadMoreCommerceJourneyMembersDone: page,
  loadCommerceJourneyMember: fields<MemberQuery>(
    'orgCode',
    'guideId',
    'journeyId',
    'tlId',
    'memberNo',
  ),
  loadCommerceJourneyMemberDone: args('result', 'brands'),
  loadCommerceJourneyMemberFail: error,
  updateCommerceJourneyMember: args('member'),
  updateCommerceJourneyMemberDone: args('member'),
});

/**
 * There is no refresh and no next page: another kind of award or another period is a new load.
 */
export const CommerceJourneyAwardAction = actionGroup({
  loadCommerceJourneyAwards: fields<AwardsQuery>(
    'orgCode',
    'guideId',
    'journeyId',
    'awardType',
    'dateType',
  ),
  loadCommerceJourneyAwardsDone: result,
  loadCommerceJourneyAwardsFail: error,
});

/**
 * Only the next page names a `page`; no action carries the page's size, which is set where the
 * list is made.
 */
export const CommerceJourneyOrderAction = actionGroup({
  loadCommerceJourneyOrders: fields<OrdersQuery>(...orders),
  loadCommerceJourneyOrdersDone: page,
  loadCommerceJourneyOrdersFail: error,
  refreshCommerceJourneyOrders: fields<OrdersQuery>(...orders),
  refreshCommerceJourneyOrdersDone: page,
  loadMoreCommerceJourneyOrders: fields<OrdersQuery & { page: number }>('page', ...orders),
  loadMoreCommerceJourneyOrdersDone: page,
});
