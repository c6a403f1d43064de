import AsyncStorage from '@react-native-async-storage/async-storage';
import { noop } from '#shell/common/noop.ts';
import { currentUserKey } from '#shell/current_launch.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { type CartChange, changedCart } from '../cart/cart_figures';
import { amountOf } from '../pricing';
import type { CartItem, EosProduct, ShopCart } from '../product_records';

// Distributors look at their own goods as shops see them. What they put into the cart stays on the phone.

export interface Added {
  product: EosProduct;
  stockId: Id;
  quantity: number;
}

const ENDLESS = 9999;
const keyOf = () => `cart/${currentUserKey()}`;

async function read(key: string): Promise<ShopCart[]> {
  try {
    const shops = JSON.parse((await AsyncStorage.getItem(key)) ?? '[]');
    return Array.isArray(shops) ? shops : [];
  } catch {
    return [];
  }
}

let lastTurn: Promise<unknown> = Promise.resolve();

/** Writes one change after the other: each starts from the cart that the last one has written. */
function change(next: (shops: ShopCart[]) => ShopCart[]): Promise<void> {
  const key = keyOf();
  const turn = lastTurn.then(async () =>
    AsyncStorage.setItem(key, JSON.stringify(next(await read(key)))),
  );
  lastTurn = turn.catch(noop);
  return turn;
}

function newLine({ product, stockId, quantity }: Added, id: number): CartItem & EosProduct {
  const { price, options } = product.stocks.find((stock) => isSameId(stock.id, stockId))!;
  return {
    ...product,
    id,
    stock: ENDLESS,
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
    partner_code: product.partner?.code ?? '',
    stock_id: stockId,
    quantity,
  };
}

function added(shops: ShopCart[], one: Added): ShopCart[] {
  const { real_name = '', code = '' } = one.product.partner ?? {};
  const blank = { partner_name: real_name, partner_code: code, selected: true, forbidden: false };
  const [shop = { ...blank, items: [] }] = shops;
  const known = shop.items.find(({ stock_id }) => isSameId(stock_id, one.stockId));
  if (!known) {
    const id = Number(shop.items.at(-1)?.id ?? 0) + 1;
    return [{ ...shop, selected: true, items: [...shop.items, newLine(one, id)] }];
  }
  const quantity = Number(known.quantity) + one.quantity;
  return changedCart([shop], { id: known.id, quantity });
}

export const DeviceCart = {
  async get() {
    await lastTurn;
    return { items: await read(keyOf()) };
  },
  add: (one: Added) => change((shops) => added(shops, one)),
  change: (wanted: CartChange) => change((shops) => changedCart(shops, wanted)),
  remove: (ids: Id[]) =>
    change((shops) =>
      shops
        .map((shop) => ({
          ...shop,
          items: shop.items.filter(({ id }) => !ids.some((one) => isSameId(one, id))),
        }))
        .filter(({ items }) => items.length > 0),
    ),
  clear: () => change(() => []),
};
