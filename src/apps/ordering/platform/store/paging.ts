import type { Paging } from '#shell/common/page.ts';

/** The paging parameters of the ordering service. `pagination` asks for the answer `{ records, total }`. */
export const paging = ({ page, limit }: Paging) => ({
  'page[index]': page,
  'page[size]': limit,
  pagination: 'body',
});
