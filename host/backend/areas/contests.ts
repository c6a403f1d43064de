/*
 * Answers the app's requests about contests between legions, shops and guides: summaries,
 * rankings, and the splitting of targets. Standings and rankings are computed by the contests
 * module, and this code finds the user's crowd and shapes the answers. Targets live in a shared
 * record of goals by crowd id, where splitting and reminding change them in place. A target is
 * passed down level by level, from a legion to its shops and from a shop to its guides.
 */
import type { Area, Call, Db } from '../area.ts';
import { refuse } from '../area.ts';
import {
  type Contest,
  type Crowd,
  contestOf,
  contestSummary,
  contestsFor,
  crowdsBelow,
  crowdsOf,
  goalsOf,
  hasBegun,
  ownCrowd,
  ownStanding,
  rankingOf,
} from '../contests.ts';
import { day, inRange, now } from '../dates.ts';
import { salesOn } from '../figures.ts';
import { drawRanking, fileAddress } from '../pictures.ts';
import { putPicture } from './content.ts';

/**
 * The times sort as text, so the last one is the newest. Undefined if there were no sales in the
 * range.
 */
const lastOrderTime = (db: Db) =>
  salesOn(db, inRange(day(-3), day()))
    .map(({ time }) => time)
    .sort()
    .at(-1);

/**
 * Indexed by level: 0 for legions, 1 for shops, 2 for guides.
 */
const levelNames = ['军团排名', '门店排名', '导购排名'];

/** The shops of a legion, or the guides of a shop, with their targets. */
function targetRows(db: Db, contest: Contest, crowdId: number) {
  const goals = goalsOf(db, contest);
  return crowdsBelow(db, crowdId).map(({ id, name }) => ({
    id,
    name,
    target_num: goals[id]?.target ?? null,
    split_status: goals[id]?.split ?? 0,
  }));
}

/** The target of a crowd, and how it is split. */
function splitAnswer(call: Call, crowd: Crowd | null) {
  const contest = contestOf(call.params.id);
  const goal = crowd && goalsOf(call.db, contest)[crowd.id];
  // The loose comparison catches both a missing goal and a null target, but lets a target of 0
  // through.
  if (!crowd || goal?.target == null) refuse(422, '指标还未下发，请耐心等待');
  const isSplit = goal.split === 1;
  // For a target of 100 and three crowds the default is 33, 33 and 34. These numbers are only a
  // proposal; they are stored when the user submits them to resplit.
  return {
    state: isSplit ? 1 : 0,
    activity_name: contest.name,
    crowd_id: crowd.id,
    crowd_name: crowd.name,
    target_name: contest.target_name,
    target_num: goal.target,
    // By default the target is split evenly. Adding the index makes the rounded parts add up to the target.
    crowds: targetRows(call.db, contest, crowd.id).map((row, index, { length }) => ({
      ...row,
      target_num: isSplit ? row.target_num : Math.floor((goal.target! + index) / length),
    })),
  };
}

const path = '/api/pk-shop/mobileActivity' as const;

