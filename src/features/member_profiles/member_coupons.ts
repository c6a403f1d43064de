import dayjs from 'dayjs';
import { readValue } from '#store/answer.ts';
import { type MemberCoupon, memberCoupons } from './member_records';

export const expiryOf = ({ expiration_date, end_time }: MemberCoupon) =>
  expiration_date || end_time;

/** A member's coupons, in the order in which they expire. */
export function couponsByExpiry(coupons: unknown): MemberCoupon[] {
  // To the minute, as it is shown: coupons that show the same time keep their order.
  const expiryMinute = (coupon: MemberCoupon) =>
    dayjs(expiryOf(coupon)).startOf('minute').valueOf();
  return readValue(memberCoupons, coupons).sort((a, b) => expiryMinute(a) - expiryMinute(b));
}
