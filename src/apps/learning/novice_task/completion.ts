import { type NoviceTask, NoviceTasksAction } from '#features/novice_tasks/novice_tasks.ts';
import { useLaunch } from '#shell/launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { useSaving } from '#store/use_saving.ts';

/** Ends a task, which then leads back to the list; with a question only once the user agrees. */
export function useCompletion({ id }: NoviceTask) {
  const orgCode = useLaunch().staff.retailer.code;
  const [update] = useSaving(NoviceTasksAction.updateNoviceTasks);
  return async (question?: string) => {
    if (question && !(await Notification.confirm({ message: question, okText: '确定' }))) return;
    await update({ id, orgCode, payload: { state: 'completed' } });
  };
}
