import { scene } from '../../../../shell/router/router';

function ShareTaskStatisticsScreen() {
  return null;
}

export const shareTaskStatisticsScene = scene({
  key: 'shareTaskStatistics',
  title: '分享任务数据',
  screen: ShareTaskStatisticsScreen,
});
