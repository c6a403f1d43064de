/*
 * Checks that what a save changes is shown without loading the data again. A list and a record are
 * filled while the simulated back-end answers; then `isDown` makes both queries fail, though
 * `post` still succeeds. From there on, only what `becomes` returns can alter the rows that
 * `shown` prints.
 */
import { expect, test } from 'vitest';
import type { Paging } from '#shell/common/page.ts';
import { createMiniAppStore } from './create_store';
import { loadsList, loadsRecord } from './loads';
import { saves } from './saves';

test('a save shows in the list and in the record, even if they cannot be loaded again', async () => {
  let isDown = false;
  const limits: number[] = [];
  const queryOrders = async ({ page, limit }: Paging) => {
    // Noted before the query can fail, so that failed reloads count in the final check too.
    limits.push(limit);
    if (isDown) throw { message: '网络不给力' };
    const records = [1, 2, 3, 4].map((id) => ({ id, state: 'paid' }));
    return { records: records.slice((page - 1) * limit, page * limit), total: 4 };
  };
  const getOrder = async ({ id }: { id: number }) => {
    if (isDown) throw { message: '网络不给力' };
    return { id, state: 'paid' };
  };
  const orders = loadsList('Orders', queryOrders, { pageSize: 2 });
  const order = loadsRecord('Order', getOrder);
  const reloads = [orders, order];
  const post = async (_: { id: string }) => ({});
  const close = saves('close', post, { reloads, becomes: () => ({ state: 'closed' }) });
  const remove = saves('remove', post, { reloads, becomes: () => null });

  const store = createMiniAppStore({ parts: [orders, order, close, remove] });
  const shown = () => {
    const { orders, order } = store.getState();
    const rows: { id: number; state: string }[] = [...orders.records, order.result];
    return rows.map(({ id, state }) => `${id} ${state}`).join(', ');
  };
  store.dispatch(order.load({ id: 3 }));
  store.dispatch(orders.load({}));
  await expect.poll(shown).toBe('1 paid, 2 paid, 3 paid');
  store.dispatch(orders.actions.loadMoreOrders({}, 2));
  await expect.poll(shown).toBe('1 paid, 2 paid, 3 paid, 4 paid, 3 paid');

  isDown = true;
  // The request has the id as a string and the rows have it as a number, yet they must match.
  store.dispatch(close.send({ id: '3' }));
  await expect.poll(shown).toBe('1 paid, 2 paid, 3 closed, 4 paid, 3 closed');
  // Null takes row 3 out of the list only: the record keeps the `closed` of the save before.
  store.dispatch(remove.send({ id: '3' }));
  await expect.poll(shown).toBe('1 paid, 2 paid, 4 paid, 3 closed');
  // Both pages are loaded again at once.
  expect(limits).toEqual([2, 2, 4, 4]);
});
