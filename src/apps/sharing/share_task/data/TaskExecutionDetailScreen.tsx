import type { Id } from '../../../../share_tasks/records';
import { scene } from '../../../../shell/router/router';

interface Props {
  shop_id?: Id | null;
  shop_name?: string;
}

function TaskExecutionDetailScreen(_: Props) {
  return null;
}

export const taskExecutionDetailScene = scene({
  key: 'taskDetail',
  title: '任务详情',
  screen: TaskExecutionDetailScreen,
});
