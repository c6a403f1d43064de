/*
 * Shows a list of shops as a scene of its own and hands the pressed one to a callback in the
 * scene's params. Rows and the marked shop come from the params first and from the store's slice
 * `scope` otherwise. A press on a row reports the shop and closes the scene, while the button in
 * the bar closes it without reporting anything.
 */
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Theme } from '../shell/common/theme';
import { useRouter } from '../shell/router/hooks';
import { scene } from '../shell/router/router';
import { Glyph } from './Glyph';
import { NavBar } from './NavBar';
import { Text } from './Text';

export interface Shop {
  id?: string | number;
  code?: string;
  name?: string | null;
  nickname?: string | null;
}

export interface ShopPickerModalProps {
  params: {
    /** Without it the shops of the store's slice `scope`. */
    shops?: Shop[];
    /** Without it the current shop of that slice. */
    currentShop?: Shop | null;
    onShopItemTap?: (shop: any) => void;
  };
}

interface Scope {
  shops?: Shop[];
  currentShop?: Shop | null;
}

/** The scene in which a shop is chosen. */
export function ShopPickerModal({ params }: ShopPickerModalProps) {
  const router = useRouter();
  const scope = useSelector((state: { scope?: Scope }) => state.scope);
  // Only null or undefined falls through to the slice, so an empty array in the params stays an
  // empty list. An explicit `currentShop: null` does fall through, and the slice's shop is then
  // marked.
  const shops = params.shops ?? scope?.shops;
  const current = params.currentShop ?? scope?.currentShop;
  return (
    <View style={local.page}>
      <NavBar
        title="选择门店"
        border={false}
        backButton={false}
        right="取消"
        onRightPress={() => router.back()}
      />
      <FlatList
        data={shops}
        keyExtractor={({ id, code }) => String(id ?? code)}
        getItemLayout={(_, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
        renderItem={({ item }) => {
          // Ids are compared strictly: 7 and '7' count as different shops.
          const chosen = !!current && item.id === current.id;
          return (
            <Pressable
              accessibilityRole="radio"
              accessibilityState={{ checked: chosen }}
              onPress={() => {
                // The callback runs before the scene closes and isn't awaited; if it throws, the
                // picker stays open.
                params.onShopItemTap?.(item);
                router.back();
              }}
              style={({ pressed }) => [local.row, pressed && local.pressed]}
            >
              <Text numberOfLines={2} style={[local.name, chosen && local.chosen]}>
                {item.name || item.nickname}
              </Text>
              {chosen && <Glyph name="check" size={24} color={Theme.DEPUTY_COLOR} />}
            </Pressable>
          );
        }}
      />
    </View>
  );
}

/** Comes from below, over the scene that asks for a shop. */
export const shopPickerScene = scene({
  key: 'shopPicker',
  screen: ShopPickerModal,
  hideNavBar: true,
  fromBelow: true,
  swipeBack: false,
});

/**
 * Shared by the row style and `getItemLayout`, which tells the list where rows lie without
 * measuring them: row 2 starts at 120. A row of another height would put scrolling off.
 */
const ROW_HEIGHT = 60;

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: ROW_HEIGHT,
    paddingHorizontal: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#cdcdcd',
  },
  pressed: { backgroundColor: Theme.GRAY_1 },
  name: { flex: 1, fontSize: Theme.BASE_FONT_SIZE, color: '#4d4d4d' },
  chosen: { color: Theme.DEPUTY_COLOR },
});
