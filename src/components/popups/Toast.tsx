import { type Ref, useEffect, useImperativeHandle, useState, useSyncExternalStore } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Glyph } from '../icon/Glyph';
import { Text } from '../text/Text';

type Kind = 'plain' | 'success' | 'fail' | 'loading' | 'waiting';
interface Shown {
  kind: Kind;
  text: string;
  onClose?: () => void;
}

let shown: Shown | null = null;
let timer: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

function change(next: Shown | null) {
  clearTimeout(timer);
  const last = shown;
  shown = next;
  for (const listener of listeners) listener();
  last?.onClose?.();
}

/** Without a time a toast stays until `hide()`. */
function show(kind: Kind, text: string, seconds: number, onClose?: () => void) {
  const next = { kind, text, onClose };
  change(next);
  // The toast before it may have shown another one when it closed.
  if (shown !== next || !seconds) return;
  timer = setTimeout(() => change(null), seconds * 1000);
}

const READING_TIME = 2;

/**
 * Short feedback over everything. One toast shows at a time; times are in seconds, and `onClose` runs
 * once the toast is gone, whatever ended it. Placed in a screen it offers `show` by reference.
 */
export const Toast = Object.assign(
  function Toast({ ref }: { ref?: Ref<{ show(text: string): void }> }) {
    useImperativeHandle(ref, () => ({ show: (text) => show('plain', text, READING_TIME) }), []);
    return null;
  },
  {
    info: (text: string, seconds = READING_TIME, onClose?: () => void) =>
      show('plain', text, seconds, onClose),
    show: (text: string, seconds = READING_TIME, onClose?: () => void) =>
      show('plain', text, seconds, onClose),
    success: (text: string, seconds = READING_TIME, onClose?: () => void) =>
      show('success', text, seconds, onClose),
    fail: (text: string, seconds = READING_TIME, onClose?: () => void) =>
      show('fail', text, seconds, onClose),
    loading: (text = '加载中...', seconds = 0, onClose?: () => void) =>
      show('loading', text, seconds, onClose),
    /** For data on its way: the screen can be used meanwhile. The result hides this toast alone. */
    waiting(text: string) {
      show('waiting', text, 0);
      const own = shown;
      return () => {
        if (shown === own) change(null);
      };
    },
    hide: () => change(null),
  },
);

const outlets: object[] = [];

/** Where toasts appear: in the mini app in front. */
export function ToastOutlet() {
  const toast = useSyncExternalStore(
    (listener) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    () => shown,
  );
  const [outlet] = useState(() => ({}));
  useEffect(() => {
    outlets.push(outlet);
    return () => {
      // What a closed mini app was waiting for must not hold up the next one.
      const isWaiting = shown?.kind === 'loading' || shown?.kind === 'waiting';
      if (isWaiting && outlets.at(-1) === outlet) change(null);
      outlets.splice(outlets.indexOf(outlet), 1);
    };
  }, [outlet]);
  if (!toast || (outlets.length > 0 && outlets.at(-1) !== outlet)) return null;
  const mark = marks[toast.kind];
  if (!mark && !toast.text) return null;
  return (
    // A running request must not be started again: its toast takes the presses.
    <View
      style={[StyleSheet.absoluteFill, local.place]}
      pointerEvents={toast.kind === 'loading' ? 'auto' : 'none'}
    >
      <View
        style={[local.box, !!mark && local.withMark]}
        accessibilityLiveRegion="polite"
        accessibilityRole="alert"
      >
        {mark}
        {!!toast.text && <Text style={local.text}>{toast.text}</Text>}
      </View>
    </View>
  );
}

const spinner = <ActivityIndicator size="large" color={Theme.WHITE} />;
const marks: Record<Kind, React.ReactNode> = {
  plain: null,
  success: <Glyph name="check-circle-outline" size={32} color={Theme.WHITE} />,
  fail: <Glyph name="alert-circle-outline" size={32} color={Theme.WHITE} />,
  loading: spinner,
  waiting: spinner,
};

const local = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center' },
  box: {
    maxWidth: '72%',
    paddingHorizontal: Theme.PADDING_MD,
    paddingVertical: Theme.PADDING_SM,
    borderRadius: 8,
    backgroundColor: 'rgba(28, 32, 38, 0.88)',
    alignItems: 'center',
  },
  withMark: { minWidth: 120, paddingVertical: Theme.PADDING_MD, gap: Theme.PADDING_XS },
  text: { color: Theme.WHITE, fontSize: 14, lineHeight: 20, textAlign: 'center' },
});
