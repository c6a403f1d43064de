import type { WrittenReport } from '#features/routine_tasks/task_actions.ts';
import {
  itemsOf,
  type TaskItem,
  type TaskStaff,
  taskEntry,
  taskRecord,
  taskRun,
  withItem,
} from '#features/routine_tasks/task_record.ts';
import type { Paging } from '#shell/common/page.ts';
import { type Id, isSameId, page, rows } from '#store/answer.ts';
import { type EndpointOptions, endpoint } from '#store/endpoint.ts';
import { sendMerged } from '#store/send_merged.ts';

interface ShopQuery {
  shopCode?: Id | null;
}

/** Declares a change of a task. It returns the changed task, or undefined if the answer lacks it. */
function taskChange<Params>(call: `PUT ${string}`, body: EndpointOptions<Params>['body']) {
  const send = endpoint<Params>(null, call, { body });
  return async (params: Params) => taskRecord.read(await send(params));
}

export const queryTasks = endpoint<ShopQuery>(null, 'GET /normalization/tasks.json', {
  query: ({ shopCode }) => ({ shop_code: shopCode ?? '', role: 'region_shopowner' }),
}).answers(rows(taskEntry));
export const queryTask = endpoint<{ taskId: Id }>(
  null,
  'GET /normalization/tasks/{taskId}.json',
).answers(taskRecord);
export const queryHistory = endpoint<ShopQuery & Paging & { taskId: Id }>(
  null,
  'GET /normalization/tasks/{taskId}/histories.json',
  { query: ({ page, limit, shopCode }) => ({ page, limit, shop_code: shopCode ?? '' }) },
).answers(page(taskRun));

interface ItemChange {
  taskId: Id;
  /** The whole item, not only its changed fields. */
  item: TaskItem;
}
export const skipItem = taskChange<ItemChange>(
  'PUT /normalization/tasks/{taskId}/items/{item.id}/skip.json',
  ['item'],
);
export const finishItem = taskChange<ItemChange>(
  'PUT /normalization/tasks/{taskId}/items/{item.id}/finish.json',
  ['item'],
);
export const updateItem = taskChange<ItemChange & { member?: TaskStaff }>(
  'PUT /normalization/tasks/{taskId}/items/{item.id}.json',
  ['item', 'member'],
);
export const finishTask = taskChange<{ taskId: Id; remark?: string }>(
  'PUT /normalization/tasks/{taskId}/finish.json',
  ['remark'],
);

interface AttendanceChange {
  taskId: Id;
  /** The item before the change. */
  stepItem: TaskItem;
  /** Everybody who is marked after the change. */
  attendance: TaskStaff[];
  /** Who was marked or unmarked, if chosen among the staff of other shops. */
  member?: TaskStaff;
}

/** The people who are not among the others. */
const without = (people: TaskStaff[], others: TaskStaff[]) =>
  people.filter(({ id }) => !others.some((other) => isSameId(other.id, id)));

/** Marks or unmarks people as present. Keeps what a colleague has marked in the meantime. */
export const updateAttendance = ({ taskId, stepItem, attendance, member }: AttendanceChange) =>
  sendMerged({
    async read() {
      const task = await queryTask({ taskId });
      return { task, item: itemsOf(task).find(({ id }) => isSameId(id, stepItem.id)) ?? stepItem };
    },
    change({ task, item }) {
      const { attendance: before = [] } = stepItem;
      const marked = without(attendance, before);
      const unmarked = without(before, attendance);
      const unchanged = without(item.attendance ?? [], [...marked, ...unmarked]);
      return { task, item: { ...item, attendance: [...unchanged, ...marked] } };
    },
    // If the answer lacks the task, it is the task with the sent item.
    send: async ({ task, item }) =>
      (await updateItem({ taskId, item, member })) ?? withItem(task, item),
  });

/** Saves only the text of a report. The whole item is sent when it is finished. */
export const updateReport = endpoint<{ taskId: Id } & WrittenReport>(
  null,
  'PUT /normalization/tasks/{taskId}/items/{stepItemId}.json',
  { body: ({ detail }) => ({ item: { detail } }) },
);

export const logToolUse = endpoint<{ shopId?: Id; action: string }>(
  null,
  'POST /normalization/daily_report/tool_use_logs.json',
  { body: ({ shopId, action }) => ({ record: { shop_id: shopId, action } }) },
);
