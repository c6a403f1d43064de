import dayjs from 'dayjs';
import type { Reducer } from 'redux';
import type { ManagedTask, TaskState } from '#features/share_tasks/records.ts';
import type { RequestError } from '#shell/services/http.ts';
import { type Id, isSameId } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsList } from '#store/loads.ts';
import { submitWorker } from '#store/submit.ts';
import { ManageHomeAction } from './actions';
import { deleteFinishedDrafts, deleteTask, operateTask, queryTasks } from './task_calls';

const today = () => dayjs().format('YYYY-MM-DD');
/** Whether an ended task runs again with its new end. */
const runsAgain = ({ state, delay_at }: { state: TaskState; delay_at: string }) =>
  state === 'history' && delay_at >= today();
const withFinished = (draft: ManagedTask) => ({ ...draft, isFinished: draft.end_date < today() });

/** Whether a task wasn't deleted because staff have shared it. It can only be cancelled. */
export const isShared = ({ status }: RequestError) => Number(status) === 450;

const changes = [
  submitWorker(ManageHomeAction, 'saveDelayDate', {
    running: '加载中...',
    failure: '提交失败',
    call: ({ staff, item, date }) =>
      operateTask({ staff, id: item.id, date, operateType: 'delay' }),
    done: (_, { item, date, state }) => ({ id: item.id, delay_at: date, state }),
  }),
  submitWorker(ManageHomeAction, 'delManageHome', {
    running: '删除中...',
    success: '删除成功',
    failure: '删除失败',
    call: deleteTask,
    done: (_, { id, state }) => ({ id, state }),
    isHandled: isShared,
  }),
  submitWorker(ManageHomeAction, 'operateManageHome', {
    running: '操作中...',
    call: operateTask,
    done: (result, { id, state }) => ({ result, id, state }),
  }),
  submitWorker(ManageHomeAction, 'delDraftFinishedTaskAll', {
    running: '删除中...',
    failure: '删除失败',
    call: deleteFinishedDrafts,
    done: () => undefined,
  }),
];

const without = ({ records }: { records: ManagedTask[] }, { id }: { id: Id }) => ({
  records: records.filter((task) => !isSameId(task.id, id)),
});

const loading = loadsList(ManageHomeAction, 'ManageHome', queryTasks, {
  keyOf: ({ state }) => state,
  done: ({ records, total }, { state }) => ({
    state,
    total,
    records: state === 'draft' ? records.map(withFinished) : records,
  }),
  fail: ({ message }, { state }) => ({ error: message, state }),
  after: (_, { state, successCountsFn }) => {
    if (state === 'draft') successCountsFn?.();
  },
  keepOnLoad: true,
  handlers: {
    SAVE_DELAY_DATE_DONE: (rows, delayed) => {
      if (runsAgain(delayed)) return without(rows, delayed);
      const change = (task: ManagedTask) =>
        isSameId(task.id, delayed.id) ? { ...task, end_date: delayed.delay_at } : task;
      return { records: rows.records.map(change) };
    },
    DEL_MANAGE_HOME_DONE: without,
    OPERATE_MANAGE_HOME_DONE: without,
    DEL_DRAFT_FINISHED_TASK_ALL_DONE: ({ records }) => ({
      records: records.filter(({ isFinished }) => !isFinished),
    }),
  },
});
const tasksOfState = loading.reducers.manageHome!;
type TaskLists = Record<TaskState, ReturnType<typeof tasksOfState>>;

const blank = tasksOfState(undefined, { type: '' });
const noTasks: TaskLists = {
  draft: blank,
  going: blank,
  will_begin: blank,
  history: blank,
  cancel: blank,
};

/** The boss's tasks, a list for each state. */
export const manageHome: Reducer<TaskLists, { type: string; state?: TaskState }> = (
  lists = noTasks,
  action,
) => {
  const { state } = action;
  const before = state && lists[state];
  const after = before && tasksOfState(before, action);
  return after === before ? lists : { ...lists, [state!]: after };
};

export const managedTasksPart: StorePart = {
  reducers: { manageHome },
  listeners: [...loading.listeners, ...changes],
};
