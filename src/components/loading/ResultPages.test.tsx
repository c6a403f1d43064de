/*
 * Checks in a browser which buttons the result pages draw, in which order, and that a press
 * reaches the right handler.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { Text } from '../text/Text';
import { ResultPages } from './ResultPages';

const buttons = () =>
  page
    .getByRole('button')
    .elements()
    .map((button) => button.textContent);

test('a failed step offers to retry, to cancel and to go back, in this order', async () => {
  const pressed = vi.fn();
  draw(
    <ResultPages.Error
      title="分期付商品码无效"
      onRetry={() => pressed('retry')}
      retryText="重新扫码"
      onCancel={() => pressed('cancel')}
      cancelText="手动输入"
      onBack={() => pressed('back')}
    />,
  );
  // Waits for the page to be drawn. `all()` in the next line doesn't wait, so without this poll
  // the loop could find no buttons.
  await expect.poll(buttons).toEqual(['重新扫码', '手动输入', '返回']);
  for (const button of page.getByRole('button').all()) await button.click();
  expect(pressed.mock.calls.flat()).toEqual(['retry', 'cancel', 'back']);
});

test('a page without handlers has no buttons, but can draw something else in their place', async () => {
  const { redraw } = draw(<ResultPages.Loading title="正在生成支付二维码" />);
  await expect.element(page.getByText('正在生成支付二维码')).toBeVisible();
  // Needs no poll, because the visible title already proves that the page is drawn.
  expect(buttons()).toEqual([]);
  redraw(<ResultPages.Loading renderOkButton={() => <Text>3 秒后返回</Text>} />);
  await expect.element(page.getByText('3 秒后返回')).toBeVisible();
});
