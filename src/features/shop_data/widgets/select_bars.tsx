/*
 * Draws the bars that show the current shop or district and open a picker when pressed.
 * `SelectBar` supplies the label and the coloured row, `SelectButton` the pressable part with
 * icon, name and arrow, and the two exported bars for shops and districts combine them with a
 * route. Nothing here stores the choice: the shown name comes from props, so it changes only when
 * the parent passes another one.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { districtSelectScene, type ShopChoice, shopSelectScene } from '../pickers';
import type { ScopeShop } from '../records';
import { ImageIcon } from './pictures';

/** The chosen shop or district; null while it loads. */
type Chosen = { nickname?: string } | null;

/**
 * An absent `chosen` is treated like null, so a caller that leaves it out gets the loading text.
 */
interface SelectButtonProps {
  icon: keyof typeof ImageIcon;
  chosen?: Chosen;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * The name has three cases: no chosen object shows '加载中', an object with a missing or empty
 * nickname shows '-', and otherwise the nickname appears. The `||` matters for the second case,
 * since `??` would let an empty nickname through as a blank button.
 */
export function SelectButton({ icon, chosen, disabled, onPress }: SelectButtonProps) {
  // JSX needs a capitalised variable to render a component that is picked at run time.
  const Icon = ImageIcon[icon];
  return (
    <Touchable
      accessibilityState={{ disabled }}
      disabled={disabled}
      hitSlop={{ top: 6, bottom: 6 }}
      onPress={onPress}
      style={[local.button, { backgroundColor: Theme.OPACITY_DEPUTY_COLOR() }]}
    >
      <Icon />
      {/* Shortened in the middle, as the names of a chain's shops differ only at their end. */}
      <Text numberOfLines={1} ellipsizeMode="middle" style={local.name}>
        {chosen ? chosen.nickname || '-' : '加载中'}
      </Text>
      <Glyph name="menu-down" size={18} color={Theme.WHITE} />
    </Touchable>
  );
}

interface BarProps {
  style?: StyleProp<ViewStyle>;
}

/** A bar with a label before its button. */
export const SelectBar = ({
  label,
  style,
  children,
}: BarProps & { label: string; children: ReactNode }) => (
  <View style={[local.bar, style]}>
    <Text style={local.label}>{label}</Text>
    {children}
  </View>
);

/**
 * `chosen` is left out of the picker's own props because the bar fills it from `shop`, so the name
 * on the button and the choice marked for the picker have one source.
 */
interface ShopSelectBarProps extends Omit<ShopChoice, 'chosen'>, BarProps {
  shop?: ScopeShop | null;
}

/** Shows the current shop, and opens the picker. */
export function ShopSelectBar({ style, shop, required, onChoose }: ShopSelectBarProps) {
  const router = useRouter();
  return (
    <SelectBar label="门店切换" style={style}>
      <SelectButton
        icon="Store"
        chosen={shop}
        onPress={() =>
          router.open(shopSelectScene, { params: { required, chosen: shop, onChoose } })
        }
      />
    </SelectBar>
  );
}

/** Shows the current district, and opens the picker. */
export function DistrictSelectBar({ style, district }: { district?: Chosen } & BarProps) {
  // Unlike the shop bar, this one opens its scene without params, so neither the current district
  // nor a callback goes through here.
  const router = useRouter();
  return (
    <SelectBar label="选择分区" style={style}>
      <SelectButton
        icon="District"
        chosen={district}
        onPress={() => router.open(districtSelectScene)}
      />
    </SelectBar>
  );
}

/**
 * The button is 33 high in a bar of 44. Its hit slop of 6 above and below makes 45, so the full
 * height of the bar reacts to a touch; keep the three numbers in step.
 */
const local = StyleSheet.create({
  bar: {
    ...styles.layoutRowStartCenter,
    height: 44,
    paddingHorizontal: 12,
    backgroundColor: Theme.PRIMARY_COLOR,
  },
  label: { paddingHorizontal: 8, color: Theme.WHITE },
  button: {
    ...styles.layoutRowStartCenter,
    flex: 1,
    height: 33,
    marginLeft: 8,
    paddingHorizontal: 10,
    borderRadius: 4,
  },
  name: { flex: 1, marginLeft: 10, fontSize: 14, color: Theme.WHITE },
});
