import { type BenefitListProps, PlusScopeTypes, type UnsubscribeRecord } from '../records';
import type { BenefitQuery } from './benefit_records';

type ListParams = BenefitListProps['params'];

/** Whether a membership is cancelled: only the records of cancelled memberships have `coupon_info`. */
export const isCancelled = (member: ListParams['member']): member is UnsubscribeRecord =>
  'coupon_info' in member;

/** Makes the query of a benefit list from the parameters that opened the list. */
export const benefitQuery = ({ member }: ListParams): BenefitQuery => ({
  memberId: member.id,
  scopeType: isCancelled(member) ? PlusScopeTypes.MEMBER_UNSUBSCRIBE : PlusScopeTypes.MEMBER_INFO,
});
