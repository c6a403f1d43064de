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

/** Without a time a toast stays until `hide()`. */
function show(kind: ToastKind, text: string, seconds: number, onClose?: () => void) {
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
    /** For news of something else than what the user looks at: it covers nothing of that. */
    atTop: (text: string, seconds = 2 * READING_TIME) => show('atTop', text, seconds),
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
    /** What shows at this moment, for who draws it. */
    read: () => shown,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  },
);

/** Says that something is on its way, as long as it takes. Nothing else can be pressed meanwhile. */
export async function whileLoading<Result>(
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
