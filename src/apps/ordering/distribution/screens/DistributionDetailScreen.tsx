/*
 * Loads one purchase order by its id and draws it as a scrolling page above a fixed bar of
 * operation buttons. The store from `useLoaded` is the single source: `LoadedView` hands the
 * loaded order down, and the parts below take it as a prop and request nothing here themselves.
 * The viewing side travels along as `view` and decides both the request parameters and what is
 * shown, so a retailer gets a state label but neither partner terms nor amounts in the event log.
 * Pulling down or coming back to the scene refreshes the same store, which redraws the page and
 * the buttons together.
 */
import { StyleSheet, View } from 'react-native';
import { BusinessTag } from '#apps/ordering/BusinessTag.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import type { OrderLine, PurchaseOrder } from '#features/purchase_orders/records.ts';
import { distribution } from '#features/purchase_orders/requests.ts';
import { PurchaseOrderHelpers } from '#features/purchase_orders/rules.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useSceneReturn } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { copyText } from '#shell/services/copy_text.ts';
import { Notification } from '#shell/services/notification.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { PartnerTerms } from '../partner/PartnerTerms';
import { type OrderView, useOrderSide } from '../store/order_side';
import { retailerState, stateColor } from '../store/order_texts';
import { orderTip } from '../store/order_tips';
import { AmountText } from './AmountText';
import { DistributionOperations } from './DistributionOperations';
import { DistributionStateTag } from './DistributionStateTag';
import { EventLog } from './EventLog';
import { PurchaseOrderProductRow } from './PurchaseOrderProductRow';

/**
 * All three come from one object but are compared with different fields: `CASH` and `GIFT` with an
 * order's `type`, `REPAYING` with its `state`.
 */
const { CASH, GIFT, RECYCLING: REPAYING } = PurchaseOrderConstants;

interface DetailProps {
  id: Id;
  /**
   * Takes precedence over the code of the viewer's side, which is used only when this one is left
   * out. The order list passes the code of the order's retailer here.
   */
  orgCode?: string;
  /** Who looks at the order. */
  scene: OrderView;
}

/** One order with its state, products, history and operations. */
function DistributionDetailScreen({ id, orgCode, scene: view }: DetailProps) {
  // The prop `scene` goes by the name `view` inside the component, because `scene` would shadow
  // the imported function that builds the scene at the end.
  const side = useOrderSide(view);
  // The side is spread first, so that `id` and the chosen `orgCode` overwrite entries with the
  // same keys. With the spread last, the side's own `orgCode` would replace the one passed in by
  // the list.
  const store = useLoaded(distribution, { ...side, id, orgCode: orgCode ?? side.orgCode });
  // The order may have changed while another scene was open, and the buttons in the foot depend on
  // its current data.
  useSceneReturn(store.refresh);
  return (
    <View style={styles.fullScreen}>
      <LoadedView store={store}>
        {(item: PurchaseOrder) => (
          <>
            <ScrollView refreshControl={pullToRefresh(store)} contentContainerStyle={local.content}>
              <Head item={item} view={view} />
              {showsProgress(item) && <Progress item={item} />}
              <View style={local.block}>
                {item.details.map((product, index) => (
                  <ProductLine key={index} product={product} orderState={item.state} />
                ))}
              </View>
              <Information item={item} view={view} />
            </ScrollView>
            <View style={local.foot}>
              <DistributionOperations item={item} scene={view} page="detail" />
            </View>
          </>
        )}
      </LoadedView>
    </View>
  );
}

interface PartProps {
  item: PurchaseOrder;
  view: OrderView;
}

function Head({ item, view }: PartProps) {
  // The tip is optional, and its line is left out without one. A tip that has no color of its own
  // takes the color of the order's state.
  const tip = orderTip(item, view);
  // For views other than the retailer's this is `false`, which React draws as nothing, so the row
  // then holds the state tag alone.
  const state = view === 'retailer' && retailerState(item);
  return (
    <View style={[local.block, local.head]}>
      <View style={styles.layoutRowSpaceBetweenCenter}>
        {state && <Text style={[local.state, { color: state.color }]}>{state.label}</Text>}
        {/* Tells the retailer who pays, and the distributor the order's state. */}
        <DistributionStateTag scene={view} item={item} fontSize={20} />
      </View>
      {tip && <Text style={[local.tip, { color: tip.color ?? stateColor(item) }]}>{tip.text}</Text>}
    </View>
  );
}

/** Gifts and cash orders show no progress: gifts are free, and cash is collected outside the platform. */
const showsProgress = ({ state, type }: PurchaseOrder) =>
  state === REPAYING && type !== GIFT && type !== CASH;

