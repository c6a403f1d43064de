import { useLoaded } from '#store/hooks.ts';
import { categories, helps } from '../shop_data/shop_data';

/** What the data screens of a mini app rely on: the texts that explain their figures, and the categories. */
export function useCommonData(app: string) {
  useLoaded(helps, app);
  useLoaded(categories, {});
}
