/*
 * Renders two icon buttons that open the shop picker and the pool settings through the router.
 * Both scenes are opened without params, so nothing is handed over from here. The icons carry no
 * text, so the accessibility labels name the buttons for screen readers.
 */
import { View } from 'react-native';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { styles } from '#shell/common/styles.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { settingPoolScene } from './SwimPoolSettingsScreen';
import { shopSelectScene } from './SwimShopPicker';

/** Buttons in the title bar to choose a shop and to open its settings. */
export function DeskButtons() {
  const router = useRouter();
  return (
    <View style={styles.layoutRow}>
      <NavBarButton accessibilityLabel="选择门店" onPress={() => router.open(shopSelectScene)}>
        <Glyph name="storefront-outline" size={24} />
      </NavBarButton>
      <NavBarButton accessibilityLabel="设置" onPress={() => router.open(settingPoolScene)}>
        <Glyph name="cog" size={24} />
      </NavBarButton>
    </View>
  );
}
