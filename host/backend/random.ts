import { twoDigits } from './dates.ts';

/** Creates a random generator. The same seed gives the same numbers, so that screens can be compared. */
export function seededRandom(seed: string) {
  let state = 0;
  for (const letter of seed) state = (Math.imul(state, 31) + letter.charCodeAt(0)) | 0;
  /** A number from 0 to below 1, by the algorithm "mulberry32". */
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
  return {
    next,
    /** A whole number from `from` to `to`, including both. */
    between: (from: number, to: number) => from + Math.floor(next() * (to - from + 1)),
    pick: <T>(list: readonly T[]): T => list[Math.floor(next() * list.length)]!,
  };
}

export type Random = ReturnType<typeof seededRandom>;

/** A time while the shops are open: "09:05:59". */
export const timeInOpeningHours = (random: Random) =>
  [random.between(9, 20), random.between(0, 59), random.between(0, 59)].map(twoDigits).join(':');
