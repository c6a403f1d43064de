import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useSlice } from '#store/hooks.ts';
import { type ChangeWizard, changeWizard } from '../store/change_wizard';
import type { ChangeType } from '../store/wizard_actions';
import { ChangedCards } from './ChangedCards';

/** The type that the change ends up as: moving to the phone of another member is a merge. */
export const effectiveType = ({ changeType, currentMember }: ChangeWizard): ChangeType =>
  changeType === 'change_phone' && currentMember ? 'combine' : changeType;

/** Sums the change up in words. */
export function ChangeSummary() {
  const wizard = useSlice({ changeWizard });
  const { cards, originalMember, retainedMemberNo, retainedPhone } = wizard;
  const type = effectiveType(wizard);
  if (type === 'change_phone') {
    return (
      <>
        <Words words={['修改会员', originalMember?.name, '的会员卡 ']}>
          <Text style={local.number}>{originalMember?.display_no}</Text>
        </Words>
        <Words words={['将手机号', wizard.originalPhone, '修改为', wizard.currentPhone]} />
      </>
    );
  }
  if (type === 'change_member_no') {
    return (
      <>
        <Words words={['对手机号为', retainedPhone, '的', cards.length, '张会员卡进行升级操作']} />
        <ChangedCards />
        <Words words={['保留会员号为', retainedMemberNo, '的会员卡']} />
      </>
    );
  }
  const name = cards.find((card) => card.display_no === retainedMemberNo)?.name;
  return (
    <>
      <Words words={['合并会员', name, '的', cards.length, '张会员卡']} />
      <ChangedCards />
      <Words words={['保留会员号', retainedMemberNo]} />
      <Words words={['保留手机号', retainedPhone]} />
    </>
  );
}

interface WordsProps {
  /** The second, fourth and so on are highlighted. */
  words: (string | number | undefined)[];
  children?: ReactNode;
}

const Words = ({ words, children }: WordsProps) => (
  <Text style={local.line}>
    {words.map((word, index) => (
      <Text key={index} style={index % 2 === 1 && local.value}>
        {index % 2 ? ` ${word ?? ''} ` : word}
      </Text>
    ))}
    {children}
  </Text>
);

const local = StyleSheet.create({
  line: {
    paddingHorizontal: Theme.PADDING_SM,
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_LG,
    color: Theme.TEXT_COLOR,
  },
  value: { color: Theme.ACCENT_COLOR },
  number: { fontWeight: '700', color: Theme.DANGER_COLOR },
});
