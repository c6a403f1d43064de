import { linkedCueScene } from '#apps/ordering/credit_payment/PaymentCueScreen.tsx';
import { paymentHelpScene } from '#apps/ordering/credit_payment/PaymentHelpScreen.tsx';
import { smartPaymentScene } from '#apps/ordering/credit_payment/SmartPaymentScreen.tsx';
import { miniApp } from '#frame/mini_app.tsx';
import type { Launch } from '#shell/launch.ts';
import { rejectScene } from './partner/RejectScreen';
import { choosePayerScene } from './screens/ChoosePayerScreen';
import { distributionDetailScene } from './screens/DistributionDetailScreen';
import { distributionHomeScene } from './screens/DistributionHomeScreen';
import { licenseListScene } from './screens/LicenseListScreen';
import { repaymentPlanScene } from './screens/RepaymentPlanScreen';
import { distributionPart } from './store/distribution_part';
import type { OrderView } from './store/order_side';

/**
 * The partner host shows the orders of the user's distributor, any other host those of the user's retailer. A link can
 * choose the first scene.
 */
function scenes(launch: Launch) {
  const { isCorvan, params } = launch;
  const { initialScene, id, orgCode, title } = params;
  // The property `scene` of these screens says who looks at the orders.
  const home = (view: OrderView) => ({ ...distributionHomeScene, props: { scene: view } });
  const detail = (view: OrderView) => ({
    ...distributionDetailScene,
    initial: initialScene === 'distributionDetail',
    title,
    props: { id, orgCode, scene: view },
  });
  if (isCorvan) {
    const isReview = initialScene === 'review';
    return [
      isReview ? { ...home('review'), title: '铺货审核' } : home('distribution'),
      detail('distribution'),
      rejectScene,
    ];
  }
  return [
    home('retailer'),
    detail('retailer'),
    smartPaymentScene,
    choosePayerScene,
    paymentHelpScene,
    linkedCueScene(launch),
    licenseListScene,
    repaymentPlanScene,
  ];
}

export default miniApp({ parts: [distributionPart], scenes });
