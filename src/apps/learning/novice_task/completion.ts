import { type NoviceTask, NoviceTasksAction } from '#features/novice_tasks/novice_tasks.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { useSaving } from '#store/use_saving.ts';

/**
 * Returns a function that marks a task as completed and closes the scene. With a `question`, the user has to confirm it
 * first.
 */
export function useCompletion({ id }: NoviceTask) {
  const orgCode = useLaunch().staff.retailer.code;
  const { close } = useRouter();
  // Without `stay` the scene would be a form, whose data isn't refreshed when the user comes back from another scene.
  const [updateTask] = useSaving(NoviceTasksAction.updateNoviceTasks, {
    stay: true,
    onSaved: close,
  });
  return async (question?: string) => {
    if (question && !(await Notification.confirm({ message: question, okText: '确定' }))) return;
    await updateTask({ id, orgCode, payload: { state: 'completed' } });
  };
}
