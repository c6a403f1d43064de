import { type NoviceTask, NoviceTasksAction } from '#features/novice_tasks/novice_tasks.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { useSaving } from '#store/use_saving.ts';

/**
 * Returns a function that marks a task as completed. The list of tasks then opens in place of the scene. With a
 * `question`, the user has to confirm it first.
 */
export function useCompletion({ id }: NoviceTask) {
  const orgCode = useLaunch().staff.retailer.code;
  const { close } = useRouter();
  // `stay` doesn't keep this scene open. It lets the data be refreshed when the user comes back from another scene,
  // which doesn't happen in forms.
  const [updateTask] = useSaving(NoviceTasksAction.updateNoviceTasks, {
    stay: true,
    onSaved: close,
  });
  return async (question?: string) => {
    if (question && !(await Notification.confirm({ message: question, okText: '确定' }))) return;
    await updateTask({ id, orgCode, payload: { state: 'completed' } });
  };
}
