/*
 * Draws the wizard step in which two phones are entered, the member's present one and the one that
 * is to replace it. Both inputs and both search results live in the `changeWizard` slice, so the
 * component only dispatches what is typed or searched and draws what comes back. The warning and
 * the reason against the change are derived from that same slice, as is the state of the next
 * button.
 */
import { useDispatch } from 'react-redux';
import { CardSearch } from '#apps/members/CardSearch.tsx';
import { isMobileNumber } from '#shell/common/validator.ts';
import { useSlice } from '#store/hooks.ts';
import { otherCardsWarning, reasonAgainstChange } from '../store/change_plan';
import { changeWizard } from '../store/change_wizard';
import { ChangeWizardAction } from '../store/wizard_actions';
import { CardInfo } from './CardInfo';
import { Note } from './Note';
import { StepPage } from './StepPage';
import { NextStepButton } from './step_buttons';

/**
 * Finds the member whose phone changes (`original…`), and the member who already has the new phone (`current…`).
 */
export function QueryCardStep() {
  const dispatch = useDispatch();
  const wizard = useSlice({ changeWizard });
  // `currentSearch.isDone` tells a finished search without a member from one that has not run.
  // Without it, the note that the new phone has no card would show before anybody searched.
  const { originalPhone, originalMember, currentPhone, currentMember, currentSearch } = wizard;
  const warning = otherCardsWarning(wizard);
  // An empty field doesn't count as invalid, so no error shows before typing. While this is true,
  // its message takes the place of the one from `reasonAgainstChange`.
  const isInvalidPhone = !!currentPhone && !isMobileNumber(currentPhone);
  return (
    <StepPage title="查询会员卡" actions={<NextStepButton />}>
      <CardSearch
        label="原手机号"
        placeholder="请输入会员现在的手机号"
        value={originalPhone}
        search={wizard.originalSearch}
        onChange={(phone) => dispatch(ChangeWizardAction.changeOriginalPhone(phone))}
        onSearch={(phone) => dispatch(ChangeWizardAction.loadOriginalMember(phone))}
      />
      {!!originalMember && <CardInfo title="要更换手机号的会员卡" card={originalMember} />}
      {!!warning && <Note isWarning text={warning} />}
      <CardSearch
        label="新手机号"
        placeholder="请输入要更换的手机号"
        value={currentPhone}
        search={currentSearch}
        inputError={isInvalidPhone ? '请输入正确的手机号码' : reasonAgainstChange(wizard)}
        onChange={(phone) => dispatch(ChangeWizardAction.changeCurrentPhone(phone))}
        onSearch={(phone) => dispatch(ChangeWizardAction.loadCurrentMember(phone))}
      />
      {currentMember ? (
        <>
          <CardInfo title="新手机号已有的会员卡" card={currentMember} />
          <Note
            isWarning
            text="新手机号已有会员卡，更换手机号会把两张卡合并成一张，合并后不能撤销。下一步可以改选要保留的会员号和手机号"
          />
        </>
      ) : (
        currentSearch.isDone && <Note text="新手机号还没有会员卡，可以直接更换。" />
      )}
    </StepPage>
  );
}
