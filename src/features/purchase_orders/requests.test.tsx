import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Text } from '#components/text/Text.tsx';
import { drawMiniApp } from '#frame/testing.tsx';
import { paged, refuse } from '#host/backend/area.ts';
import { answerWith, loseAnswers, loseContact, lost, playHost } from '#host/testing.tsx';
import type { AnyAction } from '#store/actions.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { DistributionsAction } from './actions';
import { distributionsPart } from './requests';

const partner = { code: 'TP701' };
const orders = '/cbj/api/commerce_backend/partners/:partner/purchase_orders';

async function open() {
  const seen: any[] = [];
  const store = createMiniAppStore({
    parts: [distributionsPart],
    reducers: {
      seen: (_, action: AnyAction) => {
        if (/_(DONE|FAIL)$/.test(action.type)) seen.push(action);
        return null;
      },
    },
  });
  drawMiniApp(store, [
    { key: 'edit', title: '铺货', screen: () => <Text>编辑铺货单</Text> },
    { key: 'home', title: '首页', screen: () => <Text>铺货单列表</Text> },
  ]);
  await expect.element(page.getByText('编辑铺货单')).toBeVisible();
  return { store, seen };
}

test('the list grows by pages of 20 and keeps the state of the contract', async () => {
  const { requests } = playHost();
  const { store } = await open();
  const slice = () => store.getState().distributions;
  const query = { scene: 'retailer', orgCode: 'hebei001', state: 'overall' };
  store.dispatch(DistributionsAction.loadDistributions(query));
  await expect.poll(() => slice().loaded).toBe(true);
  expect(slice()).toMatchObject({ contractStatus: true, page: 1 });
  store.dispatch(DistributionsAction.loadMoreDistributions({ ...query, page: 2 }));
  await expect.poll(() => slice().records.length).toBe(40);
  expect(requests.at(-1)!.path).toContain('page=2&limit=20');
});

test.each([{ success: false, deposit_check_result: { enough: false } }, null])(
  'an approval that is refused is left to the caller: %o',
  async (answer) => {
    playHost({ answers: { [`PUT ${orders}/:id/approve.json`]: () => answer } });
    const { store, seen } = await open();
    const [failFn, callbackFn] = [vi.fn(), vi.fn()];
    const approval = { partner, id: 1, operate: 'approve', failFn, callbackFn };
    store.dispatch(DistributionsAction.operateDistribution(approval));
    await expect.poll(() => failFn.mock.calls).toMatchObject([[answer ?? {}]]);
    expect(seen).toEqual([{ type: 'OPERATE_DISTRIBUTION_FAIL', error: '审核失败' }]);
    await expect.element(page.getByText('提示')).not.toBeInTheDocument();
    expect(callbackFn).not.toHaveBeenCalled();
  },
);

test('any other operation is done once it is answered', async () => {
  playHost({ answers: { [`PUT ${orders}/:id/reject.json`]: () => null } });
  const { store, seen } = await open();
  const callbackFn = vi.fn();
  store.dispatch(
    DistributionsAction.operateDistribution({ partner, id: 1, operate: 'reject', callbackFn }),
  );
  await expect.element(page.getByText('操作成功')).toBeVisible();
  expect(seen.map(({ type }) => type)).toEqual(['OPERATE_DISTRIBUTION_DONE']);
  await expect.poll(() => callbackFn.mock.calls.length).toBe(1);
});

test.each([
  ['备货过多', /操作成功/],
  ['该商户已停业', /已审核不通过，原因：该商户已停业\s*您填写的原因没有提交/],
])(
  'where a rejection has no answer, the reason that stands is told: %s',
  async (description, told) => {
    playHost({
      answers: {
        [`PUT ${orders}/:id/reject.json`]: () => refuse(504, ''),
        [`GET ${orders}/:id.json`]: () => ({ id: 31, state: 'rejected', description }),
      },
    });
    const { store } = await open();
    const payload = { description: '备货过多' };
    store.dispatch(
      DistributionsAction.operateDistribution({ partner, id: 31, operate: 'reject', payload }),
    );
    await expect.element(page.getByText(told)).toBeVisible();
  },
);

test.each(['approve', 'confirm_receipt'])(
  'where an order was closed meanwhile, nothing passes for done: %s',
  async (operate) => {
    let state = operate === 'approve' ? 'auditing' : 'delivering';
    playHost({
      answers: {
        [`PUT ${orders}/:id/${operate}.json`]: () => {
          state = 'closed';
          refuse(504, '');
        },
        [`GET ${orders}/:id.json`]: () => ({ id: 33, state }),
      },
    });
    const { store } = await open();
    store.dispatch(DistributionsAction.operateDistribution({ partner, id: 33, operate }));
    await expect.element(page.getByText('该订单已关闭')).toBeVisible();
  },
);

