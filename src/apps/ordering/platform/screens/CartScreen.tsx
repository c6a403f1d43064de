import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBar } from '#components/bars/NavBar.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useSceneReturn } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { CartBottomBar } from '../cart/CartBottomBar';
import { CartItemRow } from '../cart/CartItemRow';
import { ShopCartHead } from '../cart/ShopCartHead';
import type { CartItem, ShopCart } from '../product_records';
import { cart, useCart } from '../store/cart';

type Row = ShopCart | CartItem;
const isShop = (row: Row): row is ShopCart => 'items' in row;
const keyOf = (row: Row) => (isShop(row) ? `shop ${row.partner_code}` : String(row.id));

interface CartProps {
  /** Leaves the mini app. Without it the cart lies over another scene. */
  onLeave?: () => void;
}

/** The cart, by distributor. */
export function CartScreen({ onLeave }: CartProps) {
  const store = useLoaded(cart, {});
  useSceneReturn(store.refresh);
  const { shops } = useCart();
  const [isEditing, setEditing] = useState(false);
  // Each line is a row of its own: a press draws only that line anew.
  const records = useMemo(() => shops.flatMap((shop): Row[] => [shop, ...shop.items]), [shops]);
  const drawRow = useCallback(
    ({ item }: { item: Row }) =>
      isShop(item) ? (
        <ShopCartHead shop={item} isEditing={isEditing} />
      ) : (
        <CartItemRow line={item} isEditing={isEditing} />
      ),
    [isEditing],
  );
  return (
    <View style={styles.fullScreen}>
      <NavBar
        type="primary"
        border={false}
        title={onLeave ? '采货台' : '购物车'}
        onBack={onLeave}
        right={isEditing ? '完成' : '编辑'}
        onRightPress={() => setEditing(!isEditing)}
      />
      <SimplePagedList<Row>
        store={{ ...store, loadMore: undefined, records, total: records.length }}
        keyExtractor={keyOf}
        itemView={drawRow}
        empty="购物车空空如也"
        ListFooterComponent={null}
        contentContainerStyle={records.length > 0 ? local.rows : local.empty}
      />
      {(store.loaded || records.length > 0) && (
        <CartBottomBar
          isEditing={isEditing}
          isBusy={store.loading || store.refreshing}
          hasTabBar={!!onLeave}
        />
      )}
    </View>
  );
}

export const tmpCartScene = scene({
  key: 'tmpCart',
  title: '购物车',
  screen: CartScreen,
  hideNavBar: true,
});

const local = StyleSheet.create({
  rows: { paddingBottom: Theme.PADDING_MD },
  empty: { flexGrow: 1 },
});
