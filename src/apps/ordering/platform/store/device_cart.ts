/*
 * Keeps a trial cart in the phone's storage as a JSON array of `ShopCart`s, with one key per user.
 * Adding, changing, removing and clearing each hand a function to `updateCart`, which reads the
 * stored array, applies the function and writes the result back. The writes form a single chain in
 * `lastWrite`, and `get` waits for it, so a read sees the changes that were asked for before it.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { noop } from '#shell/common/noop.ts';
import { currentUserKey } from '#shell/current_launch.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { type CartChange, changedCart } from '../cart/cart_figures';
import { amountOf } from '../pricing';
import type { CartItem, EosProduct, ShopCart } from '../product_records';

// Distributors can preview their goods as shops see them, and fill a trial cart. The trial cart is only on the phone.

/** What is put into a cart. */
export interface CartAddition {
  product: EosProduct;
  stockId: Id;
  quantity: number;
}

const UNLIMITED_STOCK = 9999;
const storageKey = () => `cart/${currentUserKey()}`;

async function readCart(key: string): Promise<ShopCart[]> {
  // A user without a stored cart is read as '[]'. A failed read, broken JSON or a value that isn't
  // an array gives an empty cart too, so callers needn't handle a rejection.
  try {
    const shopCarts = JSON.parse((await AsyncStorage.getItem(key)) ?? '[]');
    return Array.isArray(shopCarts) ? shopCarts : [];
  } catch {
    return [];
  }
}

let lastWrite: Promise<unknown> = Promise.resolve();

/** Changes the stored cart. Waits for the previous change, because each one starts from the stored cart. */
function updateCart(change: (shopCarts: ShopCart[]) => ShopCart[]): Promise<void> {
  // The key is taken when the change is asked for, not when its turn comes, so a waiting change
  // still goes to the cart of the user who made it.
  const key = storageKey();
  const write = lastWrite.then(async () =>
    AsyncStorage.setItem(key, JSON.stringify(change(await readCart(key)))),
  );
  // The chain goes on from a promise without the failure, or one failed write would reject every
  // later one. The caller gets `write` itself and still learns of the error.
  lastWrite = write.catch(noop);
  return write;
}

/**
 * The product is spread first, so that the line's own `id` replaces the product's, which moves to
 * `product_id`. The stock id must be one of the product's stocks: otherwise this throws and
 * nothing is stored.
 */
function newLine({ product, stockId, quantity }: CartAddition, id: number): CartItem {
  const { price, options } = product.stocks.find((stock) => isSameId(stock.id, stockId))!;
  return {
    ...product,
    id,
    stock: UNLIMITED_STOCK,
    sale_price: price,
    deal_price: price,
    deal_amount: amountOf(price, quantity),
    spec_name: options.map(({ name }) => name).join(','),
    product_id: product.id,
    product_code: product.code,
    product_name: product.name,
    selected: true,
    forbidden: false,
    noStock: false,
    stock_id: stockId,
    quantity,
  };
}

const newShopCart = ({ partner }: EosProduct): ShopCart => ({
  partner_name: partner?.real_name ?? '',
  partner_code: partner?.code ?? '',
  selected: true,
  forbidden: false,
  items: [],
});

function withAddition(shopCarts: ShopCart[], addition: CartAddition): ShopCart[] {
  // All goods in a trial cart come from the same distributor, so there is at most one `ShopCart`.
  const [shopCart = newShopCart(addition.product)] = shopCarts;
  const { items } = shopCart;
  const existing = items.find(({ stock_id }) => isSameId(stock_id, addition.stockId));
  if (existing) {
    // A stored quantity may be text: '2' and 1 must give 3, not '21'.
    const quantity = Number(existing.quantity) + addition.quantity;
    return changedCart([shopCart], { id: existing.id, quantity });
  }
  const id = Number(items.at(-1)?.id ?? 0) + 1;
  return [{ ...shopCart, selected: true, items: [...items, newLine(addition, id)] }];
}

/**
 * A shop cart that loses its last line is dropped as well, so an emptied trial cart is `[]`.
 */
const withoutLines = (shopCarts: ShopCart[], ids: Id[]): ShopCart[] =>
  shopCarts
    .map((shopCart) => ({
      ...shopCart,
      items: shopCart.items.filter((line) => !ids.some((id) => isSameId(id, line.id))),
    }))
    .filter(({ items }) => items.length > 0);

export const DeviceCart = {
  async get() {
    await lastWrite;
    return { items: await readCart(storageKey()) };
  },
  add: (addition: CartAddition) => updateCart((shopCarts) => withAddition(shopCarts, addition)),
  change: (change: CartChange) => updateCart((shopCarts) => changedCart(shopCarts, change)),
  remove: (ids: Id[]) => updateCart((shopCarts) => withoutLines(shopCarts, ids)),
  clear: () => updateCart(() => []),
};
