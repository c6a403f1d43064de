import dayjs from 'dayjs';
import type { MemberCoupon } from './member_records';

export const expiryOf = ({ expiration_date, end_time }: MemberCoupon) =>
  expiration_date || end_time;

/** The first to expire first. */
export function byExpiry(coupons: MemberCoupon[]): MemberCoupon[] {
  const minute = (coupon: MemberCoupon) => dayjs(expiryOf(coupon)).startOf('minute').valueOf();
  return coupons.filter(Boolean).sort((one, other) => minute(one) - minute(other));
}
