import { linkedCueScene } from '#apps/ordering/credit_payment/PaymentCueScreen.tsx';
import { paymentHelpScene } from '#apps/ordering/credit_payment/PaymentHelpScreen.tsx';
import { smartPaymentScene } from '#apps/ordering/credit_payment/SmartPaymentScreen.tsx';
import { miniApp } from '#frame/mini_app.tsx';
import { distributionPart } from '../distribution/store/distribution_part';

/** Pays the deposit that activates a credit line. */
export default miniApp({
  parts: [distributionPart],
  scenes(launch) {
    // The link also names the partner that collects the money. The screen takes that name from the order instead,
    // because the link could name a wrong one.
    const { id } = launch.params;
    return [
      // "eos" marks the payment as a deposit.
      { ...smartPaymentScene, props: { id, form: 'eos' } },
      linkedCueScene(launch),
      paymentHelpScene,
    ];
  },
});
