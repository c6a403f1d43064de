import { expect, test } from 'vitest';
import type { Area } from '#host/backend/area.ts';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { backlog, history, statistics, todosPart } from './todos';

/**
 * `slices` is a function so that each poll reads the current state, not a snapshot from before the
 * answer.
 */
function todoStore(answers?: Area) {
  const host = playHost({ answers });
  const { id } = host.backend.user.staff;
  const user = { id, retailer: { code: 'hebei001' } };
  const store = createMiniAppStore(todosPart);
  return { ...host, store, user, slices: () => store.getState() };
}

test('each count equals the length of its list', async () => {
  const { store, user, slices, requests } = todoStore();
  store.dispatch(statistics.actions.loadStatistics({ user }));
  await expect.poll(() => slices().statistics.loaded).toBe(true);
  const { tranOptions: countedOptions, newOptions: countedTexts } = slices().statistics;
  for (const { label, value, number } of countedOptions) {
    // "total" is the value of an option, not a catalogue. With null the query leaves `catalog`
    // out, as the first expected query below shows.
    const catalog = value === 'total' ? null : value;
    store.dispatch(backlog.actions.loadBacklog({ user, catalog }));
    await expect.poll(() => slices().backlog.loaded).toBe(true);
    // The value stands on both sides only so that a failure names the catalogue.
    expect([value, slices().backlog.total]).toEqual([value, number]);
    expect(countedTexts).toContain(`${label}${number}`);
  }
  // The first request is the one for the statistics, so it is cut off.
  const queries = requests.slice(1).map(({ path }) => path.split('?')[1]);
  expect(queries).toEqual([
    'page=1&limit=10',
    'catalog=purchase_order&page=1&limit=10',
    'catalog=finance&page=1&limit=10',
    'catalog=retailer_preparation&page=1&limit=10',
  ]);
});

test('a missing count is 0', async () => {
  const { store, user, slices } = todoStore({
    'GET /api/rbj/v2/retailers/:org/staffs/:id/todos/statistics.json': () => ({ finance: 2 }),
  });
  store.dispatch(statistics.actions.loadStatistics({ user }));
  await expect
    .poll(() => slices().statistics.newOptions)
    .toEqual(['全部0', '铺货待办0', '金融待办2', '系统待办0']);
});

test('finished to-dos are loaded page by page', async () => {
  const { store, user, slices } = todoStore();
  store.dispatch(history.actions.loadHistory({ user }));
  await expect.poll(() => slices().history.loaded).toBe(true);
  store.dispatch(history.actions.loadMoreHistory({ user }, 2));
  await expect.poll(() => slices().history.records.length).toBe(20);
  // Loading the first page of ten twice would also give 20 records; 20 different ids rule that
  // out.
  expect(new Set(slices().history.records.map((todo: any) => todo.id)).size).toBe(20);
});
