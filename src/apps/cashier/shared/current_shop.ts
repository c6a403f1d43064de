import { ownShops } from '#features/own_shops/own_shops.ts';
import { type Answer, id, page, record, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';

const cashierShop = record({ id, code: text, name: text });
export type CashierShop = Answer<typeof cashierShop>;

interface ShopFilter {
  without_virtual?: boolean;
  type?: string;
}
const queryShops = endpoint<ShopFilter>(null, 'GET /shops.json', {
  query: (filter) => ({ page: 1, limit: 9999, ...filter }),
}).answers(page(cashierShop));

/** The shops that the user manages, and the current one, which all screens of a mini app share. */
export const shops = ownShops(async (filter: ShopFilter) => (await queryShops(filter)).records, {
  sliceName: 'shops',
});
export const ShopAction = shops.actions;
