import { scene } from '../../../../shell/router/router';
import type { BenefitListProps } from '../records';

function VoucherListScreen(_: BenefitListProps) {
  return null;
}

export const voucherListScene = scene({
  key: 'voucherList',
  title: '兑换券',
  screen: VoucherListScreen,
});
