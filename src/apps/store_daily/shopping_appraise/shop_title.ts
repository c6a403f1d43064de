import type { Launch } from '#shell/launch.ts';
import type { Id } from '#store/answer.ts';

export const shopOf = ({ params, staff }: Launch): Id | undefined =>
  params.shop?.id ?? staff.shop.id;

/** The title names the shop only where the mini app was opened for one. */
export const shopTitle = (title: string, { shop }: Launch['params']): string =>
  shop?.id ? `${title}-${shop.nickname || shop.name}` : title;
