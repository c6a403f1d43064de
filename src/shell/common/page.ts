/** What a call gets that is asked page by page. */
export interface Paging {
  page: number;
  limit: number;
}

/** One page of a list, as the slices keep it. */
export interface Page<Row> {
  records: Row[];
  total: number;
}

/** What a list consists of, however its back-end wraps it. */
export type RowOf<Answer> = Answer extends null | undefined
  ? never
  : Answer extends (infer Row)[]
    ? Row
    : Answer extends { records: (infer Row)[] } | { items: (infer Row)[] }
      ? Row
      : unknown;

type Wrapped = { records?: unknown; items?: unknown; total?: unknown; message?: string };

/** Back-ends answer lists as {records, total}, as {items, total} or bare. */
export function rowsOf(answer: unknown): unknown[] | undefined {
  const { records, items }: Wrapped = answer ?? {};
  const rows = Array.isArray(answer) ? answer : (records ?? items);
  return Array.isArray(rows) ? rows : undefined;
}

export function toPage<Answer>(answer: Answer): Page<RowOf<Answer>> {
  const rows = rowsOf(answer);
  const { total, message }: Wrapped = answer ?? {};
  // Nothing says that the list is empty: it didn't come.
  if (!rows) throw { message: message ?? '' };
  const records = rows.filter((row) => row != null) as RowOf<Answer>[];
  return { records, total: Number(total ?? records.length) };
}

/**
 * For lists whose back-end leaves the rows out where there are none: an answer that neither counts rows nor refuses
 * anything is an empty list.
 */
export function orNoRows<Answer>(answer: Answer): Answer | { items: []; total: 0 } {
  const { items, item, records, total, message, success } = (answer ?? {
    success: false,
  }) as Partial<Record<string, unknown>>;
  const says = items ?? item ?? records ?? message;
  const isEmpty = says == null && success !== false && !Number(total ?? 0);
  return isEmpty && !Array.isArray(answer) && typeof answer === 'object'
    ? { items: [], total: 0 }
    : answer;
}
