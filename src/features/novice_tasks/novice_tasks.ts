import { GlobalBackendApiPath } from '#shell/common/api_paths.ts';
import type { Page } from '#shell/common/page.ts';
import { actionGroup, fields, listActions, whole } from '#store/actions.ts';
import {
  type Answer,
  type Id,
  id,
  optionalText,
  page,
  record,
  required,
  text,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';
import { submitWorker } from '#store/submit.ts';

/** One of the steps by which a new retailer sets up the system. */
const noviceTask = record({
  id: required(id),
  name: text,
  /** "completed" or "uncompleted". */
  state: text,
  novice_task_code: text,
  /** The web address where the task is done. */
  url: optionalText,
  /** The help article that explains it. */
  article_id: id,
});
export type NoviceTask = Answer<typeof noviceTask>;

interface TaskQuery {
  orgCode: string;
  staffId: Id;
  page?: number;
}

interface TaskUpdate {
  id: Id;
  orgCode: string;
  payload: { state: 'completed' | 'uncompleted' };
}

export const NoviceTasksAction = actionGroup({
  ...listActions(
    'NoviceTasks',
    whole<TaskQuery>(),
    whole<TaskQuery>(),
    fields<Page<NoviceTask>>('records', 'total'),
  ),
  updateNoviceTasks: whole<TaskUpdate>(),
  updateNoviceTasksDone: fields('result'),
  updateNoviceTasksFail: fields<{ error: string }>('error'),
});

export const NoviceTaskApi = {
  query: endpoint<TaskQuery & { limit?: number }>(
    GlobalBackendApiPath,
    'GET {orgCode}/user_novice_tasks.json',
    { query: ({ page, limit, staffId }) => ({ page, limit, staff_id: staffId }) },
  ).answers(page(noviceTask)),
  update: endpoint<TaskUpdate>(GlobalBackendApiPath, 'PUT {orgCode}/user_novice_tasks/{id}', {
    body: ({ payload }) => ({ user_novice_task: payload }),
  }),
};

const watchUpdateNoviceTasks = submitWorker(NoviceTasksAction, 'updateNoviceTasks', {
  call: NoviceTaskApi.update,
  running: '正在操作...',
  success: '操作成功',
  failure: '操作失败',
  after: (_answer, _action, router) => router.replace('home'),
});

const counted = ({ records }: { records: NoviceTask[] }) => ({
  uncompletedCount: records.filter(({ state }) => state === 'uncompleted').length,
});

export const noviceTasks = loadsList(NoviceTasksAction, 'NoviceTasks', NoviceTaskApi.query, {
  more: {
    /** The number of open tasks among the loaded rows. */
    uncompletedCount: 0,
    updating: false,
    updated: false,
    updateError: null as string | null,
  },
  handlers: {
    LOAD_NOVICE_TASKS_DONE: counted,
    REFRESH_NOVICE_TASKS_DONE: counted,
    LOAD_MORE_NOVICE_TASKS_DONE: counted,
    UPDATE_NOVICE_TASKS: () => ({ updating: true, updated: false, updateError: null }),
    UPDATE_NOVICE_TASKS_DONE: () => ({ updating: false, updated: true, updateError: null }),
    UPDATE_NOVICE_TASKS_FAIL: (_, { error }) => ({
      updating: false,
      updated: true,
      updateError: error,
    }),
  },
});

export const noviceTasksPart: StorePart = {
  parts: [noviceTasks],
  listeners: [watchUpdateNoviceTasks],
};
