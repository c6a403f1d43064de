import { type BenefitListProps, PlusScopeTypes, type UnsubscribeRecord } from '../records';
import type { BenefitsOf } from './benefit_records';

type Opened = BenefitListProps['params'];

/** Only a membership that was taken back sums its benefits up like this. */
export const isTakenBack = (member: Opened['member']): member is UnsubscribeRecord =>
  'coupon_info' in member;

/** Whose benefits a list shows that was opened with this. */
export const benefitsOf = ({ member }: Opened): BenefitsOf => ({
  memberId: member.id,
  scopeType: PlusScopeTypes[isTakenBack(member) ? 'MEMBER_UNSUBSCRIBE' : 'MEMBER_INFO'],
});
