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

/** Type of the rows in an answer: a bare list, or a record with the list in `records` or `items`. */
export type RowOf<Answer> = Answer extends null | undefined
  ? never
  : Answer extends (infer Row)[]
    ? Row
    : Answer extends { records: (infer Row)[] } | { items: (infer Row)[] }
      ? Row
      : unknown;

type ListRecord = { records?: unknown; items?: unknown; total?: unknown; message?: string };

/** Finds the rows in an answer: `{ records, total }`, `{ items, total }` or a bare list. */
export function rowsOf(answer: unknown): unknown[] | undefined {
  const { records, items }: ListRecord = answer ?? {};
  const rows = Array.isArray(answer) ? answer : (records ?? items);
  return Array.isArray(rows) ? rows : undefined;
}

/** Reads one page of a list from an answer. If the answer has no list, throws its message. */
export function toPage<Answer>(answer: Answer): Page<RowOf<Answer>> {
  const rows = rowsOf(answer);
  const { total, message }: ListRecord = answer ?? {};
  if (!rows) throw { message: message ?? '' };
  const records = rows.filter((row) => row != null) as RowOf<Answer>[];
  return { records, total: Number(total ?? records.length) };
}

/**
 * Turns an answer without a list into an empty list, for back-ends that leave out the list if it has no rows. Refusals,
 * and answers with a message or a total above 0, stay unchanged.
 */
export function emptyIfMissing<Answer>(answer: Answer): Answer | { items: []; total: 0 } {
  if (!answer || typeof answer !== 'object' || Array.isArray(answer)) return answer;
  // Some lists of members have their rows in `item`. `member_list.ts` reads them.
  const { items, item, records, total, message, success } = answer as Record<string, unknown>;
  const hasContent = [items, item, records, message].some((field) => field != null);
  const isRefused = success === false;
  if (hasContent || isRefused || Number(total)) return answer;
  return { items: [], total: 0 };
}
