/*
 * Drives the returns and the product list through a real store against a played backend, so that
 * actions, requests, answers and slices are tested together. Each test opens its own host and
 * store, sends actions and polls a slice until it has the expected fields. The order of the sends
 * matters, since later steps build on the state that earlier ones left.
 */
import { expect, test, vi } from 'vitest';
import { type Area, type Call, refuse } from '#host/backend/area.ts';
import { expectText, playHost, press } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { distributionPart, refundDetails } from './distribution_part';
import { ProductsAction } from './products';
import * as refunds from './refund_orders';
import { RefundProductsAction } from './refund_products';

/**
 * A query with `partner` goes to the distributor's path, and one with `orgCode` to the retailer's.
 */
const partner = { code: 'TP701' };
const retailer = { scene: 'retailer', orgCode: 'hebei001' };
const root = '/cbj/api/commerce_backend';
const ofPartner = `${root}/partners/TP701` as const;
const ofRetailer = `${root}/retailers/hebei001` as const;

/**
 * Starts a host that answers from the given table, then a store with the whole distribution part.
 * `sent` reads the host's requests at each call, so it lists what has been sent up to then.
 */
function open(answers: Area) {
  const { requests } = playHost({ answers });
  const store = createMiniAppStore({ parts: [distributionPart] });
  return {
    send: store.dispatch,
    getState: store.getState,
    // Polls, because an answer reaches the slice some time after `send` has returned.
    expectSlice: (name: string) => expect.poll(() => store.getState()[name]),
    sent: () => requests.map(({ method, path }) => `${method} ${path}`),
  };
}

const page = (rows: object[]) => ({ records: rows, total: rows.length });

// The expected paths show what a list adds and alters: page 1 and a limit of 20 by default, and
// the handler `{ id: 7, name: 'A' }` sent as its name. `scene` isn't sent.
test.each([
  [
    'refundOrders',
    refunds.refundOrders.load({ ...retailer, state: 'auditing', handler: { id: 7, name: 'A' } }),
    `${ofRetailer}/refund_orders.json?page=1&limit=20&org_code=hebei001&state=auditing&handler=A`,
    page([{ id: 1 }]),
    { records: [{ id: 1 }], total: 1 },
  ],
  [
    'refundOrder',
    refunds.refundOrder.load({ partner, id: 5 }),
    `${ofPartner}/refund_orders/5.json`,
    { id: 5, state: 'auditing' },
    { result: { id: 5, state: 'auditing' } },
  ],
  [
    'refundDetails',
    refundDetails.load({ ...retailer, id: 3 }),
    `${ofRetailer}/purchase_order_details/3/refund_details.json`,
    [{ qty: 2 }],
    { result: [{ qty: 2 }] },
  ],
])(
  '%s are loaded, and a refused reload shows its reason',
  async (name, action, path, answer, expected) => {
    // Lets the same route answer first and refuse later, so the second `send` tests a reload of a
    // slice that already has data.
    let isRefused = false;
    const { send, expectSlice, sent } = open({
      // The route is given without its query, which the check of `sent` covers instead.
      [`GET ${path.split('?')[0]!}`]: () => (isRefused ? refuse(403, '没有权限') : answer),
    });
    send(action);
    await expectSlice(name).toMatchObject({ loaded: true, ...expected });
    expect(sent()).toEqual([`GET ${path}`]);
    isRefused = true;
    send(action);
    await expectSlice(name).toMatchObject({ loaded: false, error: '没有权限' });
  },
);

