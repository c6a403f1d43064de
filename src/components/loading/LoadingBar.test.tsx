import { View } from 'react-native';
import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Button } from '../buttons/Button';
import { ProgressHUD } from '../popups/ProgressHUD';
import { draw } from '../testing';
import { LoadingBar } from './LoadingBar';

const track = page.getByRole('progressbar');

/** Width of the filled part. */
function filled() {
  const bar = track.element().firstElementChild!.getBoundingClientRect();
  const { left, width } = track.element().getBoundingClientRect();
  return (bar.right - left) / width;
}

const bar = (props: object) => (
  <View>
    <LoadingBar {...props} style={{ width: 320 }} />
  </View>
);

test('the bar creeps while the task runs, fills when it is done, and then starts again', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  const { redraw } = draw(bar({ loading: true }));
  await expect.element(track).toBeVisible();
  vi.advanceTimersByTime(400);
  await expect.poll(filled).toBeGreaterThan(0.03);
  expect(filled()).toBeLessThan(0.2);
  redraw(bar({ loading: false, complete: true }));
  await expect.poll(filled).toBeCloseTo(1);
  redraw(bar({ loading: true, complete: false }));
  await expect.poll(filled).toBeLessThan(0.1);
  redraw(bar({}));
  await expect.poll(filled).toBeCloseTo(0);
});

test('a running request blocks presses on the page', async () => {
  const onPress = vi.fn();
  const form = (isVisible: boolean) => (
    <View style={{ flex: 1, justifyContent: 'center' }}>
      <Button text="提交" onPress={onPress} />
      <ProgressHUD isVisible={isVisible} message="提交中" />
    </View>
  );
  const { redraw } = draw(form(true));
  await expect.element(page.getByText('提交中')).toBeVisible();
  await page.getByRole('button', { name: '提交' }).click({ force: true });
  expect(onPress).not.toHaveBeenCalled();
  redraw(form(false));
  await page.getByRole('button', { name: '提交' }).click();
  expect(onPress).toHaveBeenCalledTimes(1);
});
