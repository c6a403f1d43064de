/*
 * Shows one cancelled membership in full and lets the user replace the picture of its receipt. The
 * screen relies only on an id: `useLoaded` fetches the record through `unsubscribedMember`, and
 * the three panels read what they show from that one record. The benefit panel also hands the
 * record on to the list scenes that its rows open. A picture chosen in the sheet goes to
 * `updateImage`, which reloads the same store, so the panels need no state of their own to show
 * the new receipt.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import type { ActionSheetRef } from '#components/popups/ActionSheet.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatExactYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { type Scene, scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { couponListScene } from '../benefits/CouponListScreen';
import { distributionDetailScene } from '../benefits/DistributionDetailScreen';
import { plusBeanListScene } from '../benefits/PlusBeanListScreen';
import { plusOrderListScene } from '../benefits/PlusOrderListScreen';
import { referrerInfoScene } from '../benefits/ReferrerInfoScreen';
import { voucherListScene } from '../benefits/VoucherListScreen';
import { type BenefitListProps, PlusScopeTypes, type UnsubscribeRecord } from '../records';
import { dealReason } from '../refund_reasons';
import { unsubscribedMember } from '../store/plus_member';
import { updateImage } from '../store/refunds';
import {
  Benefit,
  BenefitFigure,
  daysOf,
  dealState,
  Line,
  nameOfReferrer,
  numberAndName,
  Panel,
  plainYuan,
  yuan,
} from './parts';
import { ReceiptPicture, ReceiptSourceSheet } from './ReceiptPicture';

interface RefundDetailScreenProps {
  /**
   * Only the id may be relied on, because the callers differ: the list passes its whole row, while
   * `recedePlusMember` has nothing but the id of the new cancellation. Other fields must come from
   * the loaded record.
   */
  params: { plusMember: Pick<UnsubscribeRecord, 'id'> };
}

/** Shows a cancelled membership: the member, the refund and the benefits. */
export function RefundDetailScreen({
  params: { plusMember: unsubscription },
}: RefundDetailScreenProps) {
  // When an upload fails, `updateImage` shows an alert and then calls `router.back`, so the user
  // leaves this screen after the message.
  const [saveImage] = useSaving(updateImage, { stay: true });
  // Stays null until there is a record, since the sheet is mounted only then. The button is
  // disabled under the same condition, so a press finds the sheet in place.
  const sourceSheet = useRef<ActionSheetRef>(null);
  const store = useLoaded(unsubscribedMember, {
    memberId: unsubscription.id,
    scopeType: PlusScopeTypes.MEMBER_UNSUBSCRIBE,
  });
  // Can be null, which is the store's empty value. The panels and the sheet read its fields
  // unguarded, so they must stay behind the `record &&` checks.
  const record = store.result;
  return (
    <View style={styles.fullScreen}>
      <LoadedView store={store} isEmpty={!record}>
        {record && (
          <ScrollView refreshControl={pullToRefresh(store)}>
            <MemberPanel record={record} />
            <RefundPanel record={record} />
            <BenefitPanel record={record} />
          </ScrollView>
        )}
      </LoadedView>
      <ActionBar border>
        <Button
          color={Theme.DEPUTY_COLOR}
          text="更新小票"
          disabled={!record}
          onPress={() => sourceSheet.current?.show()}
        />
      </ActionBar>
      {record && (
        <ReceiptSourceSheet
          ref={sourceSheet}
          onUpload={(image) => saveImage({ unsubscription: record.id, image })}
        />
      )}
    </View>
  );
}

interface PanelProps {
  record: UnsubscribeRecord;
}

function MemberPanel({ record }: PanelProps) {
  // The days of use run to `recede_time`, not to the end of the term, and `daysOf` drops a started
  // day. A term that begins on the 1st at midnight and is cancelled on the 11th at 15:00 gives
  // "10天", whatever its end date.
  const { recede_begin_date, recede_end_date, recede_time } = record;
  return (
    <Panel title="会员信息" mark={dealState(record.state)} markColor={Theme.IMPORTANT_COLOR}>
      <Line label="会员号：" value={numberAndName(record)} />
      <Line label="会员手机号：" value={record.phone || '暂无手机号'} />
      <Line
        label="有效期："
        value={`${Formatter.formatDay(recede_begin_date)}~${Formatter.formatDay(recede_end_date)}`}
      />
      <Line label="已享受权益天数：" value={daysOf(recede_begin_date, recede_time)} />
      <Line label="推荐开通人：" value={nameOfReferrer(record.referrer)} />
      <Line label="开通金额：" value={formatExactYuan(record.buy_total)} />
    </Panel>
  );
}

/**
 * `Line` renders a React element as it is and wraps other values in a text, so the receipt can be
 * passed as a picture or as the fallback "暂无". An empty refund amount shows as "-元".
 */
