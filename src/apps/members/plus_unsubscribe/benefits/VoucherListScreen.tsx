import { scene } from '#shell/router/router.ts';
import type { BenefitListProps } from '../records';
import { VOUCHER } from './benefit_records';
import { CouponsScreen } from './CouponListScreen';

const VoucherListScreen = (props: BenefitListProps) => (
  <CouponsScreen {...props} couponType={VOUCHER} />
);

export const voucherListScene = scene({
  key: 'voucherList',
  title: '兑换券',
  screen: VoucherListScreen,
});
