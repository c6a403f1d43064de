import { expect, test } from 'vitest';
import { refuse } from '#host/backend/area.ts';
import { answerAlerts, answerWith, loseContact, lost, playHost } from '#host/testing.tsx';
import { Context } from '#shell/context.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { submitted } from '#store/submit.ts';
import { cartTotals } from '../cart/cart_figures';
import { stepped, typed } from '../quantity/entry';
import type { EosProduct } from '../records';
import { addressesPart, saveAddress, toScreen, toWire } from './addresses';
import { addToCart, cart, cartPart } from './cart';
import { queryPartnerBrands, withOfferedOptions } from './catalogue';
import { buildDraft, checkoutPart } from './checkout';
import { achievementList, achievementTotal, distributorPart, partnerConfig } from './distributor';
import { createOrder } from './new_order';
import { orders, queryRepaying } from './orders';
import { ordersPart } from './orders_part';

const person = { id: 1, name: '陈国栋', phone: '13805713507', address: '文新路 18 号' };
const place = { province: '浙江省', city: '杭州市', region: '西湖区' };

test('an address keeps its region on the way to the back-end and back', async () => {
  const shown = await toScreen({ ...person, ...place });
  expect(shown).toEqual({ ...person, area: ['330000', '330100', '330106'] });
  expect(await toWire(shown)).toEqual({ ...person, ...place });
});

test('an address in a district that we do not know stays, and asks for its region when it is saved', async () => {
  const shown = await toScreen({ ...person, ...place, region: '江干区' });
  expect(shown).toEqual({ ...person, area: [] });
  await expect(toWire(shown)).rejects.toEqual({ message: '请重新选择所在地区' });
});

test('an address whose answer got lost is corrected by the next save, not added again', async () => {
  const { backend } = playHost();
  const { org } = backend.db.world;
  Context.updateContext({ _sharedMemo: JSON.stringify({ info: { org } }) });
  const { dispatch } = createMiniAppStore(addressesPart);
  const { id: _, ...address } = await toScreen({ ...person, ...place });
  const save = (phone: string) => submitted(dispatch, saveAddress.send({ ...address, phone }));
  const comeRound = loseContact(backend, /^POST/);
  expect((await save('13600001111')).error).toMatchObject({ isUnknown: true });
  comeRound();
  const there = backend.db.table<Record<string, string>[]>('eos_consignees', () => []);
  const count = there.length;
  const added = there.find(({ phone }) => phone === '13600001111')!;
  added.region = '拱墅区';
  const { error } = await save('13600002222');
  expect(error?.message).toMatch('刚刚被他人修改');
  expect(added).toMatchObject({ phone: '13600001111', region: '拱墅区' });
  added.region = place.region;
  const { answer } = await save('13600002222');
  expect(answer).toMatchObject({ phone: '13600002222' });
  expect(added.phone).toBe('13600002222');
  expect(there).toHaveLength(count);
});

/** Whoever is asked whether he wants another one doesn't. */
function declineAll() {
  const { backend } = playHost();
  const { org } = backend.db.world;
  Context.updateContext({ _sharedMemo: JSON.stringify({ info: { org } }) });
  return { backend, org, questions: answerAlerts(() => '不用了') };
}

test.each(['13600003333', '13600004444'])(
  'an address that may have arrived is named with its region before one with the number %s is added',
  async (phone) => {
    const { backend, questions } = declineAll();
    const { dispatch } = createMiniAppStore(addressesPart);
    const { id: _, ...address } = await toScreen({ ...person, ...place, phone: '13600003333' });
    const comeRound = loseContact(backend, /^POST/);
    await submitted(dispatch, saveAddress.send(address));
    comeRound();
    void submitted(dispatch, saveAddress.send({ ...address, phone }));
    await expect.poll(() => questions.join()).toContain('浙江省杭州市西湖区文新路 18 号');
  },
);

