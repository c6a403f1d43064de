/*
 * Shows a paged list of products with one option popup for the whole list. A press on a row opens
 * the detail screen, and a press on its cart button hands the product to the popup, where options
 * and quantity are chosen before anything goes into the cart. The badge on the button gets its
 * number from the cart store.
 */
import { useCallback, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Badge } from '#components/layout/Badge.tsx';
import { SimplePagedList, type SimplePagedListProps } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { EosProduct } from '../product_records';
import { productDetailScene } from '../screens/ProductDetailScreen';
import { useSelectedCartQuantity } from '../store/cart';
import { priceRange } from './choice';
import { ProductCard } from './ProductCard';
import { SpecPopup, type SpecPopupRef } from './SpecPopup';
import { CreditTag, SeriesTag } from './tags';

type ProductStore = SimplePagedListProps<EosProduct>['store'] & { reload: () => void };

/** A list of products, each with a button for the cart. */
export function ProductList({ store }: { store: ProductStore }) {
  // Shared by the rows: `show` fills the popup with the product whose button was pressed.
  const popup = useRef<SpecPopupRef>(null);
  // The empty dependency list keeps this function the same between renders, so the list gets no
  // new `itemView`. That works because the popup is looked up through the ref at the time of the
  // press.
  const drawRow = useCallback(
    ({ item }: { item: EosProduct }) => (
      <ProductRow product={item} onAdd={() => popup.current?.show(item)} />
    ),
    [],
  );
  return (
    <View style={styles.fill}>
      <SimplePagedList
        store={store}
        itemView={drawRow}
        empty="抱歉，没有找到商品额~"
        showsVerticalScrollIndicator={false}
      />
      <SpecPopup ref={popup} />
    </View>
  );
}

/**
 * No choice is passed to `priceRange`, so a row shows the lowest to the highest price, or one
 * amount if they are equal.
 */
function ProductRow({ product, onAdd }: { product: EosProduct; onAdd: () => void }) {
  const router = useRouter();
  return (
    <ProductCard
      title={product.name}
      images={product.images}
      imageSize="small"
      price={priceRange(product)}
      unit={product.unit}
      onPress={() => router.open(productDetailScene, { productId: product.id })}
      tags={
        <>
          <SeriesTag name={product.serial_name} />
          <CreditTag goods={product} />
        </>
      }
      action={<AddButton product={product} onPress={onAdd} />}
    >
      <Text numberOfLines={2} style={local.partner}>
        {product.partner?.real_name}
      </Text>
    </ProductCard>
  );
}

/**
 * The cart hook runs here and not in the row, so a change it reports redraws the button without
 * the row's picture and texts.
 */
function AddButton({ product, onPress }: { product: EosProduct; onPress: () => void }) {
  return (
    <Badge content={useSelectedCartQuantity(product)} max={99}>
      <Button
        circle
        size="tiny"
        throttle={400}
        color={Theme.DEPUTY_COLOR}
        icon={<SvgIcon.Cart size={14} color={Theme.WHITE} />}
        accessibilityLabel={`加入购物车：${product.name}`}
        onPress={onPress}
      />
    </Badge>
  );
}

const local = StyleSheet.create({
  partner: {
    // Leaves room for the cart button.
    marginRight: 40,
    fontSize: Theme.CAPTION_FONT_SIZE_XS,
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
