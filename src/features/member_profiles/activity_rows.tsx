/*
 * Draws the contents of a row for an order, an insurance or a favourite product. Each component
 * only turns the record it receives into texts and keeps no state. `OrderRow` and `InsuranceRow`
 * return fragments, so their parent supplies the surrounding box and the layout between the lines,
 * while `ProductRow` brings its own box.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatExactYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { MemberTagIcons } from './MemberTagIcons';
import type { FavoriteProduct, InsuranceOrder, MemberOrder } from './member_records';
import { RoundPicture } from './RoundPicture';

/**
 * An empty or missing `sales_time` stays falsy through `&&`, and the line with the time is left
 * out. The products use their index as the key, since one order may list the same name twice.
 */
export function OrderRow({ shop_name, order_no, order_total, sales_time, items }: MemberOrder) {
  // "无" stands for a time that can't be read.
  const boughtAt = sales_time && (Formatter.formatMinute(sales_time) || '无');
  return (
    <>
      <View style={local.head}>
        <MemberTagIcons.Store size={20} color="#5ab0ff" />
        <Text style={local.name}>{shop_name}</Text>
      </View>
      <View style={styles.layoutRowSpaceBetweenCenter}>
        <Text style={local.text}>订单号: {order_no}</Text>
        <Text style={local.text}>共{items.length}件商品</Text>
      </View>
      <View style={local.pair}>
        <Text style={local.text}>
          合计: {Formatter.formatCurrency(order_total, 2, undefined, '元')}
        </Text>
        {!!boughtAt && <Text style={local.text}>购买时间: {boughtAt}</Text>}
      </View>
      {items.map(({ name, quantity, price }, index) => (
        <View key={index} style={local.item}>
          <Text numberOfLines={2} style={local.itemName}>
            {name}
          </Text>
          <Text style={local.caption}>x{quantity}</Text>
          <Text style={local.price}>{formatExactYuan(price, '￥')}</Text>
        </View>
      ))}
    </>
  );
}

/**
 * The keys have to match the `state` of an order letter for letter, including the spelling
 * `payed`.
 */
const insuranceStates: Record<string, { text: string; color: string }> = {
  ordered: { text: '待付款', color: '#FF0000' },
  payed: { text: '已出单', color: '#1798FF' },
  expired: { text: '已过期', color: '#4C8A22' },
};

/**
 * The stamp is placed absolutely, and without a box of its own here it is measured from the
 * parent's box: 40 from the top and 9 from the right. It comes last, so it lies over the texts.
 */
export function InsuranceRow(order: InsuranceOrder) {
  const { product, opposite_order_no, order_time, begin_date, end_date, amount, state } = order;
  // A state without an entry gives a black stamp with no text, instead of an error from
  // destructuring `undefined`.
  const { text, color } = insuranceStates[state] ?? { text: '', color: '#000000' };
  return (
    <>
      <View style={local.head}>
        <MemberTagIcons.Shield size={22} color="#5ab0ff" />
        <Text style={local.name}>{product?.name}</Text>
      </View>
      <Text style={local.text}>投保方案:{product?.program}</Text>
      <Text style={local.text}>订单编号:{opposite_order_no}</Text>
      <Text style={local.text}>投保时间:{Formatter.formatDateTime(order_time)}</Text>
      <Text style={local.text}>
        有效期:{begin_date}至{end_date}
      </Text>
      <Text style={local.text}>
        保费金额:<Text style={local.premium}>¥ {Formatter.formatCurrency(amount)}</Text>
      </Text>
      <View style={[local.stamp, { borderColor: color }]}>
        <View style={[local.innerRing, { borderColor: color }]}>
          <Text style={[local.stampText, { color }]}>{text}</Text>
        </View>
      </View>
    </>
  );
}

/**
 * The numbers are compared with null, so a count of 0 is still shown. `last_date` goes through
 * `!!`, so an empty string becomes false and draws nothing. The placeholder is broken into two
 * lines to fit the small circle: at size 34, `RoundPicture` uses a font of 34 / 4 = 8.5.
 */
export const ProductRow = ({
  image,
  name,
  order_num,
  total_quantity,
  last_date,
}: FavoriteProduct) => (
  <View style={local.product}>
    <View style={local.picture}>
      <RoundPicture avatar={image} size={34} placeholder={'暂无\n图片'} />
    </View>
    <View style={local.productTexts}>
      <Text style={local.name}>{name}</Text>
      <View style={styles.layoutRowSpaceBetweenCenter}>
        {order_num != null && <Text style={local.text}>共买了： {order_num}次</Text>}
        {total_quantity != null && <Text style={local.text}>购买数量：{total_quantity}件</Text>}
      </View>
      {!!last_date && <Text style={local.caption}>最后购买时间：{last_date}</Text>}
    </View>
  </View>
);

/**
 * The sizes of the circles belong together. `stamp` is 48 wide with a border of 1.5, which leaves
 * 45 inside, so `innerRing` with 42 keeps a gap of 1.5 all round. `picture` has a radius of 18,
 * half of the picture's 34 plus a padding of 1 on both sides.
 */
const local = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1, fontSize: 14, lineHeight: 22, color: Theme.DEPUTY_COLOR },
  text: { fontSize: 13, lineHeight: 20, color: Theme.TEXT_COLOR },
  caption: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  pair: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  item: { flexDirection: 'row' },
  itemName: { flex: 1, fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  price: {
    minWidth: 60,
    marginLeft: 8,
    fontSize: 12,
    lineHeight: 18,
    textAlign: 'right',
    color: Theme.CAPTION_TEXT_COLOR,
  },
  premium: { fontSize: 18, fontWeight: 'bold' },
  stamp: {
    ...styles.layoutCenterCenter,
    position: 'absolute',
    top: 40,
    right: 9,
    width: 48,
    height: 48,
    borderWidth: 1.5,
    borderRadius: 24,
    transform: [{ rotate: '-20deg' }],
  },
  innerRing: {
    ...styles.layoutCenterCenter,
    width: 42,
    height: 42,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 21,
  },
  stampText: { fontSize: 12 },
  product: { flexDirection: 'row', gap: 10 },
  picture: {
    alignSelf: 'flex-start',
    padding: 1,
    borderRadius: 18,
    backgroundColor: '#517EFF',
  },
  productTexts: { flex: 1 },
});
