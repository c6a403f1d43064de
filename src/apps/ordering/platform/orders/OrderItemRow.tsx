/*
 * Draws one item of an order as a row, with the picture, name and specification on the left and
 * the price, count and price change on the right. The count and the change are derived from the
 * item by shared rules, so the row does no arithmetic of its own.
 */
import { StyleSheet, View } from 'react-native';
import { ProductImage } from '#components/picture/ProductImage.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { type OrderItem, PaymentTypes } from '../order_records';
import { countText } from '../order_rules';
import { priceChange } from '../pricing';
import { Amount } from '../products/Amount';
import { PeriodTag } from '../products/tags';

interface OrderItemRowProps {
  item: OrderItem;
  /**
   * The payment type of the whole order, which an item doesn't carry. The period tag appears only
   * for FINANCE_PAY.
   */
  paymentType: string;
  border?: boolean;
}

export function OrderItemRow({ item, paymentType, border }: OrderItemRowProps) {
  const { product_name, product_snapshot, sale_price, period } = item;
  // Zero means an unchanged price and hides the line. A change of 500 gets a plus sign put before
  // the formatted amount, while for -500 none is added here.
  const change = priceChange(item);
  // The double negation on spec_name turns an empty string into false. React Native fails on a
  // bare string directly inside a View, even an empty one.
  return (
    <View style={local.row}>
      <ProductImage images={product_snapshot.images} style={local.picture} />
      <View style={[local.body, border && local.border]}>
        <View style={local.texts}>
          <Text numberOfLines={2} style={local.name}>
            {product_name}
          </Text>
          {!!product_snapshot.spec_name && (
            <Text style={local.caption}>{product_snapshot.spec_name}</Text>
          )}
          {paymentType === PaymentTypes.FINANCE_PAY && <PeriodTag period={period} />}
        </View>
        <View style={local.figures}>
          <Amount fen={sale_price} size={Theme.BASE_FONT_SIZE} color={Theme.TEXT_COLOR} />
          <Text style={local.caption}>x {countText(item)}</Text>
          {change !== 0 && (
            <Text style={local.change}>
              改价{change > 0 && '+'}
              {formatPlainMoney(change)}
            </Text>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * The border belongs to body, not to row, so the dividing line starts to the right of the picture.
 * texts takes the width that figures leaves over.
 */
const local = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: Theme.PADDING_SM,
    paddingTop: Theme.PADDING_MD,
    paddingLeft: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
  picture: { width: 66, height: 66 },
  body: {
    flex: 1,
    flexDirection: 'row',
    gap: Theme.PADDING_SM,
    paddingRight: Theme.PADDING_MD,
    paddingBottom: Theme.PADDING_MD,
  },
  border: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Theme.BORDER_COLOR },
  texts: { flex: 1, gap: Theme.PADDING_XS },
  name: {
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.TEXT_COLOR,
  },
  caption: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  figures: { alignItems: 'flex-end', gap: Theme.PADDING_XS },
  change: { ...styles.number, fontSize: Theme.FONT_SIZE_SM, color: Theme.PRICE_COLOR },
});
