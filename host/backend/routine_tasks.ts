/*
 * Makes up the daily checklists of the shops: a flow, a date and a shop together give one task,
 * whose states, operators and remarks come from a generator seeded with the task's id. Reads go
 * through tasksOn, which creates the tasks of a date on the first read and keeps them in the
 * routine_tasks table, so later reads get the same objects with the changes made to them. taskOf
 * works out the date and flow from an id and then reads through tasksOn too. progressOf turns a
 * task into counts, which tasksOfToday trims for one shop.
 */
import type { Call } from './area.ts';
import { refuse } from './area.ts';
import { personRecord } from './areas/shop_activities.ts';
import { day, plainDate } from './dates.ts';
import { seededRandom } from './random.ts';
import { managerOf, type Shop } from './world.ts';

interface ItemPlan {
  /**
   * Decides which extra data itemWithData adds. "attendance" is also special here: such an item
   * gets a list of people and stays open today.
   */
  type: string;
  name: string;
  description: string;
}
interface Flow {
  /**
   * Must be a single digit, because it takes one digit of the task's id.
   */
  id: number;
  name: string;
  steps: [name: string, items: ItemPlan[]][];
}

const plan = (type: string, name: string, description: string): ItemPlan => ({
  type,
  name,
  description,
});

export const flows: Flow[] = [
  {
    id: 1,
    name: '早班开店准备',
    steps: [
      [
        '开店检查',
        [
          plan('attendance', '人员到岗', ''),
          plan('custom', '灯光与空调', '打开全部灯光，空调调到 24 度，检查试衣间和母婴室。'),
          plan('custom', '备用金清点', '两人一起清点收银台备用金，与昨晚的封存数一致。'),
        ],
      ],
      [
        '销售准备',
        [
          plan(
            'target_statistics',
            '本月目标',
            '看一看本月目标完成得怎么样，把今天的任务分给导购。',
          ),
          plan('replenish', '热销补货', '检查热销商品的库存，缺货的今天就下单。'),
          plan('memorandum', '备忘录', '处理昨天留下的备忘项。'),
        ],
      ],
    ],
  },
  {
    id: 2,
    name: '日常经营跟进',
    steps: [
      [
        '客户维护',
        [
          plan('appraise_reply', '评价回复', '回复会员对订单的评价，差评要先打电话了解情况。'),
          plan('circle_report', '门店圈子', '看看圈子的活跃情况，发一条育儿内容。'),
        ],
      ],
      [
        '陈列检查',
        [
          plan('custom', '货架陈列', '补满货架前排，促销商品放在视线高度。'),
          plan('custom', '价签核对', '抽查二十个价签，与系统价格一致。'),
        ],
      ],
    ],
  },
  {
    id: 3,
    name: '晚班闭店总结',
    steps: [
      [
        '数据总结',
        [
          plan('realtime_statistics', '今日数据', '核对今天的销售和新增会员。'),
          plan('daily_report', '门店日报', '补充今天的亮点和问题，发到店群里。'),
        ],
      ],
      [
        '闭店检查',
        [
          plan('custom', '水电关闭', '关闭水阀和非必要电源，拍照留存。'),
          plan('custom', '备用金封存', '清点备用金后封存，签字放入保险柜。'),
        ],
      ],
    ],
  },
];

/**
 * Flattens the steps, so an item's position counts through the whole flow and doesn't restart in
 * each step.
 */
const itemsOf = ({ steps }: Flow) => steps.flatMap(([, items]) => items);

/**
 * Compares as text, so the number 2 and the "2" cut from a task's id both find the flow.
 */
export const flowOf = (id: unknown): Flow =>
  flows.find((flow) => String(flow.id) === String(id)) ?? refuse(404, '工作流不存在');

/** Attendance stays open all day, because people come and go. */
const isAllDay = ({ type }: ItemPlan) => type === 'attendance';
export const itemTotal = (flow: Flow) => itemsOf(flow).length;

