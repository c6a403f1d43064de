/*
 * Reads a shop's routine tasks and sends the changes that staff make to them. Reads go out at
 * once, while changes to items, reports and whole tasks all pass through one queue, whose tail is
 * kept in `last`. Settling an item and finishing a task are also wrapped in `once`, with a `find`
 * that reads the task again to tell whether the change has already taken effect.
 */
import { noop } from '#shell/common/noop.ts';
import { endpoint } from '#store/endpoint.ts';
import { once } from '#store/once.ts';
import {
  itemsOf,
  type TaskEntry,
  type TaskItem,
  type TaskRecord,
  type TaskRun,
  type TaskStaff,
  withItems,
} from './task_record';

type Id = string | number;
type Body = string[] | ((params: any) => object);
interface OfShop {
  shopCode?: Id | null;
}

/** A call that is answered with the whole task. */
function taskEndpoint<Params>(call: `${'GET' | 'PUT'} ${string}`, body?: Body) {
  const send = endpoint<Params, TaskRecord>(null, call, { body, needs: ['id', 'steps'] });
  return async (params: Params) => withItems(await send(params));
}

export const queryTasks = endpoint<OfShop, TaskEntry[]>(null, 'GET /normalization/tasks.json', {
  query: ({ shopCode }) => ({ shop_code: shopCode ?? '', role: 'region_shopowner' }),
  needs: 'list',
});
export const queryTask = taskEndpoint<{ taskId: Id }>('GET /normalization/tasks/{taskId}.json');
export const queryHistory = endpoint<
  OfShop & { taskId: Id; page: number; limit: number },
  { items: TaskRun[]; total: number }
>(null, 'GET /normalization/tasks/{taskId}/histories.json', {
  query: ({ page, limit, shopCode }) => ({ page, limit, shop_code: shopCode ?? '' }),
  needs: ['items'],
});

const PATIENCE = 10_000;
/**
 * The tail of the queue, shared by every change in this module whatever its task. It must never
 * reject, or the changes after it would not be sent.
 */
let last: Promise<unknown> = Promise.resolve();

/**
 * Changes reach the back-end one after another: a text that was written first must not arrive last. One that
 * is never answered holds the others up for a while only.
 */
const inTurn =
  <Params, Answer>(send: (params: Params) => Promise<Answer>) =>
  (params: Params): Promise<Answer> => {
    // `send` runs only after the tail has resolved, so even the first change starts
    // asynchronously.
    const sent = last.then(() => send(params));
    // The next change waits for whichever comes first: this one's end, good or bad, or 10,000 ms
    // from this call. If a change made at 0 s gets no answer, one made at 2 s is sent at 10 s.
    last = Promise.race([sent.catch(noop), new Promise((done) => setTimeout(done, PATIENCE))]);
    // The caller gets the request itself, not the tail, and so still sees its failure and an
    // answer that comes after the wait.
    return sent;
  };

const change = <Params>(call: `PUT ${string}`, body: Body) =>
  inTurn(taskEndpoint<Params>(call, body));

interface ItemChange {
  taskId: Id;
  item: TaskItem;
}

/** After a lost answer the item itself tells whether it was settled with this remark. */
const settleItem = (name: string, call: `PUT ${string}`) =>
  once({
    name,
    send: change<ItemChange>(call, ['item']),
    keyOf: ({ taskId, item }) => [taskId, item.id],
    async find({ request: { taskId, item } }) {
      const task = await queryTask({ taskId });
      const now = itemsOf(task).find(({ id }) => id === item.id);
      // An item that is gone or still `init` counts as not settled. Two missing remarks agree,
      // since both texts are then undefined.
      const isDone = now && now.state !== 'init' && now.remark?.text === item.remark?.text;
      return isDone ? task : undefined;
    },
  });

export const skipItem = settleItem(
  'skipped_item',
  'PUT /normalization/tasks/{taskId}/items/{item.id}/skip.json',
);
export const finishItem = settleItem(
  'finished_item',
  'PUT /normalization/tasks/{taskId}/items/{item.id}/finish.json',
);
export const finishTask = once({
  name: 'finished_task',
  send: change<{ taskId: Id; remark?: string }>('PUT /normalization/tasks/{taskId}/finish.json', [
    'remark',
  ]),
  keyOf: ({ taskId }) => taskId,
  async find({ request: { taskId } }) {
    const task = await queryTask({ taskId });
    // Any state but `executing` counts as finished, so a task that has become `auto_completed`
    // isn't finished again.
    return task.state === 'executing' ? undefined : task;
  },
});
export const updateItem = change<{ taskId: Id; stepItem: TaskItem; member?: TaskStaff }>(
  'PUT /normalization/tasks/{taskId}/items/{stepItem.id}.json',
  ({ stepItem, member }) => ({ item: stepItem, member }),
);
/**
 * Sends the `detail` alone, where `updateItem` sends the whole item to the same kind of path.
 * Sharing the queue keeps successive texts in the order of their calls.
 */
export const updateReport = inTurn(
  endpoint<{ taskId: Id; stepItemId: Id; detail: { custom: string } }>(
    null,
    'PUT /normalization/tasks/{taskId}/items/{stepItemId}.json',
    { body: ({ detail }) => ({ item: { detail } }) },
  ),
);

export const logToolUse = endpoint<{ shopId: Id; action: string }>(
  null,
  'POST /normalization/daily_report/tool_use_logs.json',
  { body: ({ shopId, action }) => ({ record: { shop_id: shopId, action } }) },
);
