/*
 * Draws a receipt as three blocks: its facts, a table of products and the sums. It works only from
 * the receipt it is given and loads nothing, so the detail page and the receipt search can both
 * use it.
 */
import { StyleSheet, View } from 'react-native';
import { formatCashierAmount, formatCashierYuan } from '#apps/cashier/shared/amounts.ts';
import { TradeLines } from '#apps/cashier/shared/TradeLines.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { Theme } from '#shell/common/theme.ts';
import type { ShopReceipt } from '../store/receipts';

/** A shop's receipt with its products. */
export function ReceiptView({ receipt }: { receipt: ShopReceipt }) {
  // Formatted once, since two of the lines below show it. The amount is in fen, so 1250 stands for
  // 12.50 yuan.
  const total = formatCashierAmount(receipt.amount);
  // Missing values have fallbacks: a product without a name shows its barcode, and a count of 0 or
  // none gives way to `quantity`. With `product_count` 0 and `quantity` 3 the line reads x3, and
  // with neither it is a bare x.
  return (
    <View style={local.receipt}>
      <Text style={local.shop}>{receipt.shop_name}</Text>
      <TradeLines
        lines={[
          ['购买电话：', receipt.member_mobile || '-'],
          ['出单时间: ', Formatter.formatDateTime(receipt.sales_time)],
          ['小票号: ', receipt.order_no || '-'],
        ]}
      />
      <View style={local.goods}>
        <GoodsLine name="商品名称" count="数量" price="单价" isHead />
        {receipt.details.map((line, index) => (
          <GoodsLine
            key={index}
            name={line.productName || line.barcode}
            count={`x${line.product_count || line.quantity || ''}`}
            // Only the prices come in yuan. The amounts below are in fen.
            price={formatCashierYuan(line.price)}
          />
        ))}
      </View>
      <TradeLines
        alignRight
        lines={[
          ['商品合计: ', total],
          ['用券金额: ', formatCashierAmount(receipt.discount_amount)],
          // The coupon isn't subtracted: this line repeats the total of the goods.
          ['总计: ', total, Theme.DANGER_COLOR],
        ]}
      />
    </View>
  );
}

/**
 * `name` is optional because a product may have neither a name nor a barcode.
 */
interface GoodsLineProps {
  name?: string;
  count: string;
  price: string;
  isHead?: boolean;
}

/** A product on the receipt, or with `isHead` the column titles. */
function GoodsLine({ name, count, price, isHead }: GoodsLineProps) {
  // React Native flattens nested style arrays and skips false, so a product line gets just the
  // base style.
  const text = [local.text, isHead && local.head];
  return (
    <View style={local.line}>
      <Text style={[text, local.name]}>{name}</Text>
      <Text style={[text, local.count]}>{count}</Text>
      <Text numberOfLines={1} adjustsFontSizeToFit style={[text, local.price]}>
        {price}
      </Text>
    </View>
  );
}

/**
 * Each line is a row of its own, so the columns align only because `count` and `price` have fixed
 * widths and `name` takes the rest.
 */
const local = StyleSheet.create({
  receipt: { gap: Theme.PADDING_MD },
  shop: { fontSize: Theme.FONT_SIZE_LG, fontWeight: '700', color: Theme.TEXT_COLOR },
  goods: {
    gap: Theme.PADDING_SM,
    paddingVertical: Theme.PADDING_MD,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Theme.BORDER_COLOR,
  },
  line: { flexDirection: 'row', gap: Theme.PADDING_SM },
  text: { fontSize: Theme.BASE_FONT_SIZE, lineHeight: 20, color: Theme.TEXT_COLOR },
  head: { color: Theme.CAPTION_TEXT_COLOR },
  name: { flex: 1 },
  count: { width: 40, textAlign: 'center' },
  price: { width: 88, textAlign: 'right' },
});
