import type { Id } from '../../../../share_tasks/records';
import { scene } from '../../../../shell/router/router';

interface Props {
  id: Id;
}

function VisitLogsScreen(_: Props) {
  return null;
}

export const visitLogsScene = scene({
  key: 'visitLogs',
  title: '访问顾客',
  screen: VisitLogsScreen,
});
