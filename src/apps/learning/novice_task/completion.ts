import { type NoviceTask, NoviceTasksAction } from '#features/novice_tasks/novice_tasks.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { useSaving } from '#store/use_saving.ts';

/** Marks a task as completed and goes back to the list. A given question is asked first. */
export function useCompletion({ id }: NoviceTask) {
  const orgCode = useLaunch().staff.retailer.code;
  const { close } = useRouter();
  // `stay`, because the scene is no form: it loads its list again when the user returns to it.
  const [update] = useSaving(NoviceTasksAction.updateNoviceTasks, { stay: true, onSaved: close });
  return async (question?: string) => {
    if (question && !(await Notification.confirm({ message: question, okText: '确定' }))) return;
    await update({ id, orgCode, payload: { state: 'completed' } });
  };
}
