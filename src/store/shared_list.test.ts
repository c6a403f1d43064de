/*
 * Reads paged lists from a simulated back-end whose rows change between two requests, and checks
 * that each expected row is shown once and in order. `readAll` drives a shared list to its end,
 * while the last test loads two pages of an ordinary one. The queries change their array just
 * before they cut the page from it, so an answer already has the shift that the list must notice.
 */
import { expect, test, vi } from 'vitest';
import type { Paging } from '#shell/common/page.ts';
import { createMiniAppStore } from './create_store';
import { loadsList } from './loads';

/** Reads the whole list by pages of two; before each page `settle` changes the back-end's. */
async function readAll(settle: (open: number[], asked: number) => unknown, wrongBy = () => 0) {
  const open = [1, 2, 3, 4, 5, 6, 7, 8, 9];
  const asked: number[] = [];
  const query = async ({ page, limit }: Paging) => {
    // `push` returns the new length, so `settle` gets the count of requests so far, not the page
    // number, which can repeat.
    settle(open, asked.push(page));
    const records = open.slice((page - 1) * limit, page * limit).map((id) => ({ id }));
    return { records, total: open.length - wrongBy() };
  };
  const memos = loadsList('Memos', query, { pageSize: 2, isShared: true });
  const store = createMiniAppStore({ reducers: memos.reducers, listeners: memos.listeners });
  const list = () => store.getState().memos;
  const rest = () =>
    vi.waitFor(() => expect([list().loading, list().loadingMore]).toEqual([false, false]));
  store.dispatch(memos.load());
  await rest();
  // The limit of 50 requests stops a list that would never reach its total.
  while (list().records.length < list().total && asked.length < 50) {
    store.dispatch(memos.actions.loadMoreMemos({}, list().page + 1));
    await rest();
  }
  return { asked, ids: list().records.map(({ id }: { id: number }) => id) };
}

const all = [1, 2, 3, 4, 5, 6, 7, 8, 9];
// If row 1 goes before the second request, page 2 holds 4 and 5, and row 3 would be missed. If 10
// comes instead, page 2 holds 2 and 3, so 2 arrives twice; 10 itself stands on the page already
// read and isn't expected.
test.each<[string, (open: number[], asked: number) => unknown, number[]]>([
  ['nobody settles any', () => {}, all],
  ['one that was read is settled', (open, asked) => asked === 2 && open.splice(0, 1), all],
  ['more than a page is settled', (open, asked) => asked === 3 && open.splice(0, 3), all],
  ['so many that the next page is empty', (open, asked) => asked === 5 && open.splice(0, 5), all],
  [
    'others are settled while pages are read again',
    (open, asked) => [3, 4, 5].includes(asked) && open.splice(0, 1),
    all,
  ],
  ['one comes', (open, asked) => asked === 2 && open.unshift(10), all],
])('a shared list skips and repeats no row where %s', async (_, settle, ids) => {
  expect((await readAll(settle)).ids).toEqual(ids);
});

test('a shared list ends, though its totals never agree', async () => {
  // The totals run 9, 8, 7, 9, 8, 7 while the rows stay the same. Only a total below the least so
  // far sends the list back, which happens twice here.
  let wrong = 0;
  const { ids, asked } = await readAll(
    () => {},
    () => wrong++ % 3,
  );
  expect(ids).toEqual(all);
  expect(asked.length).toBeLessThan(50);
});

type Row = { id?: number; trade_no?: number; amount?: number };
test.each<[string, (number: number) => Row, ((row: Row) => unknown)?]>([
  ['its id', (id) => ({ id })],
  ['a number of its own', (trade_no) => ({ trade_no }), ({ trade_no }) => trade_no],
  ['how many have come', (number) => ({ amount: number > 2 ? 100 : 200 })],
])(
  'a row that newer ones have moved to the next page stands there once, told by %s',
  async (_, row, idOf) => {
    const rows = [5, 4, 3, 2, 1].map(row);
    const query = async ({ page, limit }: Paging) => {
      // With 6 in front, page 2 holds 3, 2 and 1, and 3 was already on page 1. In the case with
      // amounts alone, equal rows are no proof of a repeat; the total's rise from 5 to 6 tells
      // that one row has moved.
      if (page === 2) rows.unshift(row(6));
      return { records: rows.slice((page - 1) * limit, page * limit), total: rows.length };
    };
    const trades = loadsList('Trades', query, { pageSize: 3, idOf });
    const store = createMiniAppStore({ reducers: trades.reducers, listeners: trades.listeners });
    const list = () => store.getState().trades;
    store.dispatch(trades.load());
    await vi.waitFor(() => expect(list().records).toHaveLength(3));
    store.dispatch(trades.actions.loadMoreTrades({}, 2));
    await vi.waitFor(() => expect(list().loadingMore).toBe(false));
    expect(list().records).toEqual([5, 4, 3, 2, 1].map(row));
  },
);
