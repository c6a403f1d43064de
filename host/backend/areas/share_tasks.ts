/*
 * Manages the tasks and reports on them from two sides: one creates, changes and deletes them, the
 * other lists them for the signed-in user and records shares. Handlers change the list from
 * `tasksOf` in place, so later requests see the change. The reports take results, one for a task
 * and a person, from `requestedResults`, mostly group them by task, shop or person, reduce them to
 * figures, and then sort the rows before paging them.
 */
import type { Area, Call, Db } from '../area.ts';
import { paged, refuse, requestedSort, withOrgCheck } from '../area.ts';
import { addMonths, day, newestFirst } from '../dates.ts';
import { memberNo } from '../members.ts';
import { seededRandom, timeInOpeningHours } from '../random.ts';
import {
  figuresOfResults,
  findTask,
  isForShop,
  type Result,
  requestedResults,
  resultOf,
  rewardsOf,
  type SampleTask,
  sharesOf,
  staffOf,
  stateOf,
  tasksOf,
} from '../share_tasks.ts';
import { managerOf, type Shop, type Staff } from '../world.ts';

const states = ['draft', 'will_begin', 'going', 'history', 'cancel'];

/**
 * Dates compare as text, and the last day itself still counts: a task that ends today hasn't
 * expired.
 */
const hasExpired = ({ end_date }: SampleTask) => end_date < day();

function requestedTasks({ query, db }: Call): SampleTask[] {
  const { state, alert } = query;
  if (state && !states.includes(state)) refuse(422, '任务状态不正确');
  // The filter asks `stateOf`, because the stored `state` can be `online` or `offline`, which no
  // request can name. Query values are texts, so `alert` is converted.
  const tasks = tasksOf(db).filter(
    (task) => (!state || stateOf(task) === state) && (!alert || String(task.alert) === alert),
  );
  if (state !== 'draft') return tasks;
  // Drafts that haven't expired come first.
  return [...tasks.filter((task) => !hasExpired(task)), ...tasks.filter(hasExpired)];
}

/** A task with the results of all staff. */
const taskForBoss = (db: Db) => (task: SampleTask) => {
  const results = staffOf(task, db.world).map((staff) => resultOf(task, staff, db));
  const figures = figuresOfResults(results);
  // The comparison value isn't measured: it is 80% of the shares, so 10 shares give 8.
  return { ...task, ...figures, compare_visit_num: Math.round(figures.shared_num * 0.8) };
};

/** A task with the result of the signed-in user. */
const taskForStaff =
  ({ user, db }: Call) =>
  (task: SampleTask) => {
    const result = resultOf(task, user.staff, db);
    return {
      ...task,
      status: stateOf(task),
      ...figuresOfResults([result]),
      shared: result.shared,
      micro_share_url: `https://wechat.sample.test/articles/18?task=${task.id}`,
    };
  };

/** Which part of the staff has shared the task, from 0 to 1. */
const shareRatio = (row: Record<string, any>): number =>
  row.shared_staffs_num / (row.total_staffs_num || 1);

/** Sorts rows by the requested column. Without one the order is unchanged. */
function sorted<Row extends Record<string, any>>(
  rows: Row[],
  query: Record<string, string>,
): Row[] {
  const { column, direction } = requestedSort(query);
  if (!column) return rows;
  const valueOf = (row: Row): number =>
    column === 'share_ratio' ? shareRatio(row) : Number(row[column]);
  // Ascending unless `desc` is asked for. Sorting a copy leaves the given rows alone, and equal
  // rows keep their order.
  const sign = direction === 'desc' ? -1 : 1;
  return [...rows].sort((one, other) => sign * (valueOf(one) - valueOf(other)));
}

/** Puts results with the same key into one list. */
function grouped(results: Result[], keyOf: (result: Result) => unknown): Result[][] {
  // A map keeps the order of insertion, so groups follow their first result. A group is created
  // only together with a result, so the callers can rely on `results[0]`.
  const groups = new Map<unknown, Result[]>();
  for (const result of results) {
    const key = keyOf(result);
    groups.set(key, [...(groups.get(key) ?? []), result]);
  }
  return [...groups.values()];
}

