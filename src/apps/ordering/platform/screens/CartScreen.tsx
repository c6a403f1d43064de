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
const isShopCart = (row: Row): row is ShopCart => 'items' in row;
const keyOf = (row: Row) => (isShopCart(row) ? `partner ${row.partner_code}` : String(row.id));

interface CartProps {
  /** Closes the mini app. Only set for the cart in the tab bar; elsewhere the cart is a scene of its own. */
  onLeave?: () => void;
}

/** The lines of the cart, grouped by distributor. */
export function CartScreen({ onLeave }: CartProps) {
  const store = useLoaded(cart, {});
  useSceneReturn(store.refresh);
  const { shopCarts } = useCart();
  const [isEditing, setEditing] = useState(false);
  // Distributors and lines are separate rows, so that a press on a line draws only that line again.
  const records = useMemo(
    () => shopCarts.flatMap((shopCart): Row[] => [shopCart, ...shopCart.items]),
    [shopCarts],
  );
  const drawRow = useCallback(
    ({ item }: { item: Row }) =>
      isShopCart(item) ? (
        <ShopCartHead shopCart={item} isEditing={isEditing} />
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
        store={{ ...store, records, total: records.length }}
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

/** The cart opened over another scene, such as a product. */
export const cartScene = scene({
  key: 'tmpCart',
  title: '购物车',
  screen: CartScreen,
  hideNavBar: true,
});

const local = StyleSheet.create({
  rows: { paddingBottom: Theme.PADDING_MD },
  empty: { flexGrow: 1 },
});
