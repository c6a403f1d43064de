/*
 * Draws one order as a card whose body opens the detail scene and whose operation buttons stand
 * below that body. The viewing side decides the wording: a retailer sees the partner's name, a
 * state and a repayment tag, the other views see the shop with its owner. The tab decides the
 * figures, with a single total for ongoing orders and columns of amounts for the others. The card
 * keeps no state and works everything out from the order it is given.
 */
import { StyleSheet, View } from 'react-native';
import { BusinessTag } from '#apps/ordering/BusinessTag.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Tag } from '#components/layout/Tag.tsx';
import { Text } from '#components/text/Text.tsx';
import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import type { PurchaseOrder } from '#features/purchase_orders/records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { OrderView } from '../store/order_side';
import { dayOf, detailTitle, footText, repaymentTag, retailerState } from '../store/order_texts';
import { AmountColumns } from './AmountColumns';
import { AmountText } from './AmountText';
import { distributionDetailScene } from './DistributionDetailScreen';
import { DistributionOperations } from './DistributionOperations';
import { DistributionStateTag } from './DistributionStateTag';

interface ListItemProps {
  item: PurchaseOrder;
  /** Who looks at the order. */
  scene: OrderView;
  /** Whether the tab holds ongoing orders. Nothing is repaid yet, so their cards only show the total. */
  isOngoing: boolean;
}

/** An order as a card of the list. */
export function DistributionListItem({ item, scene: view, isOngoing }: ListItemProps) {
  const router = useRouter();
  // Each of the three may be missing. For the retailer's title `real_partner` goes before
  // `tp_partner`, and for the other views a missing shop or owner name leaves its place blank.
  const { real_partner, tp_partner, retailer } = item;
  const isRetailer = view === 'retailer';
  const name = isRetailer
    ? (real_partner ?? tp_partner)?.real_name
    : `${retailer?.name ?? ''}（${retailer?.boss_name ?? ''}）`;
  // The retailer sees the state here, but not while the goods are on their way. The distributor sees it in the
  // `DistributionStateTag`.
  const state =
    isRetailer && item.state !== PurchaseOrderConstants.DELIVERING && retailerState(item);
  // Like `state`, this is `false` for the other views, so the row of tags then holds the business
  // tag alone.
  const repayment = isRetailer && repaymentTag(item);
  // Stands before the number of products. Without a day the space after it is dropped as well, so
  // the line starts directly with the count.
  const received = dayOf(item.confirm_receipt_at);
  // The detail scene has no title of its own, so it has to be passed here. The retailer's code
  // comes before the order's `org_code` and overrides the code of the viewer's side in the detail
  // request, so the order is looked up under its own shop. Passing the view on keeps the detail
  // screen on the same side as the list.
  const open = () =>
    router.open(distributionDetailScene, {
      id: item.id,
      orgCode: retailer?.code ?? item.org_code,
      title: detailTitle(item, view),
      scene: view,
    });
  // The operation buttons are a sibling of the pressable body and not inside it, so a press that
  // lands between two buttons doesn't open the order.
  return (
    <View style={local.card}>
      <Touchable onPress={open} style={local.body}>
        <Text style={local.name}>{name}</Text>
        <View style={local.line}>
          <View style={local.tags}>
            <BusinessTag buzType={item.buz_type} />
            {repayment && (
              <Tag color={repayment.background} textColor={repayment.color} style={local.tag}>
                {repayment.text}
              </Tag>
            )}
            {state && <Text style={[local.state, { color: state.color }]}>{state.label}</Text>}
          </View>
          {/* Tells the retailer who pays, and the distributor the order's state. */}
          <DistributionStateTag scene={view} item={item} fontSize={13} />
        </View>
        {!isOngoing && <Amounts {...item} />}
        <View style={local.line}>
          <Text style={local.small}>
            {received && `${received} `}采购共
            <Text style={local.count}>{item.details.length}</Text>
            种商品
          </Text>
          <Text style={local.small}>{`铺货量：${item.qty}`}</Text>
        </View>
        <View style={local.line}>
          <Text style={[local.small, styles.fill]}>{footText(item, view)}</Text>
          {isOngoing && (
            <View style={local.total}>
              <Text style={local.small}>总金额</Text>
              <AmountText price={item.amount} color={Theme.TEXT_COLOR} />
            </View>
          )}
        </View>
      </Touchable>
      <DistributionOperations item={item} scene={view} page="list" />
    </View>
  );
}

/**
 * Receives the fields of the order as props, because the card spreads the order instead of passing
 * it as one prop.
 */
function Amounts(order: PurchaseOrder) {
  const { amount, refunded_amount, charge_retailer_amount, charged_retailer_amount } = order;
  // Built in advance but added only for an amount above zero. An order with 0 refunded has three
  // columns, and one with 50 refunded has four, with the refund right after the total.
  const refunded = { label: '退货金额', amount: refunded_amount, color: Theme.DANGER_COLOR };
  return (
    <AmountColumns
      columns={[
        { label: '铺货金额', amount },
        ...(refunded_amount > 0 ? [refunded] : []),
        { label: '应还金额', amount: charge_retailer_amount },
        { label: '已还金额', amount: charged_retailer_amount },
      ]}
    />
  );
}

/**
 * `tags` may not shrink, so in a narrow row the line of the `DistributionStateTag` beside it gives
 * way, as its text is allowed to shrink.
 */
const local = StyleSheet.create({
  card: {
    marginHorizontal: Theme.PADDING_MD,
    marginTop: Theme.PADDING_MD,
    padding: Theme.PADDING_MD,
    gap: Theme.PADDING_SM,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  body: { gap: Theme.PADDING_SM },
  name: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: Theme.TEXT_COLOR },
  line: { ...styles.layoutRowSpaceBetweenCenter, gap: Theme.PADDING_SM },
  tags: { ...styles.layoutRowStartCenter, flexShrink: 0, gap: Theme.PADDING_XS },
  tag: { alignSelf: 'center' },
  state: { fontSize: 13, lineHeight: 18, fontWeight: '600' },
  small: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  count: { fontSize: 12, color: Theme.PRIMARY_COLOR },
  total: { ...styles.layoutRowEndCenter, gap: Theme.PADDING_XS },
});
