/*
 * Frames the wizard: it starts the store's wizard, draws the screen of the current step, and
 * controls how the user may leave. The steps themselves move on by actions, and this component
 * only follows `currentStep` and `changeState` in the slice. The three scenes at the end open the
 * same component and differ in key, title and change type.
 */
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { TitleButton, TitledPage } from '#components/bars/TitledPage.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import type { ChangeCard } from '#features/member_profiles/card_changes.ts';
import { styles } from '#shell/common/styles.ts';
import { useBackKey, useRouter } from '#shell/router/hooks.tsx';
import { fromBelow, type Scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import { useLoad, useSlice } from '#store/hooks.ts';
import { HelpButton } from '../screens/HelpButton';
import { changeWizard } from '../store/change_wizard';
import {
  ChangeStates,
  type ChangeType,
  ChangeWizardAction,
  type WizardStep,
} from '../store/wizard_actions';
import { ExecuteStep } from './ExecuteStep';
import { PickRetainedStep } from './PickRetainedStep';
import { POSOperationStep } from './POSOperationStep';
import { QueryCardStep } from './QueryCardStep';
import { QueryCardsStep } from './QueryCardsStep';
import { QueryOfflineCardsStep } from './QueryOfflineCardsStep';

/**
 * Typed as a full record, so a new entry in `WizardSteps` won't compile until it has a screen
 * here.
 */
const stepScreens: Record<WizardStep, ComponentType> = {
  QUERY_CARD_STEP: QueryCardStep,
  QUERY_CARDS_STEP: QueryCardsStep,
  QUERY_OFFLINE_CARDS_STEP: QueryOfflineCardsStep,
  PICK_RETAINED_STEP: PickRetainedStep,
  POS_OPERATION_STEP: POSOperationStep,
  EXECUTE_STEP: ExecuteStep,
};

/**
 * Both `params` fields go into `initWizard` as they are. The scenes below set only `changeType`,
 * so a caller that knows the cards has to pass `params` with both.
 */
interface ChangeWizardProps {
  title?: string;
  params: {
    changeType: ChangeType;
    /** The cards to merge, if they are known already. */
    cards?: ChangeCard[];
  };
}

/** Leads through one change of a member's cards, step by step. */
export function ChangeWizard({ title, params }: ChangeWizardProps) {
  const dispatch = useDispatch();
  const router = useRouter();
  const { currentStep, changeState, changeGuideDiagramsLoaded } = useSlice({ changeWizard });
  // Starts the wizard with the given type and cards. The result tells the rendering below when the
  // slice belongs to this wizard.
  const hasStarted = useLoad(() => {
    dispatch(ChangeWizardAction.initWizard(params));
    // The pictures don't depend on the member or the change, so they are requested only if the
    // slice doesn't hold them yet.
    if (!changeGuideDiagramsLoaded) dispatch(ChangeWizardAction.loadChangeGuideDiagrams());
  });

  const isUnsubmitted = changeState === ChangeStates.PHANTOM;
  const isSubmitting = changeState === ChangeStates.SUBMITTING;
  // Leaving depends on the state: while the change is being submitted nothing happens, before that
  // the user is asked first, and afterwards the page closes at once, since there is no input left
  // to lose.
  const [leave] = useAsyncAction(async () => {
    if (isSubmitting) return;
    const question = {
      message: '确定要取消此操作吗?',
      cancelText: '不取消了',
      okText: '执意取消',
    };
    if (isUnsubmitted && !(await Notification.confirm(question))) return;
    router.close();
  });
  // The back key takes the same path as the button. The button is disabled during submission but
  // the key isn't, so the check in `leave` is what stops it.
  useBackKey(leave);

  // Until this wizard has started, the store holds the step of the previous one.
  const Step = hasStarted && currentStep && stepScreens[currentStep];
  return (
    <TitledPage
      title={title}
      button={
        <>
          <TitleButton
            text={isUnsubmitted ? '取消' : '关闭'}
            disabled={isSubmitting}
            onPress={leave}
          />
          <HelpButton />
        </>
      }
    >
      <View style={styles.fullScreen}>{!!Step && <Step />}</View>
    </TitledPage>
  );
}

/**
 * Builds a scene for one change type. `Partial` allows the props to go without a title, which is
 * given to the scene instead.
 */
const wizardScene = (
  key: string,
  title: string,
  changeType: ChangeType,
): Scene<Partial<ChangeWizardProps>> => ({
  key,
  title,
  screen: ChangeWizard,
  props: { params: { changeType } },
  ...fromBelow,
});

export const changePhoneScene = wizardScene('changePhone', '更换手机号', 'change_phone');
export const mergeMembersScene = wizardScene('mergeMembers', '多卡合一', 'combine');
export const upgradeMemberScene = wizardScene('upgradeMember', '会员卡升级', 'change_member_no');
