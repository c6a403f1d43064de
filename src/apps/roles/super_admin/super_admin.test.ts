/*
 * Opens the app through links with different `state` values and checks on the rendered page which
 * tab is selected and whether the others can be reached.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { openRoleApp } from '#features/workbench/testing.ts';

const tab = (name: string) => page.getByRole('tab', { name });

test('a link opens the tab that it names, and the other tabs work', async () => {
  const { calls } = await openRoleApp('SuperAdminApp', { user: 'admin' }, { state: 'MINE' });
  await expect.element(page.getByText('许文静')).toBeVisible();
  await page.getByRole('button', { name: '帮助中心' }).click();
  // Polled, since the host may record the jump a moment after the click.
  await expect.poll(() => calls.at(-1)).toEqual(['jump', '/rn.html?app=HelpCenterApp']);
  await tab('业绩提升').click();
  await expect.element(tab('优秀案例')).toBeVisible();
  await tab('工作台').click();
  await expect.element(page.getByRole('heading', { name: '超级管理员' })).toBeVisible();
});

test('a link to an unknown tab opens none, and the user can choose one', async () => {
  await openRoleApp('SuperAdminApp', { user: 'admin' }, { state: 'AGENCY' });
  await expect.element(tab('工作台')).toBeVisible();
  // `all()` does not wait. Without the check above, the list could still be empty and the loop
  // would test nothing.
  for (const anyTab of page.getByRole('tab').all()) {
    await expect.element(anyTab).toHaveAttribute('aria-selected', 'false');
  }
  await tab('我的').click();
  await expect.element(page.getByText('许文静')).toBeVisible();
});
