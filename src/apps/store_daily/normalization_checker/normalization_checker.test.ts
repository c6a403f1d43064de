import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { expectText, openMiniApp, playHost, press } from '#host/testing.tsx';

afterEach(() => void vi.useRealTimers());

const picker = (shop: string) => page.getByRole('button', { name: shop, exact: true });

async function openFlow() {
  const host = playHost({ user: 'manager' });
  await openMiniApp('NormalizationCheckerApp');
  await press(/^早班开店准备/);
  await expectText('禾贝江南店');
  return host;
}

test('the checker goes on to other days and shops without going back', async () => {
  const { requests } = await openFlow();
  await page.getByText('禾贝江南店').click();
  await expectText('开店检查');
  await press('前一天');
  await expect.element(page.getByText('执行中')).not.toBeInTheDocument();
  await expectText('开店检查');
  await expect.element(picker('禾贝江南店')).toBeVisible();
  await press('下一家门店');
  await expect.element(picker('禾贝长河店')).toBeVisible();
  await expectText('开店检查');
  const tasks = requests.flatMap(({ path }) => /tasks\/(\d+)\.json/.exec(path)?.[1] ?? []);
  // Today's, yesterday's, and yesterday's of the next shop.
  expect(tasks.map((id) => id.slice(-1))).toEqual(['3', '3', '4']);
  expect(tasks[1]!.slice(0, 6)).not.toBe(tasks[0]!.slice(0, 6));
});

test('a day that failed to load can be loaded again', async () => {
  const { backend } = await openFlow();
  await page.getByText('禾贝江南店').click();
  await expectText('开店检查');
  backend.network = 'fail';
  await press('前一天');
  await expect.element(page.getByRole('button', { name: '重新加载' })).toBeVisible();
  backend.network = 'ok';
  await press('重新加载');
  await expectText('开店检查');
  await expect.element(picker('禾贝江南店')).toBeVisible();
});

test('on the next day the new date shows', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 1, 28, 20) });
  playHost({ user: 'boss' });
  await openMiniApp('NormalizationCheckerApp');
  await expectText('2026-02-28');
  closeMiniApp();
  vi.setSystemTime(new Date(2026, 2, 1, 8));
  await openMiniApp('NormalizationCheckerApp');
  await expectText('2026-03-01');
  await expect.element(page.getByRole('button', { name: '后一天' })).toBeDisabled();
});