/** Contests between legions, shops and guides. */
export const contestArea: Area = {
  [`POST ${path}/queryBossActivity`]: ({ db }: Call) => contestSummary(db, null),
  [`POST ${path}/queryStoreActivity`]: (call: Call) =>
    contestSummary(call.db, ownCrowd(call, 1, call.query.shopIds)),
  [`POST ${path}/queryCorpsActivity`]: (call: Call) => contestSummary(call.db, ownCrowd(call, 0)),
  [`POST ${path}/queryGuidesActivity/:shop`]: (call: Call) =>
    contestSummary(call.db, ownCrowd(call, 2)),

  [`POST ${path}/queryOperate/:role/:settled`]: (call: Call) => {
    const { params, query, db } = call;
    const crowd = ownCrowd(call, params.role, query.shopId);
    return {
      last_order_time: lastOrderTime(db),
      settlement: contestsFor(db, crowd, params.settled === '1').map((contest) => {
        // contest.last counts days from today, so a contest that ended yesterday has -1 and is
        // settled today at 10:00.
        const { target, reached, bias } = ownStanding(db, contest, crowd);
        return {
          activity_id: contest.id,
          activity_name: contest.name,
          settling_time: `${day(contest.last + 1)} 10:00`,
          current_target_name: contest.target_name,
          current_target_num: target,
          current_truth_value: reached,
          // Despite its name, it is negative for those who are behind.
          behind_current_goals: bias,
        };
      }),
    };
  },
  [`POST ${path}/pkMobileRanking/:role`]: (call: Call) => {
    const { params, body, db } = call;
    const contest = contestOf(body?.activity_id);
    // Despite its name, status is the level to rank, which is independent of the user's role.
    const { status: level } = body;
    // Shop managers get the sums of all legions, because the app doesn't always name their shop.
    const own = ownStanding(db, contest, params.role === '1' ? null : ownCrowd(call, params.role));
    return {
      activity_name: contest.name,
      rule_target: { target_name: contest.target_name },
      is_show_detail: params.role !== '2',
      last_order_time: lastOrderTime(db),
      ranking_crowd_dto: rankingOf(db, contest, Number(level)),
      rank: own.rank,
      current_target_name: contest.target_name,
      current_target_num: own.target,
      current_truth_value: own.reached,
      current_schedule: own.schedule,
      behind_current_goals: own.bias,
      end_days: Math.max(0, contest.last),
    };
  },
  // Takes the whole ranking one level further down and keeps the rows whose parent is the given
  // crowd. Level 0 with the id of a legion gives the shops of that legion.
  [`GET ${path}/findSubordinate/:id/:crowd/:level`]: ({ params, db }: Call) =>
    rankingOf(db, contestOf(params.id), Number(params.level) + 1).filter(
      ({ parent }) => String(parent) === params.crowd,
    ),
  [`GET ${path}/exportImage/:level/:role/:id`]: ({ params, db }: Call) => {
    const contest = contestOf(params.id);
    const rows = rankingOf(db, contest, Number(params.level));
    const title = `${contest.name} ${levelNames[Number(params.level)]}`;
    const picture = drawRanking(
      title,
      now().slice(0, 16),
      rows.map(({ crowd_name, goal_achievement }) => [crowd_name, `${goal_achievement}%`]),
    );
    // The picture is stored like an upload, so the app can load it by address. Each export adds
    // another one.
    return { thumb_image: fileAddress(putPicture(picture, db)) };
  },

  [`GET ${path}/queryShop/:id`]: (call: Call) => {
    const { state, ...answer } = splitAnswer(call, ownCrowd(call, 0));
    return { ...answer, split_status: state };
  },
  // "spilt" is misspelt in the real answers too.
  [`GET ${path}/queryGuides/:role/:id/:shop`]: (call: Call) => {
    const { state, ...answer } = splitAnswer(call, ownCrowd(call, 1, call.params.shop));
    return { ...answer, spilt_status: state };
  },
  [`POST ${path}/resplit/:role`]: ({ body, db }: Call) => {
    const contest = contestOf(body?.activity_id);
    // Comes before any change, so the targets are fixed once the contest has begun.
    if (hasBegun(contest)) refuse(422, 'PK赛已开始，不能再拆分指标');
    const goals = goalsOf(db, contest);
    // The crowds that may get a target from this request; an id outside them is refused.
    const lowerCrowds = crowdsBelow(db, Number(body.crowd_id));
    for (const { id, target_num } of body.mobile_crowd_dtos ?? []) {
      if (!lowerCrowds.some((crowd) => crowd.id === id)) refuse(422, '名单已变化，请刷新后再拆分');
      // Keeps the split state, so a shop that has already split its own target stays split when
      // its legion changes the number. An empty, zero or non-numeric target becomes null, which
      // means that no target is set.
      goals[id] = { split: goals[id]?.split ?? 0, target: Number(target_num) || null };
    }
    // From now on splitAnswer shows the stored targets instead of the even proposal. The crowd
    // must already have a goal here.
    goals[Number(body.crowd_id)]!.split = 1;
    return { success: true };
  },
  [`GET ${path}/remindSplit/:id/:crowd`]: ({ params, db }: Call) => {
    const goal = goalsOf(db, contestOf(params.id))[Number(params.crowd)];
    if (goal?.target == null) refuse(422, '该门店还没有指标');
    // 0 is not split, 2 is not split but reminded.
    if (goal.split === 0) goal.split = 2;
    // A crowd that is already split or reminded is left as it is, and the answer is still a
    // success.
    return { success: true };
  },
  [`POST ${path}/splitInfo/:role/:id`]: ({ params, db }: Call) => {
    const contest = contestOf(params.id);
    const goals = goalsOf(db, contest);
    // A tree of two levels, the legions and their shops. A legion without a goal has an undefined
    // target, while targetRows gives null for such a shop.
    return {
      id: contest.id,
      name: contest.name,
      rule: { rule_target: { target_name: contest.target_name } },
      crowd_dtos: crowdsOf(db)
        .filter(({ level }) => level === 0)
        .map(({ id, name }) => ({
          id,
          name,
          target_num: goals[id]?.target,
          split_status: goals[id]?.split,
          crowds: targetRows(db, contest, id),
        })),
    };
  },
};
