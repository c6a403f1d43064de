import AsyncStorage from '@react-native-async-storage/async-storage';
import { endpoint } from '../../../store/endpoint';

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

const keyOf = ({ type, params }: MemberChangeDetail) =>
  keyFor(type === 'combine' ? params.retain.phone : params.new);

/**
 * Once the guide has the new phone, only this detail still leads to the member who stayed at the old
 * one. So the phone keeps it from before the guide changes until the back-end has taken it.
 */
export const keepMemberChange = (detail: MemberChangeDetail) =>
  AsyncStorage.setItem(keyOf(detail), JSON.stringify(detail));

export async function sendMemberChange(detail: MemberChangeDetail) {
  const answer = await queueMemberChange({ detail });
  await AsyncStorage.removeItem(keyOf(detail)).catch(() => {});
  return answer;
}

/** The change that the member of a guide with this phone still waits for. */
export async function findUnsentChange(guidePhone: string): Promise<MemberChangeDetail | null> {
  const kept = await AsyncStorage.getItem(keyFor(guidePhone));
  if (!kept) return null;
  const detail: MemberChangeDetail = JSON.parse(kept);
  const own = detail.type === 'combine' ? detail.params.members[0] : detail.params.member;
  // Somebody else may have moved the member since, or the back-end took the change and its answer was lost.
  const { member } = await findMember(own);
  return member?.member_no === own.member_no ? detail : null;
}
