import type { SharePayload } from '#shell/services/wechat_share.ts';
import type { Id } from '#store/answer.ts';
import type {
  EditableMember,
  FavoriteProduct,
  MemberCoupon,
} from '../member_profiles/member_records';

// Amounts are in yuan; quantities count cans.

/** Periods as the journeys' back-end names them; the guides' other figures have names of their own. */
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

/** Whose journeys. */
export interface JourneyOwner {
  orgCode: string;
  /** The guide's phone number. */
  guideId: string;
}

export interface OfJourney extends JourneyOwner {
  /** The journey's `activity_code`. */
  journeyId: string;
}

/** What a guide earned in one period. */
export interface RewardSummary {
  period: string;
  reward_amount?: number;
  journey_member_count?: number;
  journey_reward_amount?: number;
  sales_reward_amount?: number;
}

export interface JourneySummary {
  label: string;
  activity_code: string;
  summaries?: RewardSummary[];
}

export interface JourneyPrize {
  name?: string;
  prize_name?: string;
}

export interface GuidePrize {
  /** In which rounds of a member the guide gets it; 0 for all. */
  round?: number | number[] | null;
  amount?: number;
  /** By "amount1", "amount2", …: of the first listed round, of the second, … */
  amounts?: Record<string, number>;
}

export interface JourneyStation {
  label: string;
  /** Cans since the start of the round. */
  qty: number;
  guide_prize?: GuidePrize | null;
  member_prizes?: JourneyPrize[];
}

export interface JourneyPolicy {
  activity_code: string;
  share_params?: SharePayload | null;
  products?: { name: string }[];
  /** In order; with the last one a round is complete. */
  phases?: JourneyStation[];
  member_price?: number;
  guide_commission?: number;
}

/** A purchase of today, or a return. */
export interface JourneyEvent {
  order_time: string;
  /** Below 0 for a return. */
  valid_qty: number;
  journey_rewards?: { round: number; position: number; amount: number }[];
  journey_reward_amount?: number;
  commission_reward_amount?: number;
  member_phone: string;
  order_items?: { qty: number; name: string }[];
  order_no: string;
  shop_name: string;
}

export type AwardType = 'all' | 'journey' | 'commission';

export interface JourneyReward {
  order_time: string;
  reward_type: Exclude<AwardType, 'all'>;
  reward_amount?: number;
  order_no: string;
  shop_name: string;
  member_phone: string;
  order_qty?: number;
  valid_qty?: number;
}

export interface JourneyMemberSummary {
  total_members?: number;
  lack_one_phase_members?: number;
  lack_one_reward_members?: number;
  latest_7_days_new_members?: number;
}

/** How far a member has come on one journey. */
export interface MemberJourney {
  retailer_activity?: { label?: string };
  /** Whoever completes a journey starts it anew. */
  round: number;
  activity_code: string;
  first_buy_at: string;
  /** In this round. */
  total_qty: number;
  next_station?: {
    position: number;
    lack_qty: number;
    guide_prize?: number | null;
    member_prizes?: JourneyPrize[];
  };
  service_guide?: { user_no: string; name: string };
}

export interface JourneyMemberRow {
  id: Id;
  tl_id: Id;
  member_no: string;
  avatar?: string;
  name?: string;
  phone?: string;
  member_mobile?: string;
  sex?: string | number;
  birthday?: string;
  tags?: { label?: string }[];
  journeys?: MemberJourney[];
}

/** Which of a guide's journey members a screen is about. */
export interface JourneyMemberParams {
  journeyId: string;
  tlId: Id;
  memberNo: string;
}

export interface JourneyMember extends JourneyMemberRow, Omit<EditableMember, 'tl_id'> {
  products: FavoriteProduct[];
  coupons: MemberCoupon[];
}

export interface JourneyOrder {
  order_no: string;
  shop_name: string;
  order_qty: number;
  total_amount: number;
  sales_time?: string;
  order_items?: { name?: string; barcode?: string; qty: number; price: number }[];
}
