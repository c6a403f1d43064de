import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import {
  type Answer,
  flag,
  type Id,
  id,
  isSameId,
  optionalText,
  record,
  required,
  text,
} from '#store/answer.ts';

/** The answer to a search by phone, for a customer or a referrer. */
export const memberByPhone = record({
  /**
   * "online": a member of the online mall; "offline": a customer of the shop only, who must be upgraded before PLUS can
   * be opened; "plus": has PLUS already; "none": nobody has this phone.
   */
  channel: required(text),
  /** The member's id across the platform. */
  tl_id: id,
  name: text,
  /** The baby's sex, as a value of `babySex`. */
  sex: text,
  /** The baby's birthday or due date. */
  birthday: text,
  phone: text,
  member_no: optionalText,
  // The fields below are empty unless the member has PLUS.
  config_name: text,
  begin_date: text,
  end_date: text,
  buy_shop: text,
  /** Name of the referrer. */
  referee: text,
});
export type MemberByPhone = Answer<typeof memberByPhone>;

/** The details that a guide can correct before a customer is upgraded. */
export type CustomerDetails = Pick<MemberByPhone, 'name' | 'sex' | 'birthday'>;

/** The sex of a baby that isn't born yet. */
export const UNBORN = '3';

export const babySex = [
  { label: '男宝宝', value: '1' },
  { label: '女宝宝', value: '2' },
  { label: '孕期中', value: UNBORN },
];

export const babySexLabel = (sex: string) => babySex.find(({ value }) => value === sex)?.label;

/** A guide who can be chosen as the referrer. */
export const plusLogoGuide = record({
  id,
  name: text,
  phone: text,
  /** Whether the guide has PLUS. */
  is_plus: flag,
  tl_id: id,
});
export type PlusLogoGuide = Answer<typeof plusLogoGuide>;
export type Referrer = PlusLogoGuide | MemberByPhone;
export type ReferrerType = 'guide' | 'member';

/** Compares two guides by `id`, or by `tl_id` if one of them was found by phone and has no `id`. */
export function isSameGuide(one?: Referrer | null, other?: Referrer | null): boolean {
  if (!one || !other) return false;
  if ('channel' in one || 'channel' in other) return isSameId(one.tl_id, other.tl_id);
  return isSameId(one.id, other.id);
}

export type MemberUpgradeData = CustomerDetails & Pick<MemberByPhone, 'phone' | 'member_no'>;

export interface OpenPlusRequest {
  tl_id?: Id;
  order_no: string;
  /** What the customer pays: nothing, whatever the price of the plan. */
  total: 0;
  /** `tl_id` of the referrer. */
  referee?: Id;
  shop?: Shop['id'];
  options: { config_id: Id; buy_plan_id: Id };
}
