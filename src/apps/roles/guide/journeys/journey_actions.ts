import type { BrandOptions } from '#features/member_profiles/member_records.ts';
import { actionGroup, fields, listActions } from '#store/actions.ts';
import type { Id } from '#store/answer.ts';
import type { JourneyMember, JourneyMemberSummary, OfJourney } from './journey_records';

const journey = fields<OfJourney>('orgCode', 'guideId', 'journeyId');
const error = fields('error');
const page = fields('records', 'total');

export interface MembersQuery extends OfJourney {
  keywords?: string;
  /** A period, one of the filters, or nothing for all members. */
  dateType?: string;
}
const members = ['orgCode', 'guideId', 'journeyId', 'keywords', 'dateType'] as const;

export interface MemberQuery extends OfJourney {
  tlId: Id;
  memberNo: string;
}

export const CommerceJourneyMemberAction = actionGroup({
  loadCommerceJourneyMemberSummary: journey,
  loadCommerceJourneyMemberSummaryDone: (summary: JourneyMemberSummary) => ({ summary }),
  loadCommerceJourneyMemberSummaryFail: error,
  ...listActions(
    'CommerceJourneyMembers',
    fields<MembersQuery>(...members),
    fields<MembersQuery & { page: number }>('page', ...members),
    page,
    error,
  ),
  loadCommerceJourneyMember: fields<MemberQuery>(
    'orgCode',
    'guideId',
    'journeyId',
    'tlId',
    'memberNo',
  ),
  loadCommerceJourneyMemberDone: (result: JourneyMember, brands: BrandOptions) => ({
    result,
    brands,
  }),
  loadCommerceJourneyMemberFail: error,
  updateCommerceJourneyMember: (member: JourneyMember) => ({ member }),
  updateCommerceJourneyMemberDone: (member?: JourneyMember) => ({ member }),
});
