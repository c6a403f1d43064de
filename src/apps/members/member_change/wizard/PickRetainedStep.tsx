/*
 * Lets the user pick which member number and which phone survive when several cards become one.
 * Both lists are drawn from the wizard's `cards` by the same `Choice` component, and each press
 * goes to the store, whose new value comes back as the chosen row. The two choices are
 * independent: the number may come from one card and the phone from another.
 */
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Checkbox } from '#components/form/Checkbox.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useSlice } from '#store/hooks.ts';
import { changeWizard } from '../store/change_wizard';
import { ChangeWizardAction } from '../store/wizard_actions';
import { StepPage } from './StepPage';
import { BackStepButton, NextStepButton } from './step_buttons';

/** Chooses the member number and the phone to keep. */
export function PickRetainedStep() {
  const dispatch = useDispatch();
  const { cards, retainedMemberNo, retainedPhone } = useSlice({ changeWizard });
  return (
    <StepPage
      title="选择保留的会员号和手机号"
      actions={
        <>
          <BackStepButton />
          <NextStepButton />
        </>
      }
    >
      <Choice
        title="选择要保留的会员号"
        values={cards.map(({ display_no }) => display_no)}
        chosen={retainedMemberNo}
        onChoose={(no) => dispatch(ChangeWizardAction.changeRetainedMemberNo(no))}
      />
      <Choice
        title="选择要保留的手机号"
        values={cards.map(({ phone }) => phone)}
        chosen={retainedPhone}
        onChoose={(phone) => dispatch(ChangeWizardAction.changeRetainedPhone(phone))}
      />
    </StepPage>
  );
}

/**
 * `Choice` holds no state. The caller owns the chosen value and has to store what `onChoose`
 * reports, or the mark won't move.
 */
interface ChoiceProps {
  title: string;
  values: string[];
  /**
   * Must equal one of `values` to be marked. An empty string marks no row, because empty values
   * are left out.
   */
  chosen: string;
  onChoose: (value: string) => void;
}

/**
 * Empty values are dropped and equal ones are shown once, in the order of the cards: phones A, '',
 * A and B give the two rows A and B. This also keeps the values unique, which their use as keys
 * requires. The whole row takes the press, and the checkbox only shows the state.
 */
function Choice({ title, values, chosen, onChoose }: ChoiceProps) {
  return (
    <>
      <Text style={local.title}>{title}</Text>
      {[...new Set(values.filter(Boolean))].map((value) => (
        <Touchable
          key={value}
          accessibilityRole="radio"
          accessibilityState={{ checked: value === chosen }}
          accessibilityLabel={value}
          onPress={() => onChoose(value)}
          style={local.row}
        >
          <Text style={local.value}>{value}</Text>
          <Checkbox touchable={false} value={value === chosen} checkedColor={Theme.DEPUTY_COLOR} />
        </Touchable>
      ))}
    </>
  );
}

const local = StyleSheet.create({
  title: {
    paddingHorizontal: Theme.PADDING_SM,
    fontSize: Theme.FONT_SIZE_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  row: {
    ...styles.layoutRowSpaceBetweenCenter,
    minHeight: 44,
    marginHorizontal: Theme.PADDING_SM,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  value: { fontSize: Theme.FONT_SIZE_LG, color: Theme.TEXT_COLOR },
});
