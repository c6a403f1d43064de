import dayjs from 'dayjs';
import type { Reducer } from 'redux';
import { put, select } from 'redux-saga/effects';
import type { ManagedTask, OfStaff, ShareTask, TaskState } from '#features/share_tasks/records.ts';
import type { RequestError } from '#shell/services/http.ts';
import { type Id, isSameId } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsList } from '#store/loads.ts';
import { listener } from '#store/requests.ts';
import { submitWorker } from '#store/submit.ts';
import { ManageHomeAction, ShareTasksAction } from './actions';
import {
  changeState,
  deleteFinishedDrafts,
  deleteTask,
  putOff,
  queryTasks,
  withContent,
} from './create_once';

const today = () => dayjs().format('YYYY-MM-DD');
/** An ended task that gets such an end runs again. */
const runsAgain = ({ state, delay_at }: { state: TaskState; delay_at: string }) =>
  state === 'history' && delay_at >= today();
const withFinished = (draft: ManagedTask) => ({ ...draft, isFinished: draft.end_date < today() });

/** Staff have shared the task: it can only be cancelled. */
export const isShared = ({ status }: RequestError) => Number(status) === 450;

const changes = [
  submitWorker(ManageHomeAction, 'saveDelayDate', {
    running: '加载中...',
    failure: '提交失败',
    call: putOff,
    done: (_, { item, date, state }) => ({ id: item.id, delay_at: date, state }),
  }),
  submitWorker(ManageHomeAction, 'delManageHome', {
    running: '删除中...',
    success: '删除成功',
    failure: '删除失败',
    call: deleteTask,
    done: (_, { id, state }) => ({ id, state }),
    refused: isShared,
  }),
  submitWorker(ManageHomeAction, 'operateManageHome', {
    running: '操作中...',
    call: changeState,
    done: (result, { id, state }) => ({ result, id, state }),
  }),
  submitWorker(ManageHomeAction, 'delDraftFinishedTaskAll', {
    running: '删除中...',
    failure: '删除失败',
    call: deleteFinishedDrafts,
    done: () => undefined,
  }),
];

interface Rows {
  records: ManagedTask[];
  total: number;
}
const keep = ({ records, total }: Rows, stays: (task: ManagedTask) => boolean): Rows => {
  const kept = records.filter(stays);
  return { records: kept, total: total - (records.length - kept.length) };
};
const without = (rows: Rows, { id }: { id: Id }) => keep(rows, (task) => !isSameId(task.id, id));

const loading = loadsList(ManageHomeAction, 'ManageHome', queryTasks, {
  keyOf: ({ state }) => state,
  isShared: true,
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
    DEL_DRAFT_FINISHED_TASK_ALL_DONE: (rows) => keep(rows, ({ isFinished }) => !isFinished),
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

/** Until a list is read anew, which may fail, its questions name a task as it was saved last. */
function withSaved(lists: TaskLists, saved: Partial<ShareTask>): TaskLists {
  const change = (task: ManagedTask) => {
    if (!isSameId(task.id, saved.id)) return task;
    const changed = withContent(task, saved);
    return 'isFinished' in task ? withFinished(changed) : changed;
  };
  const changed = Object.entries(lists).map(([state, list]) => [
    state,
    { ...list, records: list.records.map(change) },
  ]);
  return Object.fromEntries(changed) as TaskLists;
}

const saves = [ShareTasksAction.createShareTaskDone, ShareTasksAction.updateShareTaskDone];

/** The boss's tasks, a list for each state. */
export const manageHome: Reducer<
  TaskLists,
  { type: string; state?: TaskState; result?: Partial<ShareTask> }
> = (lists = noTasks, action) => {
  const { state, result } = action;
  if (result && saves.some(({ type }) => type === action.type)) return withSaved(lists, result);
  const before = state && lists[state];
  const after = before && tasksOfState(before, action);
  return after === before ? lists : { ...lists, [state!]: after };
};

/**
 * When the user takes rows away, those of the next page move up: the list is read anew, or it could look empty with
 * more to come.
 */
const movedUp = [
  ManageHomeAction.saveDelayDateDone,
  ManageHomeAction.delManageHomeDone,
  ManageHomeAction.operateManageHomeDone,
  ManageHomeAction.delDraftFinishedTaskAllDone,
].map((moves) =>
  listener(moves, function* (action: { type: string; state: TaskState; delay_at?: string }) {
    const { state, delay_at } = action;
    // A task that stays moves none.
    if (delay_at && !runsAgain({ state, delay_at })) return;
    const lists: TaskLists = yield select((store) => store.manageHome);
    const { records, total, request, page: pages } = lists[state];
    if (request && records.length < total) {
      const asked = request as unknown as OfStaff;
      yield put(ManageHomeAction.refreshManageHome({ ...asked, state, pages }));
    }
  }),
);

export const managedTasksPart: StorePart = {
  reducers: { manageHome },
  listeners: [...loading.listeners, ...changes, ...movedUp],
};
