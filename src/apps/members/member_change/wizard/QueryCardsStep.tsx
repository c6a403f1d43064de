/*
 * Draws the wizard step that gathers cards one at a time, by phone or by member number. The mode,
 * the text and the cards found so far live in the `changeWizard` slice. A search first passes a
 * local check for duplicates and only then is dispatched. The list below it offers a button to
 * remove each card, and the closing note changes once there are two cards.
 */
import { useDispatch } from 'react-redux';
import { CardSearch } from '#apps/members/CardSearch.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { RadioButtonGroup } from '#components/form/RadioButtonGroup.tsx';
import { Theme } from '#shell/common/theme.ts';
import { Notification } from '#shell/services/notification.ts';
import { useSlice } from '#store/hooks.ts';
import { otherCardsWarning } from '../store/change_plan';
import { changeWizard } from '../store/change_wizard';
import { ChangeWizardAction, SearchModes } from '../store/wizard_actions';
import { CardsToChange } from './CardsToChange';
import { Note } from './Note';
import { StepPage } from './StepPage';
import { NextStepButton } from './step_buttons';

const modes = [
  { label: '按手机号', value: SearchModes.SEARCH_BY_PHONE },
  { label: '按会员号', value: SearchModes.SEARCH_BY_MEMBER_NO },
];

/** Collects the cards that are to be merged. */
export function QueryCardsStep() {
  const dispatch = useDispatch();
  const wizard = useSlice({ changeWizard });
  const { cards, searchMode, searchText, cardSearch } = wizard;
  const warning = otherCardsWarning(wizard);
  // Selects everything that depends on the mode: the placeholder, the kind of input, the field
  // compared for duplicates and the word in the alert.
  const isByPhone = searchMode === SearchModes.SEARCH_BY_PHONE;

  // Receives the text from `CardSearch` and either alerts or dispatches, so a card that is already
  // listed causes no second request.
  const search = (text: string) => {
    // Compares with the field that the mode searches by. A card that was added by phone is still
    // recognised when its `display_no` is entered later, because both fields are read from the
    // card itself. The match is exact.
    if (cards.some((card) => (isByPhone ? card.phone : card.display_no) === text)) {
      const word = isByPhone ? '手机号' : '会员号';
      Notification.alert(`已添加过${word}为${text}的会员卡`);
    } else {
      dispatch(ChangeWizardAction.searchMember(searchMode, text));
    }
  };
  return (
    <StepPage title="添加要合并的会员卡" actions={<NextStepButton />}>
      <RadioButtonGroup
        options={modes}
        value={searchMode}
        onSelect={(mode) => dispatch(ChangeWizardAction.changeSearchMode(mode))}
      />
      <CardSearch
        placeholder={isByPhone ? '请输入会员的手机号' : '请输入会员号'}
        value={searchText}
        search={cardSearch}
        isPhone={isByPhone}
        onChange={(text) => dispatch(ChangeWizardAction.changeSearchText(text))}
        onSearch={search}
      />
      <CardsToChange
        actionOf={(index) => (
          <Button
            link
            size="small"
            text="移除"
            accessibilityLabel={`移除会员卡${index + 1}`}
            textStyle={{ color: Theme.CAPTION_TEXT_COLOR }}
            onPress={() => dispatch(ChangeWizardAction.removeCard(index))}
          />
        )}
      />
      {!!warning && <Note isWarning text={warning} />}
      {cards.length < 2 ? (
        <Note text="至少添加两张会员卡，才能合并。" />
      ) : (
        <Note isWarning text="合并后不能撤销。下一步可以改选要保留的会员号和手机号" />
      )}
    </StepPage>
  );
}
