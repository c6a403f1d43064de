/*
 * Runs the last step of the wizard. The user confirms a description of the change, the change is
 * submitted, and `changeState` in the slice then drives the rest: the text, the progress bar, the
 * buttons and a timer that asks the back-end for news. The component keeps no progress of its own,
 * so it shows whatever state the slice holds when it is opened.
 */
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useDispatch } from 'react-redux';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { LoadingBar } from '#components/loading/LoadingBar.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { useSlice } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { changeToSubmit, describeChange } from '../store/change_plan';
import { changeWizard } from '../store/change_wizard';
import { type ChangeState, ChangeStates, ChangeWizardAction } from '../store/wizard_actions';
import { Note } from './Note';
import { StepPage } from './StepPage';
import { BackStepButton, StepButton } from './step_buttons';

/**
 * Also the wait before the first check, as `setInterval` doesn't call at once.
 */
const CHECK_INTERVAL_MS = 3000;
/** The space on both sides of the progress bar, up to the edges of the screen. */
const BAR_MARGINS = 36;
const { PHANTOM: UNSUBMITTED, SUBMITTING, INIT, EXECUTING, FINISHED } = ChangeStates;

/**
 * The empty text is there only to complete the record: the state line isn't drawn before
 * submission.
 */
const stateTexts: Record<ChangeState, string> = {
  [UNSUBMITTED]: '',
  [SUBMITTING]: '正在提交修改...',
  [INIT]: '正在等待执行修改...',
  [EXECUTING]: '正在执行修改...',
  [FINISHED]: '已完成',
};

/** Submits the change, and shows its progress until the back-end has finished. */
export function ExecuteStep() {
  const dispatch = useDispatch();
  const wizard = useSlice({ changeWizard });
  const { changeState, changeId } = wizard;
  const { width } = useWindowDimensions();
  const router = useRouter();

  // INIT and EXECUTING are joined into one flag, so the step from one to the other doesn't restart
  // the timer below.
  const isUnderWay = changeState === INIT || changeState === EXECUTING;
  useEffect(() => {
    // The answer to a submission may lack an id, and without one there is nothing to ask for. `==
    // null` covers both null and undefined, but would let an id of 0 pass.
    if (!isUnderWay || changeId == null) return;
    const check = () => dispatch(ChangeWizardAction.checkChangeState(changeId));
    const timer = setInterval(check, CHECK_INTERVAL_MS);
    // Stops the checks when the change has finished, when its id changes, or when the user leaves
    // the page. Without this, timers would pile up and go on dispatching.
    return () => clearInterval(timer);
  }, [isUnderWay, changeId]);

  const [submit] = useSaving(ChangeWizardAction.submitChange, { stay: true });
  const [execute, isConfirming] = useAsyncAction(async () => {
    // Worked out once, before the question, so that exactly what the user has confirmed is
    // submitted, even if the slice changes while the question is open.
    const detail = changeToSubmit(wizard);
    const message = `确定要执行此操作吗?\n${describeChange(detail)}`;
    if (!(await Notification.confirm({ message, okText: '确定' }))) return;
    await submit(detail);
  });
  // Going back is possible only before submission. While the change is being submitted both
  // buttons are disabled, so it can't be sent twice from here.
  const drawButtons = () => {
    if (changeState === UNSUBMITTED) {
      return (
        <>
          <BackStepButton disabled={isConfirming} />
          <StepButton text="执行" onPress={execute} />
        </>
      );
    }
    if (changeState === SUBMITTING) {
      return (
        <>
          <StepButton plain text="关闭" disabled />
          <StepButton text="提交中" disabled />
        </>
      );
    }
    // Once submitted, the change runs in the back-end, so the page may be closed at any time
    // without a question.
    return <StepButton text="关闭" onPress={router.close} />;
  };
  return (
    <StepPage title="线上更换" actions={drawButtons()}>
      <Note text="点击执行将会进行会员线上记录(如订单,优惠券等)的调整, 大约需3到5分钟, 您可以关闭本页面, 修改历史列表查看进度。" />
      {changeState !== UNSUBMITTED && (
        <>
          <Text accessibilityLiveRegion="polite" style={local.state}>
            {stateTexts[changeState]}
          </Text>
          <LoadingBar
            loading={changeState === EXECUTING}
            complete={changeState === FINISHED}
            style={[local.bar, { width: width - BAR_MARGINS }]}
          />
        </>
      )}
    </StepPage>
  );
}

const local = StyleSheet.create({
  state: {
    textAlign: 'center',
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.TEXT_COLOR,
  },
  bar: { alignSelf: 'center' },
});
