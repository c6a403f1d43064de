import { miniApp } from '#frame/mini_app.tsx';
import { VerifyCouponHome } from './screens/VerifyCouponHome';
import { couponsPart } from './store/coupons';

/** The same for the orders that customers placed with other retailers and pick up here. */
export default miniApp({
  parts: [couponsPart],
  scenes: [
    { key: 'home', title: '销券', screen: VerifyCouponHome, props: { acrossRetailers: true } },
  ],
});