const shopRecord = (id: number, { world }: Db) => {
  // The id must belong to a known shop; otherwise reading `nickname` below would throw.
  const shop: Shop = world.shops.find((one) => one.id === id)!;
  const manager = managerOf(world, id);
  return {
    id,
    name: shop.nickname,
    manager: { id: manager.id, name: manager.name, phone: manager.phone },
  };
};
const staffRecord = ({ id, name, phone, shop_id }: Staff, db: Db) => ({
  id,
  name,
  phone,
  shop: { id: shop_id, name: shopRecord(shop_id, db).name },
});

type FiguresOf = (results: Result[]) => object;

/** The figures of each shop, in the requested order. */
const byShop = (figuresOf: FiguresOf) => (call: Call) =>
  sorted(
    grouped(requestedResults(call), ({ staff }) => staff.shop_id).map((results) => ({
      shop: shopRecord(results[0]!.staff.shop_id, call.db),
      ...figuresOf(results),
    })),
    call.query,
  );
/** The figures of each person, in the requested order. */
const byStaff = (figuresOf: FiguresOf) => (call: Call) =>
  sorted(
    grouped(requestedResults(call), ({ staff }) => staff.id).map((results) => ({
      staff: staffRecord(results[0]!.staff, call.db),
      ...figuresOf(results),
    })),
    call.query,
  );

/** All shops, with those first whose staff share most. */
function shopRanking(call: Call) {
  // An empty `shop_id` widens the request to all shops, since a rank has meaning only among all of
  // them. Callers pick out the wanted shop afterwards.
  const rows = byShop(figuresOfResults)({ ...call, query: { ...call.query, shop_id: '' } });
  // This sort replaces the requested order, which now only decides between equal ratios. Ranks are
  // positions, so two shops at 0.75 still get different ranks.
  return rows
    .sort((one, other) => shareRatio(other) - shareRatio(one))
    .map((row, index) => ({ ...row, rank: index + 1, ratio: shareRatio(row) }));
}

/** The ranking of a month ("2024-05"), and the row of the requested shop. */
function monthRanking(call: Call, month: string) {
  // The query is replaced as a whole, so filters and sorting of the request don't affect the
  // ranking. The wanted shop is therefore read from the original call below.
  const query = { start_date: `${month}-01`, end_date: `${month}-31` };
  const rows = shopRanking({ ...call, query });
  const own = rows.find(({ shop }) => String(shop.id) === call.query.shop_id);
  return { rows, own };
}

/** Reads the task from a request. Refuses values that the form doesn't allow. */
function sentTask({ body }: Call): SampleTask {
  const task = body?.task;
  if (!task?.name) refuse(422, '请填写任务名称');
  // The negated test also refuses missing dates, because a comparison with undefined is false.
  if (!(task.begin_date <= task.end_date)) refuse(422, '任务的结束时间不能小于任务的开始时间');
  if (task.execute && !task.share_text) refuse(422, '请填写分享文本');
  // `execute` isn't stored itself but decides the state, which overrides a `state` in the body.
  const { execute, ...content } = task;
  return { ...content, state: execute ? 'online' : 'draft' };
}

/** The members who have opened the link that the user shared, newest first. Some of them have ordered. */
function visitsOf(call: Call) {
  const task = findTask(call);
  const result = resultOf(task, call.user.staff, call.db);
  const { members } = call.db.world;
  // The seed makes repeated requests on the same day draw the same visits. The order of the draws
  // matters: the first picks the member to start from, later ones the times.
  const random = seededRandom(`visits/${task.id}`);
  const firstMember = random.between(0, members.length - 1);
  const daysFromToday = (date: string) =>
    Math.round((Date.parse(date) - Date.parse(day())) / 86_400_000);
  const firstDay = daysFromToday(task.begin_date);
  // Visits end yesterday at the latest. On 20 May, a task from 10 to 25 May gives offsets from -10
  // to min(5, -1) = -1.
  const lastDay = Math.min(daysFromToday(task.end_date), -1);
  const visits = Array.from({ length: result.members }, (_, index) => {
    // Takes consecutive members and wraps round at the end: with 8 members and a start at 6, the
    // visits go to 6, 7, 0 and so on.
    const member = members[(firstMember + index) % members.length]!;
    const { name, phone, id } = member;
    return {
      member: { name, phone, member_no: memberNo(member), avatar: `face-${id}` },
      ordered: index < result.buyers,
      visit_at: `${day(random.between(firstDay, lastDay))} ${timeInOpeningHours(random)}`,
    };
  });
  // Sorting comes last, because `index` above decides who has ordered; the buyers end up spread
  // over the list.
  return visits.sort(newestFirst('visit_at'));
}

