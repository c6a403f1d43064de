import { StyleSheet, View } from 'react-native';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatExactYuan } from '#shell/common/money.ts';
import { Theme } from '#shell/common/theme.ts';

interface OrderCardProps {
  shop?: string;
  orderNo?: string;
  quantity?: number;
  /** Yuan, formatted. */
  total: string;
  time?: string;
  items?: { name: string; quantity?: number; price?: number }[];
}

/** Shows an order: the shop, the total and the bought products. */
export const OrderCard = ({ shop, orderNo, quantity, total, time, items }: OrderCardProps) => (
  <View style={local.card}>
    <View style={local.shop}>
      <Glyph name="store" size={20} color={Theme.DEPUTY_COLOR} />
      <Text style={local.text}>{shop}</Text>
    </View>
    <View style={local.pair}>
      <Text style={local.text}>订单号: {orderNo || '-'}</Text>
      <Text style={local.text}>共{quantity ?? '-'}件商品</Text>
    </View>
    <View style={local.pair}>
      <Text style={local.text}>合计: ￥{total}元</Text>
      {!!time && <Text style={local.text}>购买时间: {Formatter.formatMinute(time)}</Text>}
    </View>
    {items?.map((item, index) => (
      <View key={index} style={local.item}>
        <Text numberOfLines={2} style={[local.caption, local.name]}>
          {item.name}
        </Text>
        <Text style={local.caption}>x{item.quantity ?? '-'}</Text>
        <Text style={[local.caption, local.price]}>{formatExactYuan(item.price, '￥')}</Text>
      </View>
    ))}
  </View>
);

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
  text: { fontSize: 13, lineHeight: 21, color: Theme.TEXT_COLOR },
  item: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  caption: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  name: { flex: 1 },
  price: { minWidth: 60, textAlign: 'right' },
});
