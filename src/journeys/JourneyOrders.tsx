/*
 * Lists the orders of a journey page by page, for one member or for all. One `query`, made of the
 * journey's owner, `journeyId` and `tlId`, goes into the actions that load, refresh and load more,
 * so they ask for the same orders. What they bring is read from the slice `commerceJourneyOrders`
 * and handed to `SimplePagedList`, which calls back for more and draws each record with
 * `drawOrder`.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Glyph } from '../components/Glyph';
import { SimplePagedList } from '../components/SimplePagedList';
import { Text } from '../components/Text';
import { Formatter } from '../shell/common/formatter';
import { Theme } from '../shell/common/theme';
import { useLoaded } from '../store/hooks';
import { CommerceJourneyOrderAction } from './journey_actions';
import { commerceJourneyOrders } from './journey_members';
import { journeyStyles } from './journey_pieces';
import type { JourneyOrder } from './journey_records';
import { useJourneyOwner } from './use_journey_owner';

interface JourneyOrdersProps {
  journeyId: string;
  /** Of one member, or '' for the orders of all. */
  tlId: string | number;
  /**
   * Passed on in both states, so whatever unfolds the list can sit in it.
   */
  header?: ReactElement;
  /** Only the header shows. */
  isFolded?: boolean;
}

/** What was bought on a journey. */
export function JourneyOrders({ journeyId, tlId, header, isFolded }: JourneyOrdersProps) {
  const dispatch = useDispatch();
  // `journeyId` and `tlId` come last, so they win over fields of the same name from the owner.
  const query = { ...useJourneyOwner(), journeyId, tlId };
  const load = CommerceJourneyOrderAction.loadCommerceJourneyOrders(query);
  const orders = useLoaded({ commerceJourneyOrders }, load);
  const refresh = () => dispatch(CommerceJourneyOrderAction.refreshCommerceJourneyOrders(query));
  // An emptied copy, without a spinner or an error. The slice keeps its records, so unfolding
  // shows them again, and `loadMore` still counts from the real page: after page 2 it asks for 3.
  const folded = { ...orders, records: [], loading: false, loaded: false, error: null };
  return (
    <SimplePagedList
      store={isFolded ? folded : orders}
      load={() => dispatch(load)}
      refresh={refresh}
      loadMore={() =>
        dispatch(
          CommerceJourneyOrderAction.loadMoreCommerceJourneyOrders({
            ...query,
            page: orders.page + 1,
          }),
        )
      }
      ListHeaderComponent={header}
      empty="没有找到符合条件的订单"
      itemView={drawOrder}
    />
  );
}

/**
 * Stands outside the component, so the list gets the same function on each render.
 */
const drawOrder = ({ item }: { item: JourneyOrder }) => {
  // Without `sales_time` the line of the purchase time is left out. An item without a name shows
  // its barcode, and items are keyed by their position, since nothing here promises that barcodes
  // differ.
  const { shop_name, order_no, order_qty, total_amount, sales_time, order_items } = item;
  return (
    <View style={local.card}>
      <View style={local.shop}>
        <Glyph name="store" size={20} color={Theme.DEPUTY_COLOR} />
        <Text style={journeyStyles.text}>{shop_name}</Text>
      </View>
      <View style={local.pair}>
        <Text style={journeyStyles.text}>订单号: {order_no}</Text>
        <Text style={journeyStyles.text}>共{order_qty}件商品</Text>
      </View>
      <View style={local.pair}>
        <Text style={journeyStyles.text}>合计: ￥{total_amount}元</Text>
        {!!sales_time && (
          <Text style={journeyStyles.text}>
            购买时间: {Formatter.formatDateTime(sales_time, 'YYYY-MM-DD HH:mm')}
          </Text>
        )}
      </View>
      {order_items?.map(({ name, barcode, qty, price }, index) => (
        <View key={index} style={journeyStyles.pair}>
          <Text numberOfLines={2} style={[journeyStyles.caption, journeyStyles.values]}>
            {name || barcode}
          </Text>
          <Text style={journeyStyles.caption}>x{qty}</Text>
          <Text style={[journeyStyles.caption, local.price]}>￥{price}</Text>
        </View>
      ))}
    </View>
  );
};

const local = StyleSheet.create({
  card: {
    marginTop: 8,
    marginHorizontal: 8,
    padding: 12,
    borderRadius: 5,
    backgroundColor: Theme.WHITE,
  },
  shop: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: 4 },
  pair: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  price: { width: 60, textAlign: 'right' },
});
