import {
  type Answer,
  figure,
  flag,
  id,
  record,
  required,
  text,
  withDefault,
} from '#store/answer.ts';

// Amounts are in fen.

/** The results of one or more tasks. */
const shareFigures = {
  shared_staffs_num: figure,
  total_staffs_num: figure,
  /** Number of visitors. */
  shared_num: figure,
  /** Number of members among the visitors. */
  shared_members_num: figure,
  /** Number of members who bought something. */
  total_shopped_member_num: figure,
  total_ordered_amount: figure,
  /** The amount that visitors spent in a shop within three days. */
  three_days_total_shopped_amount: figure,
};
const shareFiguresRecord = record(shareFigures);
export type ShareFigures = Answer<typeof shareFiguresRecord>;

const statisticFigures = {
  ...shareFigures,
  task_count: figure,
  /** Number of tasks whose visitors can be counted. */
  track_task_count: figure,
  /** Number of visitors of these tasks. */
  track_task_members_num: figure,
};
export const shareStatistics = record({ ...statisticFigures, task_count: required(figure) });
/** Empty until the figures are loaded. */
export type ShareStatistics = Partial<Answer<typeof shareStatistics>>;

const shopOfRow = record({
  id,
  name: text,
  manager: record({ id, name: text, phone: text }),
});
export type ShopOfRow = Answer<typeof shopOfRow>;
const staffOfRow = record({ id, name: text, phone: text, shop: record({ id, name: text }) });
export type StaffOfRow = Answer<typeof staffOfRow>;

export const shopFigures = record({
  ...statisticFigures,
  shop: shopOfRow,
  /** Only in a ranking of the shops. */
  rank: figure,
});
export type ShopFigures = Answer<typeof shopFigures>;

export const staffFigures = record({ ...shareFigures, staff: staffOfRow });
export type StaffFigures = Answer<typeof staffFigures>;

export const taskFigures = record({
  ...shareFigures,
  task: record({ name: text }),
  /** Only in figures that are split by shop. */
  shop: shopOfRow,
});
export type TaskFigures = Answer<typeof taskFigures>;

/** The results of one staff member in one task. */
export const performRow = record({
  staff: staffOfRow,
  shared: flag,
  shared_num: figure,
  total_ordered_amount: figure,
  three_days_total_shopped_amount: figure,
});
export type PerformRow = Answer<typeof performRow>;

const rewards = {
  total_amount: figure,
  /** Paid by the platform. The rest is paid by the retailer. */
  platform_amount: figure,
  platform_withdrawn_amount: figure,
  retailer_amount: figure,
  retailer_withdrawn_amount: figure,
};
export const rewardFigures = record(rewards);
export type RewardFigures = Answer<typeof rewardFigures>;

export const shopReward = record({ ...rewards, shop: shopOfRow });
export type ShopReward = Answer<typeof shopReward>;

export const staffReward = record({
  ...rewards,
  staff: staffOfRow,
  completed_platform_task_count: figure,
});
export type StaffReward = Answer<typeof staffReward>;

const place = record({ index: required(figure) });
/** A shop's rank among all shops of the organisation. 1 is the best. */
export const shopRanking = record({
  current_month: place,
  /** The best shop of the month. `ratio` tells how well its staff carry out the tasks, from 0 to 1. */
  current_month_top: record({ index: figure, ratio: withDefault(figure, 0) }),
  /** The worst shop of the month. */
  current_month_bottom: place,
  last_month: place,
});
/** `notice` is a sentence about the rank, which the app adds to the answer. */
export type ShopRanking = Answer<typeof shopRanking> & { notice?: string };
