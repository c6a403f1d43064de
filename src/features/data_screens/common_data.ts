import { useLoaded } from '#store/hooks.ts';
import { categories, helps } from '../shop_data/shop_data';

/** Loads what all data screens need: the categories, and the help texts of the mini app `app`. */
export function useCommonData(app: string) {
  useLoaded(helps, app);
  useLoaded(categories, {});
}
