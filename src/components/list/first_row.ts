/**
 * For the `initialScrollIndex` of a list whose rows are alike: the chosen one shows, with some above it. A list that fits
 * into its `height` begins with its first row, for it would never draw those before another one.
 */
export const firstRow = (chosen: number, count: number, rowHeight: number, height: number) =>
  count * rowHeight > height ? Math.max(0, chosen - 3) : 0;
