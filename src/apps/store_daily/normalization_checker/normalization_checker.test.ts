/*
 * Drives the whole mini app in a browser against a play backend and checks what a user sees. The
 * tests cover changing day and shop, opening a row from a long list after a failed load, loading a
 * failed day again, and the change of date overnight. Most start from `openWorkFlow` or repeat its
 * first steps with their own answers or clock.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { refuse } from '#host/backend/area.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { expectText, openMiniApp, playHost, press } from '#host/testing.tsx';

// The last test fakes the date. Restoring it here, not at the end of that test, also covers a test
// that fails halfway.
afterEach(() => void vi.useRealTimers());

/**
 * The match must be exact, or a short name such as "5号店" would also find "15号店" and "25号店".
 */
const shopPicker = (shop: string) => page.getByRole('button', { name: shop, exact: true });

/**
 * Returns only once the first shop is on screen, so that a test can press its row at once.
 */
async function openWorkFlow() {
  const host = playHost({ user: 'manager' });
  await openMiniApp('NormalizationCheckerApp');
  await press(/^早班开店准备/);
  await expectText('禾贝江南店');
  return host;
}

test('the screen of a task can change to another day and to another shop', async () => {
  const { requests } = await openWorkFlow();
  await page.getByText('禾贝江南店').click();
  await expectText('开店检查');
  await press('前一天');
  // Only today's tasks show their state.
  await expect.element(page.getByText('执行中')).not.toBeInTheDocument();
  await expectText('开店检查');
  await expect.element(shopPicker('禾贝江南店')).toBeVisible();
  await press('下一家门店');
  await expect.element(shopPicker('禾贝长河店')).toBeVisible();
  await expectText('开店检查');
  await press('后一天');
  await expectText('执行中');
  await expect.element(shopPicker('禾贝长河店')).toBeVisible();
  // Keeps the ids of single-task requests in the order they were sent. The list request has no
  // digits after "tasks/", so it yields an empty array and drops out.
  const taskIds = requests.flatMap(({ path }) => /tasks\/(\d+)\.json/.exec(path)?.[1] ?? []);
  // The id of a sample task begins with its date and ends with the number of its shop.
  expect(taskIds.map((id) => id.slice(-1))).toEqual(['3', '3', '4', '4']);
  // The four requests are shop 3 today, shop 3 the day before, shop 4 the day before and shop 4
  // today, so the first two must differ in date.
  const dates = taskIds.map((id) => id.slice(0, 6));
  expect(dates[1]).not.toBe(dates[0]);
});

test('each of many shops opens its own task, also if the list came by pulling it down', async () => {
  // The answer below reads this flag at each request, so changing it later lets the next load
  // succeed.
  let isDown = true;
  const rows = Array.from({ length: 25 }, (_, index) => ({
    id: index + 1,
    shop: { id: index + 1, name: `${index + 1}号店` },
  }));
  playHost({
    user: 'boss',
    answers: {
      'GET /normalization/tasks/load_by_work_flow.json': () =>
        isDown ? refuse(500, '系统繁忙') : rows,
      'GET /normalization/tasks/:id.json': ({ params }) => ({ id: params.id, steps: [] }),
    },
  });
  await openMiniApp('NormalizationCheckerApp');
  await press(/^早班开店准备/);
  await expectText('系统繁忙');
  isDown = false;
  // Scrolling up with the wheel at the top of the list stands in for pulling it down.
  const pull = new WheelEvent('wheel', { deltaY: -300, bubbles: true });
  page.getByText('系统繁忙').element().dispatchEvent(pull);
  await page.getByText('25号店').click();
  await expect.element(shopPicker('25号店')).toBeVisible();
});

test('a day that failed to load can be loaded again', async () => {
  const { backend } = await openWorkFlow();
  await page.getByText('禾贝江南店').click();
  await expectText('开店检查');
  // The network fails only after today's task has loaded, so the failure hits the day before.
  backend.network = 'fail';
  await press('前一天');
  await expect.element(page.getByRole('button', { name: '重新加载' })).toBeVisible();
  backend.network = 'ok';
  await press('重新加载');
  await expectText('开店检查');
  await expect.element(shopPicker('禾贝江南店')).toBeVisible();
});

test('a checker who comes back the next day sees the new date', async () => {
  // Only `Date` is faked, so real timers still run and the waiting expectations work. Months count
  // from 0: this is 28 February 2026, 20:00.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 1, 28, 20) });
  playHost({ user: 'boss' });
  await openMiniApp('NormalizationCheckerApp');
  await expectText('2026-02-28');
  closeMiniApp();
  vi.setSystemTime(new Date(2026, 2, 1, 8));
  await openMiniApp('NormalizationCheckerApp');
  await expectText('2026-03-01');
  // The day shown is today again, so there is no later day to go to.
  await expect.element(page.getByRole('button', { name: '后一天' })).toBeDisabled();
});
