import { expect } from 'vitest';
import { page } from 'vitest/browser';
import type { EosOrder } from '#host/backend/platform_orders.ts';
import {
  expectText,
  openMiniApp,
  pauseBetweenPresses,
  type playHost,
  press,
} from '#host/testing.tsx';

export const pressTab = (name: string) => page.getByRole('tab', { name, exact: true }).click();

export const button = (name: string | RegExp) => page.getByRole('button', { name });

export type SimulatedHost = ReturnType<typeof playHost>;

/** The bodies of the requests whose method and path match the pattern. */
export const sentBodies = ({ requests }: SimulatedHost, pattern: RegExp) =>
  requests.filter(({ method, path }) => pattern.test(`${method} ${path}`)).map(({ body }) => body);

/** The orders in the sample back-end. They exist once the mini app has loaded its orders. */
export const ordersOf = ({ backend }: Pick<SimulatedHost, 'backend'>) =>
  backend.db.table<EosOrder[]>('eos_orders', () => expect.unreachable());

/** A cart with this number of lines, all of one distributor. */
export function cartWithLines(count: number) {
  const lines = Array.from({ length: count }, (_, index) => ({
    id: index + 1,
    product_id: index,
    product_code: `P${index}`,
    stock_id: index,
    product_name: `商品${index + 1}号`,
    sale_price: 1000,
    quantity: 1,
    deal_amount: 1000,
    selected: true,
    stock: 99,
  }));
  return [{ partner_code: 'TP701', partner_name: '安朵商贸', selected: true, items: lines }];
}

export async function openCart() {
  await openMiniApp('OrderPlatformApp');
  await pressTab('购物车');
  await expect.element(button('增加').first()).toBeVisible();
}

export async function openCheckout() {
  await openCart();
  await press('正常结算');
  await expectText('禾信金支付');
}

export const expectTicked = (title: string) =>
  expect.element(button(new RegExp(`^${title}.*已选中`))).toBeVisible();

/** Loads the checkout again, by opening the list of addresses and coming back. */
export async function reloadCheckout(host: SimulatedHost) {
  const count = () => sentBodies(host, /pre_generate/).length;
  const before = count();
  await button(/文新路/).click();
  await pauseBetweenPresses();
  await button('返回').last().click();
  await expect.poll(count).toBeGreaterThan(before);
  await pauseBetweenPresses();
}
