import type { Page, Paging } from '#shell/common/page.ts';

/** Reads all pages of a list. */
export async function readPages<Row>(
  query: (paging: Paging) => Promise<Page<Row>>,
): Promise<Row[]> {
  const rows: Row[] = [];
  for (let page = 1; ; page += 1) {
    const { records, total } = await query({ page, limit: 20 });
    rows.push(...records);
    if (!records.length || rows.length >= total) return rows;
  }
}
