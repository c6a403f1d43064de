// A quantity is typed on the keypad as a text of digits. At first it is the current quantity, which can be "0".

const MAX_DIGITS = 5;

/** Appends a typed digit. Leading zeros and a sixth digit are ignored. */
export function appendDigit(entry: string, digit: string): string {
  if (digit === '0' && !entry) return entry;
  if (entry === '0') return digit;
  return entry.length === MAX_DIGITS ? entry : entry + digit;
}

/** Changes the typed quantity by `change`, which can be negative. The result is at least 1. */
export const addToEntry = (entry: string, change: number) =>
  String(Math.max(1, Number(entry) + change));
