import { useLoaded } from '#store/hooks.ts';
import { categories, helps } from '../shop_data/shop_data';
import { ShopDataActions } from '../shop_data/shop_data_actions';

const { CategoryAction, HelpsAction } = ShopDataActions;

/** What the data screens of a mini app rely on: the texts that explain their figures, and the categories. */
export function useCommonData(app: string) {
  useLoaded({ helps }, HelpsAction.loadHelps(app));
  useLoaded({ categories }, CategoryAction.loadCategories());
}
