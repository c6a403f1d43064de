import { call, put, select } from 'redux-saga/effects';
import { TaskAction, type WrittenReport } from '#features/routine_tasks/task_actions.ts';
import {
  itemsOf,
  type TaskItem,
  type TaskRecord,
  type TaskStep,
} from '#features/routine_tasks/task_record.ts';
import { shopDataPart } from '#features/shop_data/shop_data.ts';
import type { RequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { isSameId } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsList, loadsRecord, type StateOf } from '#store/loads.ts';
import { listener, type Steps } from '#store/requests.ts';
import { submitWorker } from '#store/submit.ts';
import * as requests from './task_requests';

interface Shown {
  data: TaskRecord;
  /** An element of the task's own `steps`. */
  currentStep: TaskStep | null;
  /**
   * Chosen in the overview. Each choice is a new object, so that the same item can be chosen again.
   */
  currentItem: TaskItem | null;
}

const firstStep = { currentStep: null, currentItem: null } as Omit<Shown, 'data'>;

/** Keeps the current step when the task is loaded again. */
const sameStep = ({ currentStep }: Shown, { data }: { data: TaskRecord }) => ({
  currentStep: data.steps.find(({ id }) => isSameId(id, currentStep?.id)) ?? data.steps[0] ?? null,
});

const step =
  (by: 1 | -1) =>
  ({ data, currentStep }: Shown) => ({
    currentStep: data.steps[data.steps.indexOf(currentStep!) + by] ?? currentStep,
    currentItem: null,
  });

function specified({ data }: Shown, { stepItem, item }: { stepItem: TaskStep; item: TaskItem }) {
  // The overview may show an earlier run, whose steps can have the same ids.
  const currentStep = data.steps?.find(
    ({ id, items }) => isSameId(id, stepItem.id) && items.some((one) => isSameId(one.id, item.id)),
  );
  return currentStep ? { currentStep, currentItem: { ...item } } : {};
}

interface Carried extends Shown {
  changeStepItem: boolean;
  changeStepItemError: string | null;
  /** Unsaved lines of daily reports, by the item's id. */
  written: Record<string, string>;
}

const changing = () => ({ changeStepItem: true, changeStepItemError: null });
const changed = (state: Carried, action: { data: TaskRecord }) => ({
  changeStepItem: false,
  // Another task may have been opened meanwhile.
  ...(isSameId(action.data.id, state.data.id) && { data: action.data, ...sameStep(state, action) }),
});
const notChanged = (_: Carried, { error }: { error: string }) => ({
  changeStepItem: false,
  changeStepItemError: error,
});

/** Puts saved lines of a daily report into the task. */
function withReport(data: TaskRecord, { stepItemId, detail }: WrittenReport): TaskRecord {
  const written = (item: TaskItem) =>
    item.type === 'daily_report' && isSameId(item.id, stepItemId)
      ? { ...item, detail: { ...item.detail, ...detail } }
      : item;
  return {
    ...data,
    steps: data.steps.map((step) => ({ ...step, items: step.items.map(written) })),
  };
}

const clearedBy = TaskAction.resetHistoryTasks;

/** The routine tasks of the current shop. */
export const tasks = loadsRecord(TaskAction, 'Tasks', requests.queryTasks, {
  field: 'tasks',
  read: ({ data }) => data,
  empty: [],
  keepOnLoad: true,
  clearedBy,
});

const { refreshTask, refreshTaskDone, refreshTaskFail, ...carryingOut } = TaskAction;

