import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useSlice } from '#store/hooks.ts';
import { shops } from './current_shop';
import type { shopSelectScene } from './ShopSelectScreen';

interface ShopHeaderProps {
  label?: string;
  /** Lets the user choose only among shops with a code. */
  required?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Shows the current shop, and lets the user choose another one. */
export function ShopHeader({ label = '收银门店', required: needsCode, style }: ShopHeaderProps) {
  const { currentShop } = useSlice(shops);
  const router = useRouter();
  return (
    <View style={[local.bar, style]}>
      <Text style={local.label}>{label}</Text>
      <Touchable
        hitSlop={6}
        // Opened by its key, because a mini app may list this scene with a colour of its own.
        onPress={() =>
          router.open<typeof shopSelectScene>('shopSelect', { params: { required: needsCode } })
        }
        style={local.button}
      >
        <Text numberOfLines={1} style={local.name}>
          {currentShop ? currentShop.name : '加载中'}
        </Text>
        <Glyph name="menu-down" size={18} color={Theme.WHITE} />
      </Touchable>
    </View>
  );
}

const local = StyleSheet.create({
  bar: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_MD,
    height: 44,
    paddingHorizontal: Theme.PADDING_LG,
    backgroundColor: Theme.PRIMARY_COLOR,
  },
  label: { fontSize: Theme.FONT_SIZE_LG, color: Theme.WHITE },
  button: {
    ...styles.layoutRowSpaceBetweenCenter,
    flex: 1,
    height: 33,
    paddingHorizontal: Theme.PADDING_MD,
    borderRadius: 17,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  name: { flexShrink: 1, fontSize: Theme.FONT_SIZE_LG, color: Theme.WHITE },
});
