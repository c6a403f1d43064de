/*
 * Checks which one of loading, error, content and empty text `LoadedView` shows for a given store,
 * and what its footer does after a later failure. The tests start from the same unloaded store and
 * override single fields. That store already holds a result, so content drawn too early would be
 * noticed.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Toast } from '#shell/services/toast.ts';
import { draw } from '../testing';
import { Text } from '../text/Text';
import { LoadedView } from './LoadedView';

/** The result must not show before `loaded` is true. */
const notLoaded = { loading: false, loaded: false, error: null, reload: () => {}, result: '内容' };
/**
 * Matches part of a text too, so '网络不给力' is found even with the contact advice behind it.
 */
const text = (wanted: string) => page.getByText(wanted);

// The last row is empty but refreshing, so the loading text replaces the empty text.
test.each([
  [{}, '加载中...'],
  [{ loading: true, error: '网络不给力' }, '加载中...'],
  [{ error: '网络不给力' }, '网络不给力'],
  [{ loaded: true }, '内容'],
  [{ loaded: true, result: '' }, '暂无数据'],
  [{ loaded: true, result: '', refreshing: true }, '加载中...'],
])('a store with %j shows "%s"', async (state, shown) => {
  const store = { ...notLoaded, ...state };
  draw(
    <LoadedView store={store} isEmpty={!store.result}>
      {(result) => <Text>{result}</Text>}
    </LoadedView>,
  );
  await expect.element(text(shown)).toBeVisible();
  // The states exclude each other: once the wanted text is visible, none of the others may be
  // there.
  for (const other of ['加载中...', '网络不给力', '内容', '暂无数据']) {
    if (other !== shown) expect(text(other).query()).toBeNull();
  }
});

test('nothing is drawn under a toast that tells of the loading', async () => {
  // Returns the function that hides the toast again.
  const hideToast = Toast.waiting('正在加载门店');
  draw(
    <>
      <Text>标题</Text>
      <LoadedView store={{ ...notLoaded, loading: true }}>{() => null}</LoadedView>
    </>,
  );
  await expect.element(text('标题')).toBeVisible();
  // This check doesn't wait, so the title is awaited first as proof that the view has been drawn.
  expect(text('加载中...').query()).toBeNull();
  hideToast();
  await expect.element(text('加载中...')).toBeVisible();
});

test('loaded content stays after a failure, and the footer loads the next page or everything again', async () => {
  const onRequest = vi.fn();
  const store = {
    ...notLoaded,
    loaded: true,
    error: '网络不给力',
    reload: () => onRequest('reload'),
    loadMore: () => onRequest('loadMore'),
  };
  // Only `failed` differs between the two drawings, so it alone decides which request the footer
  // repeats.
  const view = (failed: string) => (
    <LoadedView store={{ ...store, failed }}>{(result) => <Text>{result}</Text>}</LoadedView>
  );
  const { redraw } = draw(view('refresh'));
  const foot = page.getByRole('button', { name: '加载失败，点击重新加载' });
  await foot.click();
  redraw(view('loadMore'));
  await foot.click();
  expect(onRequest.mock.calls.flat()).toEqual(['reload', 'loadMore']);
  await expect.element(text('内容')).toBeVisible();
});
