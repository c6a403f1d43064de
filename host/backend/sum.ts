/** Adds up a figure of all rows: `sumOf(items, ({ quantity }) => quantity)`. */
export const sumOf = <Row>(rows: Row[], figure: (row: Row) => number) => sum(rows.map(figure));

export const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);
