/*
 * Draws one product of an order in two rows, with the name and price above and the code and
 * quantities below. The distributed quantity is there in any state, while the figures for sales
 * and returns depend on the state of the order. A long name is cut to one line, and a press on it
 * shows the whole.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import type { OrderLine } from '#features/purchase_orders/records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { AmountText } from './AmountText';
import { EllipsisWord } from './EllipsisWord';

const { FINISHED, PRODUCT_FREE, RECYCLING } = PurchaseOrderConstants;

interface ProductRowProps {
  product: OrderLine;
  orderState: string;
  nameBold?: boolean;
}

/** A product of an order, with its price and quantities. */
export function PurchaseOrderProductRow({ product, orderState, nameBold }: ProductRowProps) {
  // The type overrules the price: a line of type `PRODUCT_FREE` shows 0, whatever its price says.
  // `qty` gets its fallback where it is printed, so null shows as 0 too.
  const { product_name, product_code, price, type, qty } = product;
  // These three are added up, and a single undefined would turn the sum into NaN. With 5 shipped,
  // 2 locked and no third value, the row shows 7.
  const { shipped_qty = 0, locked_qty = 0, locked_retailer_qty = 0 } = product;
  // No defaults here, because a missing quantity and 0 both hide their text. The `!!` in the
  // conditions matters: a bare 0 would be rendered outside a `Text`, which React Native rejects.
  const { refunding_qty, refunded_qty } = product;
  const hasSalesFigures = orderState === RECYCLING || orderState === FINISHED;
  return (
    <View style={styles.fill}>
      <View style={local.line}>
        <EllipsisWord word={product_name} style={[local.name, nameBold && local.bold]} />
        <AmountText price={type === PRODUCT_FREE ? 0 : price} color="#24282E" />
      </View>
      <View style={local.line}>
        <Text style={local.small}>{product_code}</Text>
        <View style={local.quantities}>
          <Text style={local.small}>{`铺货量：${qty ?? 0}`}</Text>
          {hasSalesFigures && (
            <Text style={local.small}>
              {`出货量：${shipped_qty + locked_qty + locked_retailer_qty}`}
            </Text>
          )}
          {hasSalesFigures && !!refunding_qty && (
            <Text style={[local.small, local.refund]}>{`退货中：${refunding_qty}`}</Text>
          )}
          {hasSalesFigures && !!refunded_qty && (
            <Text style={[local.small, local.refund]}>{`已退货：${refunded_qty}`}</Text>
          )}
        </View>
      </View>
    </View>
  );
}

const local = StyleSheet.create({
  line: { ...styles.layoutRowSpaceBetweenCenter, gap: Theme.PADDING_SM },
  name: { fontSize: 13, lineHeight: 22, color: '#24282E' },
  bold: { fontWeight: '500' },
  quantities: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: Theme.PADDING_SM,
  },
  small: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  refund: { color: Theme.DANGER_COLOR },
});
