import type { Launch } from '#shell/launch.ts';
import type { Id } from '#store/answer.ts';

/** The shop that the mini app was opened for, by default the user's own. */
export const shopIdOf = ({ params, staff }: Launch): Id | undefined =>
  params.shop?.id ?? staff.shop.id;

/** Adds the shop's name to a title if the mini app was opened for a certain shop. */
export const shopTitle = (title: string, { shop }: Launch['params']): string =>
  shop?.id ? `${title}-${shop.nickname || shop.name}` : title;
