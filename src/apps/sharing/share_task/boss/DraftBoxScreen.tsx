import type { TaskState } from '../../../../share_tasks/records';
import { scene } from '../../../../shell/router/router';

interface Props {
  /** The tab of the home below, which a change here touches. */
  listState: TaskState;
}

function DraftBoxScreen(_: Props) {
  return null;
}

export const draftBoxScene = scene({ key: 'draftData', title: '草稿箱', screen: DraftBoxScreen });
