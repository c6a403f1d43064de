import type { Id } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import type { PlusMemberInfo, PlusScope, RefundFields, UnsubscribeRecord } from '../records';

export interface RecordRequest {
  memberId: Id;
  scopeType: PlusScope;
}
/** The record as the clerk saw it, with the refund. */
export type RecededMember = PlusMemberInfo & RefundFields;
export interface ReceiptPicture {
  /** Of the unsubscription. */
  memberId: Id;
  /** A content id. */
  image: string;
}

const record = <Answer>() =>
  endpoint<RecordRequest, Answer>(null, 'GET /plus_member/{scopeType}/{memberId}.json', {
    needs: ['id'],
  });
export const findPlusMember = record<PlusMemberInfo>();
export const findUnsubscription = record<UnsubscribeRecord>();

export const sendUnsubscription = endpoint<{ memberId: Id; plusMember: RecededMember }, { id: Id }>(
  null,
  'PUT /plus_member/member_info/{memberId}/recede_member.json',
  {
    body: ({ plusMember }) => ({ opts: plusMember }),
    needs: ['id'],
  },
);
export const sendPicture = endpoint<ReceiptPicture>(
  null,
  'POST /plus_member/member_unsubscribe/upload_img/{memberId}.json',
  { body: ({ image }) => ({ recede_image: image }) },
);
