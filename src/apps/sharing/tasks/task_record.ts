import { failureText } from '#shell/failure_text.ts';
import type { Router } from '#shell/router/router.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsRecord } from '#store/loads.ts';
import { requestWorker } from '#store/requests.ts';
import { trackProgress } from '#store/slices.ts';
import { submitWorker } from '#store/submit.ts';
import { ShareTasksAction } from './actions';
import { createTask, getTask, queryTasks, updateTask } from './task_calls';

const unless = (text: string) => (action: { check?: boolean }) => (action.check ? undefined : text);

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

const unlessChecked =
  (home: (router: Router) => void) =>
  (_: unknown, { check }: { check?: boolean }, router: Router) => {
    if (!check) home(router);
  };

export const taskRecordPart: StorePart = {
  parts: [shareTask],
  listeners: [
    requestWorker(ShareTasksAction, 'loadShareTasks', {
      call: (action) => queryTasks({ ...action, page: 1, limit: 20 }),
      done: (tasks) => tasks,
      fail: ({ message }) => ({ error: failureText(message) }),
    }),
    submitWorker(ShareTasksAction, 'createShareTask', {
      running: unless('正在添加...'),
      success: unless('添加成功'),
      failure: '添加失败',
      call: createTask,
      // A new home loads its lists, with the new task in them.
      after: unlessChecked((router) => router.replace('home')),
    }),
    submitWorker(ShareTasksAction, 'updateShareTask', {
      running: unless('正在修改...'),
      success: unless('修改成功'),
      failure: '修改失败',
      call: updateTask,
      after: unlessChecked((router) => router.backTo('home')),
    }),
  ],
};
