/*
 * Lists a member's coupons as cards. `MemberRecordList` does the work: it gets the scene's
 * parameters, a function that takes the coupons out of the member's record and orders them, and a
 * function that draws one of them.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { couponsByExpiry, expiryOf } from '#features/member_profiles/member_coupons.ts';
import type { MemberCoupon } from '#features/member_profiles/member_records.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import { journeyStyles } from './journey_pieces';
import { MemberRecordList, type MemberRecordsScreenProps } from './MemberRecordList';

/** The member's coupons, ordered by expiry. */
export const CommerceJourneyCouponList = ({ params }: MemberRecordsScreenProps) => (
  <MemberRecordList
    params={params}
    title="优惠券列表"
    rowsOf={({ coupons }) => couponsByExpiry(coupons)}
    empty="暂无优惠券信息"
    itemView={drawCoupon}
  />
);

/**
 * The date comes from `expiryOf` rather than from a field of the coupon, so the expiry rule stays
 * in the module that also does the ordering.
 */
const drawCoupon = ({ item }: { item: MemberCoupon }) => (
  <View style={local.card}>
    <Text style={local.name}>{item.name}</Text>
    <Text style={journeyStyles.text}>{item.desc}</Text>
    <Text style={[journeyStyles.caption, local.expiry]}>
      到期时间：{Formatter.formatMinute(expiryOf(item))}
    </Text>
  </View>
);

/**
 * The scene sets no title, as the screen hands its own to `MemberRecordList`.
 */
export const journeyCouponListScene = scene({
  key: 'commerceJourneyCouponList',
  screen: CommerceJourneyCouponList,
});

const local = StyleSheet.create({
  card: {
    marginTop: 8,
    marginHorizontal: 8,
    padding: 12,
    borderRadius: 5,
    backgroundColor: Theme.WHITE,
  },
  name: { fontSize: 14, lineHeight: 22, color: Theme.DEPUTY_COLOR },
  expiry: { textAlign: 'right' },
});
