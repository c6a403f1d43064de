import type { Id, TaskState } from '../../../../share_tasks/records';
import { scene } from '../../../../shell/router/router';

interface Props {
  task_id: Id;
  start_date: string;
  end_date: string;
  task_name: string;
  tabType: TaskState;
}

function ResultDataScreen(_: Props) {
  return null;
}

export const resultDataScene = scene({
  key: 'resultData',
  title: '效果数据',
  screen: ResultDataScreen,
});
