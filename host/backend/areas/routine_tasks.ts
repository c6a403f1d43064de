import type { Area, Call } from '../area.ts';
import { paged, refuse } from '../area.ts';
import { day, now } from '../dates.ts';
import { requestedShops } from '../figures.ts';
import type { SampleItem, SampleTask } from '../routine_tasks.ts';
import {
  canSeeTask,
  flowOf,
  HISTORY_DAYS,
  progressOf,
  taskOf,
  tasksOfToday,
  tasksOn,
} from '../routine_tasks.ts';
import { itemWithData } from '../task_items.ts';
import { personRecord } from './shop_activities.ts';

function requestedTask(call: Call): SampleTask {
  const task = taskOf(call, call.params.id);
  return canSeeTask(call)(task) ? task : refuse(403, '您没有该门店的权限');
}

/** A task with all its items. */
const recordOf = (call: Call, task: SampleTask) => ({
  ...progressOf(call, task),
  steps: task.steps.map((step) => ({
    ...step,
    items: step.items.map((item) => itemWithData(call, task, item)),
  })),
});

/** The requested task. Refuses to change one that is finished. */
function findOpenTask(call: Call) {
  const task = requestedTask(call);
  if (task.state !== 'executing') refuse(409, '该任务已提交，不能再修改', 'wrong_state');
  return task;
}

/** The requested item of a task. Refuses to change one that is finished or skipped. */
function findOpenItem(call: Call, task: SampleTask): SampleItem {
  const items = task.steps.flatMap((step) => step.items);
  const item = items.find(({ id }) => String(id) === call.params.item);
  if (!item) refuse(404, '任务项不存在');
  if (item.state !== 'init') refuse(409, `${item.name}已被处理`, 'wrong_state');
  return item;
}

/** Saves the fields of an open item that the staff can change. */
function saveFields({ body, db }: Call, item: SampleItem) {
  const { attendance, detail } = body?.item ?? refuse(422, '缺少任务项内容');
  if (item.type === 'attendance' && attendance) {
    item.attendance = attendance.map(({ id }: { id: unknown }) =>
      personRecord(db.world.staff.find((one) => one.id === id) ?? refuse(422, '员工不存在')),
    );
  }
  if (item.type === 'daily_report' && detail) item.custom = String(detail.custom ?? '').trim();
}

type EndState = 'finished' | 'skipped';

const markAs = (state: EndState, { user }: Call, item: SampleItem, remark: SampleItem['remark']) =>
  Object.assign(item, { state, operator: { name: user.staff.name, at: now() }, remark });

/** Creates a handler that finishes or skips an item. */
const endItem = (state: EndState) => (call: Call) => {
  const task = findOpenTask(call);
  const item = findOpenItem(call, task);
  const { text = '', images = [] } = call.body?.item?.remark ?? {};
  if (state === 'skipped' && !text) refuse(422, '请填写不做此项的原因');
  saveFields(call, item);
  markAs(state, call, item, { text, images });
  return recordOf(call, task);
};

/** The requested task on earlier days, newest first. */
function earlierRuns(call: Call) {
  const { flow_id, shop, date } = requestedTask(call);
  const substitute = call.db.world.staff.findLast(({ shop_id }) => shop_id === shop.id)!;
  return Array.from({ length: HISTORY_DAYS }, (_, index) => day(-1 - index))
    .filter((past) => past < date)
    .flatMap((past) => tasksOn(call, past, flowOf(flow_id)))
    .filter((run) => run.shop.id === shop.id && run.state !== 'not_execute')
    .map((run) => ({
      ...progressOf(call, run),
      steps: run.steps,
      finished_at: `${run.date} 21:${10 + (run.id % 40)}:00`,
      // Every fifth day a substitute does the task. "replacted" is the spelling of the real back-end.
      finished_by: { replacted: Number(run.date.slice(-2)) % 5 === 0 },
      // The app shows this name only if a substitute did the task.
      responsible_person: { name: substitute.name },
    }));
}

/** The daily tasks of a shop's staff, step by step. */
export const routineTasks: Area = {
  'GET /normalization/tasks.json': (call) => {
    const [shop] = requestedShops(call);
    return tasksOfToday(call, shop!.id);
  },
  'GET /normalization/tasks/:id.json': (call) => recordOf(call, requestedTask(call)),
  'GET /normalization/tasks/:id/histories.json': (call) => paged(earlierRuns(call), call.query),

  'PUT /normalization/tasks/:id/items/:item.json': (call) => {
    const task = findOpenTask(call);
    saveFields(call, findOpenItem(call, task));
    return recordOf(call, task);
  },
  'PUT /normalization/tasks/:id/items/:item/finish.json': endItem('finished'),
  'PUT /normalization/tasks/:id/items/:item/skip.json': endItem('skipped'),
  'PUT /normalization/tasks/:id/finish.json': (call) => {
    const task = findOpenTask(call);
    const items = task.steps.flatMap((step) => step.items);
    const openItems = items.filter(({ state }) => state === 'init');
    const text = call.body?.remark ?? '';
    if (openItems.length > 0 && !text) refuse(422, '还有任务项没做，请填写原因');
    for (const item of openItems) markAs('skipped', call, item, { text, images: [] });
    task.state = 'finished';
    return recordOf(call, task);
  },

  'POST /normalization/daily_report/tool_use_logs.json': ({ body }) => {
    const { shop_id, action } = body?.record ?? {};
    const isKnown = ['copy_clipboard', 'wechat_share'].includes(action);
    return shop_id && isKnown ? { success: true } : refuse(422, '日志内容不完整');
  },
};
