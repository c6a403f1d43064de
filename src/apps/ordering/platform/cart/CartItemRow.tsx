/*
 * Draws one line of the cart with its check box, picture, tags, price and quantity. The row keeps
 * no state of its own: it shows what `line` holds, and a tick or a new quantity is dispatched as a
 * cart change with the line's id. The new values come back through `line`. Presses on the picture
 * and on the name both open the product.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Tag } from '#components/layout/Tag.tsx';
import { ProductImage } from '#components/picture/ProductImage.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { CartItem } from '../product_records';
import type { PriceRange } from '../products/choice';
import { Price } from '../products/ProductCard';
import { CreditTag } from '../products/tags';
import { QuantityStepper } from '../quantity/QuantityStepper';
import type { productDetailScene } from '../screens/ProductDetailScreen';
import { changeCart } from '../store/cart';
import { SelectBox } from './SelectBox';

/**
 * isEditing affects only the check box. The picture still marks a forbidden line while the cart is
 * edited, and the quantity can be changed in both modes.
 */
export function CartItemRow({ line, isEditing }: { line: CartItem; isEditing: boolean }) {
  const dispatch = useDispatch();
  const router = useRouter();
  // `forbidden` and `noStock` are independent, and the foot of the row depends on both. With stock
  // there is only the stepper. Without stock the count is shown as text, and the stepper joins it
  // unless the line is also forbidden.
  const { id, quantity, unit, spec_name, sale_price, forbidden, noStock } = line;
  // Price takes a lowest and a highest price. A cart line has just one, so 1000 becomes [1000,
  // 1000].
  const price: PriceRange = [sale_price, sale_price];
  // The scene is imported only as a type, so that import loads no screen code at runtime. The name
  // picks the scene, and the type argument lets the compiler check the parameters.
  const openProduct = () =>
    router.open<typeof productDetailScene>('productDetail', {
      // The product page shows an error if the id is missing.
      productId: line.product_id!,
      stockId: line.stock_id,
    });
  return (
    <View style={local.row}>
      <SelectBox
        selected={line.selected}
        // While editing, goods that can't be ordered can be selected too, to remove them.
        forbidden={forbidden && !isEditing}
        onChange={(selected) => dispatch(changeCart({ id, selected }))}
      />
      <ProductImage
        size="small"
        images={line.images}
        forbidden={forbidden}
        noStock={noStock}
        stock={line.stock}
        unit={unit}
        onPress={openProduct}
      />
      <View style={local.texts}>
        <Touchable onPress={openProduct}>
          <Text numberOfLines={2} style={local.name}>
            {line.product_name}
          </Text>
        </Touchable>
        <View style={local.tags}>
          {!!spec_name && (
            <Tag size="small" color={Theme.GRAY_1} textColor={Theme.CAPTION_TEXT_COLOR}>
              {spec_name}
            </Tag>
          )}
          <CreditTag goods={line} unsupportedText="不支持禾信金支付" />
        </View>
        <View style={local.foot}>
          <Price price={price} unit={unit} />
          {noStock && (
            <Text style={local.count}>
              x{quantity}
              {unit || '个'}
            </Text>
          )}
          {/* Only a forbidden line without stock has no stepper. */}
          {!(forbidden && noStock) && (
            <QuantityStepper
              goods={line}
              value={quantity}
              onChange={(next) => dispatch(changeCart({ id, quantity: next }))}
            />
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * The texts take the width that the check box and the picture leave. Tags and foot wrap, so a long
 * unit or count moves the stepper down instead of squeezing it.
 */
const local = StyleSheet.create({
  row: {
    ...styles.layoutRowStartCenter,
    ...styles.bt,
    gap: Theme.PADDING_SM,
    padding: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
  texts: { flex: 1, gap: Theme.PADDING_XS },
  name: {
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.TEXT_COLOR,
  },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: Theme.PADDING_XS },
  foot: { ...styles.layoutRowSpaceBetweenCenter, flexWrap: 'wrap', gap: Theme.PADDING_XS },
  count: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
});
