import type { Paging } from '#shell/common/page.ts';

/** How the ordering service is asked for a page. */
export const paging = ({ page, limit }: Paging) => ({
  'page[index]': page,
  'page[size]': limit,
  pagination: 'body',
});