test('who corrects a quantity that may be in the cart reads how many would be added to it', async () => {
  const { backend, org, questions } = declineAll();
  const path = `/velora/${org.code}/eos/cart`;
  const { body }: any = await backend.request({ method: 'GET', path });
  const { product_id: id, stock_id: stockId, quantity: before } = body.items[0].items[0];
  const { dispatch } = createMiniAppStore(cartPart);
  const add = (quantity: number, _opening?: string) =>
    submitted(dispatch, addToCart.send({ product: { id } as EosProduct, stockId, quantity }));
  const comeRound = loseContact(backend, /^POST/);
  await add(6);
  comeRound();
  void add(7);
  const change = `由${before}变为${before + 6}\n这次要提交的是：\n再加入7件`;
  await expect.poll(() => questions.join()).toContain(change);
});

test('another size of a product goes into the cart while the first has no answer, the first not again', async () => {
  const { backend } = playHost();
  const sent: unknown[] = [];
  answerWith(backend, /^POST/, (_, wanted) => {
    sent.push((wanted.body as { stock_id: number }).stock_id);
    return sent.length === 1 ? lost : { status: 200, body: {} };
  });
  const { dispatch } = createMiniAppStore(cartPart);
  const add = async (stockId: number, quantity: number, _opening?: string) => {
    const wanted = { product: { id: 1 } as EosProduct, stockId, quantity };
    const { error } = await submitted(dispatch, addToCart.send(wanted));
    return error?.isUnknown;
  };
  expect(await add(11, 1)).toBe(true);
  expect(await add(12, 1)).toBeUndefined();
  expect(await add(11, 1)).toBe(true);
  expect(await add(11, 2)).toBe(true);
  expect(sent).toEqual([11, 12]);
});

test('an order that a wallet pays names the credit that stood ready for it', async () => {
  const { backend, requests } = playHost();
  const { org } = backend.db.world;
  Context.updateContext({ _sharedMemo: JSON.stringify({ info: { org } }) });
  const { dispatch } = createMiniAppStore({ parts: [ordersPart, cartPart, checkoutPart] });
  const order = {
    draft: await buildDraft({ cartItemIds: '100' }),
    address: await toScreen({ ...person, ...place }),
    paymentMethod: {
      type: 'unipay',
      creditAccount: { id: 7, person_name: '何佳' } as any,
    } as const,
    defer_amount: null,
  };
  const { answer } = await submitted(dispatch, createOrder.send(order));
  expect(answer).toMatchObject({ id: expect.anything() });
  expect(
    requests.find(({ method, path }) => method === 'POST' && /orders$/.test(path))!.body,
  ).toEqual({
    org_code: org.code,
    partner_code: order.draft.partner_code,
    cart_item_ids: [100],
    consignee: order.address,
    payment_type: 'unipay',
    credit_account_id: 7,
    credit_account_name: '何佳',
    defer_amount: 0,
    order_type: 'normal',
  });
});

test.each([
  ['mixed', [2, 1]],
  ['unified', [1, 2, 3]],
])('with %s prices the options %o are offered', (price_policy, wanted) => {
  const options = [1, 2, 3].map((id) => ({ id, name: String(id) }));
  const product = {
    price_policy,
    specs: [{ id: 1, name: '规格', options }],
    stocks: [{ option_ids: '2' }, { option_ids: 1 }],
  } as EosProduct;
  expect(withOfferedOptions(product).specs![0]!.options.map(({ id }) => id)).toEqual(wanted);
});

test.each([
  ['123456', '', '12345'],
  ['0', '', ''],
  ['05', '', '5'],
  ['5', '0', '5'],
])('typing %s on "%s" gives "%s"', (digits, entry, wanted) => {
  expect([...digits].reduce(typed, entry)).toBe(wanted);
});

test.each([
  ['', 1, '1'],
  ['1', -1, '1'],
  ['4', -6, '1'],
  ['', 6, '6'],
])('"%s" and %i are %s', (entry, by, wanted) => {
  expect(stepped(entry, by)).toBe(wanted);
});

