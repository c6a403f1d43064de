import type { Id } from '#store/answer.ts';

/** A member as lists show one. Which fields come depends on the list. */
export interface MemberListRow {
  member_no: string;
  name?: string;
  member_name?: string;
  /** A content id or a full address. */
  avatar?: string;
  phone?: string;
  member_mobile?: string;
  mobile?: string;
  baby_birthday?: string;
  last_shopping_time?: string;
  last_shopping_date?: string;
  /** Purchases that are missing until a new member counts as a regular one. */
  maturity_remained_order_num?: number;
  maturity_exp_date?: string;
  tags?: { label?: string }[];
}

export interface MemberBrands {
  milk_powder: string[];
  diaper: string[];
}

export const MOST_BRANDS = 3;
/** What keeps a member from being saved. */
export const memberFault = ({ brands }: Pick<EditableMember, 'brands'>) =>
  [brands.milk_powder, brands.diaper].some((chosen) => Number(chosen?.length) > MOST_BRANDS)
    ? `奶粉品牌、尿裤品牌最多只能各选择${MOST_BRANDS}项`
    : undefined;

export interface BrandOption {
  label: string;
  value: string;
}

export interface BrandOptions {
  milk_powder: BrandOption[];
  diaper: BrandOption[];
}

export interface MemberCoupon {
  name: string;
  desc?: string;
  expiration_date?: string;
  end_time?: string;
}

export interface MemberTagGroup {
  code: string;
  name: string;
  color?: string;
  items?: { label?: string }[];
}

/** What the edit form changes. */
export interface EditableMember {
  /** The member's id for saving. */
  tl_id: Id;
  name?: string;
  avatar?: string;
  /** Of the baby, or when it is due: "2024-05-01". */
  birthday?: string;
  /** 1 for a boy, 2 for a girl, 3 before a birth; a number or a text. */
  sex?: string | number;
  brands: MemberBrands;
  remark?: string;
}

/** What was saved of a member; his list also shows when the baby was born. */
export type SavedMember = EditableMember & { baby_birthday?: string };

export interface MemberProfile extends EditableMember {
  member_no: string;
  /** As it is shown; it may have a time. */
  baby_birthday?: string;
  phone?: string;
  /** Follows the retailer on WeChat. */
  subscribe?: boolean;
  /** "active" once the membership is upgraded. */
  state?: string;
  coupons_num?: number;
  score?: number;
  /** In yuan. */
  red_envelope?: number;
  coupons?: MemberCoupon[];
  group_tags?: MemberTagGroup[];
}

/** Which parts of a member's activity the retailer shows to guides. */
export interface MemberViewConfig {
  showMemberOrderDetail: boolean;
  showInsuranceOrders: boolean;
}

export interface CommunicationTask {
  member?: { name?: string };
  created_at: string;
  remark?: string;
}

/** Amounts are in yuan. */
export interface MemberOrder {
  shop_name: string;
  order_no: string;
  order_total: number;
  sales_time?: string;
  items?: { name: string; quantity: number; price: number }[];
}

export interface InsuranceOrder {
  product?: { name?: string; program?: string };
  opposite_order_no: string;
  order_time: string;
  begin_date: string;
  end_date: string;
  /** In yuan. */
  amount: number;
  state: 'ordered' | 'payed' | 'expired';
}

export interface FavoriteProduct {
  name: string;
  /** Content id of its first picture. */
  image?: string;
  order_num: number;
  total_quantity: number;
  last_date: string;
}

/**
 * What a member did. A list that the retailer doesn't show to guides is missing; one that didn't come is
 * null.
 */
export interface MemberProfileDetail {
  orders?: MemberOrder[] | null;
  insuranceOrders?: InsuranceOrder[] | null;
  communicationTasks?: CommunicationTask[] | null;
  favoriteProducts?: FavoriteProduct[] | null;
}
