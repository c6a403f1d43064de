/*
 * Calls `PurchaseOrderApi` directly, without a screen, against a played host. A test replaces only
 * the answers it cares about and leaves the rest to the host's sample data. It then checks the
 * returned value, the recorded requests, or both, because some rules show only in what is sent or
 * left out.
 */
import { expect, test } from 'vitest';
import { playHost } from '#host/testing.tsx';
import { PurchaseOrderApi } from './api';

const partner = { code: 'TP701' };
const root = '/cbj/api/commerce_backend';

// The columns after the title are the scene, the `result` of the contract check, whether orders
// are expected, and the number of requests. A blocked distributor costs one request, the check
// alone. A signed one costs two, the check and the list. A retailer costs one, the list, because
// its contract isn't checked.
test.each([
  ['an unsigned contract hides the orders of a distributor', 'distribution', false, false, 1],
  ['a contract without a state is not signed yet', 'distribution', undefined, false, 1],
  ['a signed contract shows the orders of a distributor', 'review', true, true, 2],
  ['a retailer sees its orders without signing a contract', 'retailer', false, true, 1],
])('%s', async (_, scene, isSigned, areShown, requestCount) => {
  const { requests } = playHost({
    answers: { 'GET /velora/:partner/contracts/check': () => ({ result: isSigned }) },
  });
  const query = { scene, partner, orgCode: 'hebei001', state: 'overall', page: 1, limit: 20 };
  const page = await PurchaseOrderApi.query(query);
  expect(page.contractStatus).toBe(areShown);
  expect(page.records.length > 0).toBe(areShown);
  expect(requests).toHaveLength(requestCount);
});

test('the list has the orders of one submitter, or all orders if the submitter has no id', async () => {
  const { requests } = playHost();
  // The id only decides whether the filter is sent. The value sent is the name, and `get` returns
  // null for the first handler because the parameter is absent.
  for (const handler of [{ name: '吴建明' }, { id: 7, name: '吴建明' }]) {
    await PurchaseOrderApi.query({ scene: 'retailer', orgCode: 'hebei001', handler });
  }
  const names = requests.map(({ path }) => new URLSearchParams(path.split('?')[1]).get('handler'));
  expect(names).toEqual([null, '吴建明']);
});

test('the retailer doesn’t see the events of the review', async () => {
  const comments = ['审核通过', '商户确认收货', '修改铺货信息：数量', '审核不通过'];
  const visible_events = comments.map((comment) => ({ comment }));
  // Both sides get the same events from the host, so the difference in the result can come only
  // from the filter in `get`.
  const answer = () => ({ id: 1, state: 'delivering', visible_events });
  playHost({
    answers: {
      [`GET ${root}/retailers/:org/purchase_orders/:id.json`]: answer,
      [`GET ${root}/partners/:partner/purchase_orders/:id.json`]: answer,
    },
  });
  const seen = async (scene: string) => {
    const order = await PurchaseOrderApi.get({ scene, partner, orgCode: 'hebei001', id: 1 });
    return order.visible_events.map(({ comment }) => comment);
  };
  expect(await seen('retailer')).toEqual(['商户确认收货']);
  expect(await seen('review')).toEqual(comments);
});

test('a product that is displayed, or chosen already with the same type, cannot be chosen again', async () => {
  // The four rows cover the combinations: A is displayed, B is displayed and chosen, C is chosen
  // with the same type, and D is chosen as "free" while the user picks "normal" products.
  const row = (product_code: string, displayed = false) => ({
    product_code,
    product_name: product_code,
    displayed,
  });
  const { requests } = playHost({
    answers: {
      [`GET ${root}/partners/:partner/retailers/:org/products.json`]: () => ({
        records: [row('A', true), row('B', true), row('C'), row('D')],
        total: 4,
      }),
    },
  });
  const { records } = await PurchaseOrderApi.products({
    partner,
    retailerCode: 'hebei001',
    spreadType: 'display',
    productType: 'normal',
    productCodes: [],
    selectedProducts: [
      { type: 'normal', code: 'B' },
      { type: 'normal', code: 'C' },
      { type: 'free', code: 'D' },
    ],
  });
  // `!!` makes a missing flag count the same as false.
  expect(records.map(({ name, disabled }) => [name, !!disabled])).toEqual([
    ['A（已铺过）', true],
    ['B（已铺过）（已选择）', true],
    ['C（已选择）', true],
    ['D', false],
  ]);
  // The empty list of product codes isn't sent.
  expect(requests[0]!.path).toMatch(/products.json\?shipping=true&displaying=true$/);
});

test('the summary includes the balance of the platform account, and what all accounts have used', async () => {
  playHost();
  const summary = await PurchaseOrderApi.summary({
    retailer: { code: 'hebei001' },
    scene: 'retailer',
  });
  // The balance is negative, because the sample retailer is in arrears.
  expect(summary.arrears_amount).toBeLessThan(0);
  const used = summary.accounts.reduce((sum, { used_amount }) => sum + Number(used_amount), 0);
  expect(summary.total_used_amount).toBe(used);
});

test('the parameters of a signature are encoded in the address', async () => {
  const { requests } = playHost();
  // An unencoded "&" would end the name after its first character and start another parameter.
  await PurchaseOrderApi.sign({ params: { name: '陈&林', phone: '138' } });
  expect(requests[0]!.path).toBe(
    '/api/jmp/business_contract/sign?name=%E9%99%88%26%E6%9E%97&phone=138',
  );
});
