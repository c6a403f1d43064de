import { formatFenPlain, formatMoney } from '#shell/common/money.ts';
import { Audio } from '#shell/services/audio.ts';
import { Toast } from '#shell/services/toast.ts';

/** The payments whose pages are open. */
const shown = new Set<string>();

/** Marks the page of a payment as open, until the function that this gives is called. */
export function showPayment(id: string) {
  shown.add(id);
  return () => void shown.delete(id);
}

export const isPageOpen = (id: string) => shown.has(id);

/**
 * Tells how a payment has ended: where its page is open by `spoken`, otherwise by its amount in fen and the `outcome`, aloud
 * and at the top of the screen.
 */
export function tellEnding(
  { id, amount }: { id: string; amount: number },
  outcome: string,
  spoken?: string,
) {
  if (shown.has(id)) {
    if (spoken) Audio.speak(spoken);
    return;
  }
  Audio.speak(`之前的${formatFenPlain(amount)}元, ${outcome}`);
  Toast.atTop(`之前的${formatMoney(amount)}${outcome}`);
}
