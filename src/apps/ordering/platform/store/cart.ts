import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { presentLaunch } from '#shell/present_launch.ts';
import { Toast } from '#shell/services/toast.ts';
import { type Id, isSameId, needed, record, rows } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { useSlice } from '#store/hooks.ts';
import { loadsRecord } from '#store/loads.ts';
import { sendMerged } from '#store/old_merged.ts';
import { once, throwUnsent } from '#store/old_once.ts';
import { saves } from '#store/saves.ts';
import {
  type CartChange,
  canDefer,
  cartTotals,
  changedCart,
  quantityInCart,
} from '../cart/cart_figures';
import { sum } from '../pricing';
import type { Counted, QuantityChange } from '../quantity/quantity_change';
import {
  type Cart,
  type CartItem,
  type EosProduct,
  partnerSetting,
  type ShopCart,
  shopCart,
} from '../records';
import { type Changes, changesIn, changesOf, isSending } from './changes';
import { type Added, DeviceCart } from './device_cart';

const root = '/:orgCode/eos/cart';
const askCart = endpoint<object>(CommerceBackendJavaPathV3, `GET ${root}`).answers(
  record({ items: needed(rows(shopCart)) }),
);
const askSettings = endpoint<object>(CommerceBackendJavaPathV3, `GET ${root}/defer`).answers(
  rows(partnerSetting),
);
interface NewLine {
  productId: Id;
  stockId: Id;
  quantity: number;
}
const addLine = endpoint<NewLine>(CommerceBackendJavaPathV3, `POST ${root}/items`, {
  body: ({ productId, stockId, quantity }: NewLine) => ({
    product_id: productId,
    stock_id: stockId,
    quantity,
  }),
});
const removeLines = endpoint<{ ids: Id[] }>(CommerceBackendJavaPathV3, `PUT ${root}/remove`, {
  body: ['ids'],
});
const setQuantity = endpoint<Counted>(
  CommerceBackendJavaPathV3,
  `PUT ${root}/items/{id}/quantity`,
  { body: ['quantity'] },
);
const setSelected = endpoint<{ id: Id; selected: boolean }>(
  CommerceBackendJavaPathV3,
  `PUT ${root}/items/{id}/selected`,
  { body: ['selected'] },
);
const setShopSelected = endpoint<{ partnerCode: string; selected: boolean }>(
  CommerceBackendJavaPathV3,
  `PUT ${root}/selected`,
  { body: ({ partnerCode, selected }) => ({ partner_code: partnerCode, selected }) },
);

async function askShops(): Promise<ShopCart[]> {
  const { items } = await askCart({});
  // Without a distributor's lines its total would be wrong.
  if (!items.every((shop): shop is ShopCart => !!shop.items)) throw { message: '' };
  return items;
}

export async function getCart(_: object): Promise<Cart> {
  if (presentLaunch()?.isCorvan) return { ...(await DeviceCart.get()), settings: [] };
  return { items: await askShops(), settings: await askSettings({}) };
}

/** All people of the retailer fill the cart: what a colleague has set since the user looked is not undone. */
async function changeQuantity({ id, quantity, before = { id, quantity } }: QuantityChange) {
  const change = {
    before,
    mine: { id, quantity },
    async read() {
      const lines = (await askShops()).flatMap((shop) => shop.items);
      const line = lines.find((one) => isSameId(one.id, id));
      if (!line) throw { message: '该商品已不在购物车中' };
      return { id, quantity: line.quantity };
    },
    send: setQuantity,
  };
  return sendMerged(change).catch((error) => {
    const message = `该商品的数量刚刚被他人改为${error.theirs}，请核对后再修改`;
    throw error.isOutdated ? { ...error, message } : error;
  });
}

/** Each says what is to be, not what is to change: sent twice, it does no harm. */
export async function sendCartChange(change: CartChange): Promise<unknown> {
  if (presentLaunch()?.isCorvan) return DeviceCart.change(change);
  if ('partnerCode' in change) return setShopSelected(change);
  return 'quantity' in change ? changeQuantity(change) : setSelected(change);
}

/**
 * For what puts goods into the cart. All people of the retailer fill it: if the answer is lost, a fuller cart alone
 * doesn't say that these goods are in it.
 */
