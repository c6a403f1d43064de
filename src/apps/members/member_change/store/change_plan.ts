import {
  type ChangeCard,
  cardKey,
  infoOf,
  isSameCard,
  type MemberChangeDetail,
  type MemberInfo,
} from '#features/member_profiles/card_changes.ts';
import type { ChangeType, ChangeWizard, PreparedChange } from './change_wizard';

/** The card that an upgrade gives up, and the one that stays. */
function upgradeOf({ cards, retainedMemberNo }: PreparedChange): [ChangeCard, ChangeCard] | null {
  const marked = cards.find(({ retain }) => retain);
  const chosen = cards.find(({ display_no }) => display_no === retainedMemberNo);
  const kept = marked ?? (cards.length === 2 ? chosen : undefined);
  const givenUp = cards.find((card) => (marked ? !card.retain : card !== kept));
  return kept && givenUp ? [givenUp, kept] : null;
}

/** The change as it is submitted. What the steps show is read from it too. */
export function changeDetail(wizard: PreparedChange): MemberChangeDetail {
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

/** Who and what a change is about, for the last question before it. */
export function changeText({ type, params }: MemberChangeDetail): string {
  if (type !== 'combine') {
    const what = type === 'change_phone' ? '手机号' : '会员号';
    return `${params.member.name || '会员'}的${what}：${params.old}改为${params.new}`;
  }
  const { members, retain } = params;
  const cards = members.map(
    (card) => `${card.name || '会员'}（${card.display_no || card.member_no}）`,
  );
  return `${cards.join('、')}合并为会员号${retain.member_no}，手机号${retain.phone}`;
}

export type Fate = 'kept' | 'gone' | 'untouched';

/** What a change does to a card. */
export function fateOf(card: ChangeCard, detail: MemberChangeDetail): Fate {
  if (detail.type === 'combine') {
    return card.display_no === detail.params.retain.member_no ? 'kept' : 'gone';
  }
  if (detail.type === 'change_phone') return 'kept';
  const [givenUp, kept] = detail.params.members.map(cardKey);
  if (cardKey(card) === kept) return 'kept';
  return cardKey(card) === givenUp ? 'gone' : 'untouched';
}

/** An upgrade names its cards by the number that people read; to be merged away a card needs either number. */
export const canTakePart = (changeType: ChangeType, card: MemberInfo) =>
  !!(changeType === 'change_member_no' ? card.display_no : cardKey(card));

export const leftOutText = ({ name, phone }: MemberInfo) =>
  `${[name, phone].filter(Boolean).join(' ') || '这位会员'}的会员卡没有会员号，不能参与修改`;

/** Further cards of those who take part. Who gives up their phone loses them, with their points and balances. */
export function stayingText({ changeType, cards, others }: ChangeWizard): string | undefined {
  const staying = others.filter(
    (other) =>
      cards.some(({ phone }) => phone === other.phone) &&
      !cards.some((card) => isSameCard(card, other)),
  );
  if (!staying.length) return undefined;
  const numbers = staying.map((card) => card.display_no || card.member_no || '无会员号').join('、');
  return changeType === 'change_phone'
    ? `原手机号的其他会员卡（${numbers}）不会一起更换，仍留在原手机号。如需保留，请先用“多卡合一”合并`
    : `相同手机号的其他会员卡（${numbers}）没有添加，不会一起合并。如需合并，请按会员号添加`;
}

/** A merge names the number and the phone that stay. */
function mergeReadiness({ retainedMemberNo, retainedPhone }: ChangeWizard): true | string {
  if (!retainedMemberNo) return '这些会员卡都没有可以保留的会员号，不能合并';
  return retainedPhone ? true : '这些会员卡都没有手机号，不能合并';
}

/** Whether the card of a number that is typed for a merge takes part already. */
export const hasCardOf = ({ cards, searchMode }: ChangeWizard, text: string) =>
  cards.some((card) => (searchMode === 'phones' ? card.phone : card.display_no) === text);

/** Whether what was found makes up a change; a text says why it can't. */
export function readiness(wizard: ChangeWizard): boolean | string {
  const { changeType, cards, originalMember, currentMember } = wizard;
  const { searchText, cardSearch, currentSearch } = wizard;
  if (changeType === 'change_phone') {
    if (wizard.currentPhone && wizard.currentPhone === wizard.originalPhone) {
      return '新手机号与原手机号相同';
    }
    if (!originalMember || !currentSearch.isDone) return false;
    if (!currentMember) return true;
    const isSame = cardKey(originalMember) === cardKey(currentMember);
    return isSame ? '新手机号已经是这位会员的手机号' : mergeReadiness(wizard);
  }
  if (cardSearch.isRunning) return false;
  if (changeType === 'combine') {
    if (cards.length < 2) return false;
    // Its card would be left out without a word. Of one that wasn't found the search has told.
    const isOpen = searchText && !cardSearch.error && !hasCardOf(wizard, searchText);
    return isOpen ? '输入的号码还没有查询，请先查询或清空' : mergeReadiness(wizard);
  }
  if (cards.length === 1) return '该手机号只有一张会员卡，无需升级';
  if (cards.length && cards.every(({ retain }) => retain)) return '这些会员卡都要保留，无需升级';
  return cards.length > 1;
}
