import { useEffect, useState, useSyncExternalStore } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Toast, type ToastKind } from '#shell/services/toast.ts';
import { Glyph } from '../icon/Glyph';
import { Text } from '../text/Text';

/** The outlets of all open mini apps, once they are mounted. The last one belongs to the mini app in front. */
const outlets: object[] = [];

/** Draws the current toast. Only the outlet of the mini app in front draws something. */
export function ToastOutlet() {
  const toast = useSyncExternalStore(Toast.subscribe, Toast.read);
  const [outlet] = useState(() => ({}));
  useEffect(() => {
    outlets.push(outlet);
    return () => {
      // A toast with a spinner ends with its mini app, or else it would stay over the mini app behind.
      const kind = Toast.read()?.kind;
      const hasSpinner = kind === 'loading' || kind === 'waiting';
      if (hasSpinner && outlets.at(-1) === outlet) Toast.hide();
      outlets.splice(outlets.indexOf(outlet), 1);
    };
  }, [outlet]);
  // The list is still empty when the first mini app is drawn for the first time.
  const frontOutlet = outlets.at(-1) ?? outlet;
  if (!toast || outlet !== frontOutlet) return null;
  const icon = icons[toast.kind];
  if (!icon && !toast.text) return null;
  return (
    <View
      style={[
        StyleSheet.absoluteFill,
        local.area,
        toast.kind === 'atTop' && [styles.safeAreaInsetTop, local.top],
      ]}
      // Unlike a waiting toast, a loading toast blocks presses, so that the request isn't started again.
      pointerEvents={toast.kind === 'loading' ? 'auto' : 'none'}
    >
      <View
        style={[local.box, !!icon && local.withIcon]}
        accessibilityLiveRegion="polite"
        accessibilityRole="alert"
      >
        {icon}
        {!!toast.text && <Text style={local.text}>{toast.text}</Text>}
      </View>
    </View>
  );
}

const spinner = <ActivityIndicator size="large" color={Theme.WHITE} />;
const icons: Record<ToastKind, React.ReactNode> = {
  plain: null,
  atTop: null,
  success: <Glyph name="check-circle-outline" size={32} color={Theme.WHITE} />,
  fail: <Glyph name="alert-circle-outline" size={32} color={Theme.WHITE} />,
  loading: spinner,
  waiting: spinner,
};

const local = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'center' },
  top: { justifyContent: 'flex-start' },
  box: {
    maxWidth: '72%',
    paddingHorizontal: Theme.PADDING_MD,
    paddingVertical: Theme.PADDING_SM,
    borderRadius: 8,
    backgroundColor: 'rgba(28, 32, 38, 0.88)',
    alignItems: 'center',
  },
  withIcon: { minWidth: 120, paddingVertical: Theme.PADDING_MD, gap: Theme.PADDING_XS },
  text: { color: Theme.WHITE, fontSize: 14, lineHeight: 20, textAlign: 'center' },
});
