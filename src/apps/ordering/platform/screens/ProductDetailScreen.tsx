/*
 * Shows a product with its pictures, price, options and distributor, and puts the chosen goods
 * into the cart. `ProductDetailScreen` loads the product and the cart, and `Detail` keeps the
 * chosen options and the quantity. That choice feeds both the price shown and the call that adds
 * to the cart. The title bar is created in the outer component, but it depends on scroll
 * properties that `Detail` passes to its scroll view.
 */
import { useState } from 'react';
import { type ScrollViewProps, StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { ActionBarIcon } from '#components/bars/ActionBarIcon.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { Tag } from '#components/layout/Tag.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { ProductImage } from '#components/picture/ProductImage.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import type { EosProduct } from '../product_records';
import { Amount } from '../products/Amount';
import { hasPricePerOption, priceRange } from '../products/choice';
import { initialSelection } from '../products/SpecPopup';
import { SpecSelector } from '../products/SpecSelector';
import { CreditTag } from '../products/tags';
import { useAddToCart } from '../products/use_add_to_cart';
import { QuantityStepper } from '../quantity/QuantityStepper';
import { cart, useCart } from '../store/cart';
import { product as productRecord } from '../store/catalogue';
import { useFadingBar } from '../use_fading_bar';
import { cartScene } from './CartScreen';

interface ProductDetailProps {
  productId: Id;
  /** The stock whose options are chosen at first. By default, the first stock. */
  stockId?: Id;
}

function ProductDetailScreen({ productId, stockId }: ProductDetailProps) {
  const store = useLoaded(productRecord, { id: productId });
  // The cart's button shows how many goods are selected in the cart.
  useLoaded(cart, {});
  const { bar, scrollProps } = useFadingBar('商品详情');
  // The key ties the state of `Detail` to one product. A refresh of the same product keeps the
  // chosen options and quantity, while a different product starts afresh.
  return (
    <View style={styles.fullScreen}>
      <LoadedView store={store}>
        {(product) => (
          <Detail key={product.id} product={product} stockId={stockId} scrollProps={scrollProps} />
        )}
      </LoadedView>
      {bar}
    </View>
  );
}

interface DetailProps {
  product: EosProduct;
  stockId?: Id;
  scrollProps: ScrollViewProps;
}

function Detail({ product, stockId, scrollProps }: DetailProps) {
  const router = useRouter();
  const addToCart = useAddToCart();
  const { quantity: selectedQuantity } = useCart();
  // Computed at each render, but `useState` reads it only at the first one, so later data doesn't
  // overwrite what the user has chosen.
  const initial = initialSelection(product);
  // Stays undefined if no stock matches `stockId`, and the default choice is used then.
  const stock = product.stocks.find(({ id }) => isSameId(id, stockId));
  // A choice is kept as text. `String` joins an array with commas, so the ids 3 and 7 would become
  // "3,7".
  const [choice, setChoice] = useState(stock ? String(stock.option_ids) : initial.choice);
  // The quantity starts from the default selection even when `stockId` decides the options.
  const [quantity, setQuantity] = useState(initial.quantity);
  const { images, partner, is_support_finance } = product;
  // If all options have the same price, the user isn't asked to choose.
  const productToOrder = hasPricePerOption(product) ? product : { ...product, specs: [] };
  // The distributor's label is the part of `city_full_names` before the first comma: "A,B" gives
  // "A". If the partner or its cities are missing, the whole optional chain gives undefined and
  // nothing throws.
  return (
    <>
      <ScrollView style={styles.fill} {...scrollProps}>
        <ProductImage loop images={images} style={local.picture} />
        <View style={local.head}>
          <Amount fen={priceRange(product, choice)} size={24} />
          <View style={local.tags}>
            <CreditTag goods={product} />
            {is_support_finance && (
              <Tag size="small" color="#FFEBE1" textColor="#B83C00">
                支持禾信金
              </Tag>
            )}
          </View>
          <Text numberOfLines={2} style={local.name}>
            {product.name}
          </Text>
        </View>
        <View style={local.block}>
          <SpecSelector specs={productToOrder.specs} value={choice} onChange={setChoice} />
          <Cell
            center
            border={false}
            title="购买数量"
            value={<QuantityStepper goods={product} value={quantity} onChange={setQuantity} />}
          />
        </View>
        <View style={local.block}>
          <Cell
            border={false}
            icon={<SvgIcon.Store size={18} />}
            title={partner?.real_name}
            label={partner?.city_full_names?.split(',')[0]}
          />
        </View>
      </ScrollView>
      <ActionBar border>
        <ActionBarIcon
          text="购物车"
          icon={<SvgIcon.Cart size={22} />}
          badge={selectedQuantity}
          onPress={() => router.open(cartScene)}
        />
        <Button
          round
          type="primary"
          text="加入购物车"
          onPress={() => addToCart(productToOrder, choice, quantity)}
        />
      </ActionBar>
    </>
  );
}

/**
 * The navigation bar is hidden because the screen draws its own through `useFadingBar`.
 */
export const productDetailScene = scene({
  key: 'productDetail',
  title: '商品详情',
  screen: ProductDetailScreen,
  hideNavBar: true,
});

/**
 * The picture's fixed height keeps the content below in place, whatever the size of the images.
 */
const local = StyleSheet.create({
  picture: { width: '100%', height: 375 },
  head: { gap: Theme.PADDING_SM, padding: Theme.PADDING_LG, backgroundColor: Theme.WHITE },
  tags: { flexDirection: 'row', gap: Theme.PADDING_XS },
  name: {
    fontSize: Theme.FONT_SIZE_LG,
    lineHeight: Theme.LINE_HEIGHT_LG,
    fontWeight: '600',
    color: Theme.TEXT_COLOR,
  },
  block: { marginTop: Theme.PADDING_MD, backgroundColor: Theme.WHITE },
});
