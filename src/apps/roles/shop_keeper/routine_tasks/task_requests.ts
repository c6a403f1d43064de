import {
  itemsOf,
  type TaskItem,
  type TaskStaff,
  taskEntry,
  taskRecord,
  taskRun,
} from '#features/routine_tasks/task_record.ts';
import { noop } from '#shell/common/noop.ts';
import type { Paging } from '#shell/common/page.ts';
import type { RequestError } from '#shell/services/http.ts';
import { type Id, isSameId, page, rows } from '#store/answer.ts';
import { type EndpointOptions, endpoint } from '#store/endpoint.ts';
import { journal } from '#store/journal.ts';
import { isSame, merged, sendMerged } from '#store/merged.ts';
import { once, throwUnsent } from '#store/once.ts';

type Body<Params> = EndpointOptions<Params>['body'];
interface OfShop {
  shopCode?: Id | null;
}

/** A call that is answered with the whole task. */
function taskEndpoint<Params>(call: `${'GET' | 'PUT'} ${string}`, body?: Body<Params>) {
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

const PATIENCE = 10_000;
let last: Promise<unknown> = Promise.resolve();

/**
 * Changes reach the back-end one after another: a text that was written first must not arrive last. One that
 * is never answered holds the others up for a while only.
 */
const inTurn =
  <Params, Answer>(send: (params: Params) => Promise<Answer>) =>
  (params: Params): Promise<Answer> => {
    const sent = last.then(() => send(params));
    last = Promise.race([sent.catch(noop), new Promise((done) => setTimeout(done, PATIENCE))]);
    return sent;
  };

const change = <Params>(call: `PUT ${string}`, body: Body<Params>) =>
  inTurn(taskEndpoint<Params>(call, body));

interface ItemChange {
  taskId: Id;
  /** As it stood when its user began to change it. */
  before: TaskItem;
  item: TaskItem;
}

async function itemOf(taskId: Id, itemId: Id): Promise<TaskItem | undefined> {
  const task = await queryTask({ taskId }).catch(throwUnsent);
  return itemsOf(task).find(({ id }) => isSameId(id, itemId));
}

/** Both have written into the daily report: its user reads the other text, and decides then. */
function tellReport(stepItemId: Id, error: RequestError): never {
  const { isOutdated, theirs: custom } = error;
  if (!isOutdated || typeof custom !== 'string') throw error;
  throw { ...error, report: { stepItemId, custom } };
}

const idsOf = ({ attendance, ...item }: TaskItem) => ({
  ...item,
  attendance: attendance?.map(({ id }) => id),
});

/** Items go out whole: what others have changed in it meanwhile stays. */
async function itemToSend({ taskId, before, item }: ItemChange): Promise<TaskItem> {
  const now = await itemOf(taskId, item.id);
  // The back-end refuses what somebody else has settled, in its own words.
  if (now?.state !== 'init') return item;
  // Each list has its own picture of a person.
  const people = [now, item].flatMap(({ attendance = [] }) => attendance);
  try {
    const { attendance, ...rest } = merged(idsOf(before), idsOf(item), idsOf(now));
    const present = attendance?.map((id) => people.find((one) => isSameId(one.id, id))!);
    return { ...rest, attendance: present } as TaskItem;
  } catch (error) {
    return tellReport(item.id, error as RequestError);
  }
}

/** Changes an item, and is answered with the whole task. */
function changeItem<Change extends ItemChange & { member?: unknown }>(call: `PUT ${string}`) {
  const send = taskEndpoint<Change>(call, ['item', 'member']);
  return inTurn(async (change: Change) => send({ ...change, item: await itemToSend(change) }));
}

const noteOf = ({ remark }: Pick<TaskItem, 'remark'>) => [
  remark?.text,
  String(remark?.images ?? []),
];

const reportOf = (item: TaskItem) =>
  item.type === 'daily_report' ? item.detail?.custom || '' : undefined;
/** What the user has written into a daily report. */
function writtenOf({ before, item }: ItemChange) {
  const custom = reportOf(item);
  return custom === reportOf(before) ? undefined : custom;
}

/** After a lost answer the item itself tells whether it was settled so, with this remark, its pictures and the report. */
const settleItem = (name: string, state: TaskItem['state'], call: `PUT ${string}`) =>
  once({
    name,
    send: changeItem<ItemChange>(call),
    keyOf: ({ taskId, item }) => [taskId, item.id],
    keep: (change) => {
      const { id, remark } = change.item;
      return { taskId: change.taskId, id, remark, report: writtenOf(change) };
    },
    async find({ request: { taskId, id, remark, report } }) {
      const task = await queryTask({ taskId });
      const now = itemsOf(task).find((one) => isSameId(one.id, id));
      if (!now || now.state === 'init') return undefined;
      // Otherwise a colleague has: the back-end says so.
      const isOwn =
        isSame(noteOf(now), noteOf({ remark })) && isSame(report ?? reportOf(now), reportOf(now));
      return now.state === state && isOwn ? task : null;
    },
    // The back-end settles no item twice.
    patience: 0,
  });

export const skipItem = settleItem(
  'skipped_item',
  'skipped',
  'PUT /normalization/tasks/{taskId}/items/{item.id}/skip.json',
);
export const finishItem = settleItem(
  'finished_item',
  'finished',
  'PUT /normalization/tasks/{taskId}/items/{item.id}/finish.json',
);
export const finishTask = once({
  name: 'finished_task',
  send: change<{ taskId: Id; remark?: string }>('PUT /normalization/tasks/{taskId}/finish.json', [
    'remark',
  ]),
  keyOf: ({ taskId }) => taskId,
  async find({ request: { taskId, remark } }) {
    const task = await queryTask({ taskId });
    if (task.state === 'executing') return undefined;
    const isOwn = !remark || itemsOf(task).some((item) => isSame(item.remark?.text, remark));
    return isOwn ? task : null;
  },
  patience: 0,
});
export const updateItem = changeItem<ItemChange & { member?: TaskStaff }>(
  'PUT /normalization/tasks/{taskId}/items/{item.id}.json',
);

interface ReportChange {
  taskId: Id;
  stepItemId: Id;
  before: { custom: string };
  detail: { custom: string };
}
const putReport = endpoint<ReportChange>(
  null,
  'PUT /normalization/tasks/{taskId}/items/{stepItemId}.json',
  { body: ({ detail }) => ({ item: { detail } }) },
);
const sendReport = inTurn((change: ReportChange) =>
  sendMerged({
    before: change.before,
    mine: change.detail,
    async read() {
      const item = await itemOf(change.taskId, change.stepItemId);
      // The back-end refuses what somebody else has settled, in its own words.
      if (item?.state !== 'init') return change.before;
      return { custom: reportOf(item) ?? '' };
    },
    send: (detail) => putReport({ ...change, detail }),
  }).catch((error) => tellReport(change.stepItemId, error)),
);

/** The phone may end the program before what was written into a daily report has arrived. */
const writtenReports = () => journal<ReportChange & { at: number }>('daily_report');
type OneReport = Pick<ReportChange, 'taskId' | 'stepItemId'>;
const placeOf = ({ taskId, stepItemId }: OneReport) => [taskId, stepItemId];

export const keepReport = (report: ReportChange) =>
  writtenReports().hold(placeOf(report), { ...report, at: Date.now() });

export const forgetReport = (report: OneReport) => writtenReports().forget(placeOf(report));

/** What was written beyond what has arrived; where that is all, the phone keeps nothing of it any more. */
export async function unsentReport(report: OneReport, arrived: { custom: string }) {
  const kept = await writtenReports().find(placeOf(report)).catch(noop);
  if (!kept || !isSame(kept.detail, arrived)) return kept || undefined;
  return forgetReport(report);
}

export async function updateReport(change: ReportChange) {
  await sendReport(change);
  await unsentReport(change, change.detail);
}

export const logToolUse = endpoint<{ shopId?: Id; action: string }>(
  null,
  'POST /normalization/daily_report/tool_use_logs.json',
  { body: ({ shopId, action }) => ({ record: { shop_id: shopId, action } }) },
);
