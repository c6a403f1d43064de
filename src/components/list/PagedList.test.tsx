/*
 * Checks the behaviour that the paged lists share: repeating failed requests, loading the next
 * page, and keeping rows in place without drawing them again. There is no real store: `open` draws
 * a list with a plain state object and spies, and `change` plays the store's answer by drawing it
 * with a new state. The same tests run for each entry of `lists`, and a last test covers repeated
 * keys.
 */
import { describe, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { Text } from '../text/Text';
import { List } from './List';
import type { ListState, RenderRow } from './PagedList';
import { SimplePagedList } from './SimplePagedList';

interface Row {
  name: string;
}
interface Props {
  store: ListState<Row>;
  drawRow: RenderRow<Row>;
  refresh: () => void;
  loadMore: () => void;
}

/**
 * Adapters that give the lists the same properties, so that one set of tests fits them all.
 */
const lists = {
  List: ({ store, drawRow, refresh, loadMore }: Props) => (
    <List store={store} renderItem={drawRow} onRefresh={refresh} onLoadMore={loadMore} />
  ),
  SimplePagedList: ({ drawRow, ...list }: Props) => (
    <SimplePagedList {...list} load={list.refresh} itemView={drawRow} />
  ),
  // After a failure, even this list shows a button to repeat the request.
  'a list without a footer': ({ drawRow, ...list }: Props) => (
    <SimplePagedList {...list} load={list.refresh} itemView={drawRow} ListFooterComponent={null} />
  ),
};

/**
 * Names count from `start`: `rows(3)` gives 第0行 to 第2行, and `rows(1, 5)` gives only 第5行.
 */
const rows = (count: number, start = 0) =>
  Array.from({ length: count }, (_, index) => ({ name: `第${start + index}行` }));
const row = (name: string) => page.getByText(name, { exact: true });
const drawRowOfHeight =
  (height: number): RenderRow<Row> =>
  ({ item }) => <Text style={{ height }}>{item.name}</Text>;
/**
 * Gives an unwanted request or movement time to happen. Polling can't show that something stays
 * away, as it would pass at once.
 */
const later = () => new Promise((done) => setTimeout(done, 200));

/**
 * Three rows of 50 points leave the end near, and 45 in total means that more can be loaded. An
 * idle list in this state asks for the next page.
 */
const threeOf45: ListState<Row> = {
  records: rows(3),
  total: 45,
  loaded: true,
  loading: false,
  refreshing: false,
  error: null,
};

/** Draws a list. The returned function `change` changes its store. */
function open(
  TestedList: (props: Props) => React.ReactNode,
  changes: Partial<ListState<Row>>,
  rowHeight = 50,
) {
  // Created once per list, because a new `drawRow` at each redraw would make all rows draw again.
  const handlers = {
    refresh: vi.fn(),
    loadMore: vi.fn(),
    drawRow: vi.fn(drawRowOfHeight(rowHeight)),
  };
  // Each change makes a new object. `PagedList` asks at most once per store object, so changing
  // the old one in place would hold back the next request.
  let store = { ...threeOf45, ...changes };
  const { redraw } = draw(<TestedList store={store} {...handlers} />);
  const change = (changes: Partial<ListState<Row>>) => {
    store = { ...store, ...changes };
    redraw(<TestedList store={store} {...handlers} />);
  };
  return { ...handlers, change };
}

describe.each(Object.entries(lists))('%s', (_, TestedList) => {
  // The second item tells how often each request has to run after one click on the button. An
  // unknown kind of failure counts as a failed refresh.
  test.each([
    ['loadMore', { refresh: 0, loadMore: 1 }],
    ['refresh', { refresh: 1, loadMore: 0 }],
    // Some stores don't tell which request has failed.
    [undefined, { refresh: 1, loadMore: 0 }],
  ] as const)('keeps its rows when %s fails, and can repeat it', async (failed, calls) => {
    const { refresh, loadMore, change } = open(TestedList, { error: '网络不给力', failed });
    await expect.element(row('第2行')).toBeVisible();
    await later();
    // The end is near and rows are missing, yet the error stops automatic loading; otherwise a
    // failing request would repeat without end.
    expect(loadMore).not.toHaveBeenCalled();
    const retry = page.getByRole('button', { name: '加载失败，点击重新加载' });
    await retry.click();
    expect(refresh).toHaveBeenCalledTimes(calls.refresh);
    expect(loadMore).toHaveBeenCalledTimes(calls.loadMore);
    // The state while the repeated request runs: the footer drops the button as soon as the error
    // is gone.
    change({ error: null, failed: null, loadingMore: true });
    await expect.element(retry).not.toBeInTheDocument();
    await expect.element(row('第2行')).toBeVisible();
  });

  test('further pages are loaded until the rows fill the list', async () => {
    const { loadMore, change } = open(TestedList, {
      records: [],
      total: 0,
      loaded: false,
      loading: true,
    });
    // Leaves the list empty for a while, so that it is measured before it has rows.
    await later();
    change({ records: rows(3), total: 45, loaded: true, loading: false });
    await expect.poll(() => loadMore.mock.calls.length).toBe(1);
    change({ loadingMore: true });
    // Six rows are 300 points high, which still doesn't fill the list, so a second request is due.
    change({ loadingMore: false, records: rows(6) });
    await expect.poll(() => loadMore.mock.calls.length).toBe(2);
    // A hundred rows reach 5000 points. The total grows too, so that the distance to the end, not
    // completeness, is what prevents a third request.
    change({ records: rows(100), total: 145 });
    await later();
    expect(loadMore).toHaveBeenCalledTimes(2);
  });

  test('a second page that reaches far below the screen is not followed by a third', async () => {
    const all = rows(45);
    // Rows of 110 points make the first page 1100 points high and two pages 2200. At a threshold
    // of one list height, 2200 - h is more than h for any list height h below 1100, so the end is
    // then far enough away.
    const { loadMore, change } = open(TestedList, { records: all.slice(0, 10) }, 110);
    await expect.poll(() => loadMore.mock.calls.length).toBe(1);
    change({ loadingMore: true });
    await later();
    change({ loadingMore: false, records: all.slice(0, 20) });
    await expect.element(row('第19行')).toBeInTheDocument();
    await later();
    expect(loadMore).toHaveBeenCalledTimes(1);
  });

  test('the next page is loaded after a refresh, also if the rows are as high as before', async () => {
    const { loadMore, change } = open(TestedList, {});
    await expect.poll(() => loadMore.mock.calls.length).toBe(1);
    // The end stays near during the refresh, but a running request blocks the next page.
    change({ refreshing: true });
    await later();
    expect(loadMore).toHaveBeenCalledTimes(1);
    // The new rows are as high as the old ones. Only the footer, hidden during the refresh and now
    // back, changes the height of the content and triggers another check.
    change({ refreshing: false, records: rows(3) });
    await expect.poll(() => loadMore.mock.calls.length).toBe(2);
  });

  test("a refresh that the user didn't start leaves the rows in place", async () => {
    const { change } = open(TestedList, {});
    const top = () => row('第1行').element().getBoundingClientRect().top;
    await expect.element(row('第1行')).toBeVisible();
    const before = top();
    // Only the store reports the refresh; no pull came before it.
    change({ refreshing: true });
    await later();
    expect(top()).toBe(before);
  });

  test('a row is not drawn again when further pages come', async () => {
    // The pages are slices of one array, so earlier rows remain the same objects. `memo` compares
    // by identity and would draw equal copies again.
    const all = rows(60);
    const { drawRow, change } = open(TestedList, { records: all.slice(0, 20) });
    await expect.element(row('第19行')).toBeInTheDocument();
    for (const count of [40, 60]) {
      change({ loadingMore: true });
      await later();
      change({ loadingMore: false, records: all.slice(0, count) });
      await expect.element(row(`第${count - 1}行`)).toBeInTheDocument();
    }
    // Sixty rows, one draw each: a single repeated draw would give 61.
    expect(drawRow).toHaveBeenCalledTimes(60);
  });
});

test('a row that was on two pages disappears when other rows are loaded', async () => {
  const drawList = (records: Row[]) => (
    <SimplePagedList
      store={{ records, total: 9, loaded: true, loading: false, refreshing: false, error: null }}
      load={() => {}}
      keyExtractor={({ name }) => name}
      itemView={drawRowOfHeight(50)}
    />
  );
  // 第0行 comes at index 0 and again at index 3. `uniqueKeys` keeps the first key and turns the
  // second into "第0行 3".
  const { redraw } = draw(drawList([...rows(3), ...rows(1)]));
  await expect.element(row('第0行')).toHaveLength(2);
  // Neither old key occurs in the new rows, so React has to remove both copies.
  redraw(drawList(rows(1, 5)));
  await expect.element(row('第5行')).toBeVisible();
  await expect.element(row('第0行')).not.toBeInTheDocument();
});
