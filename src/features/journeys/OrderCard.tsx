/*
 * Draws one order as a card: the shop, the number and quantity, the total and time, then a row for
 * each item. It takes plain values instead of a record, so a caller maps its own kind of order
 * onto these props, as `JourneyOrders` does.
 */
import { StyleSheet, View } from 'react-native';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatGiven } from '#shell/common/money.ts';
import { Theme } from '#shell/common/theme.ts';
import { journeyStyles } from './journey_pieces';

type Figure = number | string;

interface OrderCardProps {
  shop?: string;
  /**
   * An empty number counts as missing too and shows as "-".
   */
  orderNo?: string;
  /**
   * Only null and undefined become "-": a quantity of 0 still reads "共0件商品".
   */
  quantity?: Figure;
  /** In yuan, as it is read. */
  total?: Figure;
  /**
   * Without a time its label is left out as well.
   */
  time?: string | null;
  /**
   * The rows are keyed by their index, since an item has no id here and a name may occur twice.
   */
  items?: { name?: string; quantity?: Figure; price?: Figure }[];
}

/** What was bought with one order. */
export const OrderCard = ({ shop, orderNo, quantity, total, time, items }: OrderCardProps) => (
  <View style={local.card}>
    <View style={local.shop}>
      <Glyph name="store" size={20} color={Theme.DEPUTY_COLOR} />
      <Text style={journeyStyles.text}>{shop}</Text>
    </View>
    <View style={local.pair}>
      <Text style={journeyStyles.text}>订单号: {orderNo || '-'}</Text>
      <Text style={journeyStyles.text}>共{quantity ?? '-'}件商品</Text>
    </View>
    <View style={local.pair}>
      <Text style={journeyStyles.text}>合计: ￥{total ?? '-'}元</Text>
      {!!time && <Text style={journeyStyles.text}>购买时间: {Formatter.formatMinute(time)}</Text>}
    </View>
    {items?.map((item, index) => (
      <View key={index} style={journeyStyles.pair}>
        <Text numberOfLines={2} style={[journeyStyles.caption, journeyStyles.values]}>
          {item.name}
        </Text>
        <Text style={journeyStyles.caption}>x{item.quantity ?? '-'}</Text>
        <Text style={[journeyStyles.caption, local.price]}>{formatGiven(item.price, '￥')}</Text>
      </View>
    ))}
  </View>
);

/**
 * The item rows use `journeyStyles.pair`, not this `pair`: that one does not wrap, so a long name
 * is cut after two lines and the price stays beside it.
 */
const local = StyleSheet.create({
  card: {
    marginTop: 8,
    marginHorizontal: 8,
    padding: 12,
    borderRadius: 5,
    backgroundColor: Theme.WHITE,
  },
  shop: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: 4 },
  pair: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  price: { minWidth: 60, textAlign: 'right' },
});
