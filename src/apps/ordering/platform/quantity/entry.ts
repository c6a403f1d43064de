const LONGEST = 5;

/** The typed quantity after another digit. */
export function typed(entry: string, digit: string): string {
  if (digit === '0' && !entry) return entry;
  if (entry === '0') return digit;
  return entry.length === LONGEST ? entry : entry + digit;
}

export function stepped(entry: string, by: number): string {
  const quantity = Number(entry) + by;
  return String(by < 0 ? Math.max(1, quantity) : quantity);
}
