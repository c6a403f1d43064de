import { miniApp } from '#frame/mini_app.tsx';
import { VerifyCouponHome } from './screens/VerifyCouponHome';
import { couponsPart } from './store/coupons';

/** The shop takes the coupons and pickup proofs that customers show on their phones. */
export default miniApp({
  parts: [couponsPart],
  scenes: [{ key: 'home', title: '销券', screen: VerifyCouponHome }],
});
