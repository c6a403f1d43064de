import { fenToYuanText, formatMoney } from '#shell/common/money.ts';
import { Audio } from '#shell/services/audio.ts';
import { Toast } from '#shell/services/toast.ts';

/** Ids of the payments whose pages are open. */
const openPages = new Set<string>();

/** Marks the page of a payment as open, until the returned function is called. */
export function markPageOpen(id: string) {
  openPages.add(id);
  return () => void openPages.delete(id);
}

export const isPageOpen = (id: string) => openPages.has(id);

/** The `outcome` to announce for each final state of a trade. */
export const resultTexts: Record<string, string> = {
  TRADE_SUCCESS: '收款成功',
  TRADE_CLOSED: '交易已取消',
  TRADE_FAILED: '收款失败',
};

interface EndedPayment {
  id: string;
  /** In fen. */
  amount: number;
}

/**
 * Announces the end of a payment. An open payment page shows the result by itself, so only `spoken` is read aloud.
 * Without the page, the amount and the `outcome` are read aloud and shown at the top of the screen.
 */
export function announceResult({ id, amount }: EndedPayment, outcome: string, spoken?: string) {
  if (isPageOpen(id)) {
    if (spoken) Audio.speak(spoken);
    return;
  }
  Audio.speak(`之前的${fenToYuanText(amount)}元, ${outcome}`);
  Toast.atTop(`之前的${formatMoney(amount)}${outcome}`);
}
