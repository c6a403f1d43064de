/*
 * Answers two requests about one day's routine tasks: the flows that have tasks on that day, and
 * the progress of one flow's tasks, limited to those the caller may see.
 */
import { type Area, type Call, refuse } from '../area.ts';
import { canSeeTask, flowOf, flows, itemTotal, progressOf, tasksOn } from '../routine_tasks.ts';

/**
 * A missing date fails the pattern like a malformed one.
 */
const dateOf = ({ query }: Call) =>
  /^\d{4}-\d\d-\d\d$/.test(query.date ?? '') ? query.date! : refuse(422, '日期不正确');

export const workChecks: Area = {
  'GET /normalization/work_flows/flow_statistics.json': (call) => {
    const date = dateOf(call);
    return flows
      .filter((flow) => tasksOn(call, date, flow).length > 0)
      .map((flow) => ({ id: flow.id, name: flow.name, item_total: itemTotal(flow) }));
  },
  'GET /normalization/tasks/load_by_work_flow.json': (call) =>
    tasksOn(call, dateOf(call), flowOf(call.query.work_flow_id))
      .filter(canSeeTask(call))
      .map((task) => progressOf(call, task)),
};
