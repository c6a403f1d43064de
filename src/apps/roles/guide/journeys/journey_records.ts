import type { EditableMember, FavoriteProduct } from '#features/member_profiles/member_records.ts';
import type { SharePayload } from '#shell/services/wechat_share.ts';
import {
  type Answer,
  asReceived,
  figure,
  figuresByName,
  type Id,
  id,
  optionalText,
  record,
  required,
  rows,
  type Shape,
  text,
  withDefault,
} from '#store/answer.ts';

// Amounts are in yuan; quantities count cans.

/** The names of the periods in calls about journeys. Other calls name the months differently. */
export const JourneyConstants = {
  DAY: 'today',
  YESTERDAY: 'yesterday',
  CURRENT_MONTH: 'current_month',
  LAST_MONTH: 'prev_month',
} as const;
export type JourneyPeriod = (typeof JourneyConstants)[keyof typeof JourneyConstants];

export const journeyPeriods: { period: JourneyPeriod; label: string }[] = [
  { period: JourneyConstants.DAY, label: '今日' },
  { period: JourneyConstants.YESTERDAY, label: '昨日' },
  { period: JourneyConstants.CURRENT_MONTH, label: '本月' },
  { period: JourneyConstants.LAST_MONTH, label: '上月' },
];

/** Names the guide in calls about journeys. */
export interface GuideQuery {
  orgCode: string;
  /** The guide's phone number. */
  guideId: string;
}

export interface JourneyQuery extends GuideQuery {
  /** The journey's `activity_code`. */
  journeyId: string;
}

/** The rewards of a guide in one period. */
const rewardSummary = record({
  period: text,
  reward_amount: figure,
  journey_member_count: figure,
  journey_reward_amount: figure,
  sales_reward_amount: figure,
});
export const rewardSummaries = rows(rewardSummary);
export type RewardSummary = Answer<typeof rewardSummary>;

export const journeySummary = record({
  label: text,
  activity_code: required(text),
  summaries: rewardSummaries,
});
export type JourneySummary = Answer<typeof journeySummary>;

const prizes = rows(record({ name: text, prize_name: text }));
export type JourneyPrize = Answer<typeof prizes>[0];

/** Reads a number, a list of numbers or null. A missing value becomes undefined. */
const rounds: Shape<number | number[] | null, undefined> = {
  read: (value) => (value === null ? null : (rows(figure).read(value) ?? figure.read(value))),
  whenMissing: () => undefined,
};
const guidePrize = record({
  /** The member's rounds in which the guide gets this reward: 0 for all rounds, null for none. */
  round: rounds,
  amount: figure,
  /** "amount1" belongs to the first listed round, "amount2" to the second, and so on. */
  amounts: figuresByName,
});
export type GuidePrize = Answer<typeof guidePrize>;

const station = record({
  label: text,
  /** The cans that a member has to buy in a round to reach the station. */
  qty: figure,
  guide_prize: guidePrize,
  member_prizes: prizes,
});
export type JourneyStation = Answer<typeof station>;

export const journeyPolicy = record({
  activity_code: required(text),
  share_params: asReceived<SharePayload>(),
  products: rows(record({ name: text })),
  /** The stations in order. The last one completes a round. */
  phases: rows(station),
  member_price: figure,
  guide_commission: figure,
});
export type JourneyPolicy = Answer<typeof journeyPolicy>;

/** One of today's purchases or returns. */
export const journeyEvent = record({
  order_time: text,
  /** The cans that count for the journey. Below 0 for a return. */
  valid_qty: withDefault(figure, 0),
  journey_rewards: rows(
    record({ round: withDefault(id, ''), position: withDefault(id, ''), amount: figure }),
  ),
  journey_reward_amount: figure,
  commission_reward_amount: withDefault(figure, 0),
  member_phone: text,
  order_items: rows(record({ qty: figure, name: text })),
  order_no: text,
  shop_name: text,
});
export type JourneyEvent = Answer<typeof journeyEvent>;

export type AwardType = 'all' | 'journey' | 'commission';

export const journeyReward = record({
  order_time: text,
  /** "journey" or "commission". */
  reward_type: text,
  reward_amount: withDefault(figure, 0),
  order_no: text,
  shop_name: text,
  member_phone: text,
  order_qty: withDefault(figure, 0),
  /** The cans that count for the journey. */
  valid_qty: withDefault(figure, 0),
});
export type JourneyReward = Answer<typeof journeyReward>;

export const journeyMemberSummary = record({
  total_members: figure,
  /** Members who are one can short of a station. */
  lack_one_phase_members: figure,
  /** Members who are one can short of a reward for the guide. */
  lack_one_reward_members: figure,
  latest_7_days_new_members: figure,
});
export type JourneyMemberSummary = Answer<typeof journeyMemberSummary>;

/** The progress of a member on one journey. */
const memberJourney = record({
  retailer_activity: record({ label: text }),
  /** The number of the round: a completed journey starts again. */
  round: withDefault(id, ''),
  /** Needed to open the journey. */
  activity_code: optionalText,
  first_buy_at: text,
  /** The quantity of this round. */
  total_qty: figure,
  next_station: record({
    position: withDefault(id, ''),
    lack_qty: figure,
    /** The guide's reward at that station. Null if there is none. */
    guide_prize: withDefault(figure, null),
    member_prizes: prizes,
  }),
  service_guide: record({ user_no: optionalText, name: text }),
});
export type MemberJourney = Answer<typeof memberJourney>;
export const memberJourneys = rows(memberJourney);

export const journeyMemberRow = record({
  /** The member's detail can only be opened with `tl_id` and `member_no`. */
  tl_id: id,
  member_no: optionalText,
  avatar: text,
  name: text,
  phone: text,
  member_mobile: text,
  sex: text,
  birthday: text,
  tags: rows(record({ label: text })),
  journeys: memberJourneys,
});
export type JourneyMemberRow = Answer<typeof journeyMemberRow>;

/** The parameters of screens about one member of a journey. */
export interface JourneyMemberParams {
  journeyId: string;
  /** The member's id on the whole platform. */
  tlId: Id;
  memberNo: string;
}

/** A member with all fields that the back-end sent, because saving sends all of them back. */
export interface JourneyMember extends EditableMember {
  member_no: string;
  phone?: string;
  member_mobile?: string;
  tags: { label?: string }[];
  journeys?: unknown;
  products: FavoriteProduct[];
  /** `memberCoupons` reads their fields. */
  coupons: object[];
}

export const journeyOrder = record({
  order_no: text,
  shop_name: text,
  order_qty: figure,
  total_amount: figure,
  sales_time: text,
  order_items: rows(record({ name: text, barcode: text, qty: figure, price: figure })),
});
export type JourneyOrder = Answer<typeof journeyOrder>;
