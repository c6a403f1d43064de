import { isSameId } from '#store/answer.ts';
import type { ManagedGuide, MemberItem } from './guides';

/**
 * What happens to the members when their guide changes shops or leaves. With "discard" they stay with the guide. This
 * choice is only offered for a change of shops.
 */
export type Policy = 'average' | 'manual' | 'discard';

export const policies: { label: string; value: Policy }[] = [
  { label: '平均转移', value: 'average' },
  { label: '转指定导购', value: 'manual' },
  { label: '不转', value: 'discard' },
];

/** The user's choice for one group of members: the guide's new customers, or the regular ones. */
export interface Transfer {
  policy: Policy;
  /** The guide who gets the whole group. */
  receiver?: ManagedGuide;
}

/** The guides who can take over members. */
export const candidatesFor = (guides: ManagedGuide[], leaving: ManagedGuide) =>
  guides.filter(
    ({ id, attention_member: looksAfterMembers }) => !isSameId(id, leaving.id) && looksAfterMembers,
  );

/** A guide's name, with the staff number if another guide has the same name. */
export const uniqueName = (guides: ManagedGuide[], { id, name, user_no }: ManagedGuide) =>
  guides.some((other) => other.name === name && !isSameId(other.id, id))
    ? `${name}（工号${user_no}）`
    : name;

/** Whether the choice is complete. Members who don't stay need a guide who takes them over. */
export function isTransferComplete(
  members: MemberItem[],
  { policy, receiver }: Transfer,
  candidates: ManagedGuide[],
): boolean {
  if (!members.length || policy === 'discard') return true;
  return policy === 'manual' ? !!receiver : candidates.length > 0;
}

/** The guides who take over the members, by the members' numbers. */
export type MemberMapping = Record<
  string,
  Pick<ManagedGuide, 'id' | 'name' | 'shop_id' | 'type_codes' | 'phone'>
>;

/** Assigns a new guide to each member. Several guides get members in turn. */
export function assignMembers(
  members: MemberItem[],
  { policy, receiver }: Transfer,
  candidates: ManagedGuide[],
): MemberMapping {
  const byPolicy = { average: candidates, manual: receiver ? [receiver] : [], discard: [] };
  const receivers = byPolicy[policy];
  if (!receivers.length) return {};
  return Object.fromEntries(
    members.map(({ member_no }, index) => {
      const { id, name, shop_id, type_codes, phone } = receivers[index % receivers.length]!;
      return [member_no, { id, name, shop_id, type_codes, phone }];
    }),
  );
}
