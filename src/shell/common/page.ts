/** Parameters of a request for one page of a list. */
export interface Paging {
  page: number;
  limit: number;
}

/** One page of a list. */
export interface Page<Row> {
  records: Row[];
  total: number;
}

/** Type of the rows in an answer, whatever form the list has. */
export type RowOf<Answer> = Answer extends null | undefined
  ? never
  : Answer extends (infer Row)[]
    ? Row
    : Answer extends { records: (infer Row)[] } | { items: (infer Row)[] }
      ? Row
      : unknown;

type Wrapped = { records?: unknown; items?: unknown; total?: unknown; message?: string };

/** Finds the rows of a list. Back-ends answer {records, total}, {items, total} or a bare list. */
export function rowsOf(answer: unknown): unknown[] | undefined {
  const { records, items }: Wrapped = answer ?? {};
  const rows = Array.isArray(answer) ? answer : (records ?? items);
  return Array.isArray(rows) ? rows : undefined;
}

export function toPage<Answer>(answer: Answer): Page<RowOf<Answer>> {
  const rows = rowsOf(answer);
  const { total, message }: Wrapped = answer ?? {};
  // An answer without rows is a failure, not an empty list.
  if (!rows) throw { message: message ?? '' };
  const records = rows.filter((row) => row != null) as RowOf<Answer>[];
  return { records, total: Number(total ?? records.length) };
}

/**
 * Turns an answer without rows into an empty list, for back-ends that leave them out when there are none. Answers
 * with a total or a refusal are unchanged.
 */
export function emptyIfMissing<Answer>(answer: Answer): Answer | { items: []; total: 0 } {
  const { items, item, records, total, message, success } = (answer ?? {
    success: false,
  }) as Partial<Record<string, unknown>>;
  const says = items ?? item ?? records ?? message;
  const isEmpty = says == null && success !== false && !Number(total ?? 0);
  return isEmpty && !Array.isArray(answer) && typeof answer === 'object'
    ? { items: [], total: 0 }
    : answer;
}
