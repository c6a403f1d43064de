/*
 * Draws a product as a row, with the picture on the left and a column of texts, tags, price and
 * extra content beside it. Callers pass finished nodes for the variable parts, so the card needs
 * to know nothing of carts or stocks. `Price` turns the range into text through `Amount` and
 * appends the unit. A card with `onPress` is wrapped in a touchable area.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { ProductImage, type ProductImageProps } from '#components/picture/ProductImage.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { Picture } from '../product_records';
import { Amount } from './Amount';
import type { PriceRange } from './choice';

interface ProductCardProps {
  title: string;
  desc?: string;
  images?: Picture[];
  imageSize?: ProductImageProps['size'];
  price: PriceRange;
  unit?: string;
  border?: boolean;
  onPress?: () => void;
  tags?: ReactNode;
  /** Beside the price. */
  quantity?: ReactNode;
  /** Under the price. */
  children?: ReactNode;
  /** In the lower right corner. Only for cards with `onPress`. */
  action?: ReactNode;
}

/** A product with its picture and price. */
export function ProductCard({
  title,
  desc,
  images,
  imageSize = 'normal',
  price,
  unit,
  border = true,
  onPress,
  tags,
  quantity,
  children,
  action,
}: ProductCardProps) {
  const card = (
    <View style={local.card}>
      <ProductImage images={images} size={imageSize} />
      <View style={[local.texts, border && local.border]}>
        <Text numberOfLines={2} style={local.title}>
          {title}
        </Text>
        {!!desc && <Text style={local.desc}>{desc}</Text>}
        {!!tags && <View style={local.tags}>{tags}</View>}
        <View style={local.row}>
          <Price price={price} unit={unit} />
          {quantity}
        </View>
        {children}
      </View>
    </View>
  );
  // Without `onPress` the row is returned bare, and an `action` that was passed isn't drawn.
  if (!onPress) return card;
  // The action is a sibling of the touchable area and not its child, so a press on it isn't also a
  // press on the card. Its absolute position is measured from the outer view.
  return (
    <View>
      <Touchable onPress={onPress}>{card}</Touchable>
      {!!action && <View style={local.action}>{action}</View>}
    </View>
  );
}

/** A price or a range of prices in fen, with the unit. */
export function Price({ price, unit }: { price: PriceRange; unit?: string }) {
  // `Amount` sets its own size and colour inside this text, while the unit keeps the small caption
  // style.
  return (
    <Text style={local.unit}>
      <Amount fen={price} />
      {!!unit && ` /${unit}`}
    </Text>
  );
}

/**
 * The bottom line belongs to the column of texts, so it starts beside the picture. The right
 * padding is inside that column too, which lets the line run to the card's right edge.
 */
const local = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: Theme.PADDING_SM,
    paddingTop: Theme.PADDING_MD,
    paddingLeft: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
  texts: {
    flex: 1,
    gap: Theme.PADDING_XS,
    paddingRight: Theme.PADDING_MD,
    paddingBottom: Theme.PADDING_MD,
  },
  border: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Theme.BORDER_COLOR },
  title: {
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    fontWeight: '600',
    color: Theme.TEXT_COLOR,
  },
  desc: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: Theme.PADDING_XS },
  row: {
    ...styles.layoutRowSpaceBetweenCenter,
    flexWrap: 'wrap',
    columnGap: Theme.PADDING_SM,
    rowGap: Theme.PADDING_XS,
  },
  unit: { flexShrink: 1, fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  action: { position: 'absolute', right: Theme.PADDING_MD, bottom: Theme.PADDING_MD },
});
