import { contestPath } from '#shell/common/pk_config.ts';
import type { Id } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { sendMerged } from '#store/merged.ts';
import { saves } from '#store/saves.ts';

type Figure = number | string | null;

export interface Contest {
  activity_id: Id;
  activity_name: string;
  settling_time?: string;
  /** With its unit: "销售额(元)". */
  current_target_name?: string;
  current_target_num?: Figure;
  current_truth_value?: Figure;
  /** Against the target for this day; below 0 the user lags. */
  behind_current_goals?: Figure;
}

/** How a legion, a shop or a guide stands. */
export interface RankingRow {
  crowd_id: Id;
  crowd_name: string;
  parent_name?: string;
  rank: Figure;
  target_num?: Figure;
  current_schedule_target?: Figure;
  target_truth_value?: Figure;
  goal_achievement?: Figure;
  current_bias?: Figure;
  report_target_list?: { report_target_name?: string; report_target_num?: Figure }[];
}

export interface Ranking extends Partial<Omit<Contest, 'activity_id'>> {
  rule_target?: { target_name?: string };
  is_show_detail?: boolean;
  ranking_crowd_dto?: RankingRow[];
  last_order_time?: string;
  /** The user's own place. */
  rank?: Figure;
  current_schedule?: Figure;
  end_days?: Figure;
}

/** Whom the target of a contest is split over. */
export interface SplitCrowd {
  id: Id;
  name: string;
  target_num?: Figure;
  /** 0 hasn't split its own target, 1 has, 2 was reminded. */
  split_status?: number;
  crowds?: SplitCrowd[];
}

export interface TargetSplit {
  activity_name: string;
  /** 1 once it is split. */
  split_status: number;
  crowd_id: Id;
  crowd_name: string;
  target_name?: string;
  target_num: Figure;
  crowds: SplitCrowd[];
}

interface SplitProgress {
  id: Id;
  name: string;
  rule?: { rule_target?: { target_name?: string } };
  crowd_dtos: SplitCrowd[];
}

const queryContests = endpoint<
  { role: Id; isSettlement: number; shopId?: Id },
  { settlement?: Contest[] | null; last_order_time?: string }
>(contestPath, 'POST /queryOperate/{role}/{isSettlement}', {
  query: ({ shopId }) => ({ shopId: shopId ?? '' }),
  body: ['isSettlement'],
  needs: [],
});

interface RankingQuery {
  role: Id;
  activity_id: Id;
  /** 0 ranks the legions, 1 the shops, 2 the guides. */
  status: number;
  shop_id?: Id;
}
const queryRanking = endpoint<RankingQuery, Ranking>(contestPath, 'POST /pkMobileRanking/{role}', {
  body: ['activity_id', 'status', 'shop_id'],
  needs: [],
});
const queryMembers = endpoint<{ id: Id; crowdId: Id; status: number }, RankingRow[]>(
  contestPath,
  'GET /findSubordinate/{id}/{crowdId}/{status}',
  { needs: 'list' },
);
const exportPicture = endpoint<{ status: number; role: Id; id: Id }, { thumb_image: string }>(
  contestPath,
  'GET /exportImage/{status}/{role}/{id}',
  { needs: ['thumb_image'] },
);

interface SplitQuery {
  role: Id;
  id: Id;
  shopId: Id;
}
const needs = ['crowds', 'crowd_id', 'target_num'];
const queryShops = endpoint<SplitQuery, TargetSplit>(contestPath, 'GET /queryShop/{id}', { needs });
const queryGuides = endpoint<SplitQuery, TargetSplit & { spilt_status: number }>(
  contestPath,
  'GET /queryGuides/{role}/{id}/{shopId}',
  { needs },
);
async function getSplit(asked: SplitQuery): Promise<TargetSplit> {
  if (asked.role === 0) return queryShops(asked);
  const answer = await queryGuides(asked);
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
/** What is split, and how. */
export const partsOf = ({ target_num, crowds }: Pick<TargetSplit, 'target_num' | 'crowds'>) => ({
  target_num,
  crowds: crowds.map(({ id, target_num }) => ({ id, target_num })),
});
interface SplitChange extends NewSplit {
  before: ReturnType<typeof partsOf>;
  shopId: Id;
}
const sendSplit = ({ before, shopId, ...split }: SplitChange) =>
  sendMerged({
    before,
    mine: partsOf({ ...before, crowds: split.mobile_crowd_dtos }),
    read: async () => partsOf(await getSplit({ role: split.role, id: split.activity_id, shopId })),
    send: () => postSplit(split),
    isWhole: true,
  });
const sendReminder = endpoint<{ id: Id; crowdId: Id }>(
  contestPath,
  'GET /remindSplit/{id}/{crowdId}',
);
const queryProgress = endpoint<{ role: Id; id: Id }, SplitProgress>(
  contestPath,
  'POST /splitInfo/{role}/{id}',
  { needs: ['crowd_dtos'] },
);

export const contests = loadsRecord('Contests', queryContests);
export const ranking = loadsRecord('Ranking', queryRanking);
/** A ranking that tells the contest's name. */
export const contestName = loadsRecord('ContestName', queryRanking);
export const members = loadsRecord('Members', queryMembers);
export const rankingPicture = loadsRecord('RankingPicture', exportPicture);
export const targetSplit = loadsRecord('TargetSplit', getSplit);
export const splitProgress = loadsRecord('SplitProgress', queryProgress);

export const saveSplit = saves('saveSplit', sendSplit, {
  running: '加载中...',
  renews: [targetSplit],
});
export const remindSplit = saves('remindSplit', sendReminder, {
  running: '加载中...',
  renews: [targetSplit, splitProgress],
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
