/*
 * Provides the wizard's buttons for moving between steps. They share one look, and dispatch the
 * move to the store instead of keeping a step themselves.
 */
import { useDispatch } from 'react-redux';
import { Button, type ButtonProps } from '#components/buttons/Button.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useSlice } from '#store/hooks.ts';
import { canGoOn } from '../store/change_plan';
import { changeWizard } from '../store/change_wizard';
import { ChangeWizardAction } from '../store/wizard_actions';

/**
 * The props are spread last, so a caller can replace the colour or shape.
 */
export const StepButton = (props: ButtonProps) => (
  <Button round color={Theme.DEPUTY_COLOR} {...props} />
);

export function BackStepButton(props: ButtonProps) {
  const dispatch = useDispatch();
  return (
    <StepButton
      plain
      text="上一步"
      onPress={() => dispatch(ChangeWizardAction.previousStep())}
      {...props}
    />
  );
}

/**
 * A `disabled` or `onPress` passed by the caller replaces the check by `canGoOn` or the dispatch,
 * as the props come last.
 */
export function NextStepButton(props: ButtonProps) {
  const dispatch = useDispatch();
  const isReady = canGoOn(useSlice({ changeWizard }));
  return (
    <StepButton
      text="下一步"
      disabled={!isReady}
      onPress={() => dispatch(ChangeWizardAction.nextStep())}
      {...props}
    />
  );
}