type State = 'executing' | 'finished' | 'auto_completed' | 'not_execute';
type ItemState = 'init' | 'finished' | 'skipped' | 'expired';

export interface SampleItem extends ItemPlan {
  id: number;
  state: ItemState;
  /**
   * Null as long as the item is open.
   */
  operator: { name: string; at: string } | null;
  remark: { text: string; images: string[] };
  attendance?: ReturnType<typeof personRecord>[];
  /** The shop's own lines in the daily report. */
  custom?: string;
}
export interface SampleTask {
  id: number;
  name: string;
  /** "2024-05-01" */
  date: string;
  flow_id: number;
  state: State;
  shop: Pick<Shop, 'id' | 'code' | 'name' | 'nickname'>;
  steps: { id: number; name: string; items: SampleItem[] }[];
}

const notes = ['一切正常。', '已拍照留存。', '有一处问题，当场处理好了。', '交接给晚班同事跟进。'];
const skipReasons = ['今天物业检修，明天再做。', '人手不够，店长已同意。'];
/** Number of days for which tasks are kept. */
export const HISTORY_DAYS = 60;

/** The id of a task: its date, flow and shop as digits. */
const idOf = (date: string, flow: Flow, shopIndex: number) =>
  Number(plainDate(date).slice(2)) * 100 + flow.id * 10 + shopIndex;

/**
 * Builds a task from its seed. The draws happen in a fixed order, so an added, removed or moved
 * random call changes the values drawn after it. States depend on whether the date is today at the
 * moment of creation, and a stored task isn't built again when the day is over.
 */
function createTask(
  { db }: Pick<Call, 'db'>,
  date: string,
  flow: Flow,
  shopIndex: number,
): SampleTask {
  const id = idOf(date, flow, shopIndex);
  const random = seededRandom(`task ${id}`);
  const { id: shopId, code, name, nickname } = db.world.shops[shopIndex]!;
  // A shop needs at least one person here, because a closed item takes its operator's name from
  // this list.
  const people = db.world.staff.filter(({ shop_id }) => shop_id === shopId);
  const isToday = date === day();
  // For flow 2 with its 4 items, a draw of 3 gives 3 - 2 = 1 done item today. The maximum with 0
  // catches draws below the deduction. On past days the count is the total, and the task's state
  // decides what stays open.
  const total = itemTotal(flow);
  // Today, fewer items are done in the later flows.
  const doneCount = isToday ? Math.max(0, random.between(0, total) - (flow.id - 1) * 2) : total;

  const todaysState = (): State =>
    doneCount === total && !itemsOf(flow).some(isAllDay) ? 'finished' : 'executing';
  // One in ten past tasks wasn't carried out. The other 90% split into 72% finished and 18%
  // completed automatically.
  const pastState = (): State => {
    if (random.next() < 0.1) return 'not_execute';
    return random.next() < 0.8 ? 'finished' : 'auto_completed';
  };
  const state = isToday ? todaysState() : pastState();

  const createItem = (item: ItemPlan): SampleItem => {
    // Finds the item by object identity, so createItem must get the very objects of the flow, not
    // copies.
    const position = itemsOf(flow).indexOf(item);
    // The first doneCount items are closed and the rest are open. In a past task that is
    // "finished", no condition holds, so nothing stays open. In an "auto_completed" one, about
    // half the items do.
    const isOpen =
      state === 'not_execute' ||
      position >= doneCount ||
      (isToday && isAllDay(item)) ||
      (state === 'auto_completed' && random.next() < 0.5);
    const isSkipped = !isOpen && random.next() < 0.12;
    // A skipped item has a note in every case, since its text gives the reason. Of the finished
    // items, about 40% have one.
    const hasNote = isSkipped || (!isOpen && random.next() < 0.4);
    // An open item can still be done today, but on a past day its time is over.
    const openState = isToday ? 'init' : 'expired';
    const closedState = isSkipped ? 'skipped' : 'finished';
    return {
      ...item,
      id: id * 100 + position,
      state: isOpen ? openState : closedState,
      operator: isOpen
        ? null
        : { name: random.pick(people).name, at: `${date} 08:${10 + position * 4}:00` },
      remark: {
        text: hasNote ? random.pick(isSkipped ? skipReasons : notes) : '',
        images: hasNote && random.next() < 0.5 ? [`shop-${id + position}`] : [],
      },
      ...(item.type === 'attendance' && { attendance: isOpen ? [] : people.map(personRecord) }),
    };
  };
  // Step and item ids extend the task's id: task 24050120 has step 240501201 for index 1 and item
  // 2405012003 for position 3. Item ids can exceed the range of signed 32-bit integers.
  return {
    id,
    name: flow.name,
    date,
    flow_id: flow.id,
    state,
    shop: { id: shopId, code, name, nickname },
    steps: flow.steps.map(([stepName, items], index) => ({
      id: id * 10 + index,
      name: stepName,
      items: items.map(createItem),
    })),
  };
}

