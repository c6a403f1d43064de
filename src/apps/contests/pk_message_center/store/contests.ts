import { Role } from '#features/contests/contest_role.ts';
import { contestPath } from '#shell/common/pk_config.ts';
import {
  type Answer,
  asReceived,
  blankIfMissing,
  figure,
  flag,
  type Id,
  id,
  isSameId,
  record,
  required,
  rows,
  type Shape,
  text,
  withDefault,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import type { SagaSteps } from '#store/listener.ts';
import { loadsRecord, reloadIfLoaded } from '#store/loads.ts';
import { saves } from '#store/saves.ts';
import { on } from '#store/slices.ts';

// Most figures are read as texts, because the screens show them as received.
const contestAnswer = record({
  activity_id: id,
  activity_name: text,
  settling_time: text,
  /** With its unit: "销售额(元)". */
  current_target_name: text,
  current_target_num: text,
  current_truth_value: text,
  /** The difference from today's target. Below 0, the user is behind. */
  behind_current_goals: withDefault(figure, 0),
});
export type Contest = Answer<typeof contestAnswer>;

/** The result of a legion (a group of shops), a shop or a guide. */
const rankingRow = record({
  crowd_id: id,
  crowd_name: text,
  parent_name: text,
  rank: text,
  target_num: text,
  current_schedule_target: text,
  target_truth_value: text,
  goal_achievement: text,
  current_bias: text,
  report_target_list: rows(record({ report_target_name: text, report_target_num: text })),
});
export type RankingRow = Answer<typeof rankingRow>;

export const rankingAnswer = record({
  activity_name: text,
  /** The metric of the contest. */
  rule_target: blankIfMissing(record({ target_name: text })),
  is_show_detail: flag,
  ranking_crowd_dto: rows(rankingRow),
  last_order_time: text,
  /** The user's own rank. */
  rank: withDefault(text, '0'),
  /** The metric of the user's own target. */
  current_target_name: text,
  current_target_num: text,
  current_truth_value: withDefault(text, '0'),
  current_schedule: withDefault(text, '0'),
  behind_current_goals: withDefault(figure, 0),
  end_days: text,
});
export type Ranking = Answer<typeof rankingAnswer>;

/** A legion, shop or guide that gets a part of the target. */
export interface SplitCrowd {
  id?: Id;
  name: string;
  target_num?: number | string | null;
  /** 0: has not split its target yet, 1: has split it, 2: has been reminded to. */
  split_status?: number;
  crowds?: SplitCrowd[];
}

const splitFields = {
  activity_name: text,
  crowd_id: required(id),
  crowd_name: text,
  target_name: text,
  target_num: required(text),
  /** Kept as received, because they are sent back with the new targets. */
  crowds: required(rows(asReceived<SplitCrowd>())),
};
const splitOverShops = record({
  ...splitFields,
  /** 1 once the target is split. */
  split_status: figure,
});
export type TargetSplit = Answer<typeof splitOverShops>;
/** Here the back-end misspells `split_status`. */
const splitOverGuides = record({ ...splitFields, spilt_status: figure });

/** A legion with its shops, or a shop without `crowds`. */
const splitCrowd: Shape<SplitCrowd> = record({
  id,
  name: text,
  target_num: text,
  split_status: figure,
  // A function, because the shops of a legion are read by this same description.
  crowds: { read: (value) => rows(splitCrowd).read(value), whenMissing: () => undefined },
});
const splitProgressAnswer = record({
  id,
  name: text,
  rule: blankIfMissing(record({ rule_target: blankIfMissing(record({ target_name: text })) })),
  crowd_dtos: required(rows(splitCrowd)),
});
type SplitProgress = Answer<typeof splitProgressAnswer>;

// In the calls below, `id` and `activity_id` are the id of the contest. `status` is the level of a ranking: 0 for
// legions, 1 for shops, 2 for guides.

interface ContestsQuery {
  role: Id;
  /** 0 lists the running contests, 1 the settled ones. */
  isSettlement: number;
  shopId?: Id;
}
const queryContests = endpoint<ContestsQuery>(
  contestPath,
  'POST /queryOperate/{role}/{isSettlement}',
  { query: ({ shopId }) => ({ shopId: shopId ?? '' }), body: ['isSettlement'] },
).answers(record({ settlement: rows(contestAnswer), last_order_time: text }));

interface RankingQuery {
  role: Id;
  activity_id?: Id;
  status: number;
  shop_id?: Id;
}
const queryRanking = endpoint<RankingQuery>(contestPath, 'POST /pkMobileRanking/{role}', {
  body: ['activity_id', 'status', 'shop_id'],
}).answers(rankingAnswer);
/** The shops of a legion, or the guides of a shop. Here `status` is the level of that legion or shop. */
const queryMembers = endpoint<{ id?: Id; crowdId?: Id; status: number }>(
  contestPath,
  'GET /findSubordinate/{id}/{crowdId}/{status}',
).answers(rows(rankingRow));
const exportPicture = endpoint<{ status: number; role: Id; id?: Id }>(
  contestPath,
  'GET /exportImage/{status}/{role}/{id}',
).answers(record({ thumb_image: required(text) }));

interface SplitQuery {
  role: Id;
  id: Id;
  shopId?: Id;
}
const queryShops = endpoint<SplitQuery>(contestPath, 'GET /queryShop/{id}').answers(splitOverShops);
const queryGuides = endpoint<SplitQuery>(
  contestPath,
  'GET /queryGuides/{role}/{id}/{shopId?}',
).answers(splitOverGuides);
async function getSplit(query: SplitQuery): Promise<TargetSplit> {
  if (query.role === Role.districtManager) return queryShops(query);
  const answer = await queryGuides(query);
  return { ...answer, split_status: answer.spilt_status };
}

interface NewSplit {
  role: Id;
  activity_id: Id;
  mobile_crowd_dtos: SplitCrowd[];
  crowd_id: Id;
}
const postSplit = endpoint<NewSplit>(contestPath, 'POST /resplit/{role}', {
  body: ['activity_id', 'mobile_crowd_dtos', 'crowd_id'],
});
const sendReminder = endpoint<{ id?: Id; crowdId?: Id }>(
  contestPath,
  'GET /remindSplit/{id}/{crowdId}',
);
const queryProgress = endpoint<{ role: Id; id: Id }>(
  contestPath,
  'POST /splitInfo/{role}/{id}',
).answers(splitProgressAnswer);

export const contests = loadsRecord('Contests', queryContests, { keepOnLoad: true });
export const ranking = loadsRecord('Ranking', queryRanking, { keepOnLoad: true });
/** A ranking of which only the contest's name is used. */
export const contestName = loadsRecord('ContestName', queryRanking);
export const members = loadsRecord('Members', queryMembers);
export const rankingPicture = loadsRecord('RankingPicture', exportPicture);

export const saveSplit = saves('saveSplit', postSplit, { running: '加载中...' });
export const remindSplit = saves('remindSplit', sendReminder, {
  running: '加载中...',
  // After a lost answer the shop or legion may have been reminded.
  *onFailure(): SagaSteps {
    yield* reloadIfLoaded(targetSplit);
    yield* reloadIfLoaded(splitProgress);
  },
});
const { remindSplitDone } = remindSplit.actions;

/** Marks a shop or legion as reminded. */
const withReminded = (crowds: SplitCrowd[], crowdId?: Id): SplitCrowd[] =>
  crowds.map((crowd) => {
    if (isSameId(crowd.id, crowdId)) return { ...crowd, split_status: 2 };
    return crowd.crowds ? { ...crowd, crowds: withReminded(crowd.crowds, crowdId) } : crowd;
  });

// A reminder reaches both slices below, but only one of them is loaded. The other has no list.
export const targetSplit = loadsRecord('TargetSplit', getSplit, {
  handlers: [
    on(remindSplitDone, ({ result }: { result: TargetSplit }, { request }) => ({
      result: { ...result, crowds: withReminded(result.crowds ?? [], request.crowdId) },
    })),
  ],
});
export const splitProgress = loadsRecord('SplitProgress', queryProgress, {
  handlers: [
    on(remindSplitDone, ({ result }: { result: SplitProgress }, { request }) => ({
      result: { ...result, crowd_dtos: withReminded(result.crowd_dtos ?? [], request.crowdId) },
    })),
  ],
});

export const contestsPart: StorePart = {
  parts: [
    contests,
    ranking,
    contestName,
    members,
    rankingPicture,
    targetSplit,
    splitProgress,
    saveSplit,
    remindSplit,
  ],
};
