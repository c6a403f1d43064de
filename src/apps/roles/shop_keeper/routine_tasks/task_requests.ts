import type { WrittenReport } from '#features/routine_tasks/task_actions.ts';
import {
  itemsOf,
  type TaskItem,
  type TaskRecord,
  type TaskStaff,
  taskEntry,
  taskRecord,
  taskRun,
} from '#features/routine_tasks/task_record.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { noop } from '#shell/common/noop.ts';
import type { Paging } from '#shell/common/page.ts';
import type { RequestError } from '#shell/services/http.ts';
import { type Id, isSameId, page, rows } from '#store/answer.ts';
import { type EndpointOptions, endpoint } from '#store/endpoint.ts';
import { journal } from '#store/journal.ts';
import { isSame, merged } from '#store/old_merged.ts';
import { LONGEST_WORK, once, throwUnsent } from '#store/old_once.ts';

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

let last: Promise<unknown> = Promise.resolve();

/**
 * Changes reach the back-end one after another: a text that was written first must not arrive last, however long it
 * takes. One that is never answered holds the others up for a while only.
 */
const inTurn =
  <Params, Answer>(send: (params: Params) => Promise<Answer>) =>
  (params: Params): Promise<Answer> => {
    const sent = last.then(() => send(params));
    last = Promise.race([sent.catch(noop), new Promise((done) => setTimeout(done, LONGEST_WORK))]);
    return sent;
  };

const change = <Params>(call: `PUT ${string}`, body: Body<Params>) =>
  inTurn(taskEndpoint<Params>(call, body));

interface ItemChange {
  taskId: Id;
  /** As it stood when its user began to change it. */
  before: TaskItem;
  item: TaskItem;
  report?: WrittenReport;
}

async function itemOf(taskId: Id, itemId: Id): Promise<TaskItem | undefined> {
  const task = await queryTask({ taskId }).catch(throwUnsent);
  return itemsOf(task).find(({ id }) => isSameId(id, itemId));
}

const reportOf = (item: TaskItem) =>
  item.type === 'daily_report' ? item.detail?.custom || '' : undefined;

/** What somebody else has written into a daily report. */
export interface OtherReport {
  stepItemId: Id;
  custom: string;
}

/** Where both have written into the daily report, its user reads the other text, and decides then. */
function checkReport({ stepItemId, known }: WrittenReport, now: TaskItem) {
  const custom = reportOf(now) ?? '';
  if (known.some((one) => isSame(one, custom))) return;
  const report: OtherReport = { stepItemId, custom };
  throw { message: '日报刚刚被他人修改', isUnknown: false, report } satisfies RequestError;
}

const idsOf = ({ attendance, ...item }: TaskItem) => ({
  ...item,
  attendance: attendance?.map(({ id }) => id),
});

/** Items go out whole: what others have changed in it meanwhile stays. */
async function itemToSend({ taskId, before, item, report }: ItemChange): Promise<TaskItem> {
  const now = await itemOf(taskId, item.id);
  // The back-end refuses what somebody else has settled, in its own words.
  if (now?.state !== 'init') return item;
  if (report) checkReport(report, now);
  // Each list has its own picture of a person.
  const people = [now, item].flatMap(({ attendance = [] }) => attendance);
  const { attendance, ...rest } = merged(idsOf(before), idsOf(item), idsOf(now));
  const present = attendance?.map((id) => people.find((one) => isSameId(one.id, id))!);
  const written = now.type === 'daily_report' &&
    report && { detail: { ...now.detail, ...report.detail } };
  return { ...rest, ...written, attendance: present } as TaskItem;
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

/** After a lost answer the item itself tells whether it was settled so, with this remark, its pictures and the report. */
const settleItem = (name: string, state: TaskItem['state'], call: `PUT ${string}`) =>
  once({
    name,
    send: changeItem<ItemChange>(call),
    keyOf: ({ taskId, item }) => [taskId, item.id],
    keep: ({ taskId, item: { id, remark }, report }) => ({
      taskId,
      id,
      remark,
      report: report?.detail.custom,
    }),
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

interface OneReport {
  taskId: Id;
  stepItemId: Id;
}
const putReport = endpoint<OneReport & WrittenReport>(
  null,
  'PUT /normalization/tasks/{taskId}/items/{stepItemId}.json',
  { body: ({ detail }) => ({ item: { detail } }) },
);
const sendReport = inTurn(async (report: OneReport & WrittenReport) => {
  const item = await itemOf(report.taskId, report.stepItemId);
  // The back-end refuses what somebody else has settled, in its own words.
  if (item?.state === 'init') checkReport(report, item);
  return putReport(report);
});

export interface KeptReport extends WrittenReport {
  at: number;
  taskId: Id;
  shopId?: Id;
}
/** The phone may end the program before what was written into a daily report has arrived. */
const writtenReports = () => journal<KeptReport>('written_report');
const placeOf = ({ taskId, stepItemId }: OneReport) => [taskId, stepItemId];

export const keepReport = (place: OneReport & { shopId?: Id }, report?: WrittenReport) =>
  report
    ? writtenReports().hold(placeOf(place), { ...place, ...report, at: Date.now() })
    : writtenReports().forget(placeOf(place));

/** What was written beyond what has arrived; where that is all, the phone keeps nothing of it any more. */
export async function unsentReport(place: OneReport, arrived: string) {
  const kept = await writtenReports().find(placeOf(place)).catch(noop);
  if (!kept || !isSame(kept.detail.custom, arrived)) return kept || undefined;
  return keepReport(place);
}

/** What was written for the shop on another day and hasn't arrived: nothing leads to that day's task any more. */
export async function leftReports(task: Pick<TaskRecord, 'id' | 'shop'>): Promise<KeptReport[]> {
  const { formatDay } = Formatter;
  const earlier = (await writtenReports().list()).filter(
    ({ at, taskId, shopId }) =>
      isSameId(shopId, task.shop.id) &&
      !isSameId(taskId, task.id) &&
      formatDay(at) !== formatDay(Date.now()),
  );
  const unsent = earlier.map(async (one) => {
    const item = await itemOf(one.taskId, one.stepItemId);
    return unsentReport(one, (item && reportOf(item)) ?? '');
  });
  return (await Promise.all(unsent)).flatMap((one) => (one?.detail.custom.trim() ? one : []));
}

export async function updateReport(report: OneReport & WrittenReport) {
  await sendReport(report);
  await unsentReport(report, report.detail.custom);
}

export const logToolUse = endpoint<{ shopId?: Id; action: string }>(
  null,
  'POST /normalization/daily_report/tool_use_logs.json',
  { body: ({ shopId, action }) => ({ record: { shop_id: shopId, action } }) },
);
