import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { currentLaunch } from '#shell/current_launch.ts';
import { Toast } from '#shell/services/toast.ts';
import { actionGroup } from '#store/actions.ts';
import { type Id, record, required, rows } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { useSlice } from '#store/hooks.ts';
import { loadsRecord } from '#store/loads.ts';
import { saves } from '#store/saves.ts';
import { on } from '#store/slices.ts';
import {
  type CartChange,
  canDefer,
  cartTotals,
  changedCart,
  quantityToOrder,
} from '../cart/cart_figures';
import { type Cart, type EosProduct, partnerSetting, shopCart } from '../product_records';
import { type CartAddition, DeviceCart } from './device_cart';
import { quickTapsListener } from './quick_taps';

const cartPath = '/:orgCode/eos/cart';
const getCart = endpoint<object>(CommerceBackendJavaPathV3, `GET ${cartPath}`).answers(
  record({ items: required(rows(shopCart)) }),
);
const getPartnerSettings = endpoint<object>(
  CommerceBackendJavaPathV3,
  `GET ${cartPath}/defer`,
).answers(rows(partnerSetting));
const addLine = endpoint<CartAddition>(CommerceBackendJavaPathV3, `POST ${cartPath}/items`, {
  body: ({ product, stockId, quantity }) => ({
    product_id: product.id,
    stock_id: stockId,
    quantity,
  }),
});
const removeLines = endpoint<{ ids: Id[] }>(CommerceBackendJavaPathV3, `PUT ${cartPath}/remove`, {
  body: ['ids'],
});
const setQuantity = endpoint<{ id: Id; quantity: number }>(
  CommerceBackendJavaPathV3,
  `PUT ${cartPath}/items/{id}/quantity`,
  { body: ['quantity'] },
);
const setSelected = endpoint<{ id: Id; selected: boolean }>(
  CommerceBackendJavaPathV3,
  `PUT ${cartPath}/items/{id}/selected`,
  { body: ['selected'] },
);
const setPartnerSelected = endpoint<{ partnerCode: string; selected: boolean }>(
  CommerceBackendJavaPathV3,
  `PUT ${cartPath}/selected`,
  { body: ({ partnerCode, selected }) => ({ partner_code: partnerCode, selected }) },
);

/** Whether the user is a distributor, who only has a trial cart on the phone. */
const hasTrialCart = () => !!currentLaunch()?.isCorvan;

async function loadCart(_: object): Promise<Cart> {
  if (hasTrialCart()) return { ...(await DeviceCart.get()), settings: [] };
  const { items } = await getCart({});
  return { items, settings: await getPartnerSettings({}) };
}

export async function sendCartChange(change: CartChange): Promise<unknown> {
  if (hasTrialCart()) return DeviceCart.change(change);
  if ('partnerCode' in change) return setPartnerSelected(change);
  return 'quantity' in change ? setQuantity(change) : setSelected(change);
}

export const { changeCart } = actionGroup({ changeCart: (change: CartChange) => ({ change }) });

export const cart = loadsRecord('Cart', loadCart, {
  keepOnLoad: true,
  empty: { items: [], settings: [] } as Cart,
  handlers: [
    on(changeCart, ({ result }: { result: Cart }, { change }) => ({
      refreshing: true,
      result: { ...result, items: changedCart(result.items, change) },
    })),
  ],
});
const watchChanges = quickTapsListener({
  on: changeCart,
  send: ({ change }: ReturnType<typeof changeCart>) => sendCartChange(change),
  reload: () => loadCart({}),
  done: cart.actions.refreshCartDone,
  fail: cart.actions.loadCartFail,
});

export const addToCart = saves(
  'addToCart',
  async (addition: CartAddition): Promise<unknown> =>
    hasTrialCart() ? DeviceCart.add(addition) : addLine(addition),
  { failure: '添加失败', showError: Toast.fail, reloads: [cart] },
);

export const removeCartItems = saves(
  'removeCartItems',
  async ({ ids }: { ids: Id[] }): Promise<unknown> =>
    hasTrialCart() ? DeviceCart.remove(ids) : removeLines({ ids }),
  { running: '正在删除...', failure: '删除失败', showError: Toast.fail, reloads: [cart] },
);

export const cartPart: StorePart = {
  parts: [cart, addToCart, removeCartItems],
  listeners: [watchChanges],
};

/** The cart, with the totals of the selected lines that can be ordered. */
export function useCart() {
  const { result } = useSlice(cart);
  return useMemo(
    () => ({ shopCarts: result.items, ...cartTotals(result.items), canDefer: canDefer(result) }),
    [result],
  );
}

export const useSelectedCartQuantity = (product: EosProduct) =>
  useSelector((state: { cart: { result: Cart } }) =>
    quantityToOrder(state.cart.result.items, product),
  );
