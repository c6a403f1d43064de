import { scene } from '../../../../shell/router/router';
import type { BenefitListProps } from '../records';

function CouponListScreen(_: BenefitListProps) {
  return null;
}

export const couponListScene = scene({
  key: 'couponList',
  title: '优惠券',
  screen: CouponListScreen,
});
