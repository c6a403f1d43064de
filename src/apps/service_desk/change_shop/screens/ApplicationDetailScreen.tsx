/*
 * Shows one change-of-shop application: its state and history, the goods with their prices, the
 * totals and the member. The screen loads the application by its id and spreads the result into
 * one component per card, so the cards hold no data of their own. While the application is
 * pending, a bar below the scrolled content offers to reject it on another screen or to approve it
 * here. An application whose change of shop has failed gets a button for customer service instead.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Steps } from '#components/layout/Steps.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { LegacyPopup, type LegacyPopupRef } from '#components/popups/LegacyPopup.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { type ApplicationDetail, type ApplicationItem, application } from '../store/applications';
import { contactService, useApproval } from './decisions';
import { applicationStyles, Fact, ItemPicture, PhoneFact, ShopsLine, StateLine } from './parts';
import { rejectionScene } from './RejectReasonScreen';

/**
 * Titles for the events in the log of an application. An event without an entry gives a step with
 * no title, but its description and time are still drawn.
 */
const eventLabels: Record<string, string> = {
  create: '申请换店取货',
  audit: '等待商家确认',
  execute: '换店处理中',
  approve: '商家已确认',
  finish: '换店完成',
  cancel: '换店已取消',
  reject: '申请未通过',
};

/**
 * The content is a function because the cards need a loaded result. The decision bar stands
 * outside the `ScrollView`, so it stays in view while the cards scroll.
 */
function ApplicationDetailScreen({ id }: { id: Id }) {
  const detail = useLoaded(application, { id });
  return (
    <View style={styles.navBodyStyle}>
      <LoadedView store={detail}>
        {(result) => (
          <>
            <ScrollView
              refreshControl={pullToRefresh(detail)}
              contentContainerStyle={local.sections}
            >
              <History {...result} />
              <Items {...result} />
              <Totals {...result} />
              <Member {...result} />
            </ScrollView>
            {result.state === 'pending' && <Decision {...result} />}
          </>
        )}
      </LoadedView>
    </View>
  );
}

function History(detail: ApplicationDetail) {
  const { state, need_audit, order_change_shop_operate_logs: logs } = detail;
  // Only the first entry is shown. The value is false for a canceled or rejected application and
  // undefined if there is no entry, and both draw nothing below.
  const auditReason = state !== 'canceled' && state !== 'rejected' && need_audit?.[0];
  return (
    <View style={applicationStyles.card}>
      <View style={styles.layoutRowSpaceBetweenCenter}>
        <StateLine state={state} />
        {state === 'failed' && (
          <Button size="small" text="联系客服" onPress={() => contactService(detail)} />
        )}
      </View>
      {auditReason && <Text style={applicationStyles.caption}>{auditReason.description}</Text>}
      {!!logs.length && (
        // The current step lies after the last one, so that all steps are drawn as done.
        <Steps direction="vertical" current={logs.length} style={local.steps}>
          {logs.map(({ event, description, created_at }, index) => (
            <Steps.Step key={index} title={eventLabels[event]}>
              {!!description && <Text style={applicationStyles.caption}>{description}</Text>}
              <Text style={applicationStyles.caption}>{Formatter.formatMinute(created_at)}</Text>
            </Steps.Step>
          ))}
        </Steps>
      )}
    </View>
  );
}

/**
 * The explanations of the three item prices open in a popup through its ref. The ref is null until
 * the popup is mounted, hence the optional calls.
 */
function Items(detail: ApplicationDetail) {
  const popup = useRef<LegacyPopupRef>(null);
  return (
    <View style={applicationStyles.card}>
      <View style={styles.layoutRowStartCenter}>
        <View style={styles.fill}>
          <ShopsLine {...detail} />
        </View>
        <Touchable accessibilityLabel="价格说明" hitSlop={12} onPress={() => popup.current?.show()}>
          <Glyph name="help-circle-outline" size={20} color={Theme.CAPTION_TEXT_COLOR} />
        </Touchable>
      </View>
      {detail.order_change_shop_order_items.map((item, index) => (
        <Item key={index} {...item} />
      ))}
      <LegacyPopup ref={popup} popupStyle={local.popup}>
        {explanations.map((text) => (
          <View key={text} style={local.explanation}>
            <View style={local.dot} />
            <Text style={[applicationStyles.text, styles.fill]}>{text}</Text>
          </View>
        ))}
        <Button size="small" type="primary" text="我知道了" onPress={() => popup.current?.hide()} />
      </LegacyPopup>
    </View>
  );
}

