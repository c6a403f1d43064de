/*
 * Runs the purchase order listeners and slices against a played host, inside a drawn app with two
 * scenes. Each test starts the host first, so its answers are in place before the app is drawn and
 * an action is dispatched. `open` then builds a fresh store, and the tests compare slice state,
 * finishing actions, callbacks and visible text with what one request should cause.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Text } from '#components/text/Text.tsx';
import { drawMiniApp } from '#frame/testing.tsx';
import { playHost } from '#host/testing.tsx';
import type { AnyAction } from '#store/actions.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { DistributionsAction } from './actions';
import { purchaseOrdersPart } from './requests';

const partner = { code: 'TP701' };
/**
 * The operations below name no `scene`, so they take the distributor's path, with the partner's
 * `code` in the place of `:partner`.
 */
const orders = '/cbj/api/commerce_backend/partners/:partner/purchase_orders';

async function open() {
  const outcomes: any[] = [];
  const store = createMiniAppStore({
    parts: [purchaseOrdersPart],
    reducers: {
      // The reducer keeps no state. It pushes into the outer array, so the order and any
      // repetition of finishing actions stay visible to the tests.
      outcomes: (_, action: AnyAction) => {
        if (/_(DONE|FAIL)$/.test(action.type)) outcomes.push(action);
        return null;
      },
    },
  });
  // The first scene is the one that opens. The key "home" has to match the scene that the save
  // listeners pass to `router.replace`.
  drawMiniApp(store, [
    { key: 'edit', title: '铺货', screen: () => <Text>编辑铺货单</Text> },
    { key: 'home', title: '首页', screen: () => <Text>铺货单列表</Text> },
  ]);
  await expect.element(page.getByText('编辑铺货单')).toBeVisible();
  return { store, outcomes };
}

test('the list grows by pages of 20, and keeps `contractStatus`', async () => {
  const { requests } = playHost();
  const { store } = await open();
  const slice = () => store.getState().distributions;
  const query = { scene: 'retailer', orgCode: 'hebei001', state: 'overall' };
  store.dispatch(DistributionsAction.loadDistributions(query));
  // `contractStatus` starts as null, so true proves that the handler copied it from the answer.
  await expect.poll(slice).toMatchObject({ loaded: true, contractStatus: true, page: 1 });
  store.dispatch(DistributionsAction.loadMoreDistributions({ ...query, page: 2 }));
  // Two pages of 20 make 40 only if the second is appended; replacing the first would leave 20.
  await expect.poll(() => slice().records.length).toBe(40);
  expect(requests.at(-1)!.path).toContain('page=2&limit=20');
});

test.each([{ success: false, deposit_check_result: { enough: false } }, null])(
  'the caller handles a refused approval: %o',
  async (answer) => {
    playHost({ answers: { [`PUT ${orders}/:id/approve.json`]: () => answer } });
    const { store, outcomes } = await open();
    const [failFn, callbackFn] = [vi.fn(), vi.fn()];
    const request = { partner, id: 1, operate: 'approve' };
    store.dispatch(DistributionsAction.operateDistribution({ ...request, failFn, callbackFn }));
    // A null answer reaches the caller as `{}`, so `failFn` can read its argument without a null
    // check.
    await expect.poll(() => failFn.mock.calls).toMatchObject([[answer ?? {}]]);
    // The comparison is exact: a second finishing action, such as one from a reload, would fail
    // it.
    expect(outcomes).toEqual([{ type: 'OPERATE_DISTRIBUTION_FAIL', error: '审核失败' }]);
    await expect.element(page.getByText('提示')).not.toBeInTheDocument();
    expect(callbackFn).not.toHaveBeenCalled();
  },
);

test('an operation other than an approval succeeds with any answer', async () => {
  playHost({ answers: { [`PUT ${orders}/:id/reject.json`]: () => null } });
  const { store, outcomes } = await open();
  const callbackFn = vi.fn();
  store.dispatch(
    DistributionsAction.operateDistribution({ partner, id: 1, operate: 'reject', callbackFn }),
  );
  await expect.element(page.getByText('操作成功')).toBeVisible();
  // Only approvals have their answer inspected, so null still ends in DONE here.
  expect(outcomes.map(({ type }) => type)).toEqual(['OPERATE_DISTRIBUTION_DONE']);
  await expect.poll(() => callbackFn.mock.calls.length).toBe(1);
});

test('a saved order opens the home scene; a refused one stays in its form', async () => {
  playHost();
  const { store } = await open();
  const create = (details: object[]) =>
    store.dispatch(DistributionsAction.createDistribution({ partner, purchaseOrder: { details } }));
  create([]);
  await expect.element(page.getByText('请选择商品')).toBeVisible();
  await page.getByRole('button', { name: '确认' }).click();
  await expect.element(page.getByText('编辑铺货单')).toBeVisible();

  // Two pieces at 100 fen make an order that the host accepts, unlike the empty one above.
  create([{ product_code: 'P2001', price: 100, report_count: 2 }]);
  await expect.element(page.getByText('铺货单列表')).toBeVisible();
  // Going back must not lead to the form that was sent.
  await expect.element(page.getByText('编辑铺货单')).not.toBeInTheDocument();
});
