import { TaskAction, type WrittenReport } from '#features/routine_tasks/task_actions.ts';
import {
  itemsOf,
  type TaskItem,
  type TaskRecord,
  type TaskStep,
} from '#features/routine_tasks/task_record.ts';
import type { RequestError } from '#shell/services/http.ts';
import { isSameId } from '#store/answer.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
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

/** A colleague has already settled the item or the task. */
export const isTooLate = ({ code }: RequestError) => code === 'wrong_state';