test('the total of a return counts the checked goods, in the chosen quantity', async () => {
  const line = { need_pay: '', remain_qty: '4', price: '30' };
  const { send, expectSlice, sent, getState } = open({
    [`GET ${ofPartner}/purchase_orders/products.json`]: () => [
      { ...line, product_code: 'A' },
      { ...line, product_code: 'B', need_pay: 'need_pay' },
    ],
  });
  const editedReturn = {
    refund_order_relations: [{ purchase_order_id: 9 }],
    details: [{ product_code: 'A', type: '', qty: 2 }],
  };
  const query = { partner, purchaseOrderId: 1, spreadType: 'batch', order: editedReturn };
  send(RefundProductsAction.loadRefundProducts(query));
  // A starts out checked with the 2 pieces of the edited return: 2 × 30 = 60. B, the `need_pay`
  // row, isn't in that return and adds nothing.
  await expectSlice('refundProducts').toMatchObject({ refundTotal: 60, needPayRefundTotal: 0 });
  // The edited return names its purchase order, which counts instead of `purchaseOrderId`.
  expect(sent()[0]).toMatch(/purchase_order_id=9$/);

  // The store changes these groups in place.
  const [needPayGroup, otherGroup] = getState().refundProducts.productGroup;
  // B gets its quantity while it is unchecked, so the total stays at 60.
  send(RefundProductsAction.changeProduct({ product: needPayGroup.products[0], num: 3 }));
  await expectSlice('refundProducts').toMatchObject({ refundTotal: 60 });
  send(RefundProductsAction.checkProductGroup({ group: needPayGroup }));
  // Checking the group now adds 3 × 30 = 90 for B to the 60 for A.
  await expectSlice('refundProducts').toMatchObject({ refundTotal: 150, needPayRefundTotal: 90 });
  expect(otherGroup.checked).toBe(true);
  // Checking a checked product again unchecks it.
  send(RefundProductsAction.checkProducts({ products: otherGroup.products }));
  await expectSlice('refundProducts').toMatchObject({ refundTotal: 90 });
  expect(otherGroup.checked).toBe(false);
});

test('the products load page by page, and a search starts at the first page', async () => {
  const products = `${ofPartner}/retailers/R1/products.json` as const;
  const { send, expectSlice, sent } = open({
    // A search for 无 is refused. Other queries get one product, so the number of records tells
    // whether a page was appended or replaced the list.
    [`GET ${products}`]: ({ query }: Call) =>
      query.keywords === '无'
        ? refuse(500, '')
        : page([{ product_code: 'A', product_name: '奶粉' }]),
  });
  const callbackFn = vi.fn();
  const query = { partner, retailerCode: 'R1', limit: 50, callbackFn };
  send(ProductsAction.loadProducts(query));
  await expectSlice('products').toMatchObject({
    loaded: true,
    records: [{ code: 'A', name: '奶粉' }],
  });
  send(ProductsAction.loadMoreProducts({ ...query, page: 2 }));
  await expectSlice('products').toMatchObject({ records: [{}, {}] });
  send(ProductsAction.searchProducts({ ...query, keywords: 'x' }));
  // A single record shows that the search replaced the two loaded rows.
  await expectSlice('products').toMatchObject({ searching: false, searched: true, records: [{}] });
  send(ProductsAction.searchProducts({ ...query, keywords: '无' }));
  // A failed search also drops the rows of the search before it.
  await expectSlice('products').toMatchObject({ searching: false, searched: false, records: [] });
  // The `limit` of a query only applies to the first page.
  const pages = sent().map((line) => line.match(/page=\d+&limit=\d+/)![0]);
  expect(pages).toEqual([
    'page=1&limit=50',
    'page=2&limit=20',
    'page=1&limit=50',
    'page=1&limit=50',
  ]);
  // Only a first page that has loaded is reported.
  expect(callbackFn).toHaveBeenCalledTimes(2);
});

test('the caller of an approval handles a missing deposit, and an alert shows any other failure', async () => {
  const message = '此次退货缺少保证金100元';
  const { send, expectSlice } = open({
    [`PUT ${ofPartner}/refund_orders/:id/:operate.json`]: () => refuse(422, message),
    [`PUT ${ofPartner}/refund_orders/:id.json`]: () => refuse(422, ''),
  });
  const amountNotEnoughFn = vi.fn();
  const operation = { partner, id: 5, amountNotEnoughFn };
  // The message contains the words that `callerShowsError` looks for, so for an approval the
  // callback gets it.
  send(refunds.operateRefundOrder.send({ ...operation, operate: 'approve' }));
  // `operated` is true after a failure too.
  await expectSlice('refundOrder').toMatchObject({ operated: true, operateError: message });
  await expect.poll(() => amountNotEnoughFn.mock.calls).toEqual([[message]]);
  // The same refusal of a `close` goes to the alert, because only an approval can be handled by
  // the caller.
  send(refunds.operateRefundOrder.send({ ...operation, operate: 'close' }));
  await expectText(message);
  await press('确认');
  // The refusal has an empty reason, so the alert falls back on the `failure` text of
  // `updateRefundOrder`.
  send(refunds.updateRefundOrder.send({ partner, refundOrder: { id: 5 } }));
  await expectText('修改失败');
  expect(amountNotEnoughFn).toHaveBeenCalledTimes(1);
});
