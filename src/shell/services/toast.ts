import { type Ref, useImperativeHandle } from 'react';

export type ToastKind = 'plain' | 'atTop' | 'success' | 'fail' | 'loading' | 'waiting';
interface ShownToast {
  kind: ToastKind;
  text: string;
  onClose?: () => void;
}

let shown: ShownToast | null = null;
let timer: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

function change(next: ShownToast | null) {
  clearTimeout(timer);
  const last = shown;
  shown = next;
  for (const listener of listeners) listener();
  last?.onClose?.();
}

/** Shows a toast in place of the current one. With 0 seconds the toast stays until `hide()`. */
function show(kind: ToastKind, text: string, seconds: number, onClose?: () => void) {
  const next = { kind, text, onClose };
  change(next);
  // The `onClose` of the previous toast may have shown another toast.
  if (shown !== next || !seconds) return;
  timer = setTimeout(() => change(null), seconds * 1000);
}

/** Seconds for which a toast is shown by default. */
const READING_TIME = 2;

const info = (text: string, seconds = READING_TIME, onClose?: () => void) =>
  show('plain', text, seconds, onClose);

/**
 * Shows short messages above the screen, one at a time. `onClose` runs when the toast disappears for any reason.
 * `Toast` can also be used as a component: `ref.current.show(text)` then shows a toast.
 */
export const Toast = Object.assign(
  function Toast({ ref }: { ref?: Ref<{ show(text: string): void }> }) {
    useImperativeHandle(ref, () => ({ show: (text) => show('plain', text, READING_TIME) }), []);
    return null;
  },
  {
    info,
    show: info,
    /** Shows a message at the top, so that it doesn't cover the content. */
    atTop: (text: string, seconds = 2 * READING_TIME) => show('atTop', text, seconds),
    success: (text: string, seconds = READING_TIME, onClose?: () => void) =>
      show('success', text, seconds, onClose),
    fail: (text: string, seconds = READING_TIME, onClose?: () => void) =>
      show('fail', text, seconds, onClose),
    loading: (text = '加载中...', seconds = 0, onClose?: () => void) =>
      show('loading', text, seconds, onClose),
    /** Shows that data is loading, without blocking the screen. The returned function hides this toast only. */
    waiting(text: string) {
      show('waiting', text, 0);
      const toast = shown;
      return () => {
        if (shown === toast) change(null);
      };
    },
    hide: () => change(null),
    /** The current toast, for the component that draws it. */
    read: () => shown,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  },
);

/** Shows a loading toast while `work` runs. The toast blocks all presses. */
export async function withLoadingToast<Result>(
  work: () => Promise<Result>,
  text?: string,
): Promise<Result> {
  Toast.loading(text);
  try {
    return await work();
  } finally {
    Toast.hide();
  }
}
