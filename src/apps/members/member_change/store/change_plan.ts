import {
  type ChangeCard,
  infoOf,
  type MemberChangeDetail,
  type MemberInfo,
} from '#features/member_profiles/card_changes.ts';
import type { ChangeWizard } from './change_wizard';

/** The card that an upgrade gives up, and the one that stays. */
function upgradeOf({ cards, retainedMemberNo }: ChangeWizard): [ChangeCard, ChangeCard] | null {
  const marked = cards.find(({ retain }) => retain);
  const chosen = cards.find(({ display_no }) => display_no === retainedMemberNo);
  const kept = marked ?? (cards.length === 2 ? chosen : undefined);
  const givenUp = cards.find((card) => (marked ? !card.retain : card !== kept));
  return kept && givenUp ? [givenUp, kept] : null;
}

/** The change as it is submitted. What the steps show is read from it too. */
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

export type Fate = 'kept' | 'gone' | 'untouched';

/** What a change does to a card. */
export function fateOf({ member_no, display_no }: ChangeCard, detail: MemberChangeDetail): Fate {
  if (detail.type === 'combine') {
    return display_no === detail.params.retain.member_no ? 'kept' : 'gone';
  }
  if (detail.type === 'change_phone') return 'kept';
  const [givenUp, kept] = detail.params.members;
  if (member_no === kept.member_no) return 'kept';
  return member_no === givenUp.member_no ? 'gone' : 'untouched';
}

/** Whether what was found makes up a change; a text says why it can't. */
export function readiness(wizard: ChangeWizard): boolean | string {
  const { changeType, cards, originalMember, currentMember, cardSearch, currentSearch } = wizard;
  if (changeType === 'change_phone') {
    if (wizard.currentPhone && wizard.currentPhone === wizard.originalPhone) {
      return '新手机号与原手机号相同';
    }
    if (!originalMember || !currentSearch.isDone) return false;
    const isSame = originalMember.member_no === currentMember?.member_no;
    return isSame ? '新手机号已经是这位会员的手机号' : true;
  }
  if (cardSearch.isRunning) return false;
  if (changeType === 'combine') return cards.length > 1;
  if (cards.length === 1) return '该手机号只有一张会员卡，无需升级';
  if (cards.length && cards.every(({ retain }) => retain)) return '这些会员卡都要保留，无需升级';
  return cards.length > 1;
}
