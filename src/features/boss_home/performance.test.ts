/*
 * Checks the leaderboard at two levels. The first tests send actions through a store and wait
 * until its slice shows the answer of the played host; the later ones call
 * `ZidezUvazApi.staffQuery` directly with a fixed answer, to check the ranks and the mapping of
 * the fields.
 */
import { expect, test } from 'vitest';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { performance } from './performance';
import { ZidezUvazApi } from './store_sales';

/**
 * Each call starts a new host and store, so tests share no records. `slice` is a function because
 * it has to read the current state at each poll.
 */
function leaderboard() {
  const { requests } = playHost();
  const store = createMiniAppStore(performance);
  return { store, requests, slice: () => store.getState().performance };
}

const { loadPerformance, loadMorePerformance } = performance.actions;
/**
 * Descending order makes the ranks count up from 1.
 */
const shopQuery = { currentTab: 'store', date: '2026-11', sort_key: 'sales', sort_value: 'desc' };

test('the ranks continue on the next page', async () => {
  const { store, slice, requests } = leaderboard();
  store.dispatch(loadPerformance(shopQuery));
  await expect.poll(() => slice().records.length).toBe(5);
  // Sent only after the first page has arrived. The second page adds 3 records, and its first rank
  // is 5 × (2 - 1) + 0 + 1 = 6.
  store.dispatch(loadMorePerformance(shopQuery, 2));
  await expect.poll(() => slice().records.length).toBe(8);
  expect(slice().records.map(({ sort: rank }: any) => rank)).toEqual([1, 2, 3, 4, 5, 6, 7, 8]);
  // The path is decoded first, so that the brackets of `sort[sales]` can be compared as plain
  // text.
  expect(decodeURIComponent(requests[0]!.path)).toBe(
    '/super_data/global/top_sales.json?date=2026-11&page=1&limit=5&sort[sales]=desc',
  );
});

test('the shops disappear as soon as the guides are requested', async () => {
  const { store, slice } = leaderboard();
  store.dispatch(loadPerformance(shopQuery));
  await expect.poll(() => slice().loaded).toBe(true);
  store.dispatch(loadPerformance({ ...shopQuery, currentTab: 'staff' }));
  // Checked without polling: the list has to be empty right after the dispatch, before the guides
  // arrive.
  expect(slice()).toMatchObject({ loading: true, loaded: false, records: [] });
  await expect.poll(() => slice().loaded).toBe(true);
  expect(slice().records[0].shop.manager.phone).toMatch(/^1\d{10}$/);
});

/** Requests a page of the guides' leaderboard. The back-end answers with 5 of 23 guides. */
function queryGuides(sort_value: string, pageNumber: number) {
  const guide = {
    shop_name: '文新店',
    guider_name: '李海燕',
    phone: '13800000000',
    total_amount: 9000,
    date_num: 3,
    daily_sales_amount: 3000,
  };
  // The answer is the same for any page, so the ranks can come only from the order, the page, the
  // limit and the total.
  playHost({
    answers: {
      'GET /super_data/global/guides_sales.json': () => ({
        items: Array(5).fill(guide),
        total: 23,
      }),
    },
  });
  return ZidezUvazApi.staffQuery({ sort_value, page: pageNumber, limit: 5 });
}

// On page 2 five rows come before. Descending starts at 5 + 0 + 1 = 6, ascending at 23 - 5 - 0 =
// 18 and counts down.
test.each([
  ['desc', 2, [6, 7, 8, 9, 10]],
  ['asc', 2, [18, 17, 16, 15, 14]],
  ['', 1, [undefined, undefined, undefined, undefined, undefined]],
])('guides in "%s" order, page %i, have the ranks %o', async (sort_value, pageNumber, ranks) => {
  const { records } = await queryGuides(sort_value, pageNumber);
  expect(records.map(({ sort: rank }) => rank)).toEqual(ranks);
});

test("in a guide's row the fields for members hold the days with sales and the sales per day", async () => {
  const { records } = await queryGuides('desc', 1);
  // A partial match, as the row also keeps the fields it was received with.
  expect(records[0]).toMatchObject({
    total_sales: 9000,
    trade_member_num: 3,
    create_member_num: 3000,
    shop: { name: '文新店', manager: { name: '李海燕', phone: '13800000000' } },
  });
});
