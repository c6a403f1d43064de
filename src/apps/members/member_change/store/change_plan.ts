import {
  type ChangeCard,
  infoOf,
  type MemberChangeDetail,
  type MemberInfo,
} from '#features/member_profiles/card_changes.ts';
import { isSameId } from '#store/answer.ts';
import type { WizardData } from './change_wizard';

/**
 * Finds the card that an upgrade replaces, and the card that stays. The back-end marks the card that stays with
 * `retain`. If no card has the mark, the user chooses one of two cards, while three or more can only be merged.
 */
function upgradeOf({ cards, retainedMemberNo }: WizardData) {
  const hasMark = cards.some(({ retain }) => retain);
  if (!hasMark && cards.length !== 2) return null;
  const stays = (card: ChangeCard) =>
    hasMark ? card.retain : card.display_no === retainedMemberNo;
  const keptCard = cards.find(stays);
  // Several cards may lack the mark. Only the first of them is replaced.
  const replacedCard = cards.find((card) => !stays(card));
  return replacedCard && keptCard ? { replacedCard, keptCard } : null;
}

/** Makes the change to submit from the data in the wizard. */
export function changeToSubmit(wizard: WizardData): MemberChangeDetail {
  const { changeType, cards, originalMember, originalPhone } = wizard;
  const { currentPhone: newPhone, currentMember: ownerOfNewPhone } = wizard;
  if (changeType === 'change_phone' && !ownerOfNewPhone) {
    const member = infoOf(originalMember!);
    return { type: 'change_phone', params: { member, old: originalPhone, new: newPhone } };
  }
  const upgrade = changeType === 'change_member_no' && upgradeOf(wizard);
  if (upgrade) {
    const { replacedCard, keptCard } = upgrade;
    return {
      type: 'change_member_no',
      params: {
        member: infoOf(replacedCard),
        members: [replacedCard, keptCard],
        old: replacedCard.display_no,
        new: keptCard.display_no,
      },
    };
  }
  // Cards are also merged if another member already has the new phone, or if an upgrade can't tell which card stays.
  return {
    type: 'combine',
    params: {
      members: cards.map(infoOf) as [MemberInfo, ...MemberInfo[]],
      retain: { phone: wizard.retainedPhone, member_no: wizard.retainedMemberNo },
    },
  };
}

/** Describes a change, for the question before the change is submitted. */
export function describeChange({ type, params }: MemberChangeDetail): string {
  if (type !== 'combine') {
    const field = type === 'change_phone' ? '手机号' : '会员号';
    return `${params.member.name || '会员'}的${field}：${params.old || '无'}改为${params.new || '无'}`;
  }
  const { members, retain } = params;
  const cards = members.map((card) => `${card.name || '无'}（${card.display_no || '无'}）`);
  return `${cards.join('、')}合并为会员号${retain.member_no}，手机号${retain.phone}`;
}

/** Warns of other cards with the same phones, which stay as they are. */
export function otherCardsWarning({ changeType, cards, cardsOfPhones }: WizardData) {
  const phones = [...new Set(cards.map(({ phone }) => phone))];
  const leftOut = phones
    .flatMap((phone) => cardsOfPhones[phone] ?? [])
    .filter(({ member_no }) => !cards.some((card) => isSameId(card.member_no, member_no)));
  if (!leftOut.length) return undefined;
  const numbers = leftOut.map((card) => card.display_no || '无').join('、');
  return changeType === 'change_phone'
    ? `原手机号的其他会员卡（${numbers}）不会一起更换，仍留在原手机号。如需保留，请先用“多卡合一”合并`
    : `相同手机号的其他会员卡（${numbers}）没有添加，不会一起合并。如需合并，请按会员号添加`;
}

/** Tells why the change in the wizard is pointless, such as a new phone that equals the old one. */
export function reasonAgainstChange(wizard: WizardData): string | undefined {
  const { changeType, cards, originalPhone, currentPhone: newPhone } = wizard;
  if (changeType === 'change_phone' && newPhone && newPhone === originalPhone) {
    return '新手机号与原手机号相同';
  }
  if (changeType === 'change_member_no' && cards.length > 0) {
    if (cards.length === 1) return '该手机号只有一张会员卡，无需升级';
    if (cards.every(({ retain }) => retain)) return '这些会员卡都要保留，无需升级';
  }
  return undefined;
}

/** Whether the wizard can go on: the change makes sense, and all cards that it needs are found. */
export function canGoOn(wizard: WizardData): boolean {
  if (reasonAgainstChange(wizard)) return false;
  if (wizard.changeType !== 'change_phone') return wizard.cards.length > 1;
  // The new phone may belong to nobody, so only its search has to be done.
  return !!wizard.originalMember && wizard.currentSearch.isDone;
}
