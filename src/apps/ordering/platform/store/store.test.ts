/*
 * Tests the ordering store against a simulated back-end. Most tests start the host with
 * `playHost`, sign in as a shop or a distributor through the shared context, and then dispatch an
 * action to a fresh store or call a query directly. They check both the data that arrives and the
 * requests that were sent. Loads that are dispatched finish later, so their results are polled
 * from the state.
 */
import { expect, test } from 'vitest';
import { refuse } from '#host/backend/area.ts';
import { playHost } from '#host/testing.tsx';
import { Context } from '#shell/context.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { dispatchAndWait } from '#store/submit.ts';
import { cartTotals } from '../cart/cart_figures';
import type { OrderDraft } from '../order_records';
import type { EosProduct } from '../product_records';
import { fromWire, toWire } from './addresses';
import { cart, cartPart } from './cart';
import { queryPartnerBrands, withAvailableOptions } from './catalogue';
import { achievementList, achievementTotal, distributorPart, partnerConfig } from './distributor';
import { createOrder } from './new_order';
import { orders, queryRepaying } from './orders';
import { ordersPart } from './orders_part';

const person = { id: 1, name: '陈国栋', phone: '13805713507', address: '文新路 18 号' };
const place = { province: '浙江省', city: '杭州市', region: '西湖区' };

/**
 * The code given here is what `:orgCode` becomes in the paths, such as 'R1' in
 * `/velora/R1/eos/cart`.
 */
const openAsShop = (code: string) =>
  Context.updateContext({ _sharedMemo: JSON.stringify({ info: { org: { code } } }) });
/**
 * A distributor is told from a shop by `appType`, and its partner code takes the place of
 * `:orgCode` in the paths.
 */
const openAsDistributor = (partner_code: string) =>
  Context.updateContext({
    appType: 'corvan',
    _sharedMemo: JSON.stringify({ user: { partner_code } }),
  });

test('an address keeps its region on the way to the back-end and back', async () => {
  const shown = await fromWire({ ...person, ...place });
  // `area` holds the codes of the province, the city and the district, in this order, in place of
  // their three names.
  expect(shown).toEqual({ ...person, area: ['330000', '330100', '330106'] });
  expect(await toWire(shown)).toEqual({ ...person, ...place });
});

test('an address with an unknown district is shown, and is saved only after its region is chosen', async () => {
  // The province and the city are still known here, but one unknown name empties the whole `area`.
  // `toWire` then rejects with a plain object that carries the message for the user.
  const shown = await fromWire({ ...person, ...place, region: '江干区' });
  expect(shown).toEqual({ ...person, area: [] });
  await expect(toWire(shown)).rejects.toEqual({ message: '请重新选择所在地区' });
});

