import type { Page, Paging } from '#shell/common/page.ts';

/**
 * Reads all pages of a list. With `isEnough` it stops after the page with the first row that fulfils this condition.
 */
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
