import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { isSameId } from '#store/answer.ts';
import { Touchable } from '../buttons/Touchable';
import { Glyph } from '../icon/Glyph';
import { Text } from '../text/Text';
import { type Shop, shopPickerScene } from './ShopPickerModal';

export interface ShopSelectProps<Choice extends Shop> {
  shops: Choice[];
  /** The current shop, once it is known. */
  shop?: Choice | null;
  /** Called with the shop chosen from the list. */
  onShopItemTap?: (shop: Choice) => void;
  /** Called with the previous or next shop when an arrow is pressed. */
  onQuickToggle?: (shop: Choice) => void;
  /** Hides the arrows when true, despite its name. */
  isQuickToggleShow?: boolean;
  /** Draws an element at the right end. */
  renderButton?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A bar with the current shop, a list to choose another, and arrows to step through the shops. */
export function ShopSelect<Choice extends Shop>({
  shops,
  shop,
  onShopItemTap,
  onQuickToggle,
  isQuickToggleShow: hidesArrows = false,
  renderButton,
  style,
}: ShopSelectProps<Choice>) {
  const router = useRouter();
  // -1 for a shop that has left the list, so that the first shop follows it.
  const index = shops.findIndex(({ id }) => isSameId(id, shop?.id));
  const hasSeveral = shops.length > 1;
  const name = shop ? shop.name || shop.nickname : '加载中';

  const arrow = (label: string, glyph: 'up' | 'down', target?: Choice) => (
    <Touchable
      accessibilityLabel={label}
      accessibilityState={{ disabled: !target }}
      disabled={!target}
      hitSlop={{ top: 10, bottom: 10 }}
      onPress={() => onQuickToggle?.(target!)}
      style={[local.arrow, !target && local.dimmed]}
      pressedStyle={local.dimmed}
    >
      <Glyph name={`arrow-${glyph}-circle-outline`} color={Theme.WHITE} />
    </Touchable>
  );
  return (
    <View style={[local.bar, style]}>
      <Touchable
        accessibilityState={{ disabled: !hasSeveral }}
        disabled={!hasSeveral}
        hitSlop={{ top: 6, bottom: 6 }}
        onPress={() =>
          router.open(shopPickerScene, { params: { shops, currentShop: shop, onShopItemTap } })
        }
        style={[local.field, { backgroundColor: Theme.OPACITY_DEPUTY_COLOR() }]}
        pressedStyle={local.dimmed}
      >
        <Glyph name="storefront-outline" size={20} color={Theme.WHITE} />
        {/* A long name is cut in the middle, because the shops of a chain differ at the end of their names. */}
        <Text numberOfLines={1} ellipsizeMode="middle" style={local.name}>
          {shops.length > 0 ? name : '暂无门店'}
        </Text>
        {hasSeveral && <Glyph name="menu-down" size={18} color={Theme.WHITE} />}
      </Touchable>
      {!hidesArrows && (
        <>
          {arrow('上一家门店', 'up', shops[index - 1])}
          {arrow('下一家门店', 'down', shop ? shops[index + 1] : undefined)}
        </>
      )}
      {renderButton?.()}
    </View>
  );
}

const local = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    paddingHorizontal: 12,
    backgroundColor: Theme.PRIMARY_COLOR,
  },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 33,
    marginLeft: 8,
    marginRight: 10,
    paddingHorizontal: 8,
    borderRadius: 4,
  },
  name: { flex: 1, marginLeft: 8, fontSize: 14, color: Theme.WHITE },
  arrow: { paddingHorizontal: 6 },
  dimmed: { opacity: 0.7 },
});
