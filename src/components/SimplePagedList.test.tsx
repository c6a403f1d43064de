/*
 * Draws the list over hand-made store states and checks which of its messages appear: rows,
 * footer, empty note or error. It also presses both ways of trying again, the one in place of an
 * empty list and the one below existing rows.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { PagedRows } from './PagedList';
import { SimplePagedList } from './SimplePagedList';
import { Text } from './Text';
import { draw } from './testing';

const rows = ['王芳', '李强'];
/**
 * A finished load of both rows. Each case overrides only what it is about; `total: 45`, for
 * instance, leaves 43 rows to come and so changes the footer.
 */
const loaded = { total: 2, loading: false, loaded: true, refreshing: false, error: null };

test.each<[Partial<PagedRows<string>>, shown: string[]]>([
  [{ records: rows }, ['王芳', '没有更多了']],
  [{ records: rows, total: 45 }, ['王芳', '正在加载更多…']],
  [{ records: rows, refreshing: true }, ['王芳']],
  [{ records: rows, error: '网络错误' }, ['王芳', '没有更多了']],
  [{ records: [], error: '网络错误' }, ['网络错误', '重新加载']],
  [{ records: [] }, ['暂无数据']],
  [{ records: [], refreshing: true }, []],
  [{ records: [], loaded: false, loading: true }, []],
])('with its store at %j it shows %o', async (store, shown) => {
  const load = vi.fn();
  draw(
    <SimplePagedList
      store={{ ...loaded, ...store } as PagedRows<string>}
      load={load}
      refresh={vi.fn()}
      loadMore={vi.fn()}
      itemView={({ item }) => <Text>{item}</Text>}
    />,
  );
  // The filter keeps this order, so the expected texts in the table must follow it too. 王芳 stands
  // for the rows.
  const texts = ['王芳', '网络错误', '重新加载', '暂无数据', '正在加载更多…', '没有更多了'];
  await expect.poll(() => texts.filter((text) => page.getByText(text).query())).toEqual(shown);
  if (!shown.includes('重新加载')) return;
  await page.getByText('重新加载').click();
  expect(load).toHaveBeenCalledOnce();
});

// With rows present the error text gives way to a button in the footer, and that button calls
// `refresh`, not `load`.
test('a next page that failed can be asked for again', async () => {
  const refresh = vi.fn();
  draw(
    <SimplePagedList
      store={{ ...loaded, records: rows, total: 45, loaded: false, error: '网络错误' }}
      load={vi.fn()}
      refresh={refresh}
      loadMore={vi.fn()}
      itemView={({ item }) => <Text>{item}</Text>}
    />,
  );
  await page.getByRole('button', { name: '加载失败，点击重新加载' }).click();
  expect(refresh).toHaveBeenCalledOnce();
});
