/*
 * Drives the alert through its ref in a real browser page and checks what the user sees. The cases
 * cover a second `show` on an open alert, the two ways to close it, and the layout in a very low
 * window. Closing is checked by waiting for the content to leave the document.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { pressBackKey } from '#host/browser/react_native.ts';
import { drawForRef } from '../testing';
import { Text } from '../text/Text';
import { AlertPopup, type AlertPopupRef } from './AlertPopup';

const button = (name: string) => page.getByRole('button', { name });
const drawAlert = () => drawForRef<AlertPopupRef>((ref) => <AlertPopup ref={ref} />);

test('a pressed button leaves the alert open, and another `show` replaces its title, text and buttons', async () => {
  const alert = await drawAlert();
  alert.show({ title: '提示', content: '支付失败', confirm: '重试', cancel: '取消' });
  await expect.element(page.getByText('支付失败')).toBeVisible();
  await button('取消').click();
  const confirmFn = vi.fn();
  // This call names no title and no cancel label, so both must vanish: `show` stores the new items
  // whole instead of merging them. The content is a function here, which takes another branch than
  // the string above.
  alert.show({ content: () => '金额不对', confirm: '确定', confirmFn });
  await button('确定').click();
  expect(confirmFn).toHaveBeenCalledOnce();
  await expect.element(page.getByText('金额不对')).toBeVisible();
  expect(page.getByText('提示').query()).toBeNull();
  expect(button('取消').query()).toBeNull();
});

test.each([
  ['close button', () => button('关闭').click()],
  ['back key', pressBackKey],
])('the %s closes an alert', async (_, close) => {
  const alert = await drawAlert();
  alert.show({ content: '余额不足' });
  await expect.element(page.getByText('余额不足')).toBeVisible();
  await close();
  await expect.element(page.getByText('余额不足')).not.toBeInTheDocument();
});

test('an alert shows its whole content when a keyboard leaves little space', async () => {
  const { innerWidth, innerHeight } = window;
  // Registered before the resize, so the old size returns even when an assertion below fails.
  onTestFinished(() => page.viewport(innerWidth, innerHeight));
  await page.viewport(320, 315);
  const alert = await drawAlert();
  const content = () => <Text style={{ height: 90 }}>调整后实付</Text>;
  alert.show({ title: '订单改价', content, confirm: '确认', cancel: '取消' });
  // With a ratio of 0.9, at least 81 of the 90 pixels must be visible.
  await expect.element(page.getByText('调整后实付')).toBeInViewport({ ratio: 0.9 });
});
