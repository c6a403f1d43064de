/*
 * Checks which texts the body of a card shows for each state of its slice, then that the retry
 * button and the help icon reach their targets.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw, drawScenes } from '../testing';
import { Text } from '../text/Text';
import { Card, type CardProps } from './Card';

// A null component stays null, because parameter defaults replace only undefined. So the failed
// slice with null shows nothing.
test.each<[CardProps['store'], shown: string[], props?: CardProps]>([
  [undefined, ['正文']],
  [{}, []],
  [{ loading: true }, ['加载中...']],
  [{ loading: true, loaded: true }, ['加载中...', '正文']],
  [{ loading: true, error: '网络错误' }, ['网络错误', '重新加载']],
  [{ loaded: true, error: '网络错误' }, ['正文', '加载失败']],
  [{ error: '网络错误' }, [], { CardErrorComponent: null }],
  [{ loading: true }, ['请稍候'], { CardLoadingComponent: <Text>请稍候</Text> }],
])('the body of a card with the slice %j shows %o', async (store, shown, props) => {
  draw(
    <Card title="业绩" store={store} {...props}>
      <Text>正文</Text>
    </Card>,
  );
  // The title is drawn whatever the slice holds. Waiting for it matters because `query()` below
  // doesn't wait, and an undrawn card would look like an empty body.
  await expect.element(page.getByText('业绩')).toBeVisible();
  const texts = ['加载中...', '请稍候', '网络错误', '重新加载', '正文', '加载失败'];
  // The result keeps the order of `texts`, so `shown` must follow it too.
  expect(texts.filter((text) => page.getByText(text).query())).toEqual(shown);
});

test('a failed card can be loaded again', async () => {
  const reload = vi.fn();
  draw(<Card store={{ error: '网络错误' }} onReload={reload} />);
  await page.getByText('重新加载').click();
  expect(reload).toHaveBeenCalledOnce();
});

test('the help icon opens its topic', async () => {
  drawScenes([
    { key: 'home', screen: () => <Card title="指标" helperId="ZBDC" />, hideNavBar: true },
    { key: 'helper', screen: ({ params }) => <Text>{params.topic}</Text> },
  ]);
  await page.getByRole('button', { name: '数据解读' }).click();
  await expect.element(page.getByText('ZBDC')).toBeVisible();
});
