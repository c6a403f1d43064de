/*
 * Defines the actions that load a journey's member summary, its list of members and one member,
 * and that save a member. The slices in `journey_members` take their loading actions from this
 * group and react to the ends of loads and updates.
 */
import type { BrandOptions } from '#features/member_profiles/member_records.ts';
import { actionGroup, fields, listActions } from '#store/actions.ts';
import type { Id } from '#store/answer.ts';
import type { JourneyMember, JourneyMemberSummary, JourneyQuery } from './journey_records';

const errorField = fields('error');
const pageFields = fields('records', 'total');

export interface MemberListQuery extends JourneyQuery {
  keywords?: string;
  /** A period, or a filter such as "lack_n_to_reward". Empty for all members. */
  dateType?: string;
}
/**
 * Shared by the query and the next page, so that a further page carries the same filters as the
 * first one.
 */
const memberListFields = ['orgCode', 'guideId', 'journeyId', 'keywords', 'dateType'] as const;

export interface MemberQuery extends JourneyQuery {
  /** The member's id on the whole platform. */
  tlId: Id;
  /**
   * The address of the member's request needs only `tlId`, but the whole query also goes to the
   * loaders of coupons, favorites and brands.
   */
  memberNo: string;
}

const memberFields = fields<MemberQuery>('orgCode', 'guideId', 'journeyId', 'tlId', 'memberNo');

/**
 * Handlers refer to these names in capitals: `updateCommerceJourneyMemberDone` is handled as
 * `UPDATE_COMMERCE_JOURNEY_MEMBER_DONE`. Rename both together.
 */
export const CommerceJourneyMemberAction = actionGroup({
  loadCommerceJourneyMemberSummary: fields<JourneyQuery>('orgCode', 'guideId', 'journeyId'),
  loadCommerceJourneyMemberSummaryDone: (summary: JourneyMemberSummary) => ({ summary }),
  loadCommerceJourneyMemberSummaryFail: errorField,
  ...listActions('CommerceJourneyMembers', {
    query: fields<MemberListQuery>(...memberListFields),
    nextPage: fields<MemberListQuery & { page: number }>('page', ...memberListFields),
    done: pageFields,
    fail: errorField,
  }),
  loadCommerceJourneyMember: memberFields,
  refreshCommerceJourneyMember: memberFields,
  loadCommerceJourneyMemberDone: fields<{ result: JourneyMember; brands: BrandOptions }>(
    'result',
    'brands',
  ),
  loadCommerceJourneyMemberFail: errorField,
  updateCommerceJourneyMember: (member: JourneyMember) => ({ member }),
  /** Ends an update. `member` is missing if it failed. */
  updateCommerceJourneyMemberDone: (member?: JourneyMember) => ({ member }),
});
