import { expect, test } from 'vitest';
import { playHost, press, seen } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { AwardAction, awardsPart } from './awards/awards';
import { homePart, NodeAction } from './home/home_data';
import { OrderFilterAction, OrderListAction, ordersPart } from './orders/orders';

const own = { code: 'new_rodoz_arerur' };

test.each([
  [[own, { code: 'mall' }], [{ code: 'mall' }]],
  [[own], [own]],
])('of the applications %j the guide gets %j', async (nodes, apps) => {
  playHost({ answers: { 'GET /app_catalog/nodes.json': () => nodes } });
  const store = createMiniAppStore(homePart);
  store.dispatch(NodeAction.loadNodes());
  await expect.poll(() => store.getState().node).toMatchObject({ loaded: true, apps });
});

test('applications that don’t come are told', async () => {
  playHost({ network: 'fail' });
  createMiniAppStore(homePart).dispatch(NodeAction.loadNodes());
  await seen('加载失败');
  await press('确定');
});

test('orders with other filters begin anew, and awards that were reset are gone', async () => {
  let order = 1;
  playHost({
    answers: {
      'GET /api/rodoz_areru/orders': () => ({ items: [{ order_no: order++ }], total: 1 }),
      'GET /api/rodoz_areru/awards': () => ({ items: [{ id: 1 }], total: 1, type: 'cycle_buy' }),
    },
  });
  const store = createMiniAppStore({ parts: [ordersPart, awardsPart] });
  const today = { dateType: 'today' };
  const orders = () => store.getState().orders;
  store.dispatch(OrderListAction.loadOrders('orders', today));
  await expect.poll(() => orders().loaded).toBe(true);
  store.dispatch(OrderListAction.refreshOrders('orders', today));
  expect(orders().records).toHaveLength(1);
  await expect.poll(() => orders().refreshing).toBe(false);

  store.dispatch(OrderFilterAction.setOrderFilters());
  store.dispatch(OrderFilterAction.clearOrders());
  expect(orders()).toMatchObject({ records: [], needRefresh: true });
  store.dispatch(OrderListAction.refreshOrders('orders', today));
  expect(orders()).toMatchObject({ loaded: false, needRefresh: false });
  await expect.poll(() => orders().records).toEqual([{ order_no: 3 }]);

  const awards = () => store.getState().awards;
  store.dispatch(AwardAction.loadAwards(0, 'today'));
  await expect.poll(() => awards().type).toBe('cycle_buy');
  store.dispatch(AwardAction.resetAwards());
  expect(awards()).toMatchObject({ type: 0, records: [], loaded: false });
});
