import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import type { ManagedTask, TaskState } from '#features/share_tasks/records.ts';
import { questionWithDetails } from '#shell/common/question_with_details.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Dudod } from '#shell/services/device.ts';
import { Notification } from '#shell/services/notification.ts';
import { shareTaskFormScene } from '../form/ShareTaskFormScreen';
import { questionBeforePublishing } from '../question_before_publishing';
import { resultDataScene } from './ResultDataScreen';

/** The usage event that each operation reports. */
const events = {
  编辑: 'edit_task',
  查看: 'view_task',
  复制: 'copy_task',
  效果数据: 'view_result',
  延期: 'postpone_task',
  上线: 'online_task',
  取消: 'offline_task',
  删除: 'delete_task',
  去微信通知员工执行: 'wechat_notify',
  更多: undefined,
};
export type TaskOperation = keyof typeof events;

type Handle = (task: ManagedTask) => void;

/** The operations that a screen carries out itself. */
export interface TaskHandlers {
  /** Opens the menu with further operations. */
  more?: Handle;
  /** Lets the user choose a later end date. */
  delay?: Handle;
  /** Deletes the task. */
  del?: Handle;
  /** Publishes a draft. */
  online?: Handle;
  /** Cancels the task. */
  cancel?: Handle;
  /** Opens the notice that asks the staff to share the task. */
  notice?: Handle;
}

/** Gives a function that asks a question, and calls `run` if the user agrees. A double press asks once. */
export function useConfirmation() {
  const [ask] = useAsyncAction(async (message: string, run: () => void) => {
    if (await Notification.confirm({ message, okText: '确定' })) run();
  });
  return ask;
}

/** Gives the function that runs an operation of a task's card or menu, after a question if it can't be undone. */
export function useTaskOperations(tabType: TaskState, handlers: TaskHandlers) {
  const router = useRouter();
  const ask = useConfirmation();
  const openForm =
    (action: 'edit' | 'view' | 'copy'): Handle =>
    ({ id, shared_staffs_num }) =>
      router.open(shareTaskFormScene, { id, action, tabType, shared_staffs_num });
  const confirmed =
    (question: (task: ManagedTask) => string, handle?: Handle): Handle =>
    (task) =>
      ask(question(task), () => handle?.(task));

  const operations: Record<TaskOperation, Handle | undefined> = {
    编辑: openForm('edit'),
    查看: openForm('view'),
    复制: openForm('copy'),
    效果数据: ({ id, name, begin_date, end_date }) =>
      router.open(resultDataScene, {
        task_id: id,
        start_date: begin_date,
        end_date,
        task_name: name,
        tabType,
      }),
    延期: handlers.delay,
    上线: confirmed(
      (task) => questionBeforePublishing(`你确认上线任务【${task.name}】吗？上线后`, task),
      handlers.online,
    ),
    取消: confirmed(
      ({ name }) => `你确认取消任务【${name}】吗？取消后，分享任务会进入已取消任务中，且无法再分享`,
      handlers.cancel,
    ),
    删除: confirmed(({ name }) => questionWithDetails('您确认要删除任务吗？', name), handlers.del),
    去微信通知员工执行: handlers.notice,
    更多: handlers.more,
  };
  return (operation: TaskOperation, task: ManagedTask) => {
    const event = events[operation];
    if (event) Dudod.uploadDudodInfo(`share_task_management_${event}`, { task_id: task.id });
    operations[operation]?.(task);
  };
}
