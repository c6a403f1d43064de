import dayjs from 'dayjs';
import type { Reducer } from 'redux';
import type { ManagedTask, TaskState } from '#features/share_tasks/records.ts';
import type { RequestError } from '#shell/services/http.ts';
import { type Id, isSameId } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsList } from '#store/loads.ts';
import { submitListener } from '#store/submit.ts';
import { ManageHomeAction } from './actions';
import { deleteExpiredDrafts, deleteTask, operateTask, queryTasks } from './task_calls';

const today = () => dayjs().format('YYYY-MM-DD');

/** Whether the back-end refused to delete a task because staff have already shared it. */
export const isAlreadyShared = ({ status }: RequestError) => Number(status) === 450;

const changeListeners = [
  submitListener(ManageHomeAction, 'saveDelayDate', {
    running: '加载中...',
    failure: '提交失败',
    call: ({ staff, item, date }) =>
      operateTask({ staff, id: item.id, date, operateType: 'delay' }),
    done: (_, { item, date, state }) => ({ id: item.id, delay_at: date, state }),
  }),
  submitListener(ManageHomeAction, 'delManageHome', {
    running: '删除中...',
    success: '删除成功',
    failure: '删除失败',
    call: deleteTask,
    done: (_, { id, state }) => ({ id, state }),
    // The screen offers to cancel the task instead.
    isHandled: isAlreadyShared,
  }),
  submitListener(ManageHomeAction, 'operateManageHome', {
    running: '操作中...',
    call: operateTask,
    done: (result, { id, state }) => ({ result, id, state }),
  }),
  submitListener(ManageHomeAction, 'delDraftFinishedTaskAll', {
    running: '删除中...',
    failure: '删除失败',
    call: deleteExpiredDrafts,
  }),
];

interface Rows {
  records: ManagedTask[];
}
const removeTask = ({ records }: Rows, { id }: { id: Id }) => ({
  records: records.filter((task) => !isSameId(task.id, id)),
});

/** Moves the last day of a task. An ended task whose new last day hasn't passed runs again, and leaves the list. */
function delayTask(rows: Rows, delayed: { id: Id; delay_at: string; state: TaskState }) {
  const { id, delay_at, state } = delayed;
  if (state === 'history' && delay_at >= today()) return removeTask(rows, delayed);
  return {
    records: rows.records.map((task) =>
      isSameId(task.id, id) ? { ...task, end_date: delay_at } : task,
    ),
  };
}

const markExpired = (draft: ManagedTask) => ({ ...draft, isFinished: draft.end_date < today() });

const taskList = loadsList(ManageHomeAction, 'ManageHome', queryTasks, {
  keyOf: ({ state }) => state,
  done: ({ records, total }, { state }) => ({
    state,
    total,
    records: state === 'draft' ? records.map(markExpired) : records,
  }),
  fail: ({ message }, { state }) => ({ error: message, state }),
  keepOnLoad: true,
  handlers: {
    SAVE_DELAY_DATE_DONE: delayTask,
    DEL_MANAGE_HOME_DONE: removeTask,
    // A task that was published or cancelled belongs to another list.
    OPERATE_MANAGE_HOME_DONE: removeTask,
    DEL_DRAFT_FINISHED_TASK_ALL_DONE: ({ records }) => ({
      records: records.filter(({ isFinished }) => !isFinished),
    }),
  },
});
const reduceList = taskList.reducers.manageHome!;
type TaskLists = Record<TaskState, ReturnType<typeof reduceList>>;

const emptyList = reduceList(undefined, { type: '' });
const emptyLists: TaskLists = {
  draft: emptyList,
  going: emptyList,
  will_begin: emptyList,
  history: emptyList,
  cancel: emptyList,
};

/** The boss's tasks, a list for each state. An action changes the list that its `state` names. */
export const manageHome: Reducer<TaskLists, { type: string; state?: TaskState }> = (
  lists = emptyLists,
  action,
) => {
  const { state } = action;
  return state ? { ...lists, [state]: reduceList(lists[state], action) } : lists;
};

export const managedTasksPart: StorePart = {
  reducers: { manageHome },
  listeners: [...taskList.listeners, ...changeListeners],
};