const search = <Row extends { name: string }>(rows: Row[], { keywords = '' }: Call['query']) =>
  rows.filter(({ name }) => name.includes(keywords));

const share = '/api/vireon/:org/share';

/** Tasks for the staff to share a poster or link with customers, and their results. */
export const shareTasks: Area = withOrgCheck({
  [`GET ${share}/tasks.json`]: (call) => {
    const tasks = requestedTasks(call).map(taskForBoss(call.db));
    return paged(tasks, call.query);
  },
  [`POST ${share}/tasks.json`]: (call) => {
    const tasks = tasksOf(call.db);
    // `sentTask` refuses bad input before the list changes, and the new id, one above the highest,
    // replaces any id in the body.
    const task = { ...sentTask(call), id: Math.max(...tasks.map(({ id }) => id)) + 1 };
    tasks.unshift(task);
    return task;
  },
  [`GET ${share}/tasks/:id.json`]: findTask,
  // The body is checked before anything is assigned, so a refused request leaves the task as it
  // was. Fields that aren't sent keep their values, but the state is set anew from `execute`.
  [`PUT ${share}/tasks/:id.json`]: (call) => Object.assign(findTask(call), sentTask(call)),
  [`DELETE ${share}/tasks/:id.json`]: (call) => {
    const task = findTask(call);
    // The figures cover all staff the task is for, so a share by one person is enough to block the
    // deletion.
    if (taskForBoss(call.db)(task).shared_staffs_num) refuse(450, '已有员工分享过该任务');
    const tasks = tasksOf(call.db);
    tasks.splice(tasks.indexOf(task), 1);
    return {};
  },
  /** Deletes only the drafts that have expired. */
  [`DELETE ${share}/tasks/draft.json`]: ({ db }) => {
    const tasks = tasksOf(db);
    const kept = tasks.filter((task) => stateOf(task) !== 'draft' || !hasExpired(task));
    // Empties and refills the same array, because the stored list is that array; a new one would
    // be lost.
    tasks.splice(0, tasks.length, ...kept);
    return {};
  },
  [`PUT ${share}/tasks/:id/:operation.json`]: (call) => {
    const { operation = '' } = call.params;
    const task = findTask(call);
    if (operation === 'delay') {
      const { delay_at } = call.body ?? {};
      // Moves only the end date, possibly to an earlier day, but not before the begin date. A
      // missing `delay_at` is refused too.
      if (!(delay_at >= task.begin_date)) refuse(422, '结束时间不能早于开始时间');
      return Object.assign(task, { end_date: delay_at });
    }
    if (operation !== 'online' && operation !== 'offline') refuse(404, '没有这个操作');
    return Object.assign(task, { state: operation });
  },

  [`GET ${share}/staff_tasks/counts_by_state.json`]: ({ user, db }) => {
    const tasks = tasksOf(db);
    const count = (state: string) => tasks.filter((task) => stateOf(task) === state).length;
    return {
      will_begin_count: count('will_begin'),
      // The tasks that the user hasn't shared yet.
      going_count: tasks.filter(
        (task) =>
          stateOf(task) === 'going' &&
          isForShop(task, user.staff.shop_id) &&
          !resultOf(task, user.staff, db).shared,
      ).length,
      draft_going_count: tasks.filter((task) => stateOf(task) === 'draft' && !hasExpired(task))
        .length,
    };
  },
  [`GET ${share}/staff_tasks.json`]: (call) => {
    const tasks = requestedTasks(call)
      .filter((task) => isForShop(task, call.user.staff.shop_id))
      .map(taskForStaff(call))
      // Reminders leave out the tasks that the user has shared.
      .filter(({ shared }) => !call.query.alert || !shared);
    // Unshared tasks come first.
    tasks.sort((one, other) => Number(one.shared) - Number(other.shared));
    return paged(tasks, call.query);
  },
  [`GET ${share}/staff_tasks/:id`]: (call) => taskForStaff(call)(findTask(call)),
  [`GET ${share}/staff_tasks/:id/visit_logs.json`]: (call) => {
    const { ordered } = call.query;
    // `1` keeps the visits with an order, any other value those without, and no value keeps both.
    const visits = visitsOf(call).filter((one) => !ordered || one.ordered === (ordered === '1'));
    return paged(visits, call.query);
  },
  [`POST ${share}/staff_tasks/:id/share.json`]: (call) => {
    const task = findTask(call);
    if (stateOf(task) !== 'going') refuse(422, '该任务已取消或不在分享时间内，本次分享不计入');
    // The key joins task and person, such as `12/305`, and holds no time, so a second share by the
    // same person gives the same key.
    sharesOf(call.db).add(`${task.id}/${call.user.staff.id}`);
    return {};
  },

  [`GET ${share}/staff_tasks/statistics.json`]: (call) => figuresOfResults(requestedResults(call)),
  // With a ranking the answer is the bare list of rows, otherwise a page. The filter runs after
  // ranking, so a shop at rank 7 stays 7.
  [`GET ${share}/staff_tasks/statistics_by_shop.json`]: (call) =>
    call.query.with_ranking === 'true'
      ? sorted(
          shopRanking(call).filter(
            ({ shop }) => !call.query.shop_id || String(shop.id) === call.query.shop_id,
          ),
          call.query,
        )
      : paged(byShop(figuresOfResults)(call), call.query),
  [`GET ${share}/staff_tasks/statistics_by_staff.json`]: (call) =>
    paged(byStaff(figuresOfResults)(call), call.query),
  [`GET ${share}/staff_tasks/ranking_by_month.json`]: (call) => {
    const { month = '' } = call.query;
    const { rows, own } = monthRanking(call, month);
    // A shop without results in the month has no row, and so no rank. If that is true only of the
    // month before, `last_month` is left undefined.
    if (!own) return {};
    const before = monthRanking(call, addMonths(month, -1)).own;
    return {
      current_month: { index: own.rank },
      current_month_top: { index: 1, ratio: rows[0]!.ratio },
      current_month_bottom: { index: rows.length },
      last_month: before && { index: before.rank },
    };
  },
  [`GET ${share}/tasks/statistics.json`]: (call) => {
    const rows = sorted(
      grouped(requestedResults(call), ({ task }) => task.id).map((results) => {
        const { id, name } = results[0]!.task;
        return { task: { id, name }, ...figuresOfResults(results) };
      }),
      call.query,
    );
    // Only a request with `pagination` gets a page; others get the plain list.
    return call.query.pagination ? paged(rows, call.query) : rows;
  },
  [`GET ${share}/tasks/statistics_by_shop.json`]: (call) => {
    // The key joins two ids, so a shop that takes part in two tasks gets two rows.
    const groups = grouped(
      requestedResults(call),
      ({ task, staff }) => `${task.id}/${staff.shop_id}`,
    );
    const rows = groups.map((results) => {
      const { task, staff } = results[0]!;
      return {
        task: { id: task.id, name: task.name },
        shop: shopRecord(staff.shop_id, call.db),
        ...figuresOfResults(results),
      };
    });
    return paged(sorted(rows, call.query), call.query);
  },
  [`GET ${share}/tasks/statistics_by_staff.json`]: (call) => {
    const { shared } = call.query;
    // No grouping here: a result is already one person in one task. `shared` arrives as the text
    // `true` or `false`.
    const rows = requestedResults(call)
      .filter((result) => !shared || String(result.shared) === shared)
      .map((result) => ({
        ...figuresOfResults([result]),
        staff: staffRecord(result.staff, call.db),
        shared: result.shared,
      }));
    return paged(sorted(rows, call.query), call.query);
  },
  [`GET ${share}/tasks/reward_statistics.json`]: (call) => rewardsOf(requestedResults(call)),
  [`GET ${share}/tasks/reward_statistics_by_shop.json`]: (call) =>
    paged(byShop(rewardsOf)(call), call.query),
  [`GET ${share}/tasks/reward_statistics_by_staff.json`]: (call) =>
    paged(byStaff(rewardsOf)(call), call.query),

  [`GET ${share}/tasks/simple_list.json`]: ({ query, db }) =>
    paged(
      search(tasksOf(db), query).map(({ id, name }) => ({ id, name })),
      query,
    ),
  [`GET ${share}/tasks/staffs.json`]: ({ query, db }) => {
    const { shop_id, task_id } = query;
    // Without a `task_id`, or with an unknown one, the search covers the whole staff.
    const task = tasksOf(db).find(({ id }) => String(id) === task_id);
    const staff = (task ? staffOf(task, db.world) : db.world.staff).filter(
      (one) => !shop_id || String(one.shop_id) === shop_id,
    );
    return paged(
      search(staff, query).map(({ id, name, nick_name }) => ({ id, name, nick_name })),
      query,
    );
  },
});
