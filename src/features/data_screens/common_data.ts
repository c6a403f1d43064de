import { useLoaded } from '#store/hooks.ts';
import { categories, helps } from '../shop_data/shop_data';

/** Loads what all data screens need: the explanations of their figures, and the categories. */
export function useCommonData(app: string) {
  useLoaded(helps, app);
  useLoaded(categories, {});
}