/** The tasks of a flow on a day, one for each shop. They are created when they are first read. */
export function tasksOn(call: Pick<Call, 'db'>, date: string, flow: Flow): SampleTask[] {
  // Dates written as year, month and day sort correctly as text. Today and the day exactly
  // HISTORY_DAYS ago are both included.
  if (date > day() || date < day(-HISTORY_DAYS)) return [];
  const stored = call.db.table('routine_tasks', () => new Map<number, SampleTask>());
  return call.db.world.shops.map((_, shopIndex) => {
    const id = idOf(date, flow, shopIndex);
    const task = stored.get(id) ?? createTask(call, date, flow, shopIndex);
    stored.set(id, task);
    return task;
  });
}

/** Finds a task by its id, which contains the day and the flow. */
export function taskOf(call: Pick<Call, 'db'>, id: unknown): SampleTask {
  // The id 24050121 means 2024-05-01, flow 2 and shop index 1. The last digit isn't captured,
  // because the search below compares the whole id. An id of another form leaves flow undefined
  // and ends in the 404, just like a date outside the kept days.
  const [, year, month, date, flow] = /^(\d\d)(\d\d)(\d\d)(\d)\d$/.exec(String(id)) ?? [];
  const tasks = flow ? tasksOn(call, `20${year}-${month}-${date}`, flowOf(flow)) : [];
  return tasks.find((task) => String(task.id) === String(id)) ?? refuse(404, '任务不存在');
}

/** Tests whether the user can see a task. A shop's manager sees only the tasks of that shop. */
export const canSeeTask =
  ({ user }: Pick<Call, 'user'>) =>
  ({ shop }: Pick<SampleTask, 'shop'>) =>
    user.role !== 'region_shopowner' || shop.id === user.staff.shop_id;

/** A task for lists: without its items, but with the number of items in each state. */
export function progressOf({ db }: Pick<Call, 'db'>, { steps, ...task }: SampleTask) {
  // With 3 finished, 1 skipped and 2 open items, item_done is 4, but item_finished_percent is 3 /
  // 6 = 0.5, a fraction in which skipped items don't count as finished.
  const items = steps.flatMap((step) => step.items);
  const count = (...states: ItemState[]) =>
    items.filter(({ state }) => states.includes(state)).length;
  const { name, phone } = managerOf(db.world, task.shop.id);
  return {
    ...task,
    item_total: items.length,
    item_done: count('finished', 'skipped'),
    item_finished: count('finished'),
    item_skipped: count('skipped'),
    item_init: count('init', 'expired'),
    item_finished_percent: count('finished') / items.length,
    shop_manager: { name, phone },
  };
}

/** Today's tasks of a shop, with their progress. */
export const tasksOfToday = (call: Pick<Call, 'db'>, shopId: number) =>
  flows
    .flatMap((flow) => tasksOn(call, day(), flow))
    .filter(({ shop }) => shop.id === shopId)
    .map((task) => progressOf(call, task))
    .map(({ id, name, state, item_done, item_total }) => ({
      id,
      name,
      state,
      item_done,
      item_total,
    }));
