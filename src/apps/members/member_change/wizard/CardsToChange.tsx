import type { ReactNode } from 'react';
import { useSlice } from '#store/hooks.ts';
import { changeWizard } from '../store/change_wizard';
import { CardInfo } from './CardInfo';

/** Shows the cards that take part in the change. `actionOf` draws a button beside each card. */
export function CardsToChange({ actionOf }: { actionOf?: (index: number) => ReactNode }) {
  const { cards } = useSlice({ changeWizard });
  return cards.map((card, index) => (
    <CardInfo key={index} title={`会员卡${index + 1}`} card={card} action={actionOf?.(index)} />
  ));
}
