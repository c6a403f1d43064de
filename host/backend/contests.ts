import type { Call, Db } from './area.ts';
import { checkShop, refuse } from './area.ts';
import { day, inRange } from './dates.ts';
import { figuresOf, salesOn, winnerOf } from './figures.ts';

interface Contest {
  id: number;
  name: string;
  target_name: string;
  /** The category of goods that counts. Without one, new members count. */
  category?: string;
  /** First day, counted from today. */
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

/** A legion, a shop or a guide. Their ids don't overlap. */
export interface Crowd {
  id: number;
  name: string;
  level: 0 | 1 | 2;
  parent: number | null;
}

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

export const membersOf = (db: Db, crowd: number) =>
  crowdsOf(db).filter(({ parent }) => parent === crowd);

/**
 * The results of a contest's crowds. Sales count for the shop and legion in which they were made, even if the guide
 * has moved.
 */
function tally(db: Db) {
  const reached = new Map<number, number>();
  const legions = new Map(crowdsOf(db).map(({ id, parent }) => [id, parent!]));
  const add = ({ guide_id, shop_id }: { guide_id: number; shop_id: number }, value: number) => {
    for (const id of [guide_id, shop_id, legions.get(shop_id)!]) {
      reached.set(id, (reached.get(id) ?? 0) + value);
    }
  };
  return { reached, add };
}

/** The result of each crowd in a range of days. Amounts are in yuan. */
function reachedOn(db: Db, { category }: Contest, first: number, last: number) {
  const { reached, add } = tally(db);
  const covers = inRange(day(first, ''), day(last, ''));
  if (!category) {
    for (const member of db.world.members) {
      if (covers(member.joined)) add(winnerOf(db, member), 1);
    }
    return reached;
  }
  for (const sale of salesOn(db, covers)) {
    for (const { goods, quantity } of sale.items) {
      if (goods.category === category) add(sale, (goods.price * quantity) / 100);
    }
  }
  return reached;
}

interface Goal {
  target: number | null;
  /** 0 open, 1 split, 2 reminded. */
  split: 0 | 1 | 2;
}
type Goals = Record<number, Goal>;

/** The figure of a crowd, or the sum of its members. */
function sumOver(db: Db, { id, level }: Crowd, of: Map<number, number>): number {
  if (level === 2) return of.get(id) ?? 0;
  return membersOf(db, id).reduce((sum, member) => sum + sumOver(db, member, of), 0);
}

/** Targets: a tenth more than in the same number of days before the contest. */
function seedGoals(db: Db, contest: Contest): Goals {
  const { first, last, category, unsplit } = contest;
  const days = last - first + 1;
  const before = reachedOn(db, contest, Math.min(first, 0) - days, Math.min(first, 0) - 1);
  const step = category ? 100 : 1;
  const targets = new Map(
    db.world.guides.map(({ id }) => [
      id,
      Math.ceil(((before.get(id) ?? 0) * 1.1 + 1) / step) * step,
    ]),
  );
  const goals: Goals = {};
  const add = (crowd: Crowd, isGiven: boolean) => {
    const isSplit = isGiven && !unsplit.includes(crowd.id);
    goals[crowd.id] = {
      target: isGiven ? sumOver(db, crowd, targets) : null,
      split: isSplit ? 1 : 0,
    };
    for (const member of membersOf(db, crowd.id)) add(member, isSplit);
  };
  for (const crowd of crowdsOf(db)) if (crowd.level === 0) add(crowd, true);
  return goals;
}

/** The targets of the crowds in a contest, and whether they are split. */
export const goalsOf = (db: Db, contest: Contest): Goals =>
  db.table(`contest ${contest.id}`, () => seedGoals(db, contest));

/** Creates the past sales. They have to exist before a guide moves. */
export function makePast(db: Db) {
  figuresOf(db, () => true);
  for (const contest of contests) goalsOf(db, contest);
}

/** The progress of a contest. Its days count from 8 to 22 o'clock. */
function progressOf({ first, last }: Contest): number {
  const hours = Math.min(14, Math.max(0, new Date().getHours() - 8));
  const passed = (-first * 14 + hours) / ((last - first + 1) * 14);
  return Math.min(1, Math.max(0, passed));
}

const round = (value: number, digits = 0) => Math.round(value * 10 ** digits) / 10 ** digits;

function standingOf(db: Db, contest: Contest, crowd: Crowd, reached: Map<number, number>) {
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

const reachedIn = (db: Db, contest: Contest) =>
  reachedOn(db, contest, contest.first, Math.min(0, contest.last));

/** The crowds of a level, best first. */
export function rankingOf(db: Db, contest: Contest, level: number) {
  const reached = reachedIn(db, contest);
  const { reached: orders, add } = tally(db);
  const days = inRange(day(contest.first, ''), day(Math.min(0, contest.last), ''));
  for (const sale of salesOn(db, days)) add(sale, 1);
  const crowds = crowdsOf(db);
  return crowds
    .filter((crowd) => crowd.level === level)
    .map((crowd) => ({
      ...standingOf(db, contest, crowd, reached),
      parent_name: crowds.find(({ id }) => id === crowd.parent)?.name ?? '',
      report_target_list: [
        { report_target_name: '订单数', report_target_num: orders.get(crowd.id) ?? 0 },
      ],
    }))
    .sort((one, other) => other.goal_achievement - one.goal_achievement)
    .map((row, index) => ({ ...row, rank: index + 1 }));
}

/** The crowd that the user belongs to: 0 a legion, 1 a shop, 2 a guide. Null for 3, all legions. */
export function ownCrowd(call: Call, role: unknown, shopId?: unknown): Crowd | null {
  const { user, db } = call;
  const find = (id?: number | null) => crowdsOf(db).find((crowd) => crowd.id === id) ?? null;
  if (String(role) === '3') return null;
  if (String(role) === '2') return find(user.staff.id);
  if (String(role) === '1') return find(checkShop(shopId, call).id);
  return find(find(user.staff.shop_id)?.parent);
}

/** The user's rank in a contest. The whole company has none. */
export function ownStanding(db: Db, contest: Contest, crowd: Crowd | null) {
  const rows = rankingOf(db, contest, crowd?.level ?? 0);
  const own = rows.filter(({ crowd_id }) => !crowd || crowd_id === crowd.id);
  const sum = (name: 'target_num' | 'target_truth_value' | 'current_bias') =>
    own.reduce((total, row) => total + row[name], 0);
  return {
    rank: crowd ? own[0]?.rank : null,
    total: crowd ? rows.length : null,
    target: sum('target_num'),
    reached: sum('target_truth_value'),
    bias: sum('current_bias'),
    schedule: round(progressOf(contest) * 100, 1),
  };
}

/** The contests in which a crowd has a target. */
export const contestsFor = (db: Db, crowd: Crowd | null, settled: boolean): Contest[] =>
  contests.filter(
    (contest) =>
      isSettled(contest) === settled && (!crowd || goalsOf(db, contest)[crowd.id]?.target != null),
  );

/** 0 to 3 before the contest starts, depending on how far the target is split, then 4. */
function stateOf(db: Db, contest: Contest, crowd: Crowd | null): number {
  if (hasBegun(contest)) return 4;
  const goals = goalsOf(db, contest);
  if (crowd && !(goals[crowd.id]?.split === 1)) return 0;
  const below = crowdsOf(db).filter(({ level, parent }) =>
    crowd ? parent === crowd.id && level < 2 : level < 2,
  );
  return below.every(({ id }) => goals[id]?.split === 1) ? 2 : 1;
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
        split_status: stateOf(db, contest, crowd),
        split_type: 0,
        ranking: begun ? rank : null,
        total: begun ? total : null,
        complete_rate: begun ? reached / (target || 1) : null,
        end_date: day(contest.last),
      };
    }),
  };
}
