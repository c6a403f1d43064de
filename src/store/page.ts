/** One page of a list, as the slices keep it. */
export interface Page<Row> {
  records: Row[];
  total: number;
}

/** Back-ends answer lists as {records, total}, as {items, total} or bare. */
export function toPage<Row = any>(answer: any): Page<Row> {
  const records: Row[] = Array.isArray(answer) ? answer : (answer?.records ?? answer?.items ?? []);
  return { records, total: Number(answer?.total ?? records.length) };
}
