/*
 * Holds the data of the routine work screens: the answer shapes, the three read requests, the
 * records that load them, and the chosen day. Loading goes from wide to narrow: a day gives the
 * flows, a day and a flow give one task row per shop, and a row's id gives the task with its
 * steps. `workChecksPart` puts all of it into the store.
 */
import { readOnlyTask } from '#features/routine_tasks/task_record.ts';
import { actionGroup } from '#store/actions.ts';
import { type Answer, figure, type Id, id, record, required, rows, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { slice } from '#store/slices.ts';

/** A sequence of steps that every shop goes through on a day. */
const workFlow = record({ id: required(id), name: text, item_total: figure });
export type WorkFlow = Answer<typeof workFlow>;

/** One shop's progress in a work flow. */
const taskRow = record({
  id: required(id),
  state: text,
  shop: required(record({ id, name: text })),
  shop_manager: record({ name: text, phone: text }),
  item_finished: figure,
  item_skipped: figure,
  /** Number of items that are not done yet. */
  item_init: figure,
  item_finished_percent: figure,
});
export type TaskRow = Answer<typeof taskRow>;

/**
 * Dispatched by the day bar, which passes null when the chosen day is today.
 */
export const ScopeAction = actionGroup({
  setCurrentDate: (date: string | null) => ({ date }),
});

const queryFlows = endpoint<{ date: string }>(
  null,
  'GET /normalization/work_flows/flow_statistics.json',
  { query: ['date'] },
).answers(rows(workFlow));
/**
 * The flow's id is renamed for the backend, so the query is a function here and not a list of
 * names as above.
 */
const queryTasks = endpoint<{ date: string; workFlowId: Id }>(
  null,
  'GET /normalization/tasks/load_by_work_flow.json',
  { query: ({ date, workFlowId }) => ({ date, work_flow_id: workFlowId }) },
).answers(rows(taskRow));
/**
 * The id comes from a row of `queryTasks`, so a row must be known before its steps can be loaded.
 */
const queryTask = endpoint<{ taskId: Id }>(null, 'GET /normalization/tasks/{taskId}.json').answers(
  readOnlyTask,
);

/**
 * The request has no page parameters and its answer is the full list, so the page size is infinite
 * and one answer completes it.
 */
export const flow_statistics = loadsList('FlowStatistics', queryFlows, {
  sliceName: 'flow_statistics',
  keepOnLoad: true,
  pageSize: Number.POSITIVE_INFINITY,
});
export const tasks = loadsList('Tasks', queryTasks, {
  keepOnLoad: true,
  pageSize: Number.POSITIVE_INFINITY,
});
export const task = loadsRecord('Task', queryTask);
/** The day that all screens show, such as "2024-05-01". Null stands for today. */
export const scope = slice(
  ScopeAction,
  { date: null as string | null },
  { SET_CURRENT_DATE: (_, { date }) => ({ date }) },
);

/**
 * `scope` is a plain slice that loads nothing, so it is registered as a reducer beside the three
 * loading parts.
 */
export const workChecksPart: StorePart = {
  parts: [flow_statistics, tasks, task],
  reducers: { scope },
};
