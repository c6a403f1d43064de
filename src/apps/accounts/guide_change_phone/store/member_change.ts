import {
  findCard,
  infoOf,
  type MemberChangeDetail,
  type MemberInfo,
  queueMemberChange,
} from '#features/member_profiles/card_changes.ts';
import { checkQueue } from '#features/member_profiles/queued_changes.ts';
import { checkCards } from '#features/member_profiles/seen_cards.ts';
import { asRequestError } from '#shell/services/http.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { journal } from '#store/journal.ts';
import { once } from '#store/old_once.ts';

/** How a guide's own member follows to the new phone, which may belong to a member already. */
export function memberChange(
  own: MemberInfo,
  newPhone: string,
  other: Partial<MemberInfo>,
): MemberChangeDetail {
  const member = infoOf(own);
  if (!other.phone) {
    return { type: 'change_phone', params: { member, old: own.phone, new: newPhone } };
  }
  return {
    type: 'combine',
    params: {
      members: [member, infoOf(other as MemberInfo)],
      retain: { phone: other.phone, member_no: own.member_no },
    },
  };
}

/** What happens to the member data, in a word. */
export const changeWord = ({ type }: MemberChangeDetail) => (type === 'combine' ? '合并' : '修改');

/** Who else would lose a card by it: a phone is soon mistyped, and may be a customer's. */
export function mergeWarning({ type, params }: MemberChangeDetail): string | undefined {
  if (type !== 'combine') return undefined;
  const [, ...others] = params.members;
  const names = others.map(
    (card) => `“${card.name || '未填姓名'}”（会员号${card.display_no || card.member_no}）`,
  );
  return `该手机号已属于会员${names.join('、')}，其会员卡连同积分、余额将并入您的会员卡，合并后不能撤销。请确认这张卡是您本人的。`;
}

export const findMember = ({ phone }: { phone: string }) =>
  findCard({ type: 'phones', value: phone });

interface Guide {
  id: Id;
  /** The phone that the guide has. */
  phone: string;
}

/** The member who stayed at the old phone, and whose he is. */
interface Left extends Pick<MemberInfo, 'phone' | 'member_no'> {
  guide: Guide['id'];
  at: number;
}

/** By the new phone, whoever is signed in: it is by the new one that the guide signs in afterwards. */
const left = journal<Left>('guide-phone-change', 'all');

/**
 * Once the guide has the new phone, nothing leads to the member who stayed at the old one any more.
 * So the phone remembers him from before the guide changes until the back-end has the member change.
 */
export async function withMemory<Answer>(
  guide: Guide['id'],
  newPhone: string,
  { type, params }: MemberChangeDetail,
  change: () => Promise<Answer>,
): Promise<Answer> {
  const { phone, member_no } = type === 'combine' ? params.members[0] : params.member;
  await left.remember(newPhone, { guide, phone, member_no, at: Date.now() });
  try {
    return await change();
  } catch (error) {
    if (!asRequestError(error).isUnknown) await left.forget(newPhone);
    throw error;
  }
}

const newPhoneOf = ({ type, params }: MemberChangeDetail) =>
  type === 'combine' ? params.retain.phone : params.new;
const ownNumberOf = ({ type, params }: MemberChangeDetail) =>
  type === 'combine' ? params.retain.member_no : params.member.member_no;

/** What is queued is carried out within five minutes, and only then shows. */
const CARRIED_OUT = 6 * 60 * 1000;

/** Fails where the members are no longer as the guide has seen them, or about to change. */
export async function checkMembers(detail: MemberChangeDetail) {
  await checkCards(detail);
  await checkQueue(detail);
}

const queueOnce = once({
  name: 'guide-member-change',
  async send(detail: MemberChangeDetail) {
    await checkMembers(detail);
    return queueMemberChange({ detail });
  },
  keyOf: ownNumberOf,
  keep: (detail) => ({ phone: newPhoneOf(detail), member_no: ownNumberOf(detail) }),
  async find({ request }) {
    const { member } = await findMember(request);
    return member?.member_no === request.member_no ? { change: {} } : undefined;
  },
  ownerOf: () => 'all',
  patience: CARRIED_OUT,
});

/** Whose member is on the way to a phone, by that phone. */
const queued = journal<{ member_no: string; at: number }>(
  'guide-member-queued',
  'all',
  CARRIED_OUT,
);

export async function sendMemberChange(detail: MemberChangeDetail) {
  const answer = await queueOnce(detail);
  const phone = newPhoneOf(detail);
  await queued.hold(phone, { member_no: ownNumberOf(detail), at: Date.now() });
  await left.forget(phone);
  return answer;
}

/** The guide's own member. Until he has followed, the new phone may lead to the customer with whom he is joined. */
export async function findOwnMember({ phone }: { phone: string }) {
  const found = await findMember({ phone });
  const own = await queued.find(phone);
  return own && found.member?.member_no !== own.member_no ? {} : found;
}

/** Earlier versions kept it without a date, and so for good. */
async function dateLeft() {
  for (const entry of await left.list()) {
    if (!entry.at) await left.hold(entry, { ...entry, at: Date.now() });
  }
}

/** The change that is still to be sent for this guide, who has the new phone by now. */
export async function findUnsentChange({ id, phone }: Guide): Promise<MemberChangeDetail | null> {
  // A member who has followed holds up no later change.
  await queueOnce.settle();
  await dateLeft();
  const before = await left.find(phone);
  // Somebody else who tried to get this phone has left a member behind as well.
  if (!before || !isSameId(before.guide, id)) return null;
  const { member: own } = await findMember(before);
  // Gone from the old phone: the change did arrive, or somebody else has made it.
  if (own?.member_no !== before.member_no) return null;
  const { member: other } = await findMember({ phone });
  return memberChange(own, phone, other ?? {});
}
