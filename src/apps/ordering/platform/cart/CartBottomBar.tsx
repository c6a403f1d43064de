import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Text } from '#components/text/Text.tsx';
import { questionWithDetails } from '#shell/common/question_with_details.ts';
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

const NOTHING = '您还没有选择商品哦';
/** How many goods the question names at most. */
const NAMED = 3;

export function CartBottomBar({ isEditing, isBusy, hasTabBar }: CartBottomBarProps) {
  const { shops, amount, quantity, isDefer } = useCart();
  const router = useRouter();
  const { isCorvan } = useLaunch();
  const [send] = useSaving(removeCartItems, { stay: true });

  function checkOut(isDeferred: boolean) {
    const [shop, ...others] = orderedShops(shops);
    if (!shop) return Toast.info(NOTHING);
    if (others.length) return void Notification.alert('不能同时选择多个经销商进行下单');
    const cartItemIds = shop.items.map(({ id }) => id).join(',');
    router.open(checkoutScene, { cartItemIds, isDefer: isDeferred });
  }

  async function remove() {
    const lines = shops.flatMap(({ items }) => items).filter(({ selected }) => selected);
    if (!lines.length) return Toast.info(NOTHING);
    // Goods that are to be ordered are selected too: the question names what is deleted.
    const names = lines.map((line) =>
      [line.product_name, line.spec_name].filter(Boolean).join(' '),
    );
    const named = names.slice(0, NAMED).join('，');
    const question = questionWithDetails(
      `确认要删除这${lines.length}种商品吗?`,
      lines.length > NAMED ? `${named}等` : named,
    );
    if (await Notification.confirm(question)) await send({ ids: lines.map(({ id }) => id) });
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
            {isDefer && action('展期结算', true)}
            {action(isDefer ? '正常结算' : `去结算 (${quantity})`, false)}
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
