import { type BenefitListProps, PlusScopeTypes, type UnsubscribeRecord } from '../records';
import type { BenefitsOf } from './benefit_records';

type Opened = BenefitListProps['params'];

/** Tells the two records apart: only that of a cancelled membership has `coupon_info`. */
export const isCancelled = (member: Opened['member']): member is UnsubscribeRecord =>
  'coupon_info' in member;

/** The membership whose benefits a list shows, from the parameters that opened the list. */
export const benefitsOf = ({ member }: Opened): BenefitsOf => ({
  memberId: member.id,
  scopeType: PlusScopeTypes[isCancelled(member) ? 'MEMBER_UNSUBSCRIBE' : 'MEMBER_INFO'],
});
