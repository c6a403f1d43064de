import { scene } from '../../../../shell/router/router';

export function StaffTaskListScreen() {
  return null;
}

export const staffTaskListScene = scene({
  key: 'listHome',
  title: '分享任务',
  screen: StaffTaskListScreen,
});
