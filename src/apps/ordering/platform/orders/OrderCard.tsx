/*
 * Draws one order as a card: a head with the party and state, the goods with their totals, notices
 * for a distributor, and the buttons. OrderCard hands the same order object to each part and keeps
 * no state itself, so a payment goes up to its parent through onPay. Parts that differ between a
 * shop and a distributor read isCorvan from useLaunch themselves rather than get it as a prop.
 * OrderParty, OrderGoods and DistributorNotices are exported and need nothing but the order, so
 * they also work outside a card.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Tag } from '#components/layout/Tag.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Page } from '#shell/services/page.ts';
import { type EosOrder, OrderStates } from '../order_records';
import { shownStateOf } from '../order_rules';
import { Amount } from '../products/Amount';
import { creditGuideScene } from '../screens/CreditGuideScreen';
import type { orderDetailScene } from '../screens/OrderDetailScreen';
import { CreditGuideCodes } from '../store/credit_guides';
import { OrderItemRow } from './OrderItemRow';
import { OrderOperations } from './OrderOperations';

interface OrderCardProps {
  order: EosOrder;
  /**
   * Handed on unchanged to OrderOperations, which calls it with the order once the pay button is
   * pressed and its question, if it has one, is confirmed.
   */
  onPay: (order: EosOrder) => void;
}

/** An order in a list. A press opens its detail. */
export function OrderCard({ order, onPay }: OrderCardProps) {
  // The detail screen is named by a string and imported only as a type, so this module doesn't
  // load it at run time.
  const router = useRouter();
  // Only the head and the goods lie inside the Touchable. The notices and operations have buttons
  // of their own and stay outside it, so that pressing those doesn't open the detail too.
  return (
    <View style={local.card}>
      <Touchable
        onPress={() => router.open<typeof orderDetailScene>('orderDetail', { id: order.id })}
      >
        <CardHead order={order} />
        <OrderGoods order={order} />
      </Touchable>
      <DistributorNotices order={order} />
      <OrderOperations order={order} onPay={onPay} />
    </View>
  );
}

/**
 * The label follows the viewer, as shownStateOf gets isDistributor. It may find no state, and then
 * the label stays empty while the rest of the head is drawn.
 */
function CardHead({ order }: { order: EosOrder }) {
  const { isCorvan: isDistributor } = useLaunch();
  // The caption under the state needs a deferred order that is also paid. A FINISHED order with
  // is_defer_order shows 已展期 if defer_finished is set and 待展期 if not. Without is_defer_order it
  // shows neither.
  const { order_state, is_defer_order, defer_finished } = order;
  // An order in RECYCLING is paid with a loan, which the shop is paying back.
  const isPaid = order_state === OrderStates.FINISHED || order_state === OrderStates.RECYCLING;
  return (
    <View style={local.head}>
      <OrderParty order={order} />
      <View style={local.state}>
        <Text style={local.label}>{shownStateOf(order, isDistributor)?.label}</Text>
        {is_defer_order && isPaid && (
          <Text style={local.caption}>{defer_finished ? '已展期' : '待展期'}</Text>
        )}
      </View>
    </View>
  );
}

/** Names the other party of the order, and its date. */
export function OrderParty({ order }: { order: EosOrder }) {
  // A distributor sees the shop's retailer_name here, and a shop sees the distributor's
  // partner_name.
  const { isCorvan: isDistributor } = useLaunch();
  // noWrap must come after line in the style array, because the later style wins and line sets
  // flexWrap to wrap.
  return (
    <View style={local.party}>
      <View style={[local.line, local.noWrap]}>
        <SvgIcon.Store size={18} />
        <Text numberOfLines={2} style={local.name}>
          {isDistributor ? order.retailer_name : order.partner_name}
        </Text>
      </View>
      <View style={local.line}>
        <Text style={local.caption}>{order.order_time}</Text>
        {order.is_defer_order && (
          <Tag plain round size="small">
            月结订单
          </Tag>
        )}
      </View>
    </View>
  );
}