const RefundPanel = ({ record }: PanelProps) => (
  <Panel title="退订信息">
    <Line label="退订时间：" value={Formatter.formatDateTime(record.recede_time)} />
    <Line label="操作人：" value={record.op} />
    <Line label="退订金额：" value={`${record.recede_total || '-'}元`} />
    <Line
      label="小票："
      value={record.recede_image ? <ReceiptPicture image={record.recede_image} /> : '暂无'}
    />
    <Line label="退订原因：" value={dealReason(record.recede_type, record.recede_other_type)} />
    <Line label="退款说明：" value={record.desc} />
  </Panel>
);

function BenefitPanel({ record }: PanelProps) {
  const router = useRouter();
  // Calling `open` with a scene during rendering only builds the press handler; the navigation
  // happens when that handler runs. The type admits just scenes that take `BenefitListProps`,
  // since each of them receives the whole record as `member`.
  const open = (listScene: Scene<BenefitListProps>) => () =>
    router.open(listScene, { params: { member: record } });
  // `group_info` may be missing and is therefore read with `?.` below. The other two are read
  // directly, so the record has to contain them.
  const { referrer_info, group_info, buy_info } = record;
  const countedBenefits = setPlusDetails(record);
  return (
    <Panel title="已累计为该会员节省" flush mark={yuan(record.save_sum)}>
      {countedBenefits.map(({ title, total, columns, listScene }) => (
        <Benefit key={title} title={title} total={total} onPress={open(listScene)}>
          <View style={local.columns}>
            {columns.map(([label, value]) => (
              <View key={label} style={local.column}>
                <Text style={local.label}>{label}</Text>
                <Text style={local.value}>{value}</Text>
              </View>
            ))}
          </View>
        </Benefit>
      ))}
      <Benefit title="推荐人返现" total={yuan(referrer_info.sum)} onPress={open(referrerInfoScene)}>
        <BenefitFigure label="已推荐人数" value={`${referrer_info.amount}人`} />
      </Benefit>
      <Benefit
        title="拼团分销金额"
        total={yuan(group_info?.sum)}
        onPress={open(distributionDetailScene)}
      >
        <BenefitFigure label="已撤回金额" value={plainYuan(group_info?.amount)} />
      </Benefit>
      <Benefit
        title="PLUS专享特价商品"
        total={yuan(buy_info.sum)}
        onPress={open(plusOrderListScene)}
      >
        <BenefitFigure label="商品数量" value={`${buy_info.amount}件`} />
      </Benefit>
    </Panel>
  );
}

interface CountedBenefit {
  /**
   * Also the React key of the benefit, so two entries must not share a title.
   */
  title: string;
  /**
   * Left out for vouchers (兑换券), which show counts but no money. `Benefit` then renders no amount.
   */
  total?: string;
  columns: [label: string, value: string][];
  listScene: Scene<BenefitListProps>;
}

/** Returns the benefits that are counted as granted, used and taken back. Despite its name, it changes nothing. */
function setPlusDetails({
  coupon_info,
  ticket_info,
  bean_info,
}: UnsubscribeRecord): CountedBenefit[] {
  // Builds the three columns from one group of counts. With an amount of 10, 3 used and 7 unused,
  // the unit "张" gives "10张", "3张" and "7张". The numbers are shown as received; nothing here
  // checks that they add up.
  const countsOf = (info: typeof coupon_info, unit: string): CountedBenefit['columns'] => [
    ['总发放', `${info.amount}${unit}`],
    ['已使用', `${info.used}${unit}`],
    // What was unused has been taken back.
    ['已收回', `${info.unused}${unit}`],
  ];
  return [
    {
      title: '优惠券',
      total: yuan(coupon_info.sum),
      columns: countsOf(coupon_info, '张'),
      listScene: couponListScene,
    },
    { title: '兑换券', columns: countsOf(ticket_info, '张'), listScene: voucherListScene },
    {
      title: 'PLUS豆',
      total: yuan(bean_info.sum),
      columns: countsOf(bean_info, '豆'),
      listScene: plusBeanListScene,
    },
  ];
}

/**
 * The store file refunds.ts opens this scene by the string 'refundDetail' and imports only its
 * type, because importing the scene itself would make a cycle. A changed key has to be changed
 * there too.
 */
export const refundDetailScene = scene({
  key: 'refundDetail',
  title: '已退权益订单详情',
  screen: RefundDetailScreen,
});

/**
 * The right margin of 24 equals the chevron (20) plus the margin of the total (4) in `Benefit`, so
 * the columns end where the total ends.
 */
const local = StyleSheet.create({
  columns: { flexDirection: 'row', marginTop: Theme.PADDING_SM, marginRight: 24 },
  column: { flex: 1, alignItems: 'center', gap: 2 },
  label: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  value: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
});
