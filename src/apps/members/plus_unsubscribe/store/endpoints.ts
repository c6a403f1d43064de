/*
 * Defines the requests that read a PLUS member or a cancellation, send a cancellation and upload a
 * receipt picture. Path placeholders are filled from the fields of the request type, and `body`
 * picks what is sent besides.
 */
import { asIs, type Id, id, needed, record } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import {
  type PlusMemberInfo,
  type PlusScope,
  type RefundFields,
  unsubscribeRecord,
} from '../records';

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

/**
 * Both finders share this path and differ in how they parse the answer. The caller must pass the
 * `scopeType` that fits the finder, as the types accept either.
 */
const READ = 'GET /plus_member/{scopeType}/{memberId}.json';
export const findPlusMember = endpoint<RecordRequest>(null, READ).answers(
  asIs<PlusMemberInfo>({ id: needed(id) }),
);
export const findUnsubscription = endpoint<RecordRequest>(null, READ).answers(unsubscribeRecord);

export const sendUnsubscription = endpoint<{ memberId: Id; plusMember: RecededMember }>(
  null,
  'PUT /plus_member/member_info/{memberId}/recede_member.json',
  { body: ({ plusMember }) => ({ opts: plusMember }) },
).answers(record({ id: needed(id) }));
export const sendPicture = endpoint<ReceiptPicture>(
  null,
  'POST /plus_member/member_unsubscribe/upload_img/{memberId}.json',
  { body: ({ image }) => ({ recede_image: image }) },
);