/** The repaid part of an order as a bar, with the amount that is still open. */
function Progress({ item }: { item: PurchaseOrder }) {
  // The label prints the percentage as it comes, while the width of the bar is capped at 100, so
  // that it can't run past its track: a progress of 104 reads 104% over a full bar. The amount
  // beside it is the order's total less what has been charged, so 500 with 120 charged leaves 380.
  // `Number` turns the total into a number before the subtraction.
  const progress = PurchaseOrderHelpers.DistributionChargedProgress(item);
  return (
    <View style={[local.block, local.head]}>
      <View style={styles.layoutRowSpaceBetweenCenter}>
        <Text style={local.label}>{`回款进度 ${progress}%`}</Text>
        <AmountText price={Number(item.amount) - item.charged_retailer_amount} />
      </View>
      <View>
        <View style={[local.bar, local.track]} />
        <View style={[local.bar, { width: `${Math.min(progress, 100)}%` }]} />
      </View>
    </View>
  );
}

interface ProductLineProps {
  product: OrderLine;
  /**
   * The state of the whole order, not of this line. It decides whether refund quantities can be
   * opened.
   */
  orderState: string;
}

function ProductLine({ product, orderState }: ProductLineProps) {
  const { product_name, refunding_qty, refunded_qty } = product;
  // The arrow needs an order in repayment and at least one quantity above zero, so 0 refunding and
  // 2 refunded show it, while 0 and undefined don't. The `!!` matters: without it the result could
  // be the number 0, which `&&` would pass on to be drawn outside a `Text`, and React Native
  // throws on that.
  const hasRefunds = orderState === REPAYING && !!(refunding_qty || refunded_qty);
  // The alert lists both quantities even if only one led to the arrow. A missing one reads 0, so 3
  // refunding and no refunded value give 3 and 0.
  const showRefunds = () =>
    Notification.alert({
      title: product_name,
      message: `退货中：${refunding_qty ?? 0}\n已退货：${refunded_qty ?? 0}`,
    });
  return (
    <View style={local.product}>
      <PurchaseOrderProductRow product={product} orderState={orderState} />
      {hasRefunds && (
        <Touchable accessibilityLabel="退货数量" hitSlop={12} onPress={showRefunds}>
          <Glyph name="chevron-right" size={20} color={Theme.GRAY_5} />
        </Touchable>
      )}
    </View>
  );
}

/**
 * The code is cut to one line but can be selected, and the copy button hands over the whole
 * `item.code`, including any part that didn't fit. Two parts depend on the viewer: the partner
 * terms are left out for a retailer, and the event log is told to leave out its amounts.
 */
function Information({ item, view }: PartProps) {
  return (
    <View style={[local.block, local.information]}>
      <View style={local.line}>
        <Text style={local.label}>编号</Text>
        <Text selectable numberOfLines={1} style={local.code}>
          {item.code}
        </Text>
        <Button
          plain
          type="primary"
          size="tiny"
          text="复制"
          style={local.copy}
          onPress={() => copyText(item.code)}
        />
      </View>
      <View style={local.line}>
        <Text style={[local.label, styles.fill]}>总金额</Text>
        <BusinessTag buzType={item.buz_type} />
        <AmountText price={item.amount} color={Theme.TEXT_COLOR} />
      </View>
      {view !== 'retailer' && <PartnerTerms order={item} />}
      <EventLog events={item.visible_events} withAmounts={view !== 'retailer'} />
    </View>
  );
}

/** The screen or link that opens the scene sets its `title`. */
export const distributionDetailScene = scene({
  key: 'distributionDetail',
  screen: DistributionDetailScreen,
  navBarStyle: styles.newNavBarStyle,
});

/**
 * `block` gives the white sections their side padding, and `head` and `information` add the
 * vertical one. The products' block has none, because each `product` row brings its own. In the
 * progress bar, `track` is taken out of the layout, so the filled bar alone gives the pair its
 * height of 6 and is drawn on top of the faint track. `foot` adds the bottom safe area, because it
 * stands below the scroll view at the edge of the screen.
 */
const local = StyleSheet.create({
  content: { paddingBottom: Theme.PADDING_MD },
  block: {
    marginBottom: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_LG,
    backgroundColor: Theme.WHITE,
  },
  head: { paddingVertical: Theme.PADDING_MD, gap: Theme.PADDING_SM },
  state: { fontSize: 20, lineHeight: 28, fontWeight: '600' },
  tip: { fontSize: 12, lineHeight: 18 },
  label: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  track: { position: 'absolute', left: 0, right: 0, opacity: 0.2 },
  bar: { height: 6, borderRadius: 2, backgroundColor: Theme.CORVAN_DEPUTY_COLOR },
  product: {
    ...styles.layoutRowStartCenter,
    paddingVertical: Theme.PADDING_MD,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  information: { paddingVertical: Theme.PADDING_MD, gap: Theme.PADDING_MD },
  line: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM },
  code: { flex: 1, fontSize: 14, lineHeight: 20, textAlign: 'right', color: Theme.TEXT_COLOR },
  copy: { paddingHorizontal: Theme.PADDING_SM },
  foot: { ...styles.safeAreaInsetBottom, backgroundColor: Theme.WHITE },
});
