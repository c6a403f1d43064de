import { scene } from '../../../../shell/router/router';
import type { UnsubscribeRecord } from '../records';

interface RefundDetailScreenProps {
  params: { plusMember: Pick<UnsubscribeRecord, 'id'> };
}

export function RefundDetailScreen(_: RefundDetailScreenProps) {
  return null;
}

export const refundDetailScene = scene({
  key: 'refundDetail',
  title: '已退权益订单详情',
  screen: RefundDetailScreen,
});
