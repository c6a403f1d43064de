import { TaskAction, type WrittenReport } from '#features/routine_tasks/task_actions.ts';
import {
  itemsOf,
  type TaskItem,
  type TaskRecord,
  type TaskStep,
  withItem,
} from '#features/routine_tasks/task_record.ts';
import type { RequestError } from '#shell/services/http.ts';
import { isSameId } from '#store/answer.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import * as requests from './task_requests';

/** A task of which one step is on the screen. */
interface ShownTask {
  /** Has no `steps` until the task is loaded. */
  data: TaskRecord;
  /** An element of the task's own `steps`. */
  currentStep: TaskStep | null;
  /**
   * The item that was chosen in the overview. Each choice creates a new object, so that the screen
   * also notices when the same item is chosen again.
   */
  currentItem: TaskItem | null;
}

const noStep: Omit<ShownTask, 'data'> = { currentStep: null, currentItem: null };

/** Shows the same step of the newly loaded task, or its first step. */
const keepStep = ({ currentStep }: ShownTask, { data }: { data: TaskRecord }) => ({
  currentStep: data.steps.find(({ id }) => isSameId(id, currentStep?.id)) ?? data.steps[0] ?? null,
});

const moveBy =
  (distance: 1 | -1) =>
  ({ data, currentStep }: ShownTask) => ({
    currentStep: data.steps[data.steps.indexOf(currentStep!) + distance] ?? currentStep,
    currentItem: null,
  });

/** Shows the item that was chosen in the overview. */
function showItem(
  { data }: ShownTask,
  { stepItem: chosenStep, item: chosenItem }: { stepItem: TaskStep; item: TaskItem },
) {
  // `task` and `previewTask` below both receive this action. Their steps may have the same ids, but not their items.
  const currentStep = data.steps?.find(
    (step) =>
      isSameId(step.id, chosenStep.id) && step.items.some(({ id }) => isSameId(id, chosenItem.id)),
  );
  return currentStep ? { currentStep, currentItem: { ...chosenItem } } : {};
}

interface OpenTask extends ShownTask {
  /** True while a change of the task or of an item is being sent. */
  changeStepItem: boolean;
  changeStepItemError: string | null;
  /** Unsaved lines of daily reports, by the item's id. */
  written: Record<string, string>;
}

const startChange = () => ({ changeStepItem: true, changeStepItemError: null });

function finishChange(state: OpenTask, { data }: { data?: TaskRecord }) {
  // The answer may lack the task, or the user may have opened another one in the meantime.
  if (!data || !isSameId(data.id, state.data.id)) return { changeStepItem: false };
  return { changeStepItem: false, data, ...keepStep(state, { data }) };
}

const failChange = (_: OpenTask, { error }: { error: string }) => ({
  changeStepItem: false,
  changeStepItemError: error,
});

/** Puts the saved lines of a daily report into the task. */
function withReport(task: TaskRecord, { stepItemId, detail }: WrittenReport): TaskRecord {
  const item = itemsOf(task).find(({ id }) => isSameId(id, stepItemId));
  if (item?.type !== 'daily_report') return task;
  return withItem(task, { ...item, detail: { ...item.detail, ...detail } });
}

/** This action empties all slices of this file, not only the history. */
const clearedBy = TaskAction.resetHistoryTasks;

/** The routine tasks of the current shop. */
export const tasks = loadsRecord(TaskAction, 'Tasks', requests.queryTasks, {
  field: 'tasks',
  read: ({ data }) => data,
  empty: [],
  keepOnLoad: true,
  clearedBy,
});

// `loadsRecord` finds its actions by their names. The `refreshTask` of the group loads an earlier run, for `previewTask`
// below, so the open task gets its own.
const { refreshTask, refreshTaskDone, refreshTaskFail, ...otherActions } = TaskAction;
const openTaskActions = { ...otherActions, refreshTask: TaskAction.refreshOpenTask };

/** The task that the user carries out. */
export const task = loadsRecord(openTaskActions, 'Task', requests.queryTask, {
  field: 'data',
  clearedBy,
  initialFields: {
    ...noStep,
    changeStepItem: false,
    changeStepItemError: null,
    written: {},
  } as Omit<OpenTask, 'data'>,
  handlers: {
    LOAD_TASK_DONE: keepStep,
    NEXT_STEP: moveBy(1),
    PREVIOUS_STEP: moveBy(-1),
    SPECIFIED_STEP: showItem,
    SKIPPED_STEP_ITEM: startChange,
    SKIPPED_STEP_ITEM_DONE: finishChange,
    SKIPPED_STEP_ITEM_FAIL: failChange,
    FINISHED_STEP_ITEM: startChange,
    FINISHED_STEP_ITEM_DONE: finishChange,
    FINISHED_STEP_ITEM_FAIL: failChange,
    FINISHED_TASK: startChange,
    FINISHED_TASK_DONE: finishChange,
    FINISHED_TASK_FAIL: failChange,
    UPDATE_STEP_ITEM: startChange,
    UPDATE_STEP_ITEM_DONE: finishChange,
    UPDATE_STEP_ITEM_FAIL: failChange,
    UPDATE_ATTENDANCE: startChange,
    UPDATE_ATTENDANCE_DONE: finishChange,
    UPDATE_ATTENDANCE_FAIL: failChange,
    WRITE_CUSTOM_REPORT_CONTENT: ({ written }, { stepItemId, detail }) => ({
      written: { ...written, [stepItemId]: detail.custom },
    }),
    UPDATE_CUSTOM_REPORT_CONTENT_DONE(state, report) {
      // The task that is being loaded may still lack the text.
      if (!state.loaded) return {};
      const data = withReport(state.data, report);
      const { [report.stepItemId]: typed, ...otherReports } = state.written;
      // The user may have typed more in the meantime.
      const isSaved = typed === report.detail.custom;
      const written = isSaved ? otherReports : state.written;
      return { data, ...keepStep(state, { data }), written };
    },
  },
});

/** Puts the unsaved lines of an open daily report into its item. Other items stay as they are. */
export function withUnsavedLines({ written }: OpenTask, item: TaskItem): TaskItem {
  const custom = written[item.id];
  const hasUnsavedLines =
    item.type === 'daily_report' && item.state === 'init' && custom !== undefined;
  return hasUnsavedLines ? { ...item, detail: { ...item.detail, custom } } : item;
}

/** The item as the store has it now. A scene that was opened with an item may hold an older one. */
export function latestItem(state: OpenTask, item: TaskItem): TaskItem {
  const latest = itemsOf(state.data).find(({ id }) => isSameId(id, item.id)) ?? item;
  return withUnsavedLines(state, latest);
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
    initialFields: noStep,
    keepOnLoad: true,
    clearedBy,
    handlers: {
      REFRESH_TASK_DONE: keepStep,
      PREVIEW_FIRST_STEP: ({ data }) => ({
        currentStep: data.steps?.[0] ?? null,
        currentItem: null,
      }),
      PREVIEW_NEXT_STEP: moveBy(1),
      PREVIEW_PREVIOUS_STEP: moveBy(-1),
      SPECIFIED_STEP: showItem,
    },
  },
);

export const historyTasks = loadsList(TaskAction, 'HistoryTasks', requests.queryHistory, {
  clearedBy,
});

/** Whether a change was refused because a colleague has already settled the item or the task. */
export const isAlreadySettled = ({ code }: RequestError) => code === 'wrong_state';
