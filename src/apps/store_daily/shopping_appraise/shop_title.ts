import type { Launch } from '#shell/launch.ts';

/** Adds the shop's name to a title if the mini app was opened for a certain shop. */
export const shopTitle = (title: string, { shop }: Launch['params']): string =>
  shop?.id ? `${title}-${shop.nickname || shop.name}` : title;
