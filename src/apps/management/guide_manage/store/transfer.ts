import { isSameId } from '#store/answer.ts';
import type { ManagedGuide, MemberItem } from './guides';

/** What happens to members when their guide leaves. */
export type Policy = 'average' | 'manual' | 'discard';

export const policies: { label: string; value: Policy }[] = [
  { label: '平均转移', value: 'average' },
  { label: '转指定导购', value: 'manual' },
  { label: '不转', value: 'discard' },
];

/** The choice for the new or the old members. */
export interface Transfer {
  policy: Policy;
  /** The guide who gets all members. */
  receiver?: ManagedGuide;
}

/** The guides who can take over members. */
export const candidatesFor = (guides: ManagedGuide[], leaving: ManagedGuide) =>
  guides.filter(({ id, attention_member }) => !isSameId(id, leaving.id) && attention_member);

/** A guide's name, with the staff number if another guide has the same name. */
export const nameAmong = (guides: ManagedGuide[], { id, name, user_no }: ManagedGuide) =>
  guides.some((one) => one.name === name && !isSameId(one.id, id))
    ? `${name}（工号${user_no}）`
    : name;

export function isReady(
  members: MemberItem[],
  { policy, receiver }: Transfer,
  candidates: ManagedGuide[],
): boolean {
  if (!members.length || policy === 'discard') return true;
  return policy === 'manual' ? !!receiver : candidates.length > 0;
}

type MemberMapping = Record<
  string,
  Pick<ManagedGuide, 'id' | 'name' | 'shop_id' | 'type_codes' | 'phone'>
>;

/** Assigns each member a new guide. Several guides get members in turn. */
export function mappingOf(
  members: MemberItem[],
  { policy, receiver }: Transfer,
  candidates: ManagedGuide[],
): MemberMapping {
  const guides = { average: candidates, manual: receiver ? [receiver] : [], discard: [] }[policy];
  if (!guides.length) return {};
  return Object.fromEntries(
    members.map(({ member_no }, index) => {
      const { id, name, shop_id, type_codes, phone } = guides[index % guides.length]!;
      return [member_no, { id, name, shop_id, type_codes, phone }];
    }),
  );
}
