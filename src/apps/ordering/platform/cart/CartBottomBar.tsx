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
import { orderedShops } from './cart_figures';

interface CartBottomBarProps {
  isEditing: boolean;
  /** The cart is being loaded or changed. */
  isBusy: boolean;
  /** The tab bar lies below this one. */
  hasTabBar: boolean;
}

const NOTHING_CHOSEN = '您还没有选择商品哦';

export function CartBottomBar({ isEditing, isBusy, hasTabBar }: CartBottomBarProps) {
  const { shops, amount, quantity, canDefer } = useCart();
  const router = useRouter();
  const { isCorvan } = useLaunch();
  const [removeItems] = useSaving(removeCartItems, { stay: true });

  function checkOut(isDeferred: boolean) {
    const [shop, ...others] = orderedShops(shops);
    if (!shop) return Toast.info(NOTHING_CHOSEN);
    if (others.length) return void Notification.alert('不能同时选择多个经销商进行下单');
    const cartItemIds = shop.items.map(({ id }) => id).join(',');
    router.open(checkoutScene, { cartItemIds, isDeferred });
  }

  async function remove() {
    const chosen = shops.flatMap(({ items }) => items).filter(({ selected }) => selected);
    if (!chosen.length) return Toast.info(NOTHING_CHOSEN);
    const question = `确认要删除这${chosen.length}种商品吗?`;
    if (await Notification.confirm(question))
      await removeItems({ ids: chosen.map(({ id }) => id) });
  }

  const action = (text: string, isDeferred: boolean) => (
    <Button
      round
      size="small"
      type="primary"
      plain={isDeferred}
      text={text}
      disabled={isBusy || isCorvan}
      onPress={() => checkOut(isDeferred)}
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
            {canDefer && action('展期结算', true)}
            {action(canDefer ? '正常结算' : `去结算 (${quantity})`, false)}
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
