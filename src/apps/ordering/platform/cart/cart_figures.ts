import { type Id, isSameId } from '#store/answer.ts';
import { amountOf, sum } from '../pricing';
import type { Cart, CartItem, EosProduct, PartnerSetting, ShopCart } from '../product_records';

export type CartChange =
  | { id: Id; quantity: number }
  | { id: Id; selected: boolean }
  | { partnerCode: string; selected: boolean };

function changedLine(line: CartItem, shop: ShopCart, change: CartChange): CartItem {
  if ('partnerCode' in change) {
    return shop.partner_code === change.partnerCode && line.selected !== change.selected
      ? { ...line, selected: change.selected }
      : line;
  }
  if (!isSameId(line.id, change.id)) return line;
  if ('selected' in change) return { ...line, selected: change.selected };
  const { quantity } = change;
  const deal_amount = amountOf(line.deal_price ?? line.sale_price, quantity);
  return { ...line, quantity, deal_amount };
}

/** The cart after a change. Other lines stay the same records, so that they aren't drawn anew. */
export const changedCart = (shops: ShopCart[], change: CartChange): ShopCart[] =>
  shops.map((shop) => {
    const items = shop.items.map((line) => changedLine(line, shop, change));
    if (items.every((line, index) => line === shop.items[index])) return shop;
    const selected = items.every((line) => line.selected || line.forbidden);
    return { ...shop, items, selected };
  });

const isOrdered = ({ selected, forbidden }: CartItem) => selected && !forbidden;

/** The selected lines that can be ordered, by distributor. */
export const orderedShops = (shops: ShopCart[]): ShopCart[] =>
  shops
    .map((shop) => ({ ...shop, items: shop.items.filter(isOrdered) }))
    .filter(({ items }) => items.length > 0);

export function cartTotals(shops: ShopCart[]) {
  const lines = orderedShops(shops).flatMap(({ items }) => items);
  return {
    amount: sum(lines, ({ deal_amount }) => deal_amount),
    quantity: sum(lines, ({ quantity }) => quantity),
  };
}

/** The quantity of a product in the cart. */
export const quantityInCart = (shops: ShopCart[], product: EosProduct): number =>
  sum(
    shops
      .filter(({ partner_code }) => partner_code === product.partner_code)
      .flatMap(({ items }) => items)
      .filter((line) => isOrdered(line) && line.product_code === product.code),
    ({ quantity }) => quantity,
  );

/** Whether goods of earlier orders can be deferred with what is selected. */
export function canDefer({ items, settings }: Cart): boolean {
  const selected = items.flatMap((shop) =>
    shop.items.filter((line) => line.selected).map((line) => ({ ...line, shop })),
  );
  if (selected.some((line) => !line.is_support_finance)) return false;
  const partners = new Set(selected.map(({ shop }) => shop.partner_code));
  if (partners.size !== 1) return false;
  const setting: PartnerSetting | undefined = settings.find(({ partner_code }) =>
    partners.has(partner_code),
  );
  return !!setting?.proxy_enabled && setting.defer_enabled;
}
