/** One page of a list, as the slices keep it. */
export interface Page<Row> {
  records: Row[];
  total: number;
}

/** Back-ends answer lists as {records, total}, as {items, total} or bare. */
export function toPage<Row = any>(answer: any): Page<Row> {
  const rows = Array.isArray(answer) ? answer : (answer?.records ?? answer?.items);
  // Nothing says that the list is empty: it didn't come.
  if (!Array.isArray(rows)) throw { message: answer?.message ?? '' };
  const records: Row[] = rows.filter((row) => row != null);
  return { records, total: Number(answer.total ?? records.length) };
}
