import type { Area, Call } from '../area.ts';
import { paged, refuse } from '../area.ts';
import { day, now } from '../dates.ts';
import { requestedShops } from '../figures.ts';
import type { SampleItem, SampleTask } from '../routine_tasks.ts';
import { flowOf, progressOf, seesTask, taskOf, tasksOfToday, tasksOn } from '../routine_tasks.ts';
import { filledItem } from '../task_items.ts';
import { face } from './shop_activities.ts';

const DAYS = 60;

function taskAsked(call: Call): SampleTask {
  const task = taskOf(call, call.params.id);
  return seesTask(call)(task) ? task : refuse(403, '您没有该门店的权限');
}

const recordOf = (call: Call, task: SampleTask) => ({
  ...progressOf(call, task),
  steps: task.steps.map((step) => ({
    ...step,
    items: step.items.map((item) => filledItem(call, task, item)),
  })),
});

function openTask(call: Call) {
  const task = taskAsked(call);
  if (task.state !== 'executing') refuse(409, '该任务已提交，不能再修改', 'wrong_state');
  return task;
}

function openItem(call: Call, task: SampleTask): SampleItem {
  const items = task.steps.flatMap((step) => step.items);
  const item = items.find(({ id }) => String(id) === call.params.item);
  if (!item) return refuse(404, '任务项不存在');
  if (item.state !== 'init') refuse(409, `${item.name}已被处理`, 'wrong_state');
  return item;
}

/** Saves the fields of an open item that the staff can change. */
function change({ body, db }: Call, item: SampleItem) {
  const { attendance, detail } = body?.item ?? refuse(422, '缺少任务项内容');
  if (item.type === 'attendance' && attendance) {
    item.attendance = attendance.map(({ id }: { id: unknown }) =>
      face(db.world.staff.find((one) => one.id === id) ?? refuse(422, '员工不存在')),
    );
  }
  if (item.type === 'daily_report' && detail) item.custom = String(detail.custom ?? '').trim();
}

const settle = (state: 'finished' | 'skipped') => (call: Call) => {
  const task = openTask(call);
  const item = openItem(call, task);
  const { text = '', images = [] } = call.body?.item?.remark ?? {};
  if (state === 'skipped' && !text) refuse(422, '请填写不做此项的原因');
  change(call, item);
  Object.assign(item, {
    state,
    operator: { name: call.user.staff.name, at: now() },
    remark: { text, images },
  });
  return recordOf(call, task);
};

/** Earlier submitted runs of the same task, newest first. */
function runsOf(call: Call) {
  const { flow_id, shop, date } = taskAsked(call);
  return Array.from({ length: DAYS }, (_, index) => day(-1 - index))
    .filter((past) => past < date)
    .flatMap((past) => tasksOn(call, past, flowOf(flow_id)))
    .filter((run) => run.shop.id === shop.id && run.state !== 'not_execute')
    .map((run) => {
      const people = call.db.world.staff.filter(({ shop_id }) => shop_id === shop.id);
      const replacted = Number(run.date.slice(-2)) % 5 === 0;
      return {
        ...progressOf(call, run),
        steps: run.steps,
        finished_at: `${run.date} 21:${10 + (run.id % 40)}:00`,
        finished_by: { name: people[replacted ? 1 : 0]!.name, replacted },
        responsible_person: { name: people[1]!.name },
      };
    });
}

/** The daily tasks of a shop's staff, step by step. */
export const routineTasks: Area = {
  'GET /normalization/tasks.json': (call) => {
    const [shop] = requestedShops(call);
    return tasksOfToday(call, shop!.id);
  },
  'GET /normalization/tasks/:id.json': (call) => recordOf(call, taskAsked(call)),
  'GET /normalization/tasks/:id/histories.json': (call) => paged(runsOf(call), call.query),

  'PUT /normalization/tasks/:id/items/:item.json': (call) => {
    const task = openTask(call);
    change(call, openItem(call, task));
    return recordOf(call, task);
  },
  'PUT /normalization/tasks/:id/items/:item/finish.json': settle('finished'),
  'PUT /normalization/tasks/:id/items/:item/skip.json': settle('skipped'),
  'PUT /normalization/tasks/:id/finish.json': (call) => {
    const task = openTask(call);
    const items = task.steps.flatMap((step) => step.items);
    const open = items.filter(({ state }) => state === 'init');
    const text = call.body?.remark ?? '';
    if (open.length > 0 && !text) refuse(422, '还有任务项没做，请填写原因');
    for (const item of open) {
      Object.assign(item, {
        state: 'skipped',
        operator: { name: call.user.staff.name, at: now() },
        remark: { text, images: [] },
      });
    }
    task.state = 'finished';
    return recordOf(call, task);
  },

  'POST /normalization/daily_report/tool_use_logs.json': ({ body }) => {
    const { shop_id, action } = body?.record ?? {};
    const isKnown = ['copy_clipboard', 'wechat_share'].includes(action);
    return shop_id && isKnown ? { success: true } : refuse(422, '日志内容不完整');
  },
};
