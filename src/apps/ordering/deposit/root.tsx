import { linkedCueScene } from '#apps/ordering/credit_payment/PaymentCueScreen.tsx';
import { paymentHelpScene } from '#apps/ordering/credit_payment/PaymentHelpScreen.tsx';
import { smartPaymentScene } from '#apps/ordering/credit_payment/SmartPaymentScreen.tsx';
import { miniApp } from '#frame/mini_app.tsx';
import { distributionPart } from '../distribution/store/distribution_part';

/** Pays the deposit that activates a credit line. */
export default miniApp({
  parts: [distributionPart],
  scenes(launch) {
    // Who collects the money is read from the order, not from the link, which may come from anywhere.
    const { id } = launch.params;
    return [
      { ...smartPaymentScene, props: { id, form: 'eos' } },
      linkedCueScene(launch),
      paymentHelpScene,
    ];
  },
});
