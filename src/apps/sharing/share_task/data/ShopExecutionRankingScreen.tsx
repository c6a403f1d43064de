import { scene } from '../../../../shell/router/router';

function ShopExecutionRankingScreen() {
  return null;
}

export const shopExecutionRankingScene = scene({
  key: 'shopDataRank',
  title: '门店执行排名',
  screen: ShopExecutionRankingScreen,
});
