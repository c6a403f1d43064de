import { paymentCueScene } from '#features/credit_payment/PaymentCueScreen.tsx';
import { paymentHelpScene } from '#features/credit_payment/PaymentHelpScreen.tsx';
import { smartPaymentScene } from '#features/credit_payment/SmartPaymentScreen.tsx';
import { type Launch, miniApp } from '#shell/mini_app.tsx';
import { partnerPart } from './partner/partner_part';
import { rejectScene } from './partner/RejectScreen';
import { choosePayerScene } from './screens/ChoosePayerScreen';
import { distributionDetailScene } from './screens/DistributionDetailScreen';
import { distributionHomeScene } from './screens/DistributionHomeScreen';
import { licenseListScene } from './screens/LicenseListScreen';
import { repaymentPlanScene } from './screens/RepaymentPlanScreen';
import { distributionPart } from './store/distribution_part';

/**
 * The distributors' orders at a retailer; on the partner host those of the signed-in distributor. Who looks
 * follows from who is signed in, and a link may only say what is shown first.
 */
function scenes({ appType, params }: Launch) {
  const { initialScene, id, orgCode, title } = params;
  const isPartner = appType === 'corvan';
  const detail = {
    ...distributionDetailScene,
    initial: initialScene === 'distributionDetail',
    title,
    props: { id, orgCode, scene: isPartner ? 'distribution' : 'retailer' },
  };
  if (isPartner) {
    return [
      { ...distributionHomeScene, props: { scene: 'distribution' } },
      {
        ...distributionHomeScene,
        key: 'review',
        title: '铺货审核',
        props: { scene: 'review' },
        initial: initialScene === 'review',
      },
      detail,
      rejectScene,
    ];
  }
  return [
    { ...distributionHomeScene, props: { scene: 'retailer' } },
    detail,
    smartPaymentScene,
    choosePayerScene,
    paymentHelpScene,
    { ...paymentCueScene, initial: initialScene === 'cue' },
    licenseListScene,
    repaymentPlanScene,
  ];
}

export default miniApp({ parts: [distributionPart, partnerPart], scenes });
