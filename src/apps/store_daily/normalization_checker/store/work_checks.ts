import { type TaskRecord, withItems } from '#features/routine_tasks/task_record.ts';
import { actionGroup } from '#store/actions.ts';
import type { Id } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { slice } from '#store/slices.ts';

/** A sequence of steps that every shop goes through on a day. */
export interface WorkFlow {
  id: Id;
  name: string;
  item_total: number;
}

/** How far one shop has come with a flow. */
export type TaskRow = Omit<TaskRecord, 'steps'>;

// Days as "2024-05-01".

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

export const flow_statistics = loadsList('FlowStatistics', queryFlows, { as: 'flow_statistics' });
export const tasks = loadsList('Tasks', async (query: { date: string; workFlowId: Id }) =>
  (await queryTasks(query)).filter(({ shop }) => shop),
);
export const task = loadsRecord('Task', async (query: { taskId: Id }) =>
  withItems(await queryTask(query)),
);
/** The day that every screen is about; without one that is today, whenever today is. */
export const scope = slice(
  ScopeAction,
  { date: null as string | null },
  { SET_CURRENT_DATE: (_, { date }) => ({ date }) },
);

export const workChecksPart: StorePart = {
  parts: [flow_statistics, tasks, task],
  reducers: { scope },
};
