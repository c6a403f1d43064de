import type { Call, Db } from './area.ts';
import { checkShop, refuse } from './area.ts';
import { sumOf } from './arithmetic.ts';
import { day, inRange } from './dates.ts';
import { figuresOf, recruiterOf, salesOn } from './figures.ts';

/** A participant of a contest. A legion splits its target among its shops, and a shop among its guides. */
export interface Crowd {
  /** Unique over all levels. */
  id: number;
  name: string;
  /** 0 a legion, 1 a shop, 2 a guide. */
  level: 0 | 1 | 2;
  parent: number | null;
}

export interface Contest {
  id: number;
  name: string;
  target_name: string;
  /** The category of goods that counts. Without one, new members count. */
  category?: string;
  /** First and last day, in days from today. */
  first: number;
  last: number;
  /** Ids of the crowds that haven't split their target yet. */
  unsplit: number[];
}

export const contests: Contest[] = [
  {
    id: 6101,
    name: '奶粉销售 PK 赛',
    target_name: '奶粉销售额(元)',
    category: '奶粉',
    first: -12,
    last: 9,
    unsplit: [],
  },
  { id: 6102, name: '新客争霸赛', target_name: '新客数(人)', first: -20, last: 10, unsplit: [] },
  {
    id: 6103,
    name: '纸尿裤囤货 PK 赛',
    target_name: '纸尿裤销售额(元)',
    category: '纸尿裤',
    first: 2,
    last: 16,
    unsplit: [1, 3, 104, 106],
  },
  {
    id: 6104,
    name: '会员升级挑战赛',
    target_name: '全渠道会员升级数(注册+绑定)(人)',
    first: 3,
    last: 17,
    unsplit: [101, 103, 107],
  },
  {
    id: 6099,
    name: '辅食尝鲜 PK 赛',
    target_name: '辅食销售额(元)',
    category: '辅食',
    first: -40,
    last: -11,
    unsplit: [],
  },
];

export const contestOf = (id: unknown): Contest =>
  contests.find((contest) => String(contest.id) === String(id)) ?? refuse(404, 'PK赛不存在');

export const hasBegun = ({ first }: Contest) => first <= 0;
export const isSettled = ({ last }: Contest) => last < 0;

export const crowdsOf = ({ world }: Db): Crowd[] => [
  ...world.districts.map(({ id, name }) => ({ id, name, level: 0 as const, parent: null })),
  ...world.shops.map(({ id, nickname, district_code }) => ({
    id,
    name: nickname,
    level: 1 as const,
    parent: world.districts.find(({ code }) => code === district_code)!.id,
  })),
  ...world.guides.map(({ id, name, shop_id }) => ({
    id,
    name,
    level: 2 as const,
    parent: shop_id,
  })),
];

/** The shops of a legion, or the guides of a shop. */
export const crowdsBelow = (db: Db, crowd: number) =>
  crowdsOf(db).filter(({ parent }) => parent === crowd);

/**
 * Counts something for each crowd. `add` takes the guide and the shop where it happened, because the guide may have
 * moved to another shop since.
 */
function counter(db: Db) {
  const counts = new Map<number, number>();
  const legionOfShop = new Map(crowdsOf(db).map(({ id, parent }) => [id, parent!]));
  const add = ({ guide_id, shop_id }: { guide_id: number; shop_id: number }, value: number) => {
    for (const id of [guide_id, shop_id, legionOfShop.get(shop_id)!]) {
      counts.set(id, (counts.get(id) ?? 0) + value);
    }
  };
  return { counts, add };
}

/** What each crowd has sold (in yuan), or how many members it has recruited, from one day to another. */
function reachedBetween(db: Db, { category }: Contest, first: number, last: number) {
  const { counts, add } = counter(db);
  const covers = inRange(day(first), day(last));
  if (!category) {
    for (const member of db.world.members) {
      if (covers(member.joined)) add(recruiterOf(db, member), 1);
    }
    return counts;
  }
  for (const sale of salesOn(db, covers)) {
    for (const { goods, quantity } of sale.items) {
      if (goods.category === category) add(sale, (goods.price * quantity) / 100);
    }
  }
  return counts;
}

/** The target of a crowd, and whether the crowd has split it. */
interface Goal {
  target: number | null;
  /** 0 not split yet, 1 split, 2 not split but reminded. */
  split: 0 | 1 | 2;
}
/** The goals by the ids of the crowds. */
type Goals = Record<number, Goal>;

/** The target of a guide, or the sum of all guides below a shop or legion. */
function targetFromGuides(db: Db, { id, level }: Crowd, guideTargets: Map<number, number>): number {
  if (level === 2) return guideTargets.get(id) ?? 0;
  return sumOf(crowdsBelow(db, id), (below) => targetFromGuides(db, below, guideTargets));
}

/** Sets targets a tenth above what was reached before the contest, in a period of the same length. */
function seedGoals(db: Db, contest: Contest): Goals {
  const { first, last, category, unsplit } = contest;
  const length = last - first + 1;
  // Before a contest that hasn't begun, the period ends yesterday.
  const end = Math.min(first, 0);
  const earlierResults = reachedBetween(db, contest, end - length, end - 1);
  const roundTo = category ? 100 : 1;
  const guideTargets = new Map(
    db.world.guides.map(({ id }) => {
      const target = (earlierResults.get(id) ?? 0) * 1.1 + 1;
      return [id, Math.ceil(target / roundTo) * roundTo];
    }),
  );
  const goals: Goals = {};
  /** Crowds have a target only if the crowd above them has split its own. */
  const addGoal = (crowd: Crowd, hasTarget: boolean) => {
    const isSplit = hasTarget && !unsplit.includes(crowd.id);
    goals[crowd.id] = {
      target: hasTarget ? targetFromGuides(db, crowd, guideTargets) : null,
      split: isSplit ? 1 : 0,
    };
    for (const below of crowdsBelow(db, crowd.id)) addGoal(below, isSplit);
  };
  for (const crowd of crowdsOf(db)) if (crowd.level === 0) addGoal(crowd, true);
  return goals;
}