/**
 * Each text also serves as the key of its row, so no two may be equal. The quoted names match the
 * labels in `Item` and must change together with them.
 */
const explanations = [
  '“购买价格”为订单下单时的商品价格',
  '“原下单门店零售价”发起换店申请时， 原下单门店的零售价',
  '“现取货门店零售价”发起换店申请时，现取货门店的零售价',
];

interface AmountProps {
  label: string;
  yuan?: number;
  /**
   * Left out, it becomes the yuan sign. `ItemPrice` passes an empty string for a price that is 0
   * or unknown.
   */
  sign?: '¥' | '';
}

/**
 * One row with a label and an amount in yuan, without thousands separators. Both the item prices
 * and the totals are drawn with it, so a change here affects both cards.
 */
const Amount = ({ label, yuan, sign = '¥' }: AmountProps) => (
  <View style={styles.layoutRowSpaceBetweenCenter}>
    <Text style={applicationStyles.fact}>{label}</Text>
    <Text style={[styles.number, applicationStyles.text]}>
      {formatYuan(yuan, { sign, commas: false })}
    </Text>
  </View>
);

/** The price of an item. A price of 0 has no currency sign. */
const ItemPrice = ({ label, yuan }: Omit<AmountProps, 'sign'>) => (
  <Amount label={label} yuan={yuan} sign={yuan ? '¥' : ''} />
);

/**
 * The three prices let staff compare what the member paid with the retail prices of the two shops.
 * An unknown quantity shows as "-", while a quantity of 0 shows as 0, because `??` replaces only
 * null and undefined.
 */
const Item = (item: ApplicationItem) => (
  <View style={local.item}>
    <ItemPicture {...item} />
    <View style={styles.fill}>
      <View style={local.name}>
        <Text numberOfLines={1} style={[applicationStyles.text, styles.fill]}>
          {item.product_name}
        </Text>
        <Text style={applicationStyles.caption}>共{item.qty ?? '-'}件</Text>
      </View>
      <ItemPrice label="购买价格" yuan={item.order_price} />
      <ItemPrice label="原下单门店零售价" yuan={item.source_shop_price} />
      <ItemPrice label="现取货门店零售价" yuan={item.target_shop_price} />
    </View>
  </View>
);

/**
 * These amounts go straight to `Amount`, so a total of 0 keeps its currency sign, unlike the price
 * of an item.
 */
const Totals = (detail: ApplicationDetail) => (
  <View style={applicationStyles.card}>
    <Amount label="商品总额" yuan={detail.total_source_shop_price} />
    <Amount label="实付款" yuan={detail.total_price} />
    <Amount label="本店商品总额" yuan={detail.total_target_shop_price} />
  </View>
);

const Member = ({ member_name, member_phone, created_at }: ApplicationDetail) => (
  <View style={applicationStyles.card}>
    <Fact label="会员姓名" value={member_name} />
    <PhoneFact phone={member_phone} />
    <Fact label="申请时间" value={Formatter.formatDateTime(created_at)} />
  </View>
);

/**
 * Mounted only while the application is pending, so the bar disappears once the loaded state
 * changes. Rejecting passes on just the id, while approving needs the whole application.
 */
function Decision(detail: ApplicationDetail) {
  const router = useRouter();
  // A hook, so it has to be called here while rendering and not inside `onPress`. It returns the
  // function that the button calls.
  const approve = useApproval();
  return (
    <ActionBar border>
      <Button text="驳回" onPress={() => router.open(rejectionScene, { id: detail.id })} />
      <Button type="primary" text="同意" onPress={() => approve(detail)} />
    </ActionBar>
  );
}

/**
 * The card in the list opens this scene with the id alone, and the screen loads the details
 * itself.
 */
export const applicationScene = scene({
  key: 'changeShopDetail',
  title: '订单换店申请详情',
  screen: ApplicationDetailScreen,
});

/**
 * The dot is a circle because its radius of 3 is half its size of 6. Its top margin moves it down
 * towards the middle of the first line of text.
 */
const local = StyleSheet.create({
  sections: { gap: Theme.PADDING_SM, paddingVertical: Theme.PADDING_SM },
  steps: { paddingHorizontal: 0 },
  item: { flexDirection: 'row', gap: Theme.PADDING_SM, paddingTop: Theme.PADDING_SM },
  name: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM },
  explanation: { flexDirection: 'row', gap: Theme.PADDING_SM },
  dot: { width: 6, height: 6, marginTop: 7, borderRadius: 3, backgroundColor: Theme.TEXT_COLOR },
  popup: { width: 300, padding: Theme.PADDING_LG, gap: Theme.PADDING_MD },
});