/** The task that is being carried out. */
export const task = loadsRecord(carryingOut, 'Task', requests.queryTask, {
  field: 'data',
  keepOnLoad: true,
  clearedBy,
  more: {
    ...firstStep,
    changeStepItem: false,
    changeStepItemError: null,
    written: {},
  } as Omit<Carried, 'data'>,
  handlers: {
    LOAD_TASK_DONE: sameStep,
    NEXT_STEP: step(1),
    PREVIOUS_STEP: step(-1),
    SPECIFIED_STEP: specified,
    SKIPPED_STEP_ITEM: changing,
    SKIPPED_STEP_ITEM_DONE: changed,
    SKIPPED_STEP_ITEM_FAIL: notChanged,
    FINISHED_STEP_ITEM: changing,
    FINISHED_STEP_ITEM_DONE: changed,
    FINISHED_STEP_ITEM_FAIL: notChanged,
    FINISHED_TASK: changing,
    FINISHED_TASK_DONE: changed,
    FINISHED_TASK_FAIL: notChanged,
    UPDATE_STEP_ITEM: changing,
    UPDATE_STEP_ITEM_DONE: changed,
    UPDATE_STEP_ITEM_FAIL: notChanged,
    UPDATE_ATTENDANCE: changing,
    UPDATE_ATTENDANCE_DONE: changed,
    UPDATE_ATTENDANCE_FAIL: notChanged,
    WRITE_CUSTOM_REPORT_CONTENT: ({ written }, { stepItemId, detail }) => ({
      written: { ...written, [stepItemId]: detail.custom },
    }),
    UPDATE_CUSTOM_REPORT_CONTENT_DONE(state, report) {
      const data = withReport(state.data, report);
      const { [report.stepItemId]: custom, ...others } = state.written;
      // The user may have typed more meanwhile.
      const written = custom === report.detail.custom ? others : state.written;
      return { data, ...sameStep(state, { data }), written };
    },
  },
});

/** The present state of an item, with the unsaved lines of its daily report. */
export function itemNow({ data, written }: Carried, item: TaskItem): TaskItem {
  const now = itemsOf(data).find(({ id }) => isSameId(id, item.id)) ?? item;
  const custom = written[now.id];
  return now.type === 'daily_report' && now.state === 'init' && custom !== undefined
    ? { ...now, detail: { ...now.detail, custom } }
    : now;
}

/** An earlier run of a task, which can only be read. */
export const previewTask = loadsRecord(
  {
    ...TaskAction,
    loadPreviewTask: refreshTask,
    loadPreviewTaskDone: refreshTaskDone,
    loadPreviewTaskFail: refreshTaskFail,
  },
  'PreviewTask',
  requests.queryTask,
  {
    field: 'data',
    more: firstStep,
    keepOnLoad: true,
    clearedBy,
    handlers: {
      REFRESH_TASK_DONE: sameStep,
      PREVIEW_FIRST_STEP: ({ data }) => ({
        currentStep: data.steps?.[0] ?? null,
        currentItem: null,
      }),
      PREVIEW_NEXT_STEP: step(1),
      PREVIEW_PREVIOUS_STEP: step(-1),
      SPECIFIED_STEP: specified,
    },
  },
);

export const historyTasks = loadsList(TaskAction, 'HistoryTasks', requests.queryHistory, {
  clearedBy,
});

type State = { task: StateOf<typeof task>; tasks: StateOf<typeof tasks> };

/** Loads the task and the list of tasks again. */
function* reload(): Steps {
  const state: State = yield select();
  if (state.task.request) yield put({ ...state.task.request, type: TaskAction.loadTask.type });
  if (state.tasks.request) yield put(TaskAction.loadTasks(state.tasks.request));
}

/** A colleague has already settled the item or the task. */
export const isTooLate = ({ code }: RequestError) => code === 'wrong_state';

const submitting = {
  running: '正在提交...',
  plain: true,
  failure: '提交失败',
  after: reload,
  failed: reload,
};

const watchSkippedStepItem = submitWorker(TaskAction, 'skippedStepItem', {
  call: requests.skipItem,
  success: '此项任务已确认不做',
  ...submitting,
});
const watchFinishedStepItem = submitWorker(TaskAction, 'finishedStepItem', {
  call: requests.finishItem,
  success: '此项任务已完成',
  ...submitting,
});
const watchFinishedTask = submitWorker(TaskAction, 'finishedTask', {
  call: requests.finishTask,
  success: '提交成功',
  tell: (message) => Notification.alert({ message, okText: '确定' }),
  ...submitting,
});
const watchUpdateStepItem = submitWorker(TaskAction, 'updateStepItem', {
  call: ({ taskId, stepItem }) => requests.updateItem({ taskId, item: stepItem }),
  running: 'Loading...',
});
const watchUpdateAttendance = submitWorker(TaskAction, 'updateAttendance', {
  call: requests.updateAttendance,
  running: '更新中...',
  failed: reload,
});
const watchUpdateCustomReportContent = submitWorker(TaskAction, 'updateCustomReportContent', {
  call: requests.updateReport,
  done: (_, { stepItemId, detail }) => ({ stepItemId, detail }),
  failure: '日报内容没有保存，请重试',
  tell: Toast.fail,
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
