import { BaseApp } from '#frame/BaseApp.tsx';
import type { LaunchProps } from '#shell/launch.ts';
import { VerifyCouponHome } from './screens/VerifyCouponHome';
import { couponsPart } from './store/coupons';

/** Verifies the coupons and pickup proofs that customers show on their phones. */
export default class VerifyCouponApp extends BaseApp.VeloraApp {
  /** `across_retailers.ts` sets this to true, to verify pickup proofs of any retailer, but no coupons. */
  protected acrossRetailers = false;

  constructor(props: LaunchProps) {
    super(props);
    this.configureStore(couponsPart);
  }

  override render() {
    const props = { acrossRetailers: this.acrossRetailers };
    return this.drawScenes([{ key: 'home', title: '销券', screen: VerifyCouponHome, props }]);
  }
}
