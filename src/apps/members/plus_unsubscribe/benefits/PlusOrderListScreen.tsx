import { scene } from '../../../../shell/router/router';
import type { BenefitListProps } from '../records';

function PlusOrderListScreen(_: BenefitListProps) {
  return null;
}

export const plusOrderListScene = scene({
  key: 'order',
  title: '订单信息',
  screen: PlusOrderListScreen,
});
