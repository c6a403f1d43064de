import { ownShops } from '#features/own_shops/own_shops.ts';
import { type Answer, id, page, record, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';

const cashierShop = record({ id, code: text, name: text });
export type CashierShop = Answer<typeof cashierShop>;

interface Kinds {
  without_virtual?: boolean;
  type?: string;
}
const queryShops = endpoint<Kinds>(null, 'GET /shops.json', {
  query: (kinds) => ({ page: 1, limit: 9999, ...kinds }),
}).answers(page(cashierShop));

/** The shops that the user manages, and the one that every screen of the mini app works for. */
export const shops = ownShops(async (kinds: Kinds) => (await queryShops(kinds)).records, {
  as: 'shops',
});
export const ShopAction = shops.actions;