test.each([
  [
    'that is no longer repaid in instalments is not approved as one that is',
    { amount: 6000, repayment_type: null, staging: null },
    '订单的还款方式刚刚有变动，请核对后再操作',
  ],
  [
    'whose amount can’t be compared is not approved',
    { amount: null, repayment_type: 'staging_cycle', staging: 12 },
    '没有查到订单金额，请稍后再试',
  ],
])('an order %s', async (_, terms, told) => {
  const present = { id: 34, state: 'auditing', ...terms };
  const { requests } = playHost({ answers: { [`GET ${orders}/:id.json`]: () => present } });
  const { store } = await open();
  const agreed = { amount: 6000, repayment_type: 'staging_cycle', staging: 12 };
  const approval = { partner, id: 34, operate: 'approve', agreed };
  store.dispatch(DistributionsAction.operateDistribution(approval));
  await expect.element(page.getByText(told)).toBeVisible();
  expect(requests.filter(({ method }) => method === 'PUT')).toEqual([]);
});

test('a new order leads home; one that the server refuses stays in its form', async () => {
  playHost();
  const { store } = await open();
  const create = (details: object[]) =>
    store.dispatch(DistributionsAction.createDistribution({ partner, purchaseOrder: { details } }));
  create([]);
  await expect.element(page.getByText('请选择商品')).toBeVisible();
  await page.getByRole('button', { name: '确认' }).click();
  await expect.element(page.getByText('编辑铺货单')).toBeVisible();

  create([{ product_code: 'P2001', price: 100, report_count: 2 }]);
  await expect.element(page.getByText('铺货单列表')).toBeVisible();
  // Going back must not lead to the form that was sent.
  await expect.element(page.getByText('编辑铺货单')).not.toBeInTheDocument();
});

test('an approval without an answer and a rejection never both go out', async () => {
  const { backend } = playHost({
    answers: {
      [`GET ${orders}/:id.json`]: () => ({ id: 32, state }),
    },
  });
  let state = 'auditing';
  const sent: string[] = [];
  answerWith(backend, /^PUT/, (_, wanted) => {
    sent.push(wanted.path);
    return lost;
  });
  const { store } = await open();
  const operate = (operate: string) =>
    store.dispatch(
      DistributionsAction.operateDistribution({
        partner,
        id: 32,
        operate,
        payload: { description: '备货过多' },
      }),
    );
  operate('approve');
  await expect.element(page.getByText(/没有收到结果/)).toBeVisible();
  await page.getByRole('button', { name: '确认' }).click();
  operate('reject');
  await expect.element(page.getByText(/没有收到结果/)).toBeVisible();
  await page.getByRole('button', { name: '确认' }).click();
  state = 'approved';
  operate('reject');
  await expect.element(page.getByText('该订单已审核通过，没有驳回')).toBeVisible();
  expect(sent).toHaveLength(1);
});

test.each(['createDistribution', 'updateDistribution'] as const)(
  'an order whose answer was lost is not sent again: %s',
  async (name) => {
    let order = { id: 51, state: 'auditing', amount: 6000, updated_at: '12-23 09:00' };
    const rows: object[] = [];
    const arrive = () => {
      order = { ...order, updated_at: '12-24 10:00' };
      rows.push(order);
      refuse(504, '');
    };
    const { requests } = playHost({
      answers: {
        [`GET ${orders}.json`]: () => ({ records: rows, total: rows.length }),
        [`GET ${orders}/:id.json`]: () => order,
        [`POST ${orders}.json`]: arrive,
        [`PUT ${orders}/:id.json`]: arrive,
        'GET /velora/:partner/contracts/check': () => ({ result: true }),
      },
    });
    const { store } = await open();
    const id = name === 'updateDistribution' ? 51 : undefined;
    const before = order;
    store.dispatch(
      DistributionsAction[name]({
        partner,
        purchaseOrder: { id, amount: 6000, type: 'regular' },
        before,
      }),
    );
    await expect.element(page.getByText(/12-24 10:00 ￥60.00\s这是之前提交的吗/)).toBeVisible();
    await page.getByRole('button', { name: '是', exact: true }).click();
    await expect.element(page.getByText('铺货单列表')).toBeVisible();
    expect(requests.filter(({ method }) => method !== 'GET')).toHaveLength(1);
  },
);

