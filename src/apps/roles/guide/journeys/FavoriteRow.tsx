/*
 * Draws one favourite product with its number of purchases, total quantity and last purchase date,
 * for both the detail card and the full list.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import type { FavoriteProduct } from '#features/member_profiles/member_records.ts';
import { Settings } from '#settings.ts';
import { styles } from '#shell/common/styles.ts';
import { journeyStyles } from './journey_pieces';

interface FavoriteRowProps {
  /**
   * An empty name is replaced as well as a missing one, while the counts fall back to 0 only when
   * null or undefined.
   */
  product: FavoriteProduct;
  /**
   * Given by the caller, since a row cannot know its place.
   */
  isFirst: boolean;
}

/** A product that a member buys often. */
export const FavoriteRow = ({ product, isFirst }: FavoriteRowProps) => (
  <View style={[local.row, !isFirst && styles.bt]}>
    <Text style={journeyStyles.text}>{product.name || Settings.unnamedProduct}</Text>
    <View style={journeyStyles.pair}>
      <Text style={journeyStyles.caption}>共买： {product.order_num ?? 0}次</Text>
      <Text style={journeyStyles.caption}>X{product.total_quantity ?? 0}</Text>
    </View>
    <Text style={journeyStyles.caption}>最后购买时间：{product.last_date}</Text>
  </View>
);

const local = StyleSheet.create({ row: { paddingVertical: 10 } });
