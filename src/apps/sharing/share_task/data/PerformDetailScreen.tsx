import type { Id } from '../../../../share_tasks/records';
import { scene } from '../../../../shell/router/router';

interface Props {
  /** The task's name. */
  title: string;
  id: Id;
}

function PerformDetailScreen(_: Props) {
  return null;
}

export const performDetailScene = scene({ key: 'performDetail', screen: PerformDetailScreen });
