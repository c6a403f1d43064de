import { scene } from '../../../../shell/router/router';

function RewardDataScreen() {
  return null;
}

export const rewardDataScene = scene({
  key: 'reward',
  title: '奖励数据',
  screen: RewardDataScreen,
});
