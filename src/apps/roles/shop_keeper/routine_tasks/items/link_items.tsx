/*
 * Draws the items whose button leads to another place. `LinkCard` adds the button to the common
 * card, and three thin components supply its icon, text and action. `Replenish` opens a screen of
 * the same app and must first set the current shop in the store, while the other two open a mini
 * app for the item's shop.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { GlyphName } from '#components/icon/Glyph.tsx';
import { rankedListScenes } from '#features/data_screens/RankedListScreen.tsx';
import { ShopDataActions } from '#features/shop_data/shop_data_actions.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useOpenForShop } from '../app_links';
import { ItemButton, ItemCard, type TaskItemProps } from './ItemCard';

interface LinkCardProps extends TaskItemProps {
  icon: GlyphName;
  text: string;
  onOpen: () => void;
}

/** An item with a button that opens another screen or mini app. */
function LinkCard({ icon, text, onOpen, ...props }: LinkCardProps) {
  // Without a role the card stays and only its button is left out.
  const isReadonly = !props.role;
  return (
    <ItemCard {...props}>
      {!isReadonly && (
        <View style={local.place}>
          <ItemButton icon={icon} text={text} onPress={onOpen} style={local.button} />
        </View>
      )}
    </ItemCard>
  );
}

export function Replenish(props: TaskItemProps) {
  const router = useRouter();
  const dispatch = useDispatch();
  // A shop from the page parameters may have no nickname.
  const { nickname, name = '' } = props.shop;
  // `||` also replaces an empty nickname, which `??` would keep. With neither nickname nor name,
  // the nickname becomes an empty string, not undefined.
  const shop = { ...props.shop, nickname: nickname || name };
  const open = () => {
    // If another shop was chosen earlier, the opened screen would show that one instead of the shop in `params`.
    dispatch(ShopDataActions.ScopeAction.setCurrentShop(shop));
    // The same `shop` goes into the store and the parameters, so both name one shop.
    router.open(rankedListScenes.hotReplenishes.shop, { params: { shop } });
  };
  return <LinkCard {...props} icon="cart-plus" text="查看热销待补货" onOpen={open} />;
}

export function AppraiseReply(props: TaskItemProps) {
  // The hook must run while drawing, not in the press handler, so the opener is prepared here and
  // called later.
  const openForShop = useOpenForShop(props.shop);
  const open = () => openForShop('ShoppingAppraiseApp');
  return <LinkCard {...props} icon="message-text" text="评价管理" onOpen={open} />;
}

export function Memorandum(props: TaskItemProps) {
  const openForShop = useOpenForShop(props.shop);
  const open = () => openForShop('ShopMemorandumApp');
  return <LinkCard {...props} icon="message-text" text="打开备忘录" onOpen={open} />;
}

const local = StyleSheet.create({
  place: { alignItems: 'center' },
  button: { paddingHorizontal: Theme.PADDING_LG },
});
