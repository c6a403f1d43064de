/*
 * Shows the three-step explanation as a scene of its own, with the texts that the opener passes as
 * props. Finishing the last step goes back one scene.
 */
import { styles } from '#shell/common/styles.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { StepGuideMask, type StepTexts } from './StepGuideMask';

/** Explains payments by loan. */
function PaymentHelpScreen(texts: StepTexts) {
  const router = useRouter();
  return <StepGuideMask {...texts} finish={router.back} />;
}

export const paymentHelpScene = scene({
  key: 'helper',
  title: '付款说明',
  screen: PaymentHelpScreen,
  navBarStyle: styles.newNavBarStyle,
});
