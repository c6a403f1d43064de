import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DOUBLE_PRESS, usePressThrottle } from '#shell/common/press_throttle.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Press } from '../buttons/Press';
import { Glyph } from '../icon/Glyph';

export interface BackButtonProps {
  color?: string;
  /** Draws a round light button, for bars that lie over pictures. */
  immersive?: boolean;
  /** In place of going back one scene. */
  onPress?: () => void;
  /** Style of the mark inside the touch area. */
  style?: StyleProp<ViewStyle>;
}

/** Who goes back several scenes needn't look at each. */
const everyBackButton = {};

/** Leaves the present scene. It stands at the left end of a top bar. */
export function BackButton({
  color = Theme.PRIMARY_TEXT_COLOR,
  immersive = false,
  onPress,
  style,
}: BackButtonProps) {
  const router = useRouter();
  const press = usePressThrottle(DOUBLE_PRESS);
  return (
    <Press
      accessibilityLabel="返回"
      target={everyBackButton}
      hitSlop={{ top: 2, bottom: 2 }}
      onPress={() => {
        if (!onPress) router.back();
        else if (!router.isLeaving() && press.passes()) router.leave(onPress);
      }}
      style={local.area}
    >
      <View style={[local.mark, immersive && local.round, style]}>
        <Glyph name="chevron-left" size={32} color={immersive ? Theme.TEXT_COLOR : color} />
      </View>
    </Press>
  );
}

const local = StyleSheet.create({
  area: { width: 50, height: 40, alignItems: 'center', justifyContent: 'center' },
  mark: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
  round: { borderRadius: 15, backgroundColor: 'rgba(255, 255, 255, 0.85)' },
});
