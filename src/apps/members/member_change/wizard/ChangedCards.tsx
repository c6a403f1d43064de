import type { ReactNode } from 'react';
import { type ChangeCard, cardKey } from '#features/member_profiles/card_changes.ts';
import { useSlice } from '#store/hooks.ts';
import { changeDetail, type Fate, fateOf, leftOutText, readiness } from '../store/change_plan';
import { changeWizard } from '../store/change_wizard';
import { CardInfo } from './CardInfo';
import { Note } from './Note';

/** Tells what becomes of a card, as soon as the change is known. */
export function useFates(): (card: ChangeCard) => Fate | undefined {
  const wizard = useSlice({ changeWizard });
  const detail = readiness(wizard) === true && changeDetail(wizard);
  return (card) => (detail ? fateOf(card, detail) : undefined);
}

/** The cards of the change, and what becomes of each. */
export function ChangedCards({ actionOf }: { actionOf?: (index: number) => ReactNode }) {
  const { cards } = useSlice({ changeWizard });
  const fate = useFates();
  return cards.map((card, index) => (
    <CardInfo
      key={cardKey(card)}
      title={`会员卡${index + 1}`}
      card={card}
      fate={fate(card)}
      action={actionOf?.(index)}
    />
  ));
}

/** Why a card that was found isn't among them. */
export function LeftOutCards() {
  const { leftOut } = useSlice({ changeWizard });
  return leftOut.map((card, index) => <Note key={index} isWarning text={leftOutText(card)} />);
}