/** The ordering service has a host of its own. */
const pathOf = ({ path }: { path: string }) => decodeURI(path).replace(/^https:..[^/]+/, '');

const paging = 'page[index]=1&page[size]=5&pagination=body';
const statistics = '/velora/data_statistics/partner';
const row = { id: 1, items: [{ quantity: 2 }] };
const page = { records: [row], total: 7 };

test.each([
  [
    orders.load({ scene: 'achievement', month: '2026-12', org_code: 'R&1' }),
    'orders',
    `${statistics}/TP701/orders?${paging}&month=2026-12&org_code=R%261`,
    page,
  ],
  [
    achievementList.load({ date: '2026-12' }),
    'achievementList',
    `${statistics}/TP701/achievements.json?${paging}&month=2026-12`,
    page,
  ],
  [
    achievementTotal.load({ date: '2026-12' }),
    'achievementTotal',
    `${statistics}/TP701/total_achievement.json?month=2026-12`,
    { result: { amount: 100 } },
  ],
  [
    achievementTotal.load({ date: '2026-12', partnerCode: 'TP9' }),
    'achievementTotal',
    `${statistics}/TP9/total_achievement.json?month=2026-12`,
    { result: { amount: 100 } },
  ],
  [
    partnerConfig.load({}),
    'partnerConfig',
    '/cbj/api/commerce_backend/partners/TP701/configuration.json',
    { result: { proxy_enabled: true } },
  ],
])('a distributor reads of itself: %o', async (action, name, path, expected) => {
  let isRefused = false;
  const answer = () =>
    isRefused ? refuse(403, '没有权限') : 'result' in expected ? expected.result : expected;
  const { requests } = playHost({ answers: { [`GET ${path.split('?')[0]!}`]: answer } });
  Context.updateContext({ appType: 'corvan', _sharedMemo: '{"user":{"partner_code":"TP701"}}' });
  const store = createMiniAppStore({ parts: [ordersPart, distributorPart] });
  store.dispatch(action);
  await expect.poll(() => store.getState()[name]).toMatchObject({ loaded: true, ...expected });
  expect(requests.map(pathOf)).toEqual([path]);
  isRefused = true;
  store.dispatch(action);
  await expect.poll(() => store.getState()[name]).toMatchObject({ error: '没有权限' });
});

test.each([
  ['/orders/repaying.json', paging, () => queryRepaying({ page: 1, limit: 5 }), page],
  ['/brands.json', 'partner_code=B', () => queryPartnerBrands({ partnerCode: 'B' }), [{ id: 1 }]],
])('the ordering service answers %s', async (path, query, ask, answer) => {
  const { requests } = playHost({ answers: { [`GET /velora/R1/eos${path}`]: () => answer } });
  Context.updateContext({ _sharedMemo: '{"info":{"org":{"code":"R1"}}}' });
  expect(await ask()).toMatchObject(answer);
  expect(pathOf(requests[0]!)).toBe(`/velora/R1/eos${path}?${query}`);
});

test('what is paid counts lines whose id is missing, and no cart stands there without the lines of a distributor', async () => {
  const line = { quantity: '2', deal_amount: '1500', selected: true };
  let shops: object[] = [{ partner_code: 'B', items: [{ ...line, id: 1 }, line] }];
  playHost({ answers: { 'GET /velora/R1/eos/cart': () => ({ items: shops }) } });
  Context.updateContext({ _sharedMemo: '{"info":{"org":{"code":"R1"}}}' });
  const store = createMiniAppStore(cartPart);
  const shown = () => store.getState().cart;
  store.dispatch(cart.load({}));
  await expect.poll(shown).toMatchObject({ loaded: true });
  expect(cartTotals(shown().result.items)).toEqual({ amount: 3000, quantity: 4 });
  shops = [...shops, { partner_code: 'C' }];
  store.dispatch(cart.load({}));
  await expect.poll(shown).toMatchObject({ loading: false, error: expect.anything() });
});
