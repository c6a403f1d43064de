import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { openRoleApp } from '#features/workbench/testing.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { openMiniApp } from '#host/testing.tsx';

test('the workbench changes with the role of the user', async () => {
  const { backend, requests } = await openRoleApp('NormalStaffApp', { user: 'staff' });
  await expect.element(page.getByRole('heading', { name: '收银员' })).toBeVisible();
  closeMiniApp();
  backend.user.role = 'region_legal_person';
  await openMiniApp('NormalStaffApp');
  await expect.element(page.getByRole('heading', { name: '法人' })).toBeVisible();
  await expect.element(page.getByRole('button', { name: '我的额度' })).toBeVisible();
  const loads = requests.filter(({ path }) => path.includes('workbench.json'));
  expect(loads.map(({ path }) => path.split('?')[1])).toEqual([
    'role=region_cashier',
    'role=region_legal_person',
  ]);
});

test('a workbench that failed to load can be loaded again', async () => {
  const { backend } = await openRoleApp('NormalStaffApp', { user: 'staff', network: 'fail' });
  await expect.element(page.getByRole('button', { name: '重新加载' })).toBeVisible();
  backend.network = 'ok';
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect.element(page.getByRole('heading', { name: '收银员' })).toBeVisible();
});
