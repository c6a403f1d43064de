/*
 * Draws the bar at the bottom of the cart, which either removes the selected lines or takes them
 * to the checkout. The cart and its figures come from useCart, and isEditing decides which of the
 * two actions is offered. Both actions work out their lines from the cart at the moment of the
 * press and stop with a message if there are none.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { useSaving } from '#store/use_saving.ts';
import { Amount } from '../products/Amount';
import { checkoutScene } from '../screens/CheckoutScreen';
import { removeCartItems, useCart } from '../store/cart';
import { cartsToOrder } from './cart_figures';

interface CartBottomBarProps {
  isEditing: boolean;
  /** Whether the cart is being loaded or changed. */
  isBusy: boolean;
  /** Whether the tab bar of the mini app lies below this bar. */
  hasTabBar: boolean;
}

const NOTHING_SELECTED = '您还没有选择商品哦';

export function CartBottomBar({ isEditing, isBusy, hasTabBar }: CartBottomBarProps) {
  const { shopCarts, amount, quantity, canDefer } = useCart();
  const router = useRouter();
  const { isCorvan: isDistributor } = useLaunch();
  const [removeItems] = useSaving(removeCartItems, { stay: true });

  // The buttons stay enabled at quantity 0, so an empty choice is caught here. cartsToOrder has
  // already dropped distributors without a line to order, so a forbidden line of a second
  // distributor doesn't block the order.
  function checkOut(offersDeferral: boolean) {
    const [shopCart, ...others] = cartsToOrder(shopCarts);
    if (!shopCart) return Toast.info(NOTHING_SELECTED);
    if (others.length) return void Notification.alert('不能同时选择多个经销商进行下单');
    const cartItemIds = shopCart.items.map(({ id }) => id).join(',');
    router.open(checkoutScene, { cartItemIds, offersDeferral });
  }

  // Unlike checkOut, this takes forbidden lines too, since they can be selected while editing. The
  // question counts lines, not pieces: one line of 12 pieces counts as 1.
  async function remove() {
    const lines = shopCarts.flatMap(({ items }) => items.filter(({ selected }) => selected));
    if (!lines.length) return Toast.info(NOTHING_SELECTED);
    if (!(await Notification.confirm(`确认要删除这${lines.length}种商品吗?`))) return;
    await removeItems({ ids: lines.map(({ id }) => id) });
  }

  // The plain variant opens the checkout with a deferral. If the cart allows one, both variants
  // stand side by side; otherwise a single button shows the quantity.
  const checkoutButton = (text: string, offersDeferral: boolean) => (
    <Button
      round
      size="small"
      type="primary"
      plain={offersDeferral}
      text={text}
      disabled={isBusy || isDistributor}
      onPress={() => checkOut(offersDeferral)}
    />
  );
  return (
    <View style={[local.bar, !hasTabBar && styles.safeAreaInsetBottom]}>
      <View style={local.row}>
        {isEditing ? (
          <Button
            round
            plain
            size="small"
            type="danger"
            text="删除"
            disabled={isBusy}
            onPress={remove}
          />
        ) : (
          <>
            <Text style={local.total}>
              合计：
              <Amount fen={amount} />
            </Text>
            {canDefer && checkoutButton('展期结算', true)}
            {checkoutButton(canDefer ? '正常结算' : `去结算 (${quantity})`, false)}
          </>
        )}
      </View>
    </View>
  );
}

const local = StyleSheet.create({
  bar: { ...styles.bt, backgroundColor: Theme.WHITE },
  row: {
    ...styles.layoutRowEndCenter,
    gap: Theme.PADDING_SM,
    minHeight: 52,
    paddingHorizontal: Theme.PADDING_MD,
  },
  total: { flex: 1, fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
});
