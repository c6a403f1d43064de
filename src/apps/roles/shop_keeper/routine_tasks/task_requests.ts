import {
  itemsOf,
  type TaskItem,
  type TaskStaff,
  taskEntry,
  taskRecord,
  taskRun,
} from '#features/routine_tasks/task_record.ts';
import type { Paging } from '#shell/common/page.ts';
import { type Id, isSameId, page, rows } from '#store/answer.ts';
import { type EndpointOptions, endpoint } from '#store/endpoint.ts';
import { sendMerged } from '#store/send_merged.ts';

interface OfShop {
  shopCode?: Id | null;
}

/** A call whose answer is the whole task. */
function taskEndpoint<Params>(
  call: `${'GET' | 'PUT'} ${string}`,
  body?: EndpointOptions<Params>['body'],
) {
  return endpoint<Params>(null, call, { body }).answers(taskRecord);
}

export const queryTasks = endpoint<OfShop>(null, 'GET /normalization/tasks.json', {
  query: ({ shopCode }) => ({ shop_code: shopCode ?? '', role: 'region_shopowner' }),
}).answers(rows(taskEntry));
export const queryTask = taskEndpoint<{ taskId: Id }>('GET /normalization/tasks/{taskId}.json');
export const queryHistory = endpoint<OfShop & Paging & { taskId: Id }>(
  null,
  'GET /normalization/tasks/{taskId}/histories.json',
  { query: ({ page, limit, shopCode }) => ({ page, limit, shop_code: shopCode ?? '' }) },
).answers(page(taskRun));

/** The back-end takes the whole item. */
interface ItemChange {
  taskId: Id;
  item: TaskItem;
}
export const skipItem = taskEndpoint<ItemChange>(
  'PUT /normalization/tasks/{taskId}/items/{item.id}/skip.json',
  ['item'],
);
export const finishItem = taskEndpoint<ItemChange>(
  'PUT /normalization/tasks/{taskId}/items/{item.id}/finish.json',
  ['item'],
);
export const updateItem = taskEndpoint<ItemChange & { member?: TaskStaff }>(
  'PUT /normalization/tasks/{taskId}/items/{item.id}.json',
  ['item', 'member'],
);
export const finishTask = taskEndpoint<{ taskId: Id; remark?: string }>(
  'PUT /normalization/tasks/{taskId}/finish.json',
  ['remark'],
);

interface AttendanceChange {
  taskId: Id;
  /** The item before the change. */
  stepItem: TaskItem;
  attendance: TaskStaff[];
  member?: TaskStaff;
}

const without = (people: TaskStaff[], others: TaskStaff[]) =>
  people.filter(({ id }) => !others.some((other) => isSameId(other.id, id)));

/** Marks and unmarks people as present; those whom a colleague has marked meanwhile stay. */
export const updateAttendance = ({ taskId, stepItem, attendance, member }: AttendanceChange) =>
  sendMerged({
    async read() {
      const task = await queryTask({ taskId });
      return itemsOf(task).find(({ id }) => isSameId(id, stepItem.id)) ?? stepItem;
    },
    change(now): TaskItem {
      const { attendance: before = [] } = stepItem;
      const marked = without(attendance, before);
      const unmarked = without(before, attendance);
      const others = without(now.attendance ?? [], [...marked, ...unmarked]);
      return { ...now, attendance: [...others, ...marked] };
    },
    send: (item) => updateItem({ taskId, item, member }),
  });

interface WrittenReport {
  taskId: Id;
  stepItemId: Id;
  detail: { custom: string };
}
export const updateReport = endpoint<WrittenReport>(
  null,
  'PUT /normalization/tasks/{taskId}/items/{stepItemId}.json',
  { body: ({ detail }) => ({ item: { detail } }) },
);

export const logToolUse = endpoint<{ shopId?: Id; action: string }>(
  null,
  'POST /normalization/daily_report/tool_use_logs.json',
  { body: ({ shopId, action }) => ({ record: { shop_id: shopId, action } }) },
);