test('an order without an answer is found however many other retailers have got since', async () => {
  const rows = Array.from({ length: 20 }, (_, index) => ({ id: 60 + index, org_code: 'xhm002' }));
  playHost({
    answers: {
      [`GET ${orders}.json`]: ({ query }) =>
        paged(
          rows.filter(({ org_code }) => org_code === (query.org_code ?? org_code)),
          query,
        ),
      [`POST ${orders}.json`]: () => {
        rows.push({ id: 59, org_code: 'hebei001' });
        refuse(504, '');
      },
    },
  });
  const { store } = await open();
  const purchaseOrder = { org_code: 'hebei001', type: 'regular' };
  store.dispatch(DistributionsAction.createDistribution({ partner, purchaseOrder }));
  await expect.element(page.getByText(/hebei001.*\s这是之前提交的吗/)).toBeVisible();
});

test('a new order that may exist is named before another form places it with a corrected amount', async () => {
  const rows: object[] = [];
  const { backend, requests } = playHost({
    answers: {
      [`GET ${orders}.json`]: () => ({ records: rows, total: rows.length }),
      [`POST ${orders}.json`]: () =>
        rows.push({ id: 52, state: 'auditing', amount: 6000, updated_at: '12-24 10:00' }),
    },
  });
  const comeRound = loseContact(backend, /^POST/);
  const { store } = await open();
  const create = (amount: number) =>
    store.dispatch(
      DistributionsAction.createDistribution({
        partner,
        purchaseOrder: { amount, type: 'regular' },
      }),
    );
  create(6000);
  await expect.element(page.getByText(/没有收到结果/)).toBeVisible();
  await page.getByRole('button', { name: '确认' }).click();
  comeRound();
  create(7000);
  await expect
    .element(page.getByText(/12-24 10:00 ￥60.00\s*这次要提交的是：\s*￥70.00/))
    .toBeVisible();
  await page.getByRole('button', { name: '不用了' }).click();
  await expect.element(page.getByText(/之前的提交已经成功/)).toBeVisible();
  await page.getByRole('button', { name: '确认' }).click();
  expect(requests.filter(({ method }) => method === 'POST')).toHaveLength(1);
});

test('what is taken back after a correction without an answer is sent once more, and not told as done', async () => {
  let order = { id: 51, state: 'auditing', amount: 5000, updated_at: '12-24 10:00' };
  const { backend } = playHost({
    answers: {
      [`GET ${orders}/:id.json`]: () => order,
      [`PUT ${orders}/:id.json`]: ({ body }) => {
        const { amount } = body.purchase_order;
        order = { ...order, amount, updated_at: `12-24 10:${amount}` };
        return order;
      },
    },
  });
  const comesRound = loseAnswers(backend, /^PUT/);
  const before = order;
  const { store } = await open();
  const change = (amount: number) => {
    const purchaseOrder = { id: 51, amount };
    store.dispatch(DistributionsAction.updateDistribution({ partner, purchaseOrder, before }));
  };
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  change(6000);
  await button('稍后再说').click();
  await button('确认').click();
  change(7000);
  await button('是').click();
  await expect.element(page.getByText(/没有收到结果，请核对/)).toBeVisible();
  await button('确认').click();
  comesRound();
  change(6000);
  await button('是').click();
  await expect.element(page.getByText('铺货单列表')).toBeVisible();
  expect(order.amount).toBe(6000);
});

test('an order that a colleague has changed meanwhile is not overwritten', async () => {
  const before = { id: 51, state: 'auditing', amount: 6000, details: [{ qty: 2 }] };
  const order = { ...before, amount: 9000, details: [{ qty: 3 }], updated_at: '12-24 10:00' };
  const { requests } = playHost({
    answers: {
      [`GET ${orders}/:id.json`]: () => order,
      [`PUT ${orders}/:id.json`]: () => ({}),
    },
  });
  const { store } = await open();
  const sent = () => requests.filter(({ method }) => method === 'PUT');
  const change = (before: object) => {
    const purchaseOrder = { id: 51, amount: 3000, details: [{ qty: 1 }] };
    store.dispatch(DistributionsAction.updateDistribution({ partner, purchaseOrder, before }));
  };
  change(before);
  await expect.element(page.getByText(/刚刚被他人修改，您填写的还没有保存/)).toBeVisible();
  expect(sent()).toEqual([]);
  await page.getByRole('button', { name: '确认' }).click();
  change(order);
  await expect.element(page.getByText('铺货单列表')).toBeVisible();
  expect(sent()).toHaveLength(1);
});
