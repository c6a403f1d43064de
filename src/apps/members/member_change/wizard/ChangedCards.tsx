import { useSlice } from '../../../../store/hooks';
import { changeDetail, fateOf, readiness } from '../store/change_plan';
import { changeWizard } from '../store/change_wizard';
import { CardInfo } from './CardInfo';

/** The cards of the change, and what becomes of each. */
export function ChangedCards() {
  const wizard = useSlice({ changeWizard });
  const detail = readiness(wizard) === true && changeDetail(wizard);
  return wizard.cards.map((card, index) => (
    <CardInfo
      key={card.member_no}
      title={`会员卡${index + 1}`}
      card={card}
      fate={detail ? fateOf(card, detail) : undefined}
    />
  ));
}