test('an order names the chosen credit account even if it isn’t paid with a loan', async () => {
  const { backend, requests } = playHost();
  const { org } = backend.db.world;
  openAsShop(org.code);
  const { dispatch } = createMiniAppStore({ parts: [ordersPart, cartPart] });
  // The draft has just the fields that the request and the check for repeated orders read. With
  // `defer_amount` null, the body must hold 0 and the type 'normal'.
  const order = {
    draft: { partner_code: 'TP701', items: [{ id: 100 }], total_amount: 1 } as OrderDraft,
    address: await fromWire({ ...person, ...place }),
    paymentMethod: {
      type: 'unipay',
      creditAccount: { id: 7, person_name: '何佳' } as any,
    } as const,
    defer_amount: null,
  };
  const { answer } = await dispatchAndWait(dispatch, createOrder.send(order));
  expect(answer).toMatchObject({ id: expect.anything() });
  // The pattern ends in `orders$`, so it finds the POST that creates the order and not a request
  // to a longer path. `toEqual` also fails if the body has further fields.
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

// Only options 2 and 1 are in stock.
test.each([
  ['mixed prices offers only its stocked options', 'mixed', [2, 1]],
  ['one price offers all its options', 'unified', [1, 2, 3]],
])('a product with %s', (_, price_policy, wanted) => {
  // The stocks name their options once as text and once as a number, and both must match the
  // numeric ids. Option 3 has no stock, so mixed prices leave it out and give [2, 1], in the order
  // of the stocks.
  const options = [1, 2, 3].map((id) => ({ id, name: String(id) }));
  const product = {
    price_policy,
    specs: [{ id: 1, name: '规格', options }],
    stocks: [{ option_ids: '2' }, { option_ids: 1 }],
  } as EosProduct;
  expect(withAvailableOptions(product).specs[0]!.options.map(({ id }) => id)).toEqual(wanted);
});

/** The path of a request, without the host of the ordering service. */
const pathOf = ({ path }: { path: string }) => decodeURI(path).replace(/^https:..[^/]+/, '');

/**
 * `decodeURI` in `pathOf` restores the brackets of these parameters but leaves `%26` alone. That
 * is why the code 'R&1' is expected as `R%261`: a bare `&` would start another parameter.
 */
const paging = 'page[index]=1&page[size]=5&pagination=body';
const statistics = '/velora/data_statistics/partner';
const row = { id: 1, items: [{ quantity: 2 }] };
/**
 * The total is larger than the number of records, so it must come from the answer and not from
 * counting the rows.
 */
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
])(
  'a distributor loads %o, and is told why a later request is refused',
  async (action, name, path, expected) => {
    // The same route first answers and later refuses, depending on this flag, so one store goes
    // through both cases.
    let isRefused = false;
    const answer = () => {
      if (isRefused) refuse(403, '没有权限');
      // A single record is answered bare and the slice puts it under `result`, whereas a list is
      // answered as `{ records, total }` and the slice has these fields directly.
      return 'result' in expected ? expected.result : expected;
    };
    const { requests } = playHost({ answers: { [`GET ${path.split('?')[0]!}`]: answer } });
    openAsDistributor('TP701');
    const store = createMiniAppStore({ parts: [ordersPart, distributorPart] });
    store.dispatch(action);
    await expect.poll(() => store.getState()[name]).toMatchObject({ loaded: true, ...expected });
    // Exactly one request may be sent. For the orders this shows that the statistics skip the
    // contract check, and that counting the repaying orders asks nothing for a distributor.
    expect(requests.map(pathOf)).toEqual([path]);
    isRefused = true;
    store.dispatch(action);
    await expect.poll(() => store.getState()[name]).toMatchObject({ error: '没有权限' });
  },
);

test.each([
  ['/orders/repaying.json', paging, () => queryRepaying({ page: 1, limit: 5 }), page],
  ['/brands.json', 'partner_code=B', () => queryPartnerBrands({ partnerCode: 'B' }), [{ id: 1 }]],
])('a shop loads %s', async (path, query, ask, answer) => {
  // These queries are called directly, without a store, because it is their path and answer that
  // matter here.
  const { requests } = playHost({ answers: { [`GET /velora/R1/eos${path}`]: () => answer } });
  openAsShop('R1');
  expect(await ask()).toMatchObject(answer);
  expect(pathOf(requests[0]!)).toBe(`/velora/R1/eos${path}?${query}`);
});

test('a cart line without an id counts toward the total', async () => {
  // The figures are texts, as a back-end may send them. Two lines of '1500' and '2' must add up to
  // 3000 and 4, not be joined into '15001500' and '22'.
  const line = { quantity: '2', deal_amount: '1500', selected: true };
  const items = [{ partner_code: 'B', items: [{ ...line, id: 1 }, line] }];
  playHost({ answers: { 'GET /velora/R1/eos/cart': () => ({ items }) } });
  openAsShop('R1');
  const store = createMiniAppStore(cartPart);
  store.dispatch(cart.load({}));
  await expect.poll(() => store.getState().cart).toMatchObject({ loaded: true });
  expect(cartTotals(store.getState().cart.result.items)).toEqual({ amount: 3000, quantity: 4 });
});

// An answer without `result` counts as no contract, just like an explicit false.
test.each([{ result: false }, {}])(
  'a distributor without a contract has no orders: %j',
  async (contract) => {
    const { requests } = playHost({
      answers: { 'GET /velora/TP701/contracts/check': () => contract },
    });
    openAsDistributor('TP701');
    const store = createMiniAppStore(ordersPart);
    store.dispatch(orders.load({}));
    const none = { loaded: true, contractStatus: false, records: [], total: 0 };
    await expect.poll(() => store.getState().orders).toMatchObject(none);
    // The contract check is the only request: without a contract, the orders themselves aren't
    // asked for.
    expect(requests).toHaveLength(1);
  },
);
