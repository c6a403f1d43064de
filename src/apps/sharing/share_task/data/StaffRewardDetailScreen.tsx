import type { Id } from '../../../../share_tasks/records';
import { scene } from '../../../../shell/router/router';

interface Props {
  shop_id: Id;
}

function StaffRewardDetailScreen(_: Props) {
  return null;
}

export const staffRewardDetailScene = scene({
  key: 'rewardDetail',
  title: '奖励数据',
  screen: StaffRewardDetailScreen,
});
