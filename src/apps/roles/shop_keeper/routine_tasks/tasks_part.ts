import { call } from 'redux-saga/effects';
import { TaskAction } from '#features/routine_tasks/task_actions.ts';
import { shopDataPart } from '#features/shop_data/shop_data.ts';
import { noop } from '#shell/common/noop.ts';
import { Notification } from '#shell/services/notification.ts';
import type { StorePart } from '#store/create_store.ts';
import { listener, type SagaSteps } from '#store/listener.ts';
import { reloadIfLoaded } from '#store/loads.ts';
import { submitListener } from '#store/submit.ts';
import * as requests from './task_requests';
import { historyTasks, previewTask, task, tasks } from './tasks';

/**
 * Loads the open task again, because colleagues may have settled other items meanwhile, and the list with its progress.
 */
function* reloadTask(): SagaSteps {
  yield* reloadIfLoaded(task);
  yield* reloadIfLoaded(tasks);
}

const submitOptions = {
  running: '正在提交...',
  failure: '提交失败',
  onSuccess: reloadTask,
  onFailure: reloadTask,
};

const watchSkippedStepItem = submitListener(TaskAction, 'skippedStepItem', {
  call: requests.skipItem,
  success: '此项任务已确认不做',
  ...submitOptions,
});
const watchFinishedStepItem = submitListener(TaskAction, 'finishedStepItem', {
  call: requests.finishItem,
  success: '此项任务已完成',
  ...submitOptions,
});
const watchFinishedTask = submitListener(TaskAction, 'finishedTask', {
  call: requests.finishTask,
  success: '提交成功',
  showError: (message) => Notification.alert({ message, okText: '确定' }),
  ...submitOptions,
});
const watchUpdateStepItem = submitListener(TaskAction, 'updateStepItem', {
  call: ({ taskId, stepItem }) => requests.updateItem({ taskId, item: stepItem }),
  running: 'Loading...',
});
const watchUpdateAttendance = submitListener(TaskAction, 'updateAttendance', {
  call: requests.updateAttendance,
  running: '更新中...',
  onFailure: reloadTask,
});
const watchUpdateCustomReportContent = submitListener(TaskAction, 'updateCustomReportContent', {
  call: requests.updateReport,
  done: (_, { stepItemId, detail }) => ({ stepItemId, detail }),
  // A failure is not shown: the text stays in the field, and is sent again with the finished item.
  showError: noop,
});

const watchToolReportLog = listener(TaskAction.toolReportLog, function* (action) {
  yield call(requests.logToolUse, action);
});

/** The routine tasks of a shop: the list, the open task and its earlier runs. */
export const tasksPart: StorePart = {
  parts: [shopDataPart, tasks, task, previewTask, historyTasks],
  listeners: [
    watchSkippedStepItem,
    watchFinishedStepItem,
    watchFinishedTask,
    watchUpdateStepItem,
    watchUpdateAttendance,
    watchUpdateCustomReportContent,
    watchToolReportLog,
  ],
};
