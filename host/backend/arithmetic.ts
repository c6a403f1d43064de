/** Adds up a figure of all rows: `sumOf(items, ({ quantity }) => quantity)`. */
export const sumOf = <Row>(rows: Row[], figure: (row: Row) => number) => sum(rows.map(figure));

export const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

/** Divides two numbers. The result is 0 if there is nothing to divide by. */
export const ratio = (part: number, whole: number) => (whole ? part / whole : 0);

export const twoDecimals = (value: number) => Math.round(value * 100) / 100;
