import type { Page, Paging } from '#shell/common/page.ts';

/** The rows of a list that comes page by page: all, or as far as the page with one that `isEnough`. */
export async function readPages<Row>(
  query: (paging: Paging) => Promise<Page<Row>>,
  { limit = 20, isEnough }: { limit?: number; isEnough?: (row: Row) => boolean } = {},
): Promise<Row[]> {
  const rows: Row[] = [];
  for (let page = 1; ; page += 1) {
    const { records, total } = await query({ page, limit });
    rows.push(...records);
    if (!records.length || rows.length >= total || (isEnough && records.some(isEnough))) {
      return rows;
    }
  }
}
