import { linkedCueScene } from '#apps/ordering/credit_payment/PaymentCueScreen.tsx';
import { paymentHelpScene } from '#apps/ordering/credit_payment/PaymentHelpScreen.tsx';
import { smartPaymentScene } from '#apps/ordering/credit_payment/SmartPaymentScreen.tsx';
import { miniApp } from '#frame/mini_app.tsx';
import { distributionPart } from '../distribution/store/distribution_part';

/** Pays the deposit that activates a credit line. */
export default miniApp({
  parts: [distributionPart],
  scenes(launch) {
    const { id, tp_partner_name } = launch.params;
    return [
      // "eos" marks the payment as a deposit.
      { ...smartPaymentScene, props: { id, tp_partner_name, form: 'eos' } },
      linkedCueScene(launch),
      paymentHelpScene,
    ];
  },
});
