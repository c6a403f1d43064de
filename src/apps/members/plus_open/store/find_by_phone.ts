import { endpoint } from '#store/endpoint.ts';
import { type MemberByPhone, memberByPhone } from './records';

const findMember = endpoint<{ phone: string }>(
  null,
  'GET /plus_member/member_info/search_member_by_phone.json',
  { query: ['phone'] },
).answers(memberByPhone);

/** Members of the shop alone may not be known across the platform yet. */
const isWhole = ({ channel, tl_id }: MemberByPhone) =>
  ['none', 'offline'].includes(channel) || (['online', 'plus'].includes(channel) && tl_id != null);

export async function findByPhone({ phone }: { phone: string }): Promise<MemberByPhone> {
  const member = await findMember({ phone });
  if (!isWhole(member)) throw { message: '' };
  return { ...member, phone };
}
