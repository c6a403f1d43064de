import {
  type Answer,
  figure,
  type Id,
  optionalText,
  record,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';

/** The fields of a member in a list. No list has all of the fields. */
export const memberListFields = {
  /** The member number, by which the profile is loaded. */
  member_no: optionalText,
  /** A content id or a full address. */
  avatar: text,
  name: text,
  member_name: text,
  /** The number of purchases that a new member still needs to count as a regular member. */
  maturity_remained_order_num: withDefault(figure, 0),
  baby_birthday: text,
  last_shopping_time: text,
  last_shopping_date: text,
  maturity_exp_date: text,
  phone: text,
  member_mobile: text,
  mobile: text,
  tags: rows(record({ label: text })),
};
export const memberListRow = record(memberListFields);
export type MemberListRow = Answer<typeof memberListRow>;

export interface MemberBrands {
  milk_powder: string[];
  diaper: string[];
}

interface BrandOption {
  label: string;
  value: string;
}

export interface BrandOptions {
  milk_powder: BrandOption[];
  diaper: BrandOption[];
}

const memberCoupon = record({
  name: text,
  desc: text,
  expiration_date: optionalText,
  end_time: optionalText,
});
export type MemberCoupon = Answer<typeof memberCoupon>;
export const memberCoupons = rows(memberCoupon);

const tagGroup = record({
  code: text,
  name: text,
  color: text,
  items: rows(record({ label: text })),
});
export type MemberTagGroup = Answer<typeof tagGroup>;
export const tagGroups = rows(tagGroup);

/** What the edit form needs of a member. */
export interface EditableMember {
  /** The member's id for saving. */
  tl_id: Id;
  name?: string;
  avatar?: string;
  /** The baby's birthday or due date: "2024-05-01", sometimes with a time. */
  birthday?: string;
  /** 1 for a boy, 2 for a girl, 3 before a birth; a number or a text. */
  sex?: string | number;
  brands: MemberBrands;
  remark?: string;
}

/** A member's profile, with all fields that the back-end sent, because saving sends all of them back. */
export interface MemberProfile extends EditableMember {
  member_no: string;
  /** The birthday that the profile shows, sometimes with a time. */
  baby_birthday?: string | null;
  phone?: string;
  /** Whether the member follows the retailer on WeChat. */
  subscribe?: boolean;
  /** "active" once the membership is upgraded. */
  state?: string;
  coupons_num?: number;
  score?: number;
  /** Yuan. */
  red_envelope?: number;
  /** Read with `memberCoupons`. */
  coupons?: unknown;
  /** Read with `tagGroups`. */
  group_tags?: unknown;
}

/** Which lists of a member's activity the retailer shows to guides. */
export interface MemberViewConfig {
  showMemberOrderDetail: boolean;
  showInsuranceOrders: boolean;
}

/** A guide's conversation with a member. */
export const communicationTask = record({
  member: record({ name: text }),
  created_at: text,
  remark: text,
});
type CommunicationTask = Answer<typeof communicationTask>;

/** Amounts are in yuan. */
export const memberOrder = record({
  shop_name: text,
  order_no: text,
  order_total: figure,
  sales_time: text,
  items: rows(record({ name: text, quantity: figure, price: figure })),
});
export type MemberOrder = Answer<typeof memberOrder>;

export const insuranceOrder = record({
  product: record({ name: text, program: text }),
  opposite_order_no: text,
  order_time: text,
  begin_date: text,
  end_date: text,
  /** Yuan. */
  amount: figure,
  /** "ordered", "payed" or "expired". */
  state: text,
});
export type InsuranceOrder = Answer<typeof insuranceOrder>;

/** A favourite product, kept as received, because the journey screens send it back when they save the member. */
export interface FavoriteProduct {
  name: string;
  /** Content id of the first picture. */
  image?: string;
  order_num?: number | null;
  total_quantity?: number | null;
  last_date?: string | null;
}

/** A member's activity. Lists that guides may not see are missing. Lists that failed to load are null. */
export interface MemberProfileDetail {
  orders?: MemberOrder[] | null;
  insuranceOrders?: InsuranceOrder[] | null;
  communicationTasks?: CommunicationTask[] | null;
  favoriteProducts?: FavoriteProduct[] | null;
}
