import {
  findCard,
  infoOf,
  type MemberChangeDetail,
  type MemberInfo,
} from '#features/member_profiles/card_changes.ts';

/**
 * Describes the change that gives the guide's own card the new phone. `other` is the card that already
 * has that phone, and is merged into the guide's card. It is empty if no card has the phone.
 */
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

/** The word for what happens to the member card. */
export const changeWord = ({ type }: MemberChangeDetail) => (type === 'combine' ? '合并' : '修改');

/**
 * Warns that the card with the new phone will be merged into the guide's own card. If the phone was
 * mistyped, that card may belong to a customer.
 */
export function mergeWarning({ phone, name, display_no, member_no }: Partial<MemberInfo>) {
  if (!phone) return undefined;
  return `该手机号已属于会员“${name || '未填姓名'}”（会员号${display_no || member_no}），其会员卡连同积分、余额将并入您的会员卡，合并后不能撤销。请确认这张卡是您本人的。`;
}

export const findMember = ({ phone }: { phone: string }) =>
  findCard({ type: 'phones', value: phone });
