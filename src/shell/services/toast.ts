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

/** Shows a toast. With 0 seconds it stays until `hide()`. */
function show(kind: ToastKind, text: string, seconds: number, onClose?: () => void) {
  const next = { kind, text, onClose };
  change(next);
  // `onClose` of the previous toast may have shown another one.
  if (shown !== next || !seconds) return;
  timer = setTimeout(() => change(null), seconds * 1000);
}

const READING_TIME = 2;

/**
 * Short messages above the screen, one at a time. Times are in seconds. `onClose` runs when the toast is gone,
 * whatever ended it. Placed in a screen, it offers `show` on its ref.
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
    /** Shows a message at the top, where it covers nothing that the user is reading. */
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
      const own = shown;
      return () => {
        if (shown === own) change(null);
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

/** Shows a loading toast while `work` runs. It blocks all other presses. */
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
