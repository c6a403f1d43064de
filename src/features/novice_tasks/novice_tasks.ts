import { GlobalBackendApiPath } from '#shell/common/api_paths.ts';
import type { Page } from '#shell/common/page.ts';
import { actionGroup, allFields, fields, listActions } from '#store/actions.ts';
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
import type { SagaSteps } from '#store/listener.ts';
import { loadsList, reloadIfLoaded } from '#store/loads.ts';
import { submitListener } from '#store/submit.ts';

/** One step for setting up the system of a new retailer. */
const noviceTask = record({
  id: required(id),
  name: text,
  /** "completed" or "uncompleted". */
  state: text,
  novice_task_code: text,
  /** The web page on which the user does the task. */
  url: optionalText,
  /** The help article that explains the task. */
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
  ...listActions('NoviceTasks', {
    query: allFields<TaskQuery>(),
    nextPage: allFields<TaskQuery>(),
    done: fields<Page<NoviceTask>>('records', 'total'),
  }),
  updateNoviceTasks: allFields<TaskUpdate>(),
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

const watchUpdateNoviceTasks = submitListener(NoviceTasksAction, 'updateNoviceTasks', {
  call: NoviceTaskApi.update,
  running: '正在操作...',
  success: '操作成功',
  failure: '操作失败',
  *onSuccess(_answer, { id, payload }, router): SagaSteps {
    yield* reloadIfLoaded(noviceTasks, { saved: { id, becomes: payload } });
    router.replace('home');
  },
});

/** Counts the uncompleted tasks in the slice, which already holds the rows of the answer. */
const countUncompleted = ({ records }: { records: NoviceTask[] }) => ({
  uncompletedCount: records.filter(({ state }) => state === 'uncompleted').length,
});

export const noviceTasks = loadsList(NoviceTasksAction, 'NoviceTasks', NoviceTaskApi.query, {
  keepOnLoad: true,
  initialFields: {
    /** The number of uncompleted tasks among the loaded rows. */
    uncompletedCount: 0,
    updating: false,
    /** Whether the last update has ended, with or without a success. */
    updated: false,
    updateError: null as string | null,
  },
  handlers: {
    LOAD_NOVICE_TASKS_DONE: countUncompleted,
    REFRESH_NOVICE_TASKS: countUncompleted,
    REFRESH_NOVICE_TASKS_DONE: countUncompleted,
    LOAD_MORE_NOVICE_TASKS_DONE: countUncompleted,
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
