import { useMemo } from 'react';
import { Toast } from '#components/popups/Toast.tsx';
import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { Context } from '#shell/context.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { useSlice } from '#store/hooks.ts';
import { loadsRecord, saves } from '#store/loads.ts';
import { once } from '#store/once.ts';
import { type CartChange, canDefer, cartTotals, changedCart } from '../pricing';
import type { Cart, Id, PartnerSetting, ShopCart } from '../records';
import { changesIn, changesOf } from './changes';
import { type Added, DeviceCart } from './device_cart';

const root = '/:orgCode/eos/cart';
const askCart = endpoint<object, { items: ShopCart[] }>(CommerceBackendJavaPathV3, `GET ${root}`, {
  needs: ['items'],
});
const askSettings = endpoint<object, PartnerSetting[]>(
  CommerceBackendJavaPathV3,
  `GET ${root}/defer`,
  { needs: 'list' },
);
const addLine = endpoint<Added>(CommerceBackendJavaPathV3, `POST ${root}/items`, {
  body: ({ product, stockId, quantity }: Added) => ({
    product_id: product.id,
    stock_id: stockId,
    quantity,
  }),
});
const removeLines = endpoint<{ ids: Id[] }>(CommerceBackendJavaPathV3, `PUT ${root}/remove`, {
  body: ['ids'],
});
const setQuantity = endpoint<{ id: Id; quantity: number }>(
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

async function getCart(_: object): Promise<Cart> {
  if (Context.isCorvan()) return { ...(await DeviceCart.get()), settings: [] };
  const { items } = await askCart({});
  return { items, settings: await askSettings({}) };
}

/** Each says what is to be, not what is to change: sent twice, it does no harm. */
export async function sendCartChange(change: CartChange): Promise<unknown> {
  if (Context.isCorvan()) return DeviceCart.change(change);
  if ('partnerCode' in change) return setShopSelected(change);
  return 'quantity' in change ? setQuantity(change) : setSelected(change);
}

const quantitiesOf = ({ items }: { items: ShopCart[] }) =>
  items.flatMap((shop) => shop.items).reduce((total, { quantity }) => total + quantity, 0);

/** For what puts goods into the cart: if its answer is lost, a fuller cart says that they are there. */
export const fillsCart = <Request>(name: string, send: (request: Request) => Promise<unknown>) =>
  once<Request, unknown, number>({
    name,
    send,
    before: async () => quantitiesOf(await askCart({})),
    find: async ({ before }) => (quantitiesOf(await askCart({})) > before ? {} : null),
  });

const addOnce = fillsCart('eos-cart', addLine);

export const cart = loadsRecord('Cart', getCart, {
  keepOnLoad: true,
  empty: { items: [], settings: [] } as Cart,
});
export const cartChanges = changesOf('changeCart', cart, sendCartChange);
export const addToCart = saves(
  'addToCart',
  (added: Added) => (Context.isCorvan() ? DeviceCart.add(added) : addOnce(added)),
  { success: '添加购物车成功', failure: '添加失败', tell: Toast.fail, renews: [cart] },
);
export const removeCartItems = saves(
  'removeCartItems',
  (ids: { ids: Id[] }) => (Context.isCorvan() ? DeviceCart.remove(ids.ids) : removeLines(ids)),
  { running: '正在删除...', failure: '删除失败', tell: Toast.fail, renews: [cart] },
);

export const cartPart: StorePart = { parts: [cart, cartChanges, addToCart, removeCartItems] };

/** The cart with all that was changed in it, whether the back-end knows it already or not. */
export function useCart() {
  const { items, settings } = useSlice(cart.reducers).result;
  const changes = useSlice(cartChanges.reducers);
  return useMemo(() => {
    const pending = changesIn(changes);
    const shops = changedCart(items, pending);
    const isDefer = canDefer({ items: shops, settings });
    return { shops, ...cartTotals(shops), isDefer, isChanging: pending.length > 0 };
  }, [items, settings, changes]);
}
