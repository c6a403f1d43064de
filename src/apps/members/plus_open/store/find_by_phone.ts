/*
 * Looks up one member by phone number, for customers and referrers alike.
 */
import { endpoint } from '#store/endpoint.ts';
import { memberByPhone } from './records';

export const findByPhone = endpoint<{ phone: string }>(
  null,
  'GET /plus_member/member_info/search_member_by_phone.json',
  { query: ['phone'] },
).answers(memberByPhone);
