import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';
import { scene } from '#shell/router/router.ts';
import { StaffTaskListScreen } from '../staff/StaffTaskListScreen';
import { ShareTaskManageHome } from './ShareTaskManageHome';

/** A boss manages the tasks. Everybody else sees the tasks to share. */
function ShareTaskHome() {
  return useLaunch().staff.isBoss ? <ShareTaskManageHome /> : <StaffTaskListScreen />;
}

export const shareTaskHomeScene = scene({
  key: 'home',
  title: '分享任务',
  screen: ShareTaskHome,
  navBarStyle: styles.newNavBarStyle,
});