/** The lines of an order and their total. */
export function OrderGoods({ order }: { order: EosOrder }) {
  // In this state the distributor reviews the order. The shop pays after that.
  const isInReview = order.order_state === OrderStates.TO_BE_DELIVERED;
  // The index is the key only for an item whose id is null or undefined. Each item but the last
  // gets a border: of three items, those at index 0 and 1 have one and index 2 has none.
  return (
    <>
      {order.items.map((item, index) => (
        <OrderItemRow
          key={item.id ?? index}
          item={item}
          paymentType={order.payment_type}
          border={index < order.items.length - 1}
        />
      ))}
      <View style={local.amounts}>
        <Total label={isInReview ? '应支付' : '实付金额'} fen={order.real_amount} />
        {order.is_defer_order && <Total label="含贴息展期金额" fen={order.defer_amount} />}
      </View>
    </>
  );
}

/**
 * The value is in fen, a hundredth of a yuan, and may be undefined, which is left to Amount to
 * draw.
 */
const Total = ({ label, fen }: { label: string; fen?: number }) => (
  <Text style={local.amount}>
    {label}:
    <Amount fen={fen} color={Theme.TEXT_COLOR} />
  </Text>
);

/** Tells a distributor why an order was rejected or can't be delivered yet. */
export function DistributorNotices({ order }: { order: EosOrder }) {
  const router = useRouter();
  const { isCorvan: isDistributor } = useLaunch();
  // This return has to stay below both hooks, since React needs the same hooks to run on each
  // render.
  if (!isDistributor) return null;
  // Without a check_result neither balance notice appears. With one, each flag is tested on its
  // own, so both notices can show at once, and a flag that is absent counts as not enough.
  const { order_state, last_error, check_result: check } = order;
  return (
    <>
      {/* Distributors only see an order in this state after the platform has rejected it. */}
      {order_state === OrderStates.TO_BE_APPROVED && (
        <View style={[local.notice, local.rejected]}>
          <Text style={local.warning}>驳回原因：{last_error}</Text>
        </View>
      )}
      {check && !check.service_fee_enough && (
        <LowBalanceNotice
          text={check.service_fee_text}
          onTopUp={() => Page.jump('/rn.html?app=PartnerServiceFeeAccounts')}
        />
      )}
      {check && !check.deposit_enough && (
        <LowBalanceNotice
          text={check.deposit_text}
          onTopUp={() => router.open(creditGuideScene, { code: CreditGuideCodes.TOP_UP })}
        />
      )}
    </>
  );
}

/**
 * The two uses differ in where onTopUp leads: the service fee leaves for another page through
 * Page.jump, while the deposit opens a guide scene in this router.
 */
const LowBalanceNotice = ({ text, onTopUp }: { text?: string; onTopUp: () => void }) => (
  <View style={local.notice}>
    <Text style={local.warning}>{text}</Text>
    <Button round size="tiny" type="primary" text="前去充值" onPress={onTopUp} />
  </View>
);

/**
 * The components read these styles when they render, after the module has run to its end, so the
 * const can stand below them. In a notice, warning has flex 1 so that a long text wraps in the
 * room beside the button.
 */
const local = StyleSheet.create({
  card: { marginTop: Theme.PADDING_MD, backgroundColor: Theme.WHITE },
  head: {
    flexDirection: 'row',
    gap: Theme.PADDING_SM,
    padding: Theme.PADDING_MD,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  party: { flex: 1, gap: Theme.PADDING_XS },
  line: { ...styles.layoutRowStartCenter, flexWrap: 'wrap', gap: Theme.PADDING_XS },
  /** Keeps the icon beside a long name. */
  noWrap: { flexWrap: 'nowrap' },
  name: {
    flexShrink: 1,
    fontSize: Theme.BASE_FONT_SIZE,
    fontWeight: '600',
    color: Theme.TEXT_COLOR,
  },
  caption: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  state: { alignItems: 'flex-end', gap: Theme.PADDING_XS },
  label: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.IMPORTANT_COLOR },
  amounts: {
    alignItems: 'flex-end',
    gap: Theme.PADDING_XS,
    paddingHorizontal: Theme.PADDING_MD,
    paddingBottom: Theme.PADDING_SM,
    backgroundColor: Theme.WHITE,
  },
  amount: { fontSize: Theme.FONT_SIZE_SM, color: Theme.TEXT_COLOR },
  notice: {
    ...styles.layoutRowSpaceBetweenCenter,
    gap: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_MD,
    paddingVertical: Theme.PADDING_SM,
  },
  rejected: { backgroundColor: '#FFF4E5' },
  warning: { flex: 1, fontSize: Theme.FONT_SIZE_SM, color: Theme.WARNING_COLOR },
});
