import type { RefObject } from 'react';
import { toForm } from '#apps/sharing/tasks/saved_task.ts';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import type { ManagedTask } from '#features/share_tasks/records.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { findFault } from '../form/find_fault';
import { shareTaskFormScene } from '../form/ShareTaskFormScreen';
import { type MiniProgramDialogueRef, needsMiniProgram } from '../mini_program_dialogue';

interface PublishOptions {
  publish: (draft: ManagedTask) => void;
  dialogue: RefObject<MiniProgramDialogueRef | null>;
}

/**
 * Gives the function that publishes a draft after two checks: all its fields are filled in, and the mall's mini program
 * can be used if the draft leads there.
 */
export function useCheckAndPublish({ publish, dialogue }: PublishOptions) {
  const router = useRouter();
  const [checkAndPublish] = useAsyncAction(async (draft: ManagedTask) => {
    const fault = findFault(toForm(draft), { execute: true });
    if (fault) {
      if (await Notification.confirm({ message: fault.message, okText: '去编辑' })) {
        router.open(shareTaskFormScene, { id: draft.id, action: 'edit', tabType: 'draft' });
      }
      return;
    }
    if (needsMiniProgram(draft)) await dialogue.current?.check({ run: () => publish(draft) });
    else publish(draft);
  });
  return checkAndPublish;
}
