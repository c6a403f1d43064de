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
import { BenefitCard } from './BenefitCard';
import { COUPON, type CouponRecord, type CouponsOf, UNUSED, USED } from './benefit_records';
import { couponInfo } from './benefits';
import { benefitsOf, isCancelled } from './benefits_of';

interface CouponsScreenProps extends BenefitListProps {
  couponType: CouponsOf['couponType'];
}

/** How many coupons or vouchers are used and unused, as the member's record tells. */
function countsOf(member: PlusMemberInfo | UnsubscribeRecord, isCoupon: boolean) {
  if (isCancelled(member)) {
    const { used, unused } = isCoupon ? member.coupon_info : member.ticket_info;
    return [used, unused];
  }
  const name = isCoupon ? 'coupons_count' : 'ticket_count';
  return [member.plus_coupon_used_amount?.[name], member.plus_coupon_unused_count?.[name]];
}

/** Lists the coupons or the vouchers that came with PLUS. */
export function CouponsScreen({ params, couponType }: CouponsScreenProps) {
  const [couponState, setState] = useState<CouponsOf['couponState']>(USED);
  const isCoupon = couponType === COUPON;
  const [used, unused] = countsOf(params.member, isCoupon);
  const rest = isCancelled(params.member) ? '已收回' : '未使用';
  return (
    <View style={styles.navBodyStyle}>
      <PillTabs
        tabs={[`已使用（${used ?? 0}）`, `${rest}（${unused ?? 0}）`]}
        selected={couponState === USED ? 0 : 1}
        onSelect={(index) => setState(index === 0 ? USED : UNUSED)}
        fontSize={16}
      />
      <SimplePagedList
        store={useLoaded(couponInfo, { ...benefitsOf(params), couponType, couponState })}
        itemView={drawCoupon}
        empty={`没有找到符合条件的${isCoupon ? '优惠券' : '兑换券'}`}
      />
    </View>
  );
}

function drawCoupon({ item }: { item: CouponRecord }) {
  const { coupon_name, money, coupon_code, send_time, use_time, order_no, order_state } = item;
  // A voucher is for a product, so most have no amount.
  const hasAmount = item.coupon_type === '优惠券' || !!money;
  return (
    <BenefitCard
      icon="ticket"
      title={coupon_name}
      worth={hasAmount && yuan(money)}
      facts={[
        ['券号:', coupon_code],
        ['发放时间:', Formatter.formatDateTime(send_time)],
        ...(item.state === 'used'
          ? ([
              ['使用时间:', Formatter.formatDateTime(use_time)],
              ['订单号:', `${order_no} (${order_state})`],
            ] as [string, string][])
          : []),
      ]}
    />
  );
}

const CouponListScreen = (props: BenefitListProps) => (
  <CouponsScreen {...props} couponType={COUPON} />
);

export const couponListScene = scene({
  key: 'couponList',
  title: '优惠券',
  screen: CouponListScreen,
});
