import { expect, test } from 'vitest';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { PerformanceAction } from './boss_groups';
import { performance } from './performance';
import { ZidezUvazApi } from './store_sales';

function leaderboard() {
  const { requests } = playHost();
  const store = createMiniAppStore(performance);
  return { store, requests, slice: () => store.getState().performance };
}

const shops = { currentTab: 'store', date: '2026-11', sort_key: 'sales', sort_value: 'desc' };

test('places count on over the pages, whatever size a load asks for', async () => {
  const { store, slice, requests } = leaderboard();
  store.dispatch(PerformanceAction.loadPerformance({ ...shops, limit: 20 }));
  await expect.poll(() => slice().items.length).toBe(5);
  store.dispatch(PerformanceAction.loadMorePerformance({ ...shops, page: 2 }));
  await expect.poll(() => slice().items.length).toBe(8);
  expect(slice().items.map(({ sort }: any) => sort)).toEqual([1, 2, 3, 4, 5, 6, 7, 8]);
  expect(decodeURIComponent(requests[0]!.path)).toBe(
    '/super_data/global/top_sales.json?date=2026-11&page=1&limit=5&sort[sales]=desc',
  );
});

test('a refresh asks for as many rows as it wants', async () => {
  const { store, slice } = leaderboard();
  store.dispatch(PerformanceAction.refreshPerformance({ ...shops, page: 1, limit: 7 }));
  await expect.poll(() => slice().items.length).toBe(7);
  expect(slice()).toMatchObject({ loaded: true, refreshing: false, total: 8, page: 1 });
});

test('the shops never stand under the guides', async () => {
  const { store, slice } = leaderboard();
  store.dispatch(PerformanceAction.loadPerformance(shops));
  await expect.poll(() => slice().loaded).toBe(true);
  store.dispatch(PerformanceAction.loadPerformance({ ...shops, currentTab: 'staff' }));
  expect(slice()).toMatchObject({ loading: true, loaded: false, items: [] });
  await expect.poll(() => slice().loaded).toBe(true);
  expect(slice().items[0].shop.manager.phone).toMatch(/^1\d{10}$/);
});

test.each([
  ['desc', 2, [6, 7, 8, 9, 10]],
  ['asc', 2, [18, 17, 16, 15, 14]],
  ['', 1, [undefined, undefined, undefined, undefined, undefined]],
])('guides in "%s" order have the places %o', async (sort_value, number, places) => {
  const guide = { total_amount: 9000, date_num: 3, daily_sales_amount: 3000 };
  const about = { shop_name: '文新店', guider_name: '李海燕', phone: '13800000000' };
  playHost({
    answers: {
      'GET /super_data/global/guides_sales.json': () => ({
        items: Array(5).fill({ ...guide, ...about }),
        total: 23,
      }),
    },
  });
  const { items } = await ZidezUvazApi.staffQuery({ sort_value, page: number, limit: 5 });
  expect(items.map(({ sort }) => sort)).toEqual(places);
  expect(items[0]).toMatchObject({
    ...guide,
    total_sales: 9000,
    trade_member_num: 3,
    create_member_num: 3000,
    shop: { name: '文新店', manager: { name: '李海燕', phone: '13800000000' } },
  });
});