/** The targets of the crowds in a contest, and whether they are split. */
export const goalsOf = (db: Db, contest: Contest): Goals =>
  db.table(`contest ${contest.id}`, () => seedGoals(db, contest));

/**
 * Sales and goals are created when they are first read. This reads them all before people change shops, so that the
 * past stays with the former shop.
 */
export function createPastSales(db: Db) {
  figuresOf(db, () => true);
  for (const contest of contests) goalsOf(db, contest);
}

/** The share of a contest's time that has passed. Each day counts from 8 to 22 o'clock. */
function progressOf({ first, last }: Contest): number {
  const hours = Math.min(14, Math.max(0, new Date().getHours() - 8));
  const passed = (-first * 14 + hours) / ((last - first + 1) * 14);
  return Math.min(1, Math.max(0, passed));
}

const round = (value: number, digits = 0) => Math.round(value * 10 ** digits) / 10 ** digits;

function resultOf(db: Db, contest: Contest, crowd: Crowd, reached: Map<number, number>) {
  const target = goalsOf(db, contest)[crowd.id]?.target ?? 0;
  const value = reached.get(crowd.id) ?? 0;
  const due = target * progressOf(contest);
  return {
    crowd_id: crowd.id,
    crowd_name: crowd.name,
    parent: crowd.parent,
    target_num: target,
    current_schedule_target: round(due),
    target_truth_value: round(value),
    goal_achievement: round((value / (target || 1)) * 100, 1),
    current_bias: round(value) - round(due),
  };
}

/** The crowds of a level, best first. */
export function rankingOf(db: Db, contest: Contest, level: number) {
  const lastDay = Math.min(0, contest.last);
  const reached = reachedBetween(db, contest, contest.first, lastDay);
  const { counts: orders, add: addOrder } = counter(db);
  for (const sale of salesOn(db, inRange(day(contest.first), day(lastDay)))) addOrder(sale, 1);
  const crowds = crowdsOf(db);
  return crowds
    .filter((crowd) => crowd.level === level)
    .map((crowd) => ({
      ...resultOf(db, contest, crowd, reached),
      parent_name: crowds.find(({ id }) => id === crowd.parent)?.name ?? '',
      report_target_list: [
        { report_target_name: '订单数', report_target_num: orders.get(crowd.id) ?? 0 },
      ],
    }))
    .sort((one, other) => other.goal_achievement - one.goal_achievement)
    .map((row, index) => ({ ...row, rank: index + 1 }));
}

/** The crowd of the signed-in user: the legion for role 0, the shop for 1, the guide for 2. Null stands for all. */
export function ownCrowd(call: Call, role: unknown, shopId?: unknown): Crowd | null {
  const { user, db } = call;
  const find = (id?: number | null) => crowdsOf(db).find((crowd) => crowd.id === id) ?? null;
  switch (Number(role)) {
    case 0:
      return find(find(user.staff.shop_id)?.parent);
    case 1:
      return find(checkShop(shopId, call).id);
    case 2:
      return find(user.staff.id);
    default:
      return null;
  }
}

/** The rank and figures of a crowd in a contest. Without a crowd: the sums of all legions, without a rank. */
export function ownStanding(db: Db, contest: Contest, crowd: Crowd | null) {
  const rows = rankingOf(db, contest, crowd?.level ?? 0);
  const own = rows.filter(({ crowd_id }) => !crowd || crowd_id === crowd.id);
  return {
    rank: crowd ? own[0]?.rank : null,
    total: crowd ? rows.length : null,
    target: sumOf(own, (row) => row.target_num),
    reached: sumOf(own, (row) => row.target_truth_value),
    bias: sumOf(own, (row) => row.current_bias),
    schedule: round(progressOf(contest) * 100, 1),
  };
}

/** The contests in which a crowd has a target, either the settled or the unsettled ones. */
export const contestsFor = (db: Db, crowd: Crowd | null, settled: boolean): Contest[] =>
  contests.filter(
    (contest) =>
      isSettled(contest) === settled && (!crowd || goalsOf(db, contest)[crowd.id]?.target != null),
  );

/**
 * How far a crowd has split its target: 0 not at all, 1 some crowds below haven't split theirs, 2 completely. 4 after
 * the start of the contest.
 */
function splitStateOf(db: Db, contest: Contest, crowd: Crowd | null): number {
  if (hasBegun(contest)) return 4;
  const goals = goalsOf(db, contest);
  if (crowd && goals[crowd.id]?.split !== 1) return 0;
  const below = crowd ? crowdsBelow(db, crowd.id) : crowdsOf(db);
  // Guides have nobody to split their targets among.
  return below.every(({ id, level }) => level === 2 || goals[id]?.split === 1) ? 2 : 1;
}

/** The summary for the cards on the home screens. */
export function contestSummary(db: Db, crowd: Crowd | null) {
  const open = contestsFor(db, crowd, false);
  return {
    un_settling: open.length,
    settling: contestsFor(db, crowd, true).length,
    mobile_ranking_dtos: open.map((contest) => {
      const { rank, total, target, reached } = ownStanding(db, contest, crowd);
      const begun = hasBegun(contest);
      return {
        id: contest.id,
        activity_name: contest.name,
        split_status: splitStateOf(db, contest, crowd),
        split_type: 0,
        ranking: begun ? rank : null,
        total: begun ? total : null,
        complete_rate: begun ? reached / (target || 1) : null,
        end_date: day(contest.last),
      };
    }),
  };
}
