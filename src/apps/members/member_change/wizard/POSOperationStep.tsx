/*
 * Describes the change and shows pictures of the matching steps in the till, before the user
 * confirms having done them and moves on. The summary and the pictures both go by `effectiveType`,
 * so they describe the same kind of change.
 */
import { Image, useWindowDimensions } from 'react-native';
import { useDispatch } from 'react-redux';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Content } from '#shell/services/content.ts';
import { useSlice } from '#store/hooks.ts';
import { changeWizard } from '../store/change_wizard';
import { ChangeWizardAction } from '../store/wizard_actions';
import { ChangeSummary, effectiveType } from './ChangeSummary';
import { Note } from './Note';
import { StepPage } from './StepPage';
import { BackStepButton, NextStepButton } from './step_buttons';

/** Shows how to make the same change by hand in the shop's till. */
export const POSOperationStep = () => (
  <StepPage
    title="修改POS中的会员卡信息"
    actions={
      <>
        <BackStepButton />
        <NextStepButton
          text="我已完成POS操作, 下一步"
          style={{ flex: 1.75, paddingHorizontal: 4 }}
          textStyle={{ fontSize: 13 }}
        />
      </>
    }
  >
    <ChangeSummary />
    <InstructionPictures />
  </StepPage>
);

/**
 * Loading is checked first, so the retry view doesn't appear while a request is still under way.
 */
function InstructionPictures() {
  const dispatch = useDispatch();
  const wizard = useSlice({ changeWizard });
  // `StepPage` leaves 12 points free on each side.
  const width = useWindowDimensions().width - 24;
  if (wizard.changeGuideDiagramsLoading) return <Note text="加载中..." />;
  if (!wizard.changeGuideDiagramsLoaded) {
    return <LoadFailed onRetry={() => dispatch(ChangeWizardAction.loadChangeGuideDiagrams())} />;
  }
  // The height follows from the picture's own proportions: on a screen 360 wide, `width` is 336,
  // and a picture of 710 by 372 becomes about 176 high.
  return wizard.changeGuideDiagrams[effectiveType(wizard)]?.map((picture, index) => (
    <Image
      key={index}
      accessibilityLabel={`POS操作图${index + 1}`}
      source={{ uri: Content.getContentUrl(picture.content_id) }}
      style={{ alignSelf: 'center', width, height: (width * picture.height) / picture.width }}
    />
  ));
}
