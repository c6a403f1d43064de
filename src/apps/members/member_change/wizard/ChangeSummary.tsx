/*
 * Puts the planned change into words for the user, from what the wizard's slice holds.
 * `effectiveType` decides which of three texts is drawn, and other screens can use it to agree
 * with this one. `Sentence` builds each line from a list in which fixed words and values take
 * turns.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useSlice } from '#store/hooks.ts';
import { changeWizard, type WizardData } from '../store/change_wizard';
import type { ChangeType } from '../store/wizard_actions';
import { CardsToChange } from './CardsToChange';

/** The type that the user sees: a change to a phone that another member already has is a merge. */
export const effectiveType = ({
  changeType,
  currentMember: ownerOfNewPhone,
}: WizardData): ChangeType =>
  changeType === 'change_phone' && ownerOfNewPhone ? 'combine' : changeType;

/** Describes the change in a few sentences. */
export function ChangeSummary() {
  const wizard = useSlice({ changeWizard });
  const { cards, originalMember, retainedMemberNo, retainedPhone } = wizard;
  // The text follows the effective type, not `changeType`: a phone change whose new phone has an
  // owner is described as a merge, with its cards and what is kept.
  const type = effectiveType(wizard);
  if (type === 'change_phone') {
    return (
      <>
        <Sentence words={['修改会员', originalMember?.name, '的会员卡 ']}>
          <Text style={local.number}>{originalMember?.display_no}</Text>
        </Sentence>
        <Sentence words={['将手机号', wizard.originalPhone, '修改为', wizard.currentPhone]} />
      </>
    );
  }
  if (type === 'change_member_no') {
    return (
      <>
        <Sentence
          words={['对手机号为', retainedPhone, '的', cards.length, '张会员卡进行升级操作']}
        />
        <CardsToChange />
        <Sentence words={['保留会员号为', retainedMemberNo, '的会员卡']} />
      </>
    );
  }
  // The name is that of the card whose number is kept. While no card has that number it is
  // undefined, and `Sentence` leaves a blank in its place.
  const name = cards.find((card) => card.display_no === retainedMemberNo)?.name;
  return (
    <>
      <Sentence words={['合并会员', name, '的', cards.length, '张会员卡']} />
      <CardsToChange />
      <Sentence words={['保留会员号', retainedMemberNo]} />
      <Sentence words={['保留手机号', retainedPhone]} />
    </>
  );
}

interface SentenceProps {
  /** Every second word is highlighted. */
  words: (string | number | undefined)[];
  /**
   * Drawn after the last word, for a part with a style of its own, such as the member number in
   * bold.
   */
  children?: ReactNode;
}

/**
 * Position alone decides the colour: in ['合并会员', name, '的', 3, '张会员卡'], indexes 1 and 3 are
 * highlighted. A missing value must therefore stay in the list as undefined, or the words after it
 * would swap colours.
 */
const Sentence = ({ words, children }: SentenceProps) => (
  <Text style={local.line}>
    {words.map((word, index) => {
      const isHighlighted = index % 2 === 1;
      return (
        <Text key={index} style={isHighlighted && local.value}>
          {isHighlighted ? ` ${word ?? ''} ` : word}
        </Text>
      );
    })}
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
