import type { Paging } from '#shell/common/page.ts';

/** The paging parameters of the ordering service. With "body" it answers `{ records, total }`. */
export const paging = ({ page, limit }: Paging) => ({
  'page[index]': page,
  'page[size]': limit,
  pagination: 'body',
});
