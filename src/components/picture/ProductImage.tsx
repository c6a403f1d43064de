import { type StyleProp, View, type ViewStyle } from 'react-native';
import { EStyleSheet } from '#shell/common/style_sheet.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Text } from '../text/Text';
import { Image } from './Image';
import { Swiper } from './Swiper';

/** A picture of a product. Either field can hold the content id or the address of the picture. */
interface ProductPicture {
  image?: string;
  url?: string;
}

export interface ProductImageProps {
  images?: ProductPicture[];
  /** A single picture, for callers without a list. */
  image?: ProductPicture;
  size?: 'small' | 'normal';
  onPress?: () => void;
  /** Shows all pictures in a carousel that turns by itself. */
  loop?: boolean;
  /** Covers the picture with a text about the stock. */
  forbidden?: boolean;
  /** With `forbidden`, the text is "无货" in place of the remaining `stock`. */
  noStock?: boolean;
  stock?: number;
  unit?: string;
  /** Style of each picture. */
  style?: StyleProp<ViewStyle>;
}

export function ProductImage({
  images,
  image,
  size,
  onPress,
  loop = false,
  forbidden = false,
  noStock = false,
  stock,
  unit = '个',
  style,
}: ProductImageProps) {
  const pictures = images?.length ? images : image ? [image] : [];
  const isCarousel = loop && pictures.length > 0;
  const draw = (picture?: ProductPicture, index?: number) => (
    <Image
      key={index}
      src={picture?.image || picture?.url}
      accessibilityLabel="商品图片"
      style={[local.picture, isCarousel && local.page, size && local[size], style]}
      onPress={onPress}
    />
  );
  return (
    <View>
      {isCarousel ? (
        <Swiper height={375} autoplay autoplayTimeout={2} removeClippedSubviews={false}>
          {pictures.map(draw)}
        </Swiper>
      ) : (
        draw(pictures[0])
      )}
      {forbidden && (
        <View style={local.mask} pointerEvents="none">
          {noStock ? (
            <View style={local.disc}>
              <Text style={local.text}>无货</Text>
            </View>
          ) : (
            <View style={local.strip}>
              <Text style={local.text} numberOfLines={1}>
                仅剩{stock}
                {unit}
              </Text>
            </View>
          )}
        </View>
      )}
    </View>
  );
}

const local = EStyleSheet.create({
  picture: { borderRadius: Theme.RADIUS_SM, overflow: 'hidden' },
  page: { width: '100%', height: '100%' },
  small: { width: '80rpx', height: '80rpx' },
  normal: { width: '100rpx', height: '100rpx' },
  mask: {
    ...styles.layoutCenterCenter,
    position: 'absolute',
    top: 0,
    left: 0,
    width: '80rpx',
    height: '80rpx',
  },
  disc: {
    ...styles.layoutCenterCenter,
    width: '52rpx',
    height: '52rpx',
    borderRadius: '26rpx',
    backgroundColor: Theme.MASK_COLOR,
  },
  strip: {
    ...styles.layoutCenterCenter,
    position: 'absolute',
    bottom: 0,
    width: '80rpx',
    height: '22rpx',
    borderBottomLeftRadius: Theme.RADIUS_SM,
    borderBottomRightRadius: Theme.RADIUS_SM,
    backgroundColor: Theme.MASK_COLOR,
  },
  text: { fontSize: '12rpx', color: Theme.INVERSE_TEXT_COLOR },
});
