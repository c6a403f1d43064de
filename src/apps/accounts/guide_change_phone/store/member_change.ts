import AsyncStorage from '@react-native-async-storage/async-storage';
import {
  findCard,
  infoOf,
  type MemberChangeDetail,
  type MemberInfo,
  queueMemberChange,
} from '#features/member_profiles/card_changes.ts';
import { noop } from '#shell/common/noop.ts';
import type { RequestError } from '#shell/services/http.ts';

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

export const findMember = ({ phone }: { phone: string }) =>
  findCard({ type: 'phones', value: phone });

interface Guide {
  id: string | number;
  /** The phone that the guide has. */
  phone: string;
}

/** The member who stayed at the old phone, and whose he is. */
interface Left extends Pick<MemberInfo, 'phone' | 'member_no'> {
  guide: Guide['id'];
}

const keyFor = (newPhone: string) => `guide-phone-change/${newPhone}`;
const forget = (newPhone: string) => AsyncStorage.removeItem(keyFor(newPhone)).catch(noop);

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
  const left: Left = { guide, phone, member_no };
  await AsyncStorage.setItem(keyFor(newPhone), JSON.stringify(left));
  try {
    return await change();
  } catch (error) {
    if (!(error as RequestError).isUnknown) await forget(newPhone);
    throw error;
  }
}

export async function sendMemberChange(detail: MemberChangeDetail) {
  const answer = await queueMemberChange({ detail });
  const { type, params } = detail;
  await forget(type === 'combine' ? params.retain.phone : params.new);
  return answer;
}

/** The change that is still to be sent for this guide, who has the new phone by now. */
export async function findUnsentChange({ id, phone }: Guide): Promise<MemberChangeDetail | null> {
  const left = readLeft(await AsyncStorage.getItem(keyFor(phone)));
  // Somebody else who tried to get this phone has left a member behind as well.
  if (left?.guide !== id) return null;
  const { member: own } = await findMember(left);
  // Gone from the old phone: the change did arrive, or somebody else has made it.
  if (own?.member_no !== left.member_no) return null;
  const { member: other } = await findMember({ phone });
  return memberChange(own, phone, other ?? {});
}

function readLeft(text: string | null): Left | null {
  try {
    const left: Partial<Left> | null = JSON.parse(text ?? 'null');
    return left?.phone && left.member_no ? (left as Left) : null;
  } catch {
    return null;
  }
}
