import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Touchable } from '../buttons/Touchable';
import { Glyph } from '../icon/Glyph';

export interface BackButtonProps {
  color?: string;
  /** Draws a round light button, for bars that lie over pictures. */
  immersive?: boolean;
  /** Runs in place of going back one scene, once the user agrees to lose any unsaved text. */
  onPress?: () => void;
  /** Style of the arrow inside the touch area. */
  style?: StyleProp<ViewStyle>;
}

/** The arrow at the left end of a top bar. A press goes back one scene. */
export function BackButton({
  color = Theme.PRIMARY_TEXT_COLOR,
  immersive = false,
  onPress,
  style,
}: BackButtonProps) {
  const router = useRouter();
  return (
    <Touchable
      accessibilityLabel="返回"
      hitSlop={{ top: 2, bottom: 2 }}
      onPress={() => (onPress ? router.leave(onPress) : router.back())}
      style={local.area}
    >
      <View style={[local.mark, immersive && local.round, style]}>
        <Glyph name="chevron-left" size={32} color={immersive ? Theme.TEXT_COLOR : color} />
      </View>
    </Touchable>
  );
}

const local = StyleSheet.create({
  area: { width: 50, height: 40, alignItems: 'center', justifyContent: 'center' },
  mark: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
  round: { borderRadius: 15, backgroundColor: 'rgba(255, 255, 255, 0.85)' },
});
