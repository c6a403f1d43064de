/*
 * Draws the wizard step that looks up the cards to upgrade by one phone number. The phone, the
 * search state and the result all pass through the `changeWizard` slice: typing and searching
 * dispatch actions, and `CardsToChange` is given no props here, so this step offers no button to
 * remove a card.
 */
import { useDispatch } from 'react-redux';
import { CardSearch } from '#apps/members/CardSearch.tsx';
import { useSlice } from '#store/hooks.ts';
import { reasonAgainstChange } from '../store/change_plan';
import { changeWizard } from '../store/change_wizard';
import { ChangeWizardAction } from '../store/wizard_actions';
import { CardsToChange } from './CardsToChange';
import { Note } from './Note';
import { StepPage } from './StepPage';
import { NextStepButton } from './step_buttons';

/** Finds all member cards of a phone number, for an upgrade. */
export function QueryOfflineCardsStep() {
  const dispatch = useDispatch();
  const wizard = useSlice({ changeWizard });
  // Here the reason is a note below the cards, not an input error, so it can show together with
  // the cards it is about.
  const warning = reasonAgainstChange(wizard);
  return (
    <StepPage title="查询要升级的会员卡" actions={<NextStepButton />}>
      <CardSearch
        placeholder="请输入会员的手机号"
        value={wizard.offlineMemberPhone}
        search={wizard.cardSearch}
        onChange={(phone) => dispatch(ChangeWizardAction.changeOfflineMemberPhone(phone))}
        onSearch={(phone) => dispatch(ChangeWizardAction.searchOfflineMembers(phone))}
      />
      <CardsToChange />
      {!!warning && <Note isWarning text={warning} />}
    </StepPage>
  );
}
