import type { Page } from '#shell/common/page.ts';
import { actionGroup, failure, fields, listActions, noFields } from '#store/actions.ts';
import type { Id } from '#store/answer.ts';
import type { TaskEntry, TaskItem, TaskRecord, TaskRun, TaskStaff, TaskStep } from './task_record';

interface ShopParams {
  shopCode?: Id | null;
}
interface TaskParams extends ShopParams {
  taskId: Id;
}
/** The text that staff add to a daily report. */
export interface WrittenReport {
  stepItemId: Id;
  detail: { custom: string };
}
interface SettledItem extends TaskParams {
  /** The item with its new remark. */
  item: TaskItem;
}

const withTask = (data: TaskRecord) => ({ data });
/** The answer to a change may lack the task. */
const withChangedTask = (data?: TaskRecord) => ({ data });

/** A shop's routine tasks. */
export const TaskAction = actionGroup({
  loadTasks: fields<ShopParams>('shopCode'),
  loadTasksDone: (data: TaskEntry[]) => ({ data }),
  loadTasksFail: failure,

  /** Loads the task that is being carried out. */
  loadTask: fields<TaskParams>('taskId', 'shopCode'),
  loadTaskDone: withTask,
  loadTaskFail: failure,
  /** Loads it again, while it stays on the screen. */
  refreshOpenTask: fields<TaskParams>('taskId', 'shopCode'),
  /** Loads an earlier run of a task, which can only be read. */
  refreshTask: fields<TaskParams>('taskId', 'shopCode'),
  refreshTaskDone: withTask,
  refreshTaskFail: failure,

  /** Marks an item as not to be done. */
  skippedStepItem: fields<SettledItem>('taskId', 'shopCode', 'item'),
  skippedStepItemDone: withChangedTask,
  skippedStepItemFail: failure,
  /** Marks an item as done. */
  finishedStepItem: fields<SettledItem>('taskId', 'shopCode', 'item'),
  finishedStepItemDone: withChangedTask,
  finishedStepItemFail: failure,
  /** Ends the task. `remark` says why the open items are not done. */
  finishedTask: fields<{ taskId: Id; remark?: string }>('taskId', 'remark'),
  finishedTaskDone: withChangedTask,
  finishedTaskFail: failure,
  updateStepItem: fields<{ taskId: Id; stepItem: TaskItem }>('taskId', 'stepItem'),
  updateStepItemDone: withChangedTask,
  updateStepItemFail: failure,
  updateAttendance: fields<{
    taskId: Id;
    stepItem: TaskItem;
    attendance: TaskStaff[];
    /** The person whose attendance was marked, if they work in another shop. */
    member?: TaskStaff;
  }>('taskId', 'stepItem', 'member', 'attendance'),
  updateAttendanceDone: withTask,
  updateAttendanceFail: failure,

  /** Keeps the typed text in the store. `updateCustomReportContent` saves the text. */
  writeCustomReportContent: fields<WrittenReport>('stepItemId', 'detail'),
  updateCustomReportContent: fields<{ taskId: Id } & WrittenReport>(
    'taskId',
    'stepItemId',
    'detail',
  ),
  updateCustomReportContentDone: fields<WrittenReport>('stepItemId', 'detail'),
  updateCustomReportContentFail: failure,
  /** Reports that the user has copied or shared the daily report. */
  toolReportLog: fields<{ shopId?: Id; action: 'copy_clipboard' | 'wechat_share' }>(
    'shopId',
    'action',
  ),
  ...listActions('HistoryTasks', {
    query: fields<TaskParams>('shopCode', 'taskId'),
    nextPage: fields<TaskParams & { page: number }>('shopCode', 'page', 'taskId'),
    done: (runs: Page<TaskRun>) => runs,
    fail: failure,
  }),
  loadMoreHistoryTasksFail: failure,
  resetHistoryTasks: noFields,

  nextStep: noFields,
  previousStep: noFields,
  // Moves through the steps of an earlier run.
  previewFirstStep: noFields,
  previewNextStep: noFields,
  previewPreviousStep: noFields,
  /** Opens a step at one of its items. Here `stepItem` is the step. */
  specifiedStep: fields<{ stepItem: TaskStep; item: TaskItem }>('stepItem', 'item'),
});
