import type { StaffShareTask, TaskState } from '../../../share_tasks/records';
import { scene } from '../../../shell/router/router';

interface Props {
  /** The row of the list that opened it; without one, the task that the page parameters name. */
  item?: StaffShareTask;
  status?: TaskState;
}

function StaffShareScreen(_: Props) {
  return null;
}

export const staffShareScene = scene({
  key: 'listDetail',
  title: '任务详情',
  screen: StaffShareScreen,
});
