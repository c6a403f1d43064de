import { type Id, isSameId } from '#store/answer.ts';
import { amountOf, sum } from '../pricing';
import type { Cart, CartItem, EosProduct, ShopCart } from '../product_records';

// A `ShopCart` holds the cart's lines of one distributor.

export type CartChange =
  | { id: Id; quantity: number }
  | { id: Id; selected: boolean }
  | { partnerCode: string; selected: boolean };

/** Applies a change to the cart. Unchanged lines stay the same objects, so that they aren't drawn again. */
export const changedCart = (shopCarts: ShopCart[], change: CartChange): ShopCart[] =>
  shopCarts.map((shopCart) => {
    const items = shopCart.items.map((line) => changedLine(line, shopCart, change));
    if (items.every((line, index) => line === shopCart.items[index])) return shopCart;
    const selected = items.every((line) => line.selected || line.forbidden);
    return { ...shopCart, items, selected };
  });

function changedLine(line: CartItem, shopCart: ShopCart, change: CartChange): CartItem {
  const isAffected =
    'partnerCode' in change
      ? change.partnerCode === shopCart.partner_code
      : isSameId(change.id, line.id);
  if (!isAffected) return line;
  if ('selected' in change) {
    return change.selected === line.selected ? line : { ...line, selected: change.selected };
  }
  const { quantity } = change;
  const deal_amount = amountOf(line.deal_price ?? line.sale_price, quantity);
  return { ...line, quantity, deal_amount };
}

/** Keeps only the wanted lines, and only the distributors that have any. */
const filterLines = (shopCarts: ShopCart[], isWanted: (line: CartItem) => boolean): ShopCart[] =>
  shopCarts
    .map((shopCart) => ({ ...shopCart, items: shopCart.items.filter(isWanted) }))
    .filter(({ items }) => items.length > 0);

const willBeOrdered = ({ selected, forbidden }: CartItem) => selected && !forbidden;

/** Keeps only the selected lines that can be ordered. */
export const cartsToOrder = (shopCarts: ShopCart[]) => filterLines(shopCarts, willBeOrdered);

export function cartTotals(shopCarts: ShopCart[]) {
  const lines = cartsToOrder(shopCarts).flatMap(({ items }) => items);
  return {
    amount: sum(lines, ({ deal_amount }) => deal_amount),
    quantity: sum(lines, ({ quantity }) => quantity),
  };
}

/** The quantity of a product in the selected lines that can be ordered. */
export function quantityToOrder(shopCarts: ShopCart[], { code, partner_code }: EosProduct): number {
  const lines = cartsToOrder(shopCarts)
    .filter((shopCart) => shopCart.partner_code === partner_code)
    .flatMap(({ items }) => items.filter(({ product_code }) => product_code === code));
  return sum(lines, ({ quantity }) => quantity);
}

/**
 * Whether an order of the selected lines can defer earlier loans. All lines must come from one distributor that allows
 * a deferral, and must be payable with a loan.
 */
export function canDefer({ items: shopCarts, settings }: Cart): boolean {
  // Selected lines count even if they can't be ordered now.
  const [shopCart, ...others] = filterLines(shopCarts, ({ selected }) => selected);
  if (!shopCart || others.length > 0) return false;
  const setting = settings.find(({ partner_code }) => partner_code === shopCart.partner_code);
  return (
    !!setting?.proxy_enabled &&
    setting.defer_enabled &&
    shopCart.items.every((line) => line.is_support_finance)
  );
}
