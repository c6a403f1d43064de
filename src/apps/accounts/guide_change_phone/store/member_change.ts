import AsyncStorage from '@react-native-async-storage/async-storage';
import { noop } from '../../../../shell/common/noop';
import { endpoint } from '../../../../store/endpoint';

export interface MemberInfo {
  name: string;
  phone: string;
  member_no: string;
  /** The member number as people read it. */
  display_no: string;
}

/** What the back-end's queue of member changes takes. */
export type MemberChangeDetail =
  | {
      type: 'combine';
      params: {
        /** The guide's own member, then the one who has the new phone. */
        members: [MemberInfo, MemberInfo];
        retain: Pick<MemberInfo, 'phone' | 'member_no'>;
      };
    }
  | { type: 'change_phone'; params: { member: MemberInfo; old: string; new: string } };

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

const infoOf = ({ name, phone, member_no, display_no }: MemberInfo): MemberInfo => ({
  name,
  phone,
  member_no,
  display_no,
});

/** What happens to the member data, in a word. */
export const changeWord = ({ type }: MemberChangeDetail) => (type === 'combine' ? '合并' : '修改');

/** Answers without a member, or with an empty one, where nobody has the phone. */
export const findMember = endpoint<{ phone: string }, { member?: MemberInfo }>(
  null,
  'GET /user_changes/search_user_info.json',
  { query: ({ phone }) => ({ type: 'phones', value: phone }) },
);

const queueMemberChange = endpoint<{ detail: MemberChangeDetail }, { change: object }>(
  null,
  'POST /user_changes.json',
  { body: ['detail'] },
);

const keyFor = (newPhone: string) => `guide-phone-change/${newPhone}`;

type Left = Pick<MemberInfo, 'phone' | 'member_no'>;

/**
 * Once the guide has the new phone, nothing leads to the member who stayed at the old one any more.
 * So the phone remembers him from before the guide changes until the back-end has the member change.
 */
export function rememberMember(newPhone: string, { type, params }: MemberChangeDetail) {
  const { phone, member_no }: Left = type === 'combine' ? params.members[0] : params.member;
  return AsyncStorage.setItem(keyFor(newPhone), JSON.stringify({ phone, member_no }));
}

export async function sendMemberChange(detail: MemberChangeDetail) {
  const answer = await queueMemberChange({ detail });
  const { type, params } = detail;
  const newPhone = type === 'combine' ? params.retain.phone : params.new;
  await AsyncStorage.removeItem(keyFor(newPhone)).catch(noop);
  return answer;
}

/** The change that is still to be sent for a guide who has this phone by now. */
export async function findUnsentChange(newPhone: string): Promise<MemberChangeDetail | null> {
  const remembered = await AsyncStorage.getItem(keyFor(newPhone));
  if (!remembered) return null;
  const left: Left = JSON.parse(remembered);
  const { member: own } = await findMember(left);
  // Gone from the old phone: the change did arrive, or somebody else has made it.
  if (own?.member_no !== left.member_no) return null;
  const { member: other } = await findMember({ phone: newPhone });
  return memberChange(own, newPhone, other ?? {});
}
