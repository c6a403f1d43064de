import { sentRequests } from '#apps/members/sent_requests.ts';
import type { Id, RecededMember } from './endpoints';

/** What an unsubscription is found by while nobody knows what became of it. */
export interface SentUnsubscription
  extends Pick<RecededMember, 'member_no' | 'phone' | 'end_date' | 'recede_time'> {
  sentAt: number;
}

/**
 * It is the member's, whoever sent it: a colleague who takes over the phone must not take back a
 * further year either. So it holds nothing that the clerk has typed.
 */
export interface MemberOfOrg {
  orgCode: string;
  memberId: Id;
}

export const sentUnsubscriptions = sentRequests<MemberOfOrg, SentUnsubscription>(
  'sent-unsubscription',
  ({ orgCode, memberId }) => [orgCode, String(memberId)],
);
