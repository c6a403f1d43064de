/*
 * Draws `List` and `DataView` with plain objects as stores and checks what shows: content, empty
 * text, error or loading text. Other tests press the retry buttons, count the requests for a next
 * page, and scroll a long list while counting its drawn rows. The stores don't change by
 * themselves: a test passes a new one through `redraw`.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { List } from '../list/List';
import { draw } from '../testing';
import { Text } from '../text/Text';
import { DataView } from './DataView';

const rows = (count: number) => Array.from({ length: count }, (_, index) => `第${index}行`);
/**
 * The fixed height lets the scroll test compute which row stands at an offset.
 */
const renderItem = ({ item }: { item: string }) => <Text style={{ height: 50 }}>{item}</Text>;
const text = (wanted: string) => page.getByText(wanted, { exact: true });

test.each([
  // A list that has loaded stays when its refresh fails, even if it is empty.
  [{ loaded: true, records: [], error: '网络不给力' }, '暂无数据'],
  [{ error: '网络不给力', loading: true }, '网络不给力'],
  [{ refreshing: true }, '加载中...'],
  [{ loaded: true, refreshing: true, records: ['第0行'], total: 1 }, '第0行'],
  [{ loaded: true, items: ['第0行'], total: 1 }, '第0行'],
  [{ error: '网络不给力', records: ['第0行'], total: 1 }, '第0行'],
])('a list of %j shows "%s"', async (store, shown) => {
  draw(<List store={store} renderItem={renderItem} onRefresh={() => {}} />);
  await expect.element(text(shown)).toBeVisible();
  for (const other of ['暂无数据', '网络不给力', '加载中...', '第0行']) {
    // `query` looks only once. Before the expected text is visible, it could find nothing simply
    // because nothing is drawn yet.
    if (other !== shown) expect(text(other).query()).toBeNull();
  }
});

test('`storeFields` names the field that holds the record', async () => {
  const view = (store: object) => (
    <DataView store={store} storeFields={{ data: 'record' }}>
      <Text>内容</Text>
    </DataView>
  );
  const { redraw } = draw(view({ loaded: true, record: { id: 1 } }));
  await expect.element(text('内容')).toBeVisible();
  // The record now lies under `data`, but `storeFields` points to `record`, so the view counts as
  // empty.
  redraw(view({ loaded: true, data: { id: 1 } }));
  await expect.element(text('暂无数据')).toBeVisible();
});

test('a loaded record stays when its refresh fails, and can be refreshed again', async () => {
  const onRefresh = vi.fn();
  const view = (store: object) => (
    <DataView store={store} onRefresh={onRefresh}>
      <Text>内容</Text>
    </DataView>
  );
  // Error and record are the same in both drawings, so `loaded` alone decides between content and
  // error.
  const failed = { error: '网络不给力', result: { id: 1 } };
  const { redraw } = draw(view({ ...failed, loaded: true }));
  await page.getByRole('button', { name: '加载失败，点击重新加载' }).click();
  expect(onRefresh).toHaveBeenCalledOnce();
  await expect.element(text('内容')).toBeVisible();
  redraw(view({ ...failed, loaded: false }));
  await expect.element(text('网络不给力')).toBeVisible();
  expect(text('内容').query()).toBeNull();
});

test('a failed list can be loaded again', async () => {
  const onRefresh = vi.fn();
  draw(<List store={{ error: '网络不给力' }} renderItem={renderItem} onRefresh={onRefresh} />);
  await page.getByRole('button', { name: '重新加载' }).click();
  expect(onRefresh).toHaveBeenCalledTimes(1);
});

// Five rows of 50 points take only 250, so the end of the list is in view without scrolling.
test.each([
  [{ records: rows(5), total: 45 }, 1, '正在加载更多…'],
  [{ records: rows(5), total: 45, loadingMore: true }, 0, '正在加载更多…'],
  [{ records: rows(5), total: 5 }, 0, '没有更多了'],
  [{ records: rows(5), total: 45, refreshing: true }, 0, undefined],
])('the end of the list %j requests the next page %i times', async (store, times, footer) => {
  const onLoadMore = vi.fn();
  draw(<List store={{ ...store, loaded: true }} renderItem={renderItem} onLoadMore={onLoadMore} />);
  await expect.element(text('第4行')).toBeVisible();
  if (footer) await expect.element(text(footer)).toBeVisible();
  else expect(page.getByText(/更多/).query()).toBeNull();
  // An expected count of 0 would pass at once, so this leaves time for a late or repeated request.
  await new Promise((done) => setTimeout(done, 200));
  expect(onLoadMore).toHaveBeenCalledTimes(times);
});

test('ten thousand rows scroll without gaps, and only rows near the window are drawn', async () => {
  const drawRow = vi.fn(renderItem);
  draw(
    <List store={{ loaded: true, records: rows(10_000), total: 10_000 }} renderItem={drawRow} />,
  );
  await expect.element(text('第40行')).toBeInTheDocument();
  let scroller = text('第0行').element().parentElement!;
  while (scroller.scrollHeight <= scroller.clientHeight) scroller = scroller.parentElement!;
  for (let top = 0; top <= 20_000; top += 400) {
    scroller.scrollTop = top;
    // The browser reports the scroll with the next frame, and the second frame gives the list time
    // to draw.
    await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame);
    // With 850 points visible, an offset of 400 gives (400 + 425) / 50 = 16.5, so row 16 must
    // exist.
    const middleRow = Math.floor((scroller.scrollTop + scroller.clientHeight / 2) / 50);
    expect(text(`第${middleRow}行`).query()).not.toBeNull();
  }
  // React Native keeps ten screens above and below the visible one, each with 17 rows.
  expect(page.getByText(/^第\d+行$/).elements().length).toBeLessThan(450);
  // Rows that stay on the screen aren't drawn again.
  const furthest = Math.max(...drawRow.mock.calls.map(([{ item }]) => Number(item.slice(1, -1))));
  // Allows a fifth more drawings than the highest index drawn: if that is 500, fewer than 600.
  expect(drawRow.mock.calls.length).toBeLessThan(1.2 * furthest);
});
