import {
  type ChangeCard,
  infoOf,
  type MemberChangeDetail,
  type MemberInfo,
} from '#features/member_profiles/card_changes.ts';
import { isSameId } from '#store/answer.ts';
import type { ChangeWizard } from './change_wizard';

/** Finds the card that an upgrade gives up, and the card that stays. */
function upgradeOf({ cards, retainedMemberNo }: ChangeWizard): [ChangeCard, ChangeCard] | null {
  const marked = cards.find(({ retain }) => retain);
  const chosen = cards.find(({ display_no }) => display_no === retainedMemberNo);
  const kept = marked ?? (cards.length === 2 ? chosen : undefined);
  const givenUp = cards.find((card) => (marked ? !card.retain : card !== kept));
  return kept && givenUp ? [givenUp, kept] : null;
}

/** Turns what was entered in the wizard into the change to submit. */
export function changeDetail(wizard: ChangeWizard): MemberChangeDetail {
  const { changeType, cards, originalMember, originalPhone, currentMember, currentPhone } = wizard;
  if (changeType === 'change_phone' && !currentMember) {
    const member = infoOf(originalMember!);
    return { type: 'change_phone', params: { member, old: originalPhone, new: currentPhone } };
  }
  const upgrade = changeType === 'change_member_no' && upgradeOf(wizard);
  if (upgrade) {
    const [givenUp, kept] = upgrade;
    return {
      type: 'change_member_no',
      params: {
        member: infoOf(givenUp),
        members: upgrade,
        old: givenUp.display_no,
        new: kept.display_no,
      },
    };
  }
  return {
    type: 'combine',
    params: {
      members: cards.map(infoOf) as [MemberInfo, ...MemberInfo[]],
      retain: { phone: wizard.retainedPhone, member_no: wizard.retainedMemberNo },
    },
  };
}

/** Puts a change into words, for the question before it is submitted. */
export function changeText({ type, params }: MemberChangeDetail): string {
  if (type !== 'combine') {
    const what = type === 'change_phone' ? '手机号' : '会员号';
    return `${params.member.name}的${what}：${params.old}改为${params.new}`;
  }
  const { members, retain } = params;
  const cards = members.map((card) => `${card.name}（${card.display_no}）`);
  return `${cards.join('、')}合并为会员号${retain.member_no}，手机号${retain.phone}`;
}

/** Warns of other cards that have the same phones, but take no part in the change. */
export function leftOutWarning({ changeType, cards, cardsOfPhones }: ChangeWizard) {
  const phones = [...new Set(cards.map(({ phone }) => phone))];
  const leftOut = phones
    .flatMap((phone) => cardsOfPhones[phone] ?? [])
    .filter((one) => !cards.some((card) => isSameId(card.display_no, one.display_no)));
  if (!leftOut.length) return undefined;
  const numbers = leftOut.map((card) => card.display_no).join('、');
  return changeType === 'change_phone'
    ? `原手机号的其他会员卡（${numbers}）不会一起更换，仍留在原手机号。如需保留，请先用“多卡合一”合并`
    : `相同手机号的其他会员卡（${numbers}）没有添加，不会一起合并。如需合并，请按会员号添加`;
}

/** True once the change can be submitted, false while something is missing, or the reason why it isn't possible. */
export function readiness(wizard: ChangeWizard): boolean | string {
  const { changeType, cards, originalMember, currentSearch } = wizard;
  if (changeType === 'change_phone') {
    if (wizard.currentPhone && wizard.currentPhone === wizard.originalPhone) {
      return '新手机号与原手机号相同';
    }
    return !!originalMember && currentSearch.isDone;
  }
  if (changeType === 'change_member_no') {
    if (cards.length === 1) return '该手机号只有一张会员卡，无需升级';
    if (cards.length && cards.every(({ retain }) => retain)) {
      return '这些会员卡都要保留，无需升级';
    }
  }
  return cards.length > 1;
}
