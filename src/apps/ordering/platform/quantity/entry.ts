// A quantity is typed on the keypad as a text of digits.

const MAX_DIGITS = 5;

export function appendDigit(entry: string, digit: string): string {
  if (digit === '0' && !entry) return entry;
  if (entry === '0') return digit;
  return entry.length === MAX_DIGITS ? entry : entry + digit;
}

/** Adds a quantity to the typed one. A negative quantity takes off, but leaves at least 1. */
export function addToEntry(entry: string, quantity: number): string {
  const total = Number(entry) + quantity;
  return String(quantity < 0 ? Math.max(1, total) : total);
}
