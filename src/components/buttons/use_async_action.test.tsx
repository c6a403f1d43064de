/*
 * Checks `useAsyncAction` through a button whose text shows whether the request is running, and
 * through the toasts that follow a failure.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { Button } from './Button';
import { useAsyncAction } from './use_async_action';

/**
 * Shared by all tests here, so each sets its own behaviour before it draws.
 */
const request = vi.fn<() => Promise<void>>();

function Order() {
  const [send, isSending] = useAsyncAction(request);
  return <Button text={isSending ? '提交中' : '提交'} onPress={() => send()} />;
}

test('presses are ignored while a request runs, and count again once it has failed', async () => {
  // The mock reads this variable at each call, so a new promise put here later answers the second
  // request.
  let answer = Promise.withResolvers<void>();
  request.mockImplementation(() => answer.promise);
  draw(<Order />);
  const button = page.getByRole('button');
  // The second click may come before the busy text is drawn; the later single click comes after
  // it.
  await button.dblClick();
  await expect.element(button).toHaveTextContent('提交中');
  await button.click();
  expect(request).toHaveBeenCalledOnce();

  answer.reject({ message: '库存不足' });
  await expect.element(page.getByText('库存不足')).toBeVisible();
  answer = Promise.withResolvers();
  await button.click();
  expect(request).toHaveBeenCalledTimes(2);
  answer.resolve();
  // Matches the whole text, as the busy text begins with the same characters.
  await expect.element(button).toHaveTextContent(/^提交$/);
});

test('a failure is shown even after its screen was left', async () => {
  // Holds the failure back until the button has left the page. The error's own message is
  // technical, so the general text is expected.
  request.mockImplementation(async () => {
    await expect.element(page.getByRole('button')).not.toBeInTheDocument();
    throw new TypeError('x is not a function');
  });
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { redraw } = draw(<Order />);
  await page.getByRole('button').click();
  redraw(null);
  await expect.element(page.getByText('操作失败，请重试')).toBeVisible();
});

test('cancelling is not shown as a failure', async () => {
  request.mockRejectedValueOnce('用户取消了分享');
  draw(<Order />);
  await page.getByRole('button').click();
  await expect.element(page.getByRole('button')).toHaveTextContent(/^提交$/);
  expect(page.getByText(/取消了/).query()).toBeNull();
});
