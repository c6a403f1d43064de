/*
 * Draws a `SimplePagedList` in the browser for several store states and checks which texts show
 * together: rows, placeholder or footer. Each case overrides part of one loaded store. Where a
 * retry button is expected, a press on it must call `load` once.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { Text } from '../text/Text';
import type { ListState } from './PagedList';
import { SimplePagedList } from './SimplePagedList';

const rows = ['王芳'];
/** All texts that a list may show, from top to bottom. */
const texts = [
  '王芳',
  '网络错误，请联系岚拓人员',
  '重新加载',
  '暂无数据',
  '加载中...',
  '正在加载更多…',
  '没有更多了',
  '加载失败，点击重新加载',
];
const loaded = { total: 1, loading: false, loaded: true, refreshing: false, error: null };

test.each<[Partial<ListState<string>>, shown: string[]]>([
  [{ records: rows }, ['王芳', '没有更多了']],
  [{ records: rows, total: 45 }, ['王芳', '正在加载更多…']],
  [{ records: rows, refreshing: true }, ['王芳']],
  [{ records: rows, error: '网络错误' }, ['王芳', '加载失败，点击重新加载']],
  [{ records: [], error: '网络错误' }, ['网络错误，请联系岚拓人员', '重新加载']],
  [{ records: [] }, ['暂无数据']],
  [{ records: [], refreshing: true }, []],
  [{ records: [], loaded: false, loading: true }, ['加载中...']],
  [{ records: rows, loaded: false, loading: true }, ['加载中...']],
])('a list with the store %j shows %o', async (store, shown) => {
  const load = vi.fn();
  draw(
    <SimplePagedList
      store={{ ...loaded, ...store } as ListState<string>}
      load={load}
      refresh={vi.fn()}
      loadMore={vi.fn()}
      itemView={({ item }) => <Text>{item}</Text>}
    />,
  );
  // Without `exact`, `重新加载` would also be found inside `加载失败，点击重新加载`.
  const isShown = (text: string) => page.getByText(text, { exact: true }).query();
  // `filter` keeps the order of `texts`, so `shown` must name its texts in that order. Polling
  // waits until the list has been drawn.
  await expect.poll(() => texts.filter(isShown)).toEqual(shown);
  if (!shown.includes('重新加载')) return;
  await page.getByText('重新加载').click();
  expect(load).toHaveBeenCalledOnce();
});
