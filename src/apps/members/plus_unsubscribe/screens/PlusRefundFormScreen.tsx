import { scene } from '../../../../shell/router/router';
import type { PlusMemberInfo } from '../records';

interface PlusRefundFormScreenProps {
  params: { plusMember: PlusMemberInfo };
}

export function PlusRefundFormScreen(_: PlusRefundFormScreenProps) {
  return null;
}

export const plusRefundScene = scene({
  key: 'plusRefund',
  title: '退款',
  screen: PlusRefundFormScreen,
});
