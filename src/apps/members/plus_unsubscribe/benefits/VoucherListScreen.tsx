/*
 * Shows the list of `CouponListScreen` with the type fixed to vouchers, so both screens share
 * their tabs, counts and loading.
 */
import { scene } from '#shell/router/router.ts';
import type { BenefitListProps } from '../records';
import { VOUCHER } from './benefit_records';
import { CouponOrVoucherList } from './CouponListScreen';

const VoucherListScreen = (props: BenefitListProps) => (
  <CouponOrVoucherList {...props} couponType={VOUCHER} />
);

export const voucherListScene = scene({
  key: 'voucherList',
  title: '兑换券',
  screen: VoucherListScreen,
});
