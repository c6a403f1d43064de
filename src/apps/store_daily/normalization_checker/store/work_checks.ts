import { type TaskRecord, withItems } from '#features/routine_tasks/task_record.ts';
import { actionGroup, failure } from '#store/actions.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { requestWorkers } from '#store/requests.ts';
import { listSlice, recordSlice, slice } from '#store/slices.ts';

type Id = string | number;

/** A sequence of steps that every shop goes through on a day. */
export interface WorkFlow {
  id: Id;
  name: string;
  item_total: number;
}

/** How far one shop has come with a flow. */
export type TaskRow = Omit<TaskRecord, 'steps'>;

// Days as "2024-05-01".

export const FlowStatisticsAction = actionGroup({
  loadFlowStatistics: (date: string) => ({ date }),
  loadFlowStatisticsDone: (records: WorkFlow[]) => ({ records }),
  loadFlowStatisticsFail: failure,
});

export const TasksAction = actionGroup({
  loadTasks: (date: string, workFlowId: Id) => ({ date, workFlowId }),
  loadTasksDone: (records: TaskRow[]) => ({ records }),
  loadTasksFail: failure,
  loadTask: ({ taskId }: { taskId: Id }) => ({ taskId }),
  loadTaskDone: (data: TaskRecord) => ({ data }),
  loadTaskFail: failure,
});

export const ScopeAction = actionGroup({
  setCurrentDate: (date: string | null) => ({ date }),
});

const queryFlows = endpoint<{ date: string }, WorkFlow[]>(
  null,
  'GET /normalization/work_flows/flow_statistics.json',
  { query: ['date'], needs: 'list' },
);
const queryTasks = endpoint<{ date: string; workFlowId: Id }, TaskRow[]>(
  null,
  'GET /normalization/tasks/load_by_work_flow.json',
  { query: ({ date, workFlowId }) => ({ date, work_flow_id: workFlowId }), needs: 'list' },
);
const queryTask = endpoint<{ taskId: Id }, TaskRecord>(
  null,
  'GET /normalization/tasks/{taskId}.json',
  { needs: ['id'] },
);

export const flow_statistics = listSlice(FlowStatisticsAction, 'FlowStatistics');
export const tasks = listSlice(TasksAction, 'Tasks');
export const task = recordSlice(TasksAction, 'Task', { field: 'data' });
/** The day that every screen is about; without one that is today, whenever today is. */
export const scope = slice(
  ScopeAction,
  { date: null as string | null },
  { SET_CURRENT_DATE: (_, { date }) => ({ date }) },
);

export const workChecksPart: StorePart = {
  reducers: { scope, flow_statistics, tasks, task },
  listeners: [
    requestWorkers(FlowStatisticsAction, 'FlowStatistics', { call: queryFlows }),
    requestWorkers(TasksAction, 'Tasks', {
      call: async (request) => (await queryTasks(request)).filter(({ shop }) => shop),
    }),
    requestWorkers(TasksAction, 'Task', {
      call: async (request) => withItems(await queryTask(request)),
    }),
  ],
};
