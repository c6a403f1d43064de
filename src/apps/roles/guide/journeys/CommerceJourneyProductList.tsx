/*
 * Lists the products a member buys often by configuring `MemberRecordList`: `rowsOf` takes them
 * from the member's record uncut, and `drawProduct` puts each into the `FavoriteRow` that the
 * detail screen also uses.
 */
import { StyleSheet, View } from 'react-native';
import type { FavoriteProduct } from '#features/member_profiles/member_records.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import { FavoriteRow } from './FavoriteRow';
import { MemberRecordList, type MemberRecordsScreenProps } from './MemberRecordList';

/** Lists the products that the member buys often. */
export const CommerceJourneyProductList = ({ params }: MemberRecordsScreenProps) => (
  <MemberRecordList
    params={params}
    title="订单信息"
    rowsOf={({ products }) => products}
    empty="暂无最爱购买商品"
    itemView={drawProduct}
  />
);

/**
 * Declared below its user, which works because the screen reads it only when rendering, after the
 * module has run.
 */
const drawProduct = ({ item, index }: { item: FavoriteProduct; index: number }) => (
  <View style={local.row}>
    <FavoriteRow product={item} isFirst={index === 0} />
  </View>
);

export const journeyProductListScene = scene({
  key: 'commerceJourneyProductList',
  screen: CommerceJourneyProductList,
});

const local = StyleSheet.create({
  row: { paddingHorizontal: 12, backgroundColor: Theme.WHITE },
});
