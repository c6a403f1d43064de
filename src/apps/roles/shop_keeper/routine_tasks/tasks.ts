import { call, put, select } from 'redux-saga/effects';
import { TaskAction, type WrittenReport } from '#features/routine_tasks/task_actions.ts';
import {
  itemsOf,
  type TaskItem,
  type TaskRecord,
  type TaskStaff,
  type TaskStep,
} from '#features/routine_tasks/task_record.ts';
import { shopDataPart } from '#features/shop_data/shop_data.ts';
import type { RequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { type Id, isSameId } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsList, loadsRecord, type StateOf } from '#store/loads.ts';
import { isSame } from '#store/old_merged.ts';
import { listener, type Steps } from '#store/requests.ts';
import { submitWorker } from '#store/submit.ts';
import * as requests from './task_requests';

interface Shown {
  data: TaskRecord;
  /** One of the task's own. */
  currentStep: TaskStep | null;
  /** Chosen in the overview; a new record for each choice. */
  currentItem: TaskItem | null;
}

const firstStep = { currentStep: null, currentItem: null } as Omit<Shown, 'data'>;

/** A task that was loaded anew goes on at the step that was shown. */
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
  // The overview may be that of an earlier run, whose steps can have the same ids.
  const currentStep = data.steps?.find(
    ({ id, items }) => isSameId(id, stepItem.id) && items.some((one) => isSameId(one.id, item.id)),
  );
  return currentStep ? { currentStep, currentItem: { ...item } } : {};
}

interface Carried extends Shown {
  changeStepItem: boolean;
  changeStepItemError: string | null;
  /** Who is marked present by the change that is under way. */
  marked: { id: number; attendance: TaskStaff[] } | null;
  /** What was written into daily reports and isn't in the task yet, by the item's id. */
  written: Record<string, WrittenReport>;
}

function customOf(data: TaskRecord, itemId: Id) {
  const item = itemsOf(data).find(({ id }) => isSameId(id, itemId));
  return (item?.type === 'daily_report' && item.detail?.custom) || '';
}

/** The record came from the back-end: what it holds needn't be kept beside it. */
function taken({ written }: Carried, { data }: { data: TaskRecord }) {
  const isOpen = ([id, { detail }]: [string, WrittenReport]) =>
    !isSame(detail.custom, customOf(data, id));
  return { written: Object.fromEntries(Object.entries(written).filter(isOpen)) };
}

const changing = () => ({ changeStepItem: true, changeStepItemError: null });
const changed = (state: Carried, action: { data: TaskRecord }) => ({
  changeStepItem: false,
  marked: null,
  // By now another task may be shown.
  ...(isSameId(action.data.id, state.data.id) && {
    data: action.data,
    ...sameStep(state, action),
    ...taken(state, action),
  }),
});
const notChanged = (_: Carried, { error }: { error: string }) => ({
  changeStepItem: false,
  changeStepItemError: error,
  marked: null,
});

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
    marked: null,
    written: {},
  } as Omit<Carried, 'data'>,
  handlers: {
    LOAD_TASK_DONE: (state, action) => ({
      ...sameStep(state, action),
      ...taken(state, action),
    }),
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
    UPDATE_ATTENDANCE: (_, { stepItem, attendance }) => ({
      ...changing(),
      marked: { id: stepItem.id, attendance },
    }),
    UPDATE_ATTENDANCE_DONE: changed,
    UPDATE_ATTENDANCE_FAIL: notChanged,
    WRITE_CUSTOM_REPORT_CONTENT({ data, written }, { stepItemId, detail, known: now }) {
      const { [stepItemId]: before, ...others } = written;
      const known = now ?? before?.known ?? [customOf(data, stepItemId)];
      // Who takes his changes back has written nothing.
      const isNothing = known.every((one) => one === detail.custom);
      return {
        written: isNothing ? others : { ...others, [stepItemId]: { stepItemId, detail, known } },
      };
    },
  },
});

/** An item as its user sees it: with marks and texts that are still on their way. */
export function itemNow({ data, marked, written }: Carried, item: TaskItem): TaskItem {
  const now = itemsOf(data).find(({ id }) => isSameId(id, item.id)) ?? item;
  if (now.state !== 'init') return now;
  if (marked && isSameId(marked.id, now.id)) return { ...now, attendance: marked.attendance };
  const report = written[now.id];
  return now.type === 'daily_report' && report
    ? { ...now, detail: { ...now.detail, ...report.detail } }
    : now;
}

/** What was written into open daily reports and isn't saved, perhaps because that failed; as it is sent. */
export const unsavedReports = ({ data, written }: Carried): WrittenReport[] =>
  itemsOf(data).flatMap((item) => {
    const report = item.state === 'init' && written[item.id];
    if (!report || report.known.every((one) => isSame(one, report.detail.custom))) return [];
    return [{ ...report, known: [...new Set([...report.known, report.detail.custom])] }];
  });

export const unsavedReport = (state: Carried, itemId: Id) =>
  unsavedReports(state).find(({ stepItemId }) => isSameId(stepItemId, itemId));

/** What was written into a daily report that somebody else settled meanwhile: nothing takes it any more. */
export function lostReport({ written }: Carried, item: TaskItem<'daily_report'>): string {
  const text = (item.state !== 'init' && written[item.id]?.detail.custom.trim()) || '';
  return text === item.detail?.custom?.trim() ? '' : text;
}

