import { failureOrDefault } from '#shell/failure_text.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsRecord } from '#store/loads.ts';
import { requestListener, wholeAnswer } from '#store/requests.ts';
import { trackProgress } from '#store/slices.ts';
import { submitListener } from '#store/submit.ts';
import { ShareTasksAction } from './actions';
import { createTask, getTask, queryTasks, updateTask } from './task_calls';

/** The task that the form has loaded, and the progress of saving it. */
export const shareTask = loadsRecord(
  ShareTasksAction,
  'ShareTask',
  getTask,
  trackProgress({
    CREATE_SHARE_TASK: ['creating', 'created', 'createError'],
    UPDATE_SHARE_TASK: ['updating', 'updated', 'updateError'],
  }),
);

/** An action with `check` saves silently: it shows a message only if it fails. */
const unlessSilent =
  (message: string) =>
  ({ check }: { check?: boolean }) =>
    check ? undefined : message;

export const taskRecordPart: StorePart = {
  parts: [shareTask],
  listeners: [
    // No slice keeps this list. The caller takes it from `loadShareTasksDone`.
    requestListener(ShareTasksAction, 'loadShareTasks', {
      call: (action) => queryTasks({ ...action, page: 1, limit: 20 }),
      done: wholeAnswer,
      fail: ({ message }) => ({ error: failureOrDefault(message) }),
    }),
    submitListener(ShareTasksAction, 'createShareTask', {
      running: unlessSilent('正在添加...'),
      success: unlessSilent('添加成功'),
      failure: '添加失败',
      call: createTask,
      onSuccess(_, { check }, router) {
        // Opens a new home scene, which loads its lists again and so shows the new task.
        if (!check) router.replace('home');
      },
    }),
    submitListener(ShareTasksAction, 'updateShareTask', {
      running: unlessSilent('正在修改...'),
      success: unlessSilent('修改成功'),
      failure: '修改失败',
      call: updateTask,
      onSuccess(_, { check }, router) {
        if (!check) router.backTo('home');
      },
    }),
  ],
};
