import { isSameId } from '#store/answer.ts';
import type { ManagedGuide, MemberItem } from './guides';

/** What becomes of a group of members when their guide goes. */
export type Policy = 'average' | 'manual' | 'discard';

export const policies: { label: string; value: Policy }[] = [
  { label: '平均转移', value: 'average' },
  { label: '转指定导购', value: 'manual' },
  { label: '不转', value: 'discard' },
];

/** Members of one kind, and what was chosen for them. */
export interface Transfer {
  policy: Policy;
  /** Who gets them all. */
  receiver?: ManagedGuide;
}

/** The guides who can take over members. */
export const candidatesFor = (guides: ManagedGuide[], leaving: ManagedGuide) =>
  guides.filter(({ id, attention_member }) => !isSameId(id, leaving.id) && attention_member);

/** Namesakes are told apart by their numbers. */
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

/** Who looks after each member from then on; with several guides they are dealt out in turn. */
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
