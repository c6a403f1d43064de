import type { Id, TaskState } from '../../../../share_tasks/records';
import { scene } from '../../../../shell/router/router';

interface Props {
  id?: Id;
  action?: 'view' | 'edit' | 'copy';
  tabType?: TaskState;
  shared_staffs_num?: number;
}

function ShareTaskFormScreen(_: Props) {
  return null;
}

export const shareTaskFormScene = scene({
  key: 'form',
  title: '分享任务',
  screen: ShareTaskFormScreen,
});
