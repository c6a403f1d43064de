import type { Untyped } from './untyped';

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

/** Back-ends answer lists as {records, total}, as {items, total} or bare. */
export function rowsOf(answer: Untyped): Untyped[] | undefined {
  const rows = Array.isArray(answer) ? answer : (answer?.records ?? answer?.items);
  return Array.isArray(rows) ? rows : undefined;
}

export function toPage<Row = Untyped>(answer: Untyped): Page<Row> {
  const rows = rowsOf(answer);
  // Nothing says that the list is empty: it didn't come.
  if (!rows) throw { message: answer?.message ?? '' };
  const records: Row[] = rows.filter((row) => row != null);
  return { records, total: Number(answer.total ?? records.length) };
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