/** A task that is only looked at, such as an earlier run. */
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

/** Shows what the back-end has by now. */
function* reload(): Steps {
  const state: State = yield select();
  if (state.task.request) yield put({ ...state.task.request, type: TaskAction.loadTask.type });
  if (state.tasks.request) yield put(TaskAction.loadTasks(state.tasks.request));
}

/** An answer that is under way may be older than the change. */
function* reloadIfLoading(): Steps {
  const state: State = yield select();
  if (state.task.loading) yield* reload();
}

/** Both have written into the daily report: its user chooses one text, and neither is replaced unasked. */
function* chooseReport({ stepItemId, custom }: requests.OtherReport): Steps {
  const { data, written }: Carried = (yield select()).task;
  const report = written[stepItemId];
  if (!report) return;
  const [own, theirs] = ['用我写的替换', '保留他人写的'];
  const chosen: string | undefined = yield call(Notification.choose, {
    message: `日报刚刚被他人改为：\n${custom || '（空）'}\n您写的还没有保存：\n${report.detail.custom}`,
    choices: [own!, theirs!],
    cancelText: '稍后再说',
  });
  const known = [...report.known, custom];
  if (chosen === own)
    yield put(TaskAction.updateCustomReportContent({ taskId: data.id, ...report, known }));
  if (chosen === theirs)
    yield put(
      TaskAction.writeCustomReportContent({ stepItemId, detail: { custom }, known: [custom] }),
    );
}

const isReport = ({ report }: RequestError) => !!report;

/** After a failure too: perhaps only the answer was lost. */
const reloading = {
  refused: isReport,
  *failed({ report }: RequestError): Steps {
    if (report) yield* chooseReport(report as requests.OtherReport);
    yield* reload();
  },
};

/** Somebody else has settled it: there is nothing left to try again. */
export const isTooLate = ({ code }: RequestError) => code === 'wrong_state';

const submitting = { running: '正在提交...', failure: '提交失败', ...reloading };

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
  async call({ reports = [], ...submission }) {
    // Afterwards they take no text any more.
    for (const report of reports) {
      await requests.updateReport({ taskId: submission.taskId, ...report });
    }
    return requests.finishTask(submission);
  },
  success: '提交成功',
  tell: (message) => Notification.alert({ message, okText: '确定' }),
  ...submitting,
});
const watchUpdateStepItem = submitWorker(TaskAction, 'updateStepItem', {
  call: ({ stepItem: item, ...change }) => requests.updateItem({ ...change, item }),
  running: 'Loading...',
  ...reloading,
});
const watchUpdateAttendance = submitWorker(TaskAction, 'updateAttendance', {
  call: ({ stepItem, attendance, ...change }) =>
    requests.updateItem({
      ...change,
      before: stepItem,
      item: { ...stepItem, attendance } as TaskItem,
    }),
  running: '更新中...',
  ...reloading,
});
const watchUpdateCustomReportContent = submitWorker(TaskAction, 'updateCustomReportContent', {
  call: requests.updateReport,
  failure: '日报内容没有保存，请重试',
  tell: Toast.fail,
  after: reload,
  refused: isReport,
  *failed(error): Steps {
    if (error.report) yield* chooseReport(error.report as requests.OtherReport);
    if (error.report || isTooLate(error)) yield* reload();
  },
});

function* keepWritten({ stepItemId }: { stepItemId: Id }): Steps {
  const { data, written }: Carried = (yield select()).task;
  const place = { taskId: data.id, stepItemId, shopId: data.shop.id };
  yield call(requests.keepReport, place, written[stepItemId]);
}

/** From now on it may stand there. */
function* noteSent(reports: WrittenReport[] = []): Steps {
  for (const report of reports) yield put(TaskAction.writeCustomReportContent(report));
}

/** What an earlier run of the program could not save stands in its report again. */
function* restoreReports({ data }: { data: TaskRecord }): Steps {
  for (const { id: stepItemId } of itemsOf(data).filter(({ type }) => type === 'daily_report')) {
    const report = { taskId: data.id, stepItemId };
    const custom = customOf(data, stepItemId);
    const kept: WrittenReport | undefined = yield call(requests.unsentReport, report, custom);
    const { task: now }: State = yield select();
    // What is being written there at this moment is newer.
    if (kept && isSameId(now.data?.id, data.id) && !now.written[stepItemId])
      yield put(TaskAction.writeCustomReportContent(kept));
  }
}

const watchToolReportLog = listener(TaskAction.toolReportLog, function* (action) {
  yield call(requests.logToolUse, action);
});

/** A shop's routine tasks: the list, the one that is carried out, and its earlier runs. */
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
    listener(TaskAction.writeCustomReportContent, keepWritten),
    listener(TaskAction.updateCustomReportContent, (report) => noteSent([report])),
    listener(TaskAction.finishedTask, ({ reports }) => noteSent(reports)),
    listener(TaskAction.loadTaskDone, restoreReports),
    listener(TaskAction.skippedStepItemDone, reload),
    listener(TaskAction.finishedStepItemDone, reload),
    listener(TaskAction.finishedTaskDone, reload),
    listener(TaskAction.updateStepItemDone, reloadIfLoading),
    listener(TaskAction.updateAttendanceDone, reloadIfLoading),
  ],
};