export function fillsCart<Request>(
  name: string,
  send: (request: Request) => Promise<unknown>,
  /** The one stock that it puts there; others needn't wait for its outcome. */
  stockOf?: (request: Request) => Id,
  nameNew?: (request: Request) => string,
) {
  const count = async (request: Request) => {
    const lines = (await askShops())
      .flatMap((shop) => shop.items)
      .filter(({ stock_id }) => !stockOf || isSameId(stock_id, stockOf(request)));
    return sum(lines, ({ quantity }) => quantity);
  };
  return once<Request, { change?: string }, number>({
    name,
    async send(request) {
      await send(request);
      return {};
    },
    before: count,
    async find({ request, before }, isHis) {
      const now = await count(request);
      const change = `购物车中${stockOf ? '该' : ''}商品的数量由${before}变为${now}`;
      return now > before && (await isHis(now, change)) ? { change } : undefined;
    },
    nameOf: ({ change = '' }) => change,
    nameNew,
    keyOf: stockOf,
    subjectOf: stockOf,
  });
}

const addOnce = fillsCart(
  'eos-cart',
  addLine,
  ({ stockId }) => stockId,
  ({ quantity }) => `再加入${quantity}件`,
);

async function add(added: Added, opening?: string) {
  const { product, stockId, quantity } = added;
  if (presentLaunch()?.isCorvan) return DeviceCart.add(added);
  return addOnce({ productId: product.id, stockId, quantity }, opening);
}

export const cart = loadsRecord('Cart', getCart, {
  keepOnLoad: true,
  empty: { items: [], settings: [] } as Cart,
});
export const cartChanges = changesOf('changeCart', cart, sendCartChange);
export const addToCart = saves('addToCart', add, {
  failure: '添加失败',
  tell: Toast.fail,
  renews: [cart],
});
type SeenLine = Pick<CartItem, 'id' | 'quantity'>;

/** A line of which there are more or fewer by now than the user has seen. */
export const findChanged = (shops: ShopCart[], seen: SeenLine[]) =>
  shops
    .flatMap(({ items }) => items)
    .find((one) =>
      seen.some(({ id, quantity }) => isSameId(id, one.id) && quantity !== one.quantity),
    );

/** A colleague may have ordered more of it since the user looked. */
async function removeSeen({ lines }: { lines: SeenLine[] }) {
  const ids = lines.map(({ id }) => id);
  if (presentLaunch()?.isCorvan) return DeviceCart.remove(ids);
  const changed = findChanged(await askShops().catch(throwUnsent), lines);
  if (changed) {
    const { product_name, quantity } = changed;
    const message = `${product_name}的数量刚刚被他人改为${quantity}，没有删除，请核对`;
    throw { message, isOutdated: true };
  }
  return removeLines({ ids });
}

export const removeCartItems = saves('removeCartItems', removeSeen, {
  running: '正在删除...',
  failure: '删除失败',
  tell: Toast.fail,
  renews: [cart],
});

export const cartPart: StorePart = { parts: [cart, cartChanges, addToCart, removeCartItems] };

interface CartState {
  cart: { result: Cart };
  changeCarts: Changes<CartChange>;
}
interface ShownCart {
  items: ShopCart[];
  changes: Changes<CartChange>;
  pending: CartChange[];
  shops: ShopCart[];
}
let last: ShownCart | undefined;

/** The cart with all that was changed in it, whether the back-end knows it already or not. Many ask for it. */
function shownCart({ cart: { result }, changeCarts: changes }: CartState): ShownCart {
  const { items } = result;
  if (last?.items === items && last.changes === changes) return last;
  const pending = changesIn(changes);
  last = { items, changes, pending, shops: changedCart(items, pending) };
  return last;
}

export function useCart() {
  const { shops, pending, changes } = useSelector(shownCart);
  const { settings } = useSlice(cart).result;
  return useMemo(
    () => ({
      shops,
      ...cartTotals(shops),
      isDefer: canDefer({ items: shops, settings }),
      isSending: isSending(changes),
      /** What was changed may have arrived or not: the last look at the cart has failed. */
      isUnsure: pending.length > 0,
    }),
    [shops, pending, changes, settings],
  );
}

export const useQuantityInCart = (product: EosProduct) =>
  useSelector((state: CartState) => quantityInCart(shownCart(state).shops, product));
