/*
 * Shows the coupons or the vouchers of a member behind two tabs, used and unused. The tab counts
 * come from the member's record that opened the screen, while the rows are loaded through
 * `couponInfo`. Choosing a tab sets `couponState`, which is part of the query given to
 * `useLoaded`, and so brings the other rows. The voucher screen reuses the component with another
 * `couponType`.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PillTabs } from '#components/bars/PillTabs.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import type { BenefitListProps, PlusMemberInfo, UnsubscribeRecord } from '../records';
import { yuan } from '../screens/parts';
import { BenefitCard, type BenefitCardProps } from './BenefitCard';
import { benefitQuery, isCancelled } from './benefit_query';
import { COUPON, type CouponQuery, type CouponRecord, UNUSED, USED } from './benefit_records';
import { couponInfo } from './benefits';

interface CouponOrVoucherListProps extends BenefitListProps {
  couponType: CouponQuery['couponType'];
}

/** Reads from the member's record how many coupons or vouchers are used, and how many are unused. */
function countsOf(member: PlusMemberInfo | UnsubscribeRecord, isCoupon: boolean) {
  // The guard comes first because the two kinds of records keep their counts in different fields.
  // A cancelled membership with `coupon_info` of `{ used: 1, unused: 4 }` gives `[1, 4]`, so the
  // tabs read 已使用（1） and 已收回（4）.
  if (isCancelled(member)) {
    const { used, unused } = isCoupon ? member.coupon_info : member.ticket_info;
    return [used, unused];
  }
  // Despite its name, `plus_coupon_used_amount` holds numbers of coupons, not money.
  const field = isCoupon ? 'coupons_count' : 'ticket_count';
  // If one of these objects is missing, its count is undefined here and becomes 0 in the tab
  // label.
  return [member.plus_coupon_used_amount?.[field], member.plus_coupon_unused_count?.[field]];
}

/** Lists the coupons or the vouchers that came with PLUS. */
export function CouponOrVoucherList({ params, couponType }: CouponOrVoucherListProps) {
  const [couponState, setCouponState] = useState<CouponQuery['couponState']>(USED);
  const isCoupon = couponType === COUPON;
  const [used, unused] = countsOf(params.member, isCoupon);
  // What a cancelled membership had left was taken back, so the second tab changes its name. The
  // query behind it still asks for `UNUSED`.
  const unusedLabel = isCancelled(params.member) ? '已收回' : '未使用';
  return (
    <View style={styles.navBodyStyle}>
      <PillTabs
        tabs={[`已使用（${used ?? 0}）`, `${unusedLabel}（${unused ?? 0}）`]}
        selected={couponState === USED ? 0 : 1}
        onSelect={(index) => setCouponState(index === 0 ? USED : UNUSED)}
        fontSize={16}
      />
      <SimplePagedList
        store={useLoaded(couponInfo, { ...benefitQuery(params), couponType, couponState })}
        itemView={drawCoupon}
        empty={`没有找到符合条件的${isCoupon ? '优惠券' : '兑换券'}`}
      />
    </View>
  );
}

function drawCoupon({ item }: { item: CouponRecord }) {
  const { coupon_name, money, coupon_code, send_time, use_time, order_no, order_state } = item;
  // Most vouchers are for a product and have no amount.
  const hasAmount = item.coupon_type === '优惠券' || !!money;
  const facts: BenefitCardProps['facts'] = [
    ['券号:', coupon_code],
    ['发放时间:', Formatter.formatDateTime(send_time)],
  ];
  // A record in the state `init` has neither a time of use nor an order, so its card ends with the
  // time of issue.
  if (item.state === 'used') {
    facts.push(
      ['使用时间:', Formatter.formatDateTime(use_time)],
      ['订单号:', `${order_no} (${order_state})`],
    );
  }
  // For a voucher without an amount `worth` is false, and the card leaves it out. A coupon with
  // `money` of 10 shows ￥10.00.
  return (
    <BenefitCard icon="ticket" title={coupon_name} worth={hasAmount && yuan(money)} facts={facts} />
  );
}

const CouponListScreen = (props: BenefitListProps) => (
  <CouponOrVoucherList {...props} couponType={COUPON} />
);

export const couponListScene = scene({
  key: 'couponList',
  title: '优惠券',
  screen: CouponListScreen,
});
