/*
 * Loads the full record of one member by id and shows it in two panels: the membership itself, and
 * the benefits with what they saved. The entries from `benefitsOf` drive the second panel, and
 * pressing one opens its list with the loaded member as a param. The button at the bottom hands
 * the same record to the refund form, so the scenes opened from here start from what was loaded,
 * and none of them opens while there is no record.
 */
import { View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { type Scene, scene } from '#shell/router/router.ts';
import { figure, type Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { couponListScene } from '../benefits/CouponListScreen';
import { distributionDetailScene } from '../benefits/DistributionDetailScreen';
import { plusBeanListScene } from '../benefits/PlusBeanListScreen';
import { plusOrderListScene } from '../benefits/PlusOrderListScreen';
import { referrerInfoScene } from '../benefits/ReferrerInfoScreen';
import { voucherListScene } from '../benefits/VoucherListScreen';
import { type BenefitListProps, type PlusMemberInfo, PlusScopeTypes } from '../records';
import { plusMember } from '../store/plus_member';
import { plusRefundScene } from './PlusRefundFormScreen';
import {
  Benefit,
  BenefitFigure,
  daysOf,
  Line,
  nameOfReferrer,
  numberAndName,
  Panel,
  plainYuan,
  yuan,
} from './parts';

/**
 * The caller passes just the id, because a row of the search list lacks the benefit figures; they
 * come with the record loaded here.
 */
interface PlusBenefitSummaryScreenProps {
  params: { id: Id };
}

/** Sums up the benefits of a PLUS member, and leads to the cancellation. */
export function PlusBenefitSummaryScreen({ params }: PlusBenefitSummaryScreenProps) {
  const router = useRouter();
  const scopeType = PlusScopeTypes.MEMBER_INFO;
  const store = useLoaded(plusMember, { memberId: params.id, scopeType });
  // Without a result the view is marked as empty, the button is disabled and its handler does
  // nothing, so the refund form is never opened without a member.
  const member = store.result;
  return (
    <View style={styles.fullScreen}>
      <LoadedView store={store} isEmpty={!member}>
        {member && (
          <ScrollView refreshControl={pullToRefresh(store)}>
            <Summary member={member} />
          </ScrollView>
        )}
      </LoadedView>
      <ActionBar border>
        <Button
          color={Theme.DEPUTY_COLOR}
          text="退订会员权益"
          disabled={!member}
          onPress={() => member && router.open(plusRefundScene, { params: { plusMember: member } })}
        />
      </ActionBar>
    </View>
  );
}

/**
 * Rendered once there is a member, so it needs no guard of its own. The days enjoyed run from
 * `start_date` to the moment of rendering, not to `end_date`.
 */
function Summary({ member }: { member: PlusMemberInfo }) {
  const router = useRouter();
  const { phone, start_date, end_date } = member;
  return (
    <>
      <Panel title="会员信息">
        <Line label="会员号：" value={numberAndName(member)} />
        <Line label="会员手机号：" value={phone || '暂无手机号'} />
        <Line
          label="有效期："
          value={`${Formatter.formatDay(start_date)}至${Formatter.formatDay(end_date)}`}
        />
        <Line label="已享受权益天数：" value={daysOf(start_date, new Date())} />
        <Line label="推荐开通人：" value={nameOfReferrer(member.referee)} />
        <Line label="开通金额：" value={plainYuan(member.pay_total)} />
      </Panel>
      <Panel title="已经累计为该会员节省: " flush mark={yuan(totalSaved(member))}>
        {benefitsOf(member).map(({ title, total, values, listScene }) => (
          <Benefit
            key={title}
            title={title}
            total={total}
            onPress={() => router.open(listScene, { params: { member } })}
          >
            {values.map(([label, value]) => (
              <BenefitFigure key={label} label={label} value={value} />
            ))}
          </Benefit>
        ))}
      </Panel>
    </>
  );
}

/** Adds up what PLUS saved the member, without the special prices. Undefined if the record has none of the sums. */
function totalSaved(member: PlusMemberInfo): number | undefined {
  const { plus_bean_sum, plus_coupon_sum, referee_sum, group_sum } = member;
  // The value of special-price goods is left out here, though `benefitsOf` shows it as the total
  // of its own entry; the mark in the panel's title can therefore be less than the entries' totals
  // together.
  const sums = [plus_bean_sum, plus_coupon_sum, referee_sum, group_sum]
    // The record is kept as received, and the back-end may send a sum as a text.
    .map(figure.read)
    .filter((sum) => sum !== undefined);
  // `reduce` without a start value throws on an empty array, so the length is checked first. With
  // sums of 12.5 and 3 and the other two missing, the result is 15.5. Sums that are all zero give
  // 0, which keeps "saved nothing" apart from "not known".
  return sums.length > 0 ? sums.reduce((total, sum) => total + sum) : undefined;
}

/**
 * The title and the labels serve as React keys: titles must differ within the list, and labels
 * within one entry. An entry may go without `total`, as the vouchers do.
 */
interface BenefitEntry {
  title: string;
  values: [label: string, value: string][];
  total?: string;
  /**
   * Typed by the shared props, so that one `onPress` can open whichever list belongs to the entry.
   */
  listScene: Scene<BenefitListProps>;
}

/**
 * Builds the entries in the order in which they are shown. Coupons and vouchers read the same two
 * count objects, one by `coupons_count`, the other by `ticket_count`. A missing count is shown as
 * 0, such as "0张". Used beans lose their sign: a `plus_bean_used_sum` of -30 reads "30豆".
 */
function benefitsOf(member: PlusMemberInfo): BenefitEntry[] {
  const { plus_coupon_used_amount: used, plus_coupon_unused_count: unused, buy_info } = member;
  return [
    {
      title: '优惠券',
      values: [
        ['已使用', `${used?.coupons_count ?? 0}张`],
        ['未使用', `${unused?.coupons_count ?? 0}张`],
      ],
      total: yuan(member.plus_coupon_sum),
      listScene: couponListScene,
    },
    {
      title: '兑换券',
      values: [
        ['已使用', `${used?.ticket_count ?? 0}张`],
        ['未使用', `${unused?.ticket_count ?? 0}张`],
      ],
      listScene: voucherListScene,
    },
    {
      title: 'PLUS豆',
      values: [
        ['已使用', `${Math.abs(member.plus_bean_used_sum ?? 0)}豆`],
        ['未使用', `${member.plus_bean_unused_sum ?? 0}豆`],
      ],
      total: yuan(member.plus_bean_sum),
      listScene: plusBeanListScene,
    },
    {
      title: '推荐人返现',
      values: [['已推荐人数', `${member.referee_amount ?? 0}人`]],
      total: yuan(member.referee_sum),
      listScene: referrerInfoScene,
    },
    {
      title: '拼团分销金额',
      values: [
        ['未提现金额', `${Formatter.formatCurrency(member.plus_group_unused_sum)}元`],
        ['累计提现金额', `${Formatter.formatCurrency(member.group_sum)}元`],
      ],
      listScene: distributionDetailScene,
    },
    {
      title: 'PLUS专享特价商品',
      values: [['商品数量', `${buy_info?.buy_amount ?? 0}件`]],
      total: yuan(buy_info?.cheap_price_sum),
      listScene: plusOrderListScene,
    },
  ];
}

export const plusBenefitSummaryScene = scene({
  key: 'plusMember',
  title: '退PLUS权益',
  screen: PlusBenefitSummaryScreen,
});
