import { type BenefitListProps, PlusScopeTypes, type UnsubscribeRecord } from '../records';
import type { BenefitsOf } from './benefit_records';

type Opened = BenefitListProps['params'];

const { MEMBER_INFO, MEMBER_UNSUBSCRIBE } = PlusScopeTypes;

/** Only a membership that was taken back sums its benefits up like this. */
const sums = ['coupon_info', 'bean_info', 'referrer_info', 'group_info'] as const;

export const isUnsubscribed = ({ member, scopeType }: Opened): boolean =>
  scopeType
    ? scopeType === MEMBER_UNSUBSCRIBE
    : sums.some((name) => (member as UnsubscribeRecord)[name]);

/** Whose benefits a list shows that was opened with this. */
export const benefitsOf = (opened: Opened): BenefitsOf => ({
  memberId: opened.member.id,
  scopeType: isUnsubscribed(opened) ? MEMBER_UNSUBSCRIBE : MEMBER_INFO,
});
