/*
 * Keeps the state of one share task together with the progress of creating and updating it. The
 * slice holds the task and two sets of flags, one for each way of saving. The listeners fetch a
 * task with `getTask` and save it with `createOnce` or `updateTask`, then tell the form the
 * outcome through the callbacks carried by the action. The action's `check` flag turns a save into
 * a quiet one, without progress or success text and without leaving the screen.
 */
import type { Router } from '#shell/router/router.ts';
import type { StorePart } from '#store/create_store.ts';
import { requestWorkers } from '#store/requests.ts';
import { recordSlice } from '#store/slices.ts';
import { submitWorker } from '#store/submit.ts';
import { ShareTasksAction } from './actions';
import { createOnce, getTask, updateTask } from './create_once';
import type { ShareTask } from './records';

/**
 * Gives a function of the action, because `check` is known only once the action arrives. With
 * `check` set it yields undefined instead of the text. The failure texts below are plain strings,
 * so they do not depend on `check`.
 */
const unless = (text: string) => (action: { check?: boolean }) => (action.check ? undefined : text);

/** The task of the form, and how saving it went. */
export const shareTask = recordSlice(ShareTasksAction, 'ShareTask', {
  more: {
    creating: false,
    created: false,
    createError: null as string | null,
    updating: false,
    updated: false,
    updateError: null as string | null,
  },
  handlers: {
    // A new attempt clears the outcome of the former one, so an old error does not stay beside a
    // running save.
    CREATE_SHARE_TASK: () => ({ creating: true, created: false, createError: null }),
    // Leaves `createError` alone, as the start of the attempt has already set it to null.
    CREATE_SHARE_TASK_DONE: () => ({ creating: false, created: true }),
    CREATE_SHARE_TASK_FAIL: (_, { error }) => ({
      creating: false,
      created: true,
      createError: error,
    }),
    UPDATE_SHARE_TASK: () => ({ updating: true, updated: false, updateError: null }),
    UPDATE_SHARE_TASK_DONE: () => ({ updating: false, updated: true }),
    UPDATE_SHARE_TASK_FAIL: (_, { error }) => ({
      updating: false,
      updated: true,
      updateError: error,
    }),
  },
});

/**
 * Takes the way home as a parameter because creating and updating leave the form differently,
 * while the callback and the `check` rule are the same for both.
 */
const saved =
  (home: (router: Router) => void) =>
  (
    result: Partial<ShareTask>,
    { check, successFn }: { check?: boolean; successFn?: (saved: Partial<ShareTask>) => void },
    router: Router,
  ) => {
    // The callback runs before the navigation, so the form hears of the result before the router
    // is told to leave it.
    successFn?.(result);
    if (!check) home(router);
  };

/**
 * Both callbacks are optional. This one gets no argument; the error text reaches the form through
 * the slice.
 */
const failed = (_: unknown, { failFn }: { failFn?: () => void }) => failFn?.();

export const taskRecordPart: StorePart = {
  reducers: { shareTask },
  listeners: [
    requestWorkers(ShareTasksAction, 'ShareTask', {
      call: getTask,
      // Hands the loaded task to whoever asked for it, in addition to storing it in the slice.
      after: (task, { successFn }) => successFn?.(task),
    }),
    submitWorker(ShareTasksAction, 'createShareTask', {
      running: unless('正在添加...'),
      success: unless('添加成功'),
      failure: '添加失败',
      call: createOnce,
      // The home starts anew, with the new task in its lists.
      after: saved((router) => router.replace('home')),
      failed,
    }),
    submitWorker(ShareTasksAction, 'updateShareTask', {
      running: unless('正在修改...'),
      success: unless('修改成功'),
      failure: '修改失败',
      call: updateTask,
      after: saved((router) => router.backTo('home')),
      failed,
    }),
  ],
};
