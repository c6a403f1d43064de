/*
 * Decides which task the form starts from and passes it to `TaskForm` as the unchanged original.
 * Without an id that is an empty task; with one, the saved task is loaded and turned into form
 * values by `toForm` or `copyOf`. Loading has its own component because a hook may not be called
 * conditionally.
 */
import { useEffect, useMemo, useState } from 'react';
import { toForm } from '#apps/sharing/tasks/saved_task.ts';
import { shareTask } from '#apps/sharing/tasks/task_record.ts';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import type { ShareTask } from '#features/share_tasks/records.ts';
import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import type { FormOpening } from './field_row';
import { copyOf, newTask } from './new_task';
import { TaskForm } from './TaskForm';

/** The form in which a boss creates, views, changes or copies a task. */
function ShareTaskFormScreen(opening: FormOpening) {
  // `newTask` is passed as a function, so it runs once and later renders keep the same object.
  const [emptyTask] = useState(newTask);
  const { id } = opening;
  return id ? (
    <LoadedTaskForm opening={opening} id={id} />
  ) : (
    <TaskForm opening={opening} task={emptyTask} />
  );
}

function LoadedTaskForm({ opening, id }: { opening: FormOpening; id: Id }) {
  const { staff } = useLaunch();
  const store = useLoaded(shareTask, { staff, id });
  const isCopy = opening.action === 'copy';
  // An empty record until the task is loaded.
  const savedTask = store.result as ShareTask;
  // Keeps the same object until the saved task changes, so a render alone does not hand the form a
  // new original.
  const task = useMemo(() => (isCopy ? copyOf(savedTask) : toForm(savedTask)), [savedTask, isCopy]);
  // Depends on `loaded` and not on the result, so new data from a refresh does not repeat the
  // notice.
  useEffect(() => {
    if (!isCopy || !store.loaded) return;
    Notification.alert({
      message: '系统已为你复制好当前任务内容，您可编辑后保存生成新任务',
      okText: '确定',
    });
  }, [isCopy, store.loaded]);
  return (
    <LoadedView store={store}>
      <TaskForm
        opening={opening}
        task={task}
        refreshing={store.refreshing}
        onRefresh={store.refresh}
      />
    </LoadedView>
  );
}

export const shareTaskFormScene = scene({
  key: 'form',
  title: '分享任务',
  screen: ShareTaskFormScreen,
  navBarStyle: styles.newNavBarStyle,
});
