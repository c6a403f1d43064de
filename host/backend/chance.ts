/** Creates a random generator. The same seed gives the same numbers, so that screens can be compared. */
export function chance(seed: string) {
  let state = 0;
  for (const letter of seed) state = (Math.imul(state, 31) + letter.charCodeAt(0)) | 0;
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
  return {
    next,
    /** A whole number from `from` to `to`. */
    between: (from: number, to: number) => from + Math.floor(next() * (to - from + 1)),
    pick: <T>(list: readonly T[]): T => list[Math.floor(next() * list.length)]!,
  };
}

/** Writes 5 as "05". */
export const two = (value: number) => String(value).padStart(2, '0');

/** The date in `offset` days: "2024-05-01", or "20240501" with an empty mark. */
export function day(offset = 0, mark = '-'): string {
  const date = new Date();
  date.setDate(date.getDate() + offset);
  return [date.getFullYear(), two(date.getMonth() + 1), two(date.getDate())].join(mark);
}

/** The month in `offset` months: "202405". */
export function month(offset = 0, mark = ''): string {
  const now = new Date();
  const date = new Date(now.getFullYear(), now.getMonth() + offset, 1);
  return [date.getFullYear(), two(date.getMonth() + 1)].join(mark);
}
