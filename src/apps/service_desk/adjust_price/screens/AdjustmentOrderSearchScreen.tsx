/*
 * Searches for a member's orders and shows them as cards from which the price can be changed. The
 * searched phone number is the screen's own state, and both the orders and the shop's limits are
 * requested once it is set. Typing a different number empties it again, which takes the cards off
 * the screen. A card reads the limits from the store by itself and hands its whole order to the
 * adjustment form.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { KeywordBar } from '#components/search/KeywordBar.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatYuan, yuanToFen } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import { formatPrice } from '../pricing';
import { adjustmentLimits, isAdjustable, type MemberOrder, memberOrders } from '../store/orders';
import { adjustmentScene } from './AdjustmentPriceFormScreen';

/** Finds the orders of a member by the phone number. */
export function AdjustmentOrderSearchScreen() {
  // The number that was searched, not the text in the field. It is empty before the first search
  // and as soon as the text differs from it.
  const [phone, setPhone] = useState('');
  // An empty number gives `false` in place of the parameters, so that no orders are requested
  // without one.
  const orders = useLoaded(memberOrders, !!phone && { phone });
  // The limits tell how many decimals the amounts have. The orders show without waiting for them.
  const limits = useLoaded(adjustmentLimits, !!phone && {});
  const search = (typed: string) => {
    if (!typed) return void Notification.alert('请先输入手机号');
    // Setting the same number again changes no state and so would load nothing, hence the explicit
    // reload. A different number changes the parameters of `useLoaded` instead.
    if (typed === phone) orders.reload();
    setPhone(typed);
  };
  // Without a searched number there is just the prompt to enter one. The message that the member
  // has no orders belongs to a search whose result is empty. Pulling down refreshes the limits
  // along with the orders.
  return (
    <View style={styles.navBodyStyle}>
      <KeywordBar
        placeholder="请输入手机号进行查询"
        keyboardType="numeric"
        button="查询"
        onSearch={search}
        // Another number clears the orders of the previous customer.
        onType={(text) => text !== phone && setPhone('')}
      />
      <Text style={local.tip}>注意：您可以通过输入手机号方式查询订单信息</Text>
      {phone ? (
        <LoadedView store={orders} isEmpty={!orders.result.length} empty="该会员当前没有可改价订单">
          {(rows) => (
            <ScrollView
              refreshControl={pullToRefresh(orders, limits)}
              contentContainerStyle={local.list}
            >
              {rows.map((order) => (
                <OrderCard key={order.order_no} order={order} />
              ))}
            </ScrollView>
          )}
        </LoadedView>
      ) : (
        <LoadEmptyView message="输入手机号进行查询" style={styles.fill} />
      )}
    </View>
  );
}

function OrderCard({ order }: { order: MemberOrder }) {
  const router = useRouter();
  // The screen above requests the limits, and the card reads the same slice. With a
  // `minimum_account_unit` of 1, 1250 fen show as ¥12.5, otherwise as ¥12.50.
  const { result: limits } = useSlice(adjustmentLimits);
  // The member, the shop and a product may be missing and then leave their text blank, but
  // `order_items` must be an array. The row with the amount and the button needs an order number
  // as well as an adjustable order, since the form receives this very order.
  return (
    <View style={local.card}>
      <View style={local.row}>
        <Glyph name="clipboard-text-outline" size={18} color={Theme.PRIMARY_COLOR} />
        <Text style={local.title}>订单信息:</Text>
      </View>
      <Text style={local.fact}>订单编号: {order.order_no}</Text>
      <Text style={local.fact}>购买时间: {Formatter.formatDateTime(order.created_at)}</Text>
      <Text style={local.fact}>
        会员名称: <Text style={local.member}>{order.member?.name}</Text>
      </Text>
      <Text style={local.fact}>下单门店: {order.shop?.name}</Text>
      {order.order_items.map(({ product, num, price }, index) => (
        <View key={index} style={[local.row, local.item]}>
          <View style={styles.fill}>
            <Text numberOfLines={2} style={local.fact}>
              商品号 {product?.sku}
            </Text>
            <Text numberOfLines={2} style={local.name}>
              {product?.name}
            </Text>
          </View>
          <View style={local.figures}>
            <Text style={local.fact}>x{num ?? '-'}</Text>
            <Text style={[styles.number, local.price]}>{formatYuan(price, { commas: false })}</Text>
          </View>
        </View>
      ))}
      {!!order.order_no && isAdjustable(order) && (
        <View style={[local.row, local.item]}>
          <Text style={local.fact}>需支付：</Text>
          <Text style={[styles.number, styles.fill, local.due]}>
            {formatPrice(yuanToFen(order.pay_total), limits)}
          </Text>
          <Button
            size="small"
            type="primary"
            text="去改价"
            onPress={() => router.open(adjustmentScene, { order })}
          />
        </View>
      )}
    </View>
  );
}

/**
 * `item` holds just the divider and its spacing, and is combined with `row`, which lays out the
 * contents side by side. Products and the amount to pay share both, so a change here affects the
 * two alike.
 */
const local = StyleSheet.create({
  tip: {
    paddingHorizontal: Theme.PADDING_MD,
    paddingVertical: Theme.PADDING_SM,
    fontSize: 13,
    lineHeight: 20,
    color: Theme.PARAGRAPH_TEXT_COLOR,
    backgroundColor: Theme.WHITE,
  },
  list: { paddingVertical: Theme.PADDING_SM, gap: Theme.PADDING_SM },
  card: { padding: Theme.PADDING_MD, gap: Theme.PADDING_XS, backgroundColor: Theme.WHITE },
  row: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM },
  title: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: Theme.TEXT_COLOR },
  fact: { fontSize: 13, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  member: { color: Theme.PRICE_COLOR },
  item: {
    marginTop: Theme.PADDING_XS,
    paddingTop: Theme.PADDING_SM,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Theme.BORDER_COLOR,
  },
  name: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  figures: { alignItems: 'flex-end' },
  price: { fontSize: 14, color: Theme.PRICE_COLOR },
  due: { fontSize: 20, color: Theme.PRICE_COLOR },
});
