/*
 * Runs the staff mini app in a browser page against a play host and a test backend. Both tests
 * close the app and open it again, to check what lasts from one opening to the next. The first
 * expects the newly chosen role, the second a workbench that shows although GET requests are on
 * hold.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { openRoleApp } from '#features/workbench/testing.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { holdRequests, openMiniApp, press } from '#host/testing.tsx';

const heading = (name: string) => page.getByRole('heading', { name });

// The role goes from `region_boss` to `region_legal_person`. The list at the end allows one
// workbench load for each role, in this order, so a repeated load fails the test too.
test('after a change of the role the mini app opens with the workbench of the new role', async () => {
  const { calls, requests } = await openRoleApp('NormalStaffApp');
  await expect.element(heading('店老板')).toBeVisible();
  await press('切换岗位');
  await press('法人');
  await expect.poll(() => calls.at(-1)?.[0]).toBe('processAction');
  closeMiniApp();
  await openMiniApp('NormalStaffApp');
  await expect.element(heading('法人')).toBeVisible();
  await expect.element(page.getByRole('button', { name: '我的额度' })).toBeVisible();
  const loads = requests.filter(({ path }) => path.includes('workbench.json'));
  expect(loads.map(({ path }) => path.split('?')[1])).toEqual([
    'role=region_boss',
    'role=region_legal_person',
  ]);
});

// The requests are held only after the retry has succeeded. What shows after the change of tabs
// and after the reopening must therefore come from the earlier load.
test('a workbench that failed to load can be loaded again, and shows at once when it opens later', async () => {
  const { backend } = await openRoleApp('NormalStaffApp', { user: 'staff', network: 'fail' });
  await expect.element(page.getByRole('button', { name: '重新加载' })).toBeVisible();
  backend.network = 'ok';
  await press('重新加载');
  const app = page.getByRole('button', { name: '智能收银' });
  await expect.element(app).toBeVisible();
  holdRequests(backend, /^GET/);
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByRole('tab', { name: '工作台' }).click();
  await expect.element(app).toBeVisible();
  closeMiniApp();
  await openMiniApp('NormalStaffApp');
  await expect.element(heading('收银员')).toBeVisible();
  await expect.element(app).toBeVisible();
});
