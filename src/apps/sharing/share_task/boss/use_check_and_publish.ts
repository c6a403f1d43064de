import type { RefObject } from 'react';
import { toForm } from '#apps/sharing/tasks/saved_task.ts';
import { getTask } from '#apps/sharing/tasks/task_calls.ts';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import type { ManagedTask } from '#features/share_tasks/records.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useStillHere } from '#shell/router/use_still_here.ts';
import { Notification } from '#shell/services/notification.ts';
import { withLoadingToast } from '#shell/services/toast.ts';
import { findFault } from '../form/find_fault';
import { shareTaskFormScene } from '../form/ShareTaskFormScreen';
import { type MiniProgramDialogueRef, needsMiniProgram } from '../mini_program_dialogue';

interface PublishOptions {
  publish: (draft: ManagedTask) => void;
  /** Loads the drafts again. */
  refresh: () => void;
  dialogue: RefObject<MiniProgramDialogueRef | null>;
}

/**
 * Gives the function that publishes a draft after three checks: no colleague has published or cancelled the draft
 * meanwhile, all its fields are filled in, and the mall's mini program can be used if the draft leads there.
 */
export function useCheckAndPublish({ publish, refresh, dialogue }: PublishOptions) {
  const { staff } = useLaunch();
  const router = useRouter();
  const ifStillHere = useStillHere();
  const [checkAndPublish] = useAsyncAction(async (draft: ManagedTask) => {
    const { id } = draft;
    const latest = await ifStillHere(withLoadingToast(() => getTask({ staff, id }), '正在加载...'));
    if (draft.state && latest.state && latest.state !== draft.state) {
      refresh();
      throw { message: '任务刚刚被他人取消或上线，请核对' };
    }
    const fault = findFault(toForm(latest), { execute: true });
    if (fault) {
      if (await Notification.confirm({ message: fault.message, okText: '去编辑' })) {
        router.open(shareTaskFormScene, { id, action: 'edit', tabType: 'draft' });
      }
      return;
    }
    if (needsMiniProgram(latest)) await dialogue.current?.check({ run: () => publish(draft) });
    else publish(draft);
  });
  return checkAndPublish;
}
