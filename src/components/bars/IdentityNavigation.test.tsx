/*
 * Checks when the bar offers the switch of roles and that pressing it runs the callback once.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { drawScenes } from '../testing';
import { IdentityNavigation } from './IdentityNavigation';

// Both conditions count: the user needs several roles, and the scene must not have been opened
// from `workbench` or `superBoss`. No source at all allows the switch.
test.each([
  { hasSeveralRoles: true, source: undefined, canSwitch: true },
  { hasSeveralRoles: true, source: 'home', canSwitch: true },
  { hasSeveralRoles: true, source: 'workbench', canSwitch: false },
  { hasSeveralRoles: true, source: 'superBoss', canSwitch: false },
  { hasSeveralRoles: false, source: undefined, canSwitch: false },
])('whether the user can switch roles: %o', async ({ hasSeveralRoles, source, canSwitch }) => {
  const switchRole = vi.fn();
  drawScenes([
    {
      key: 'home',
      hideNavBar: true,
      screen: () => (
        <IdentityNavigation
          pageTitle="老板工作台"
          checkoutIdentity={hasSeveralRoles}
          source={source}
          callback={switchRole}
        />
      ),
    },
  ]);
  // Waits for the bar first; `query()` below looks only once, and a button not yet drawn would
  // pass for one that is left out.
  await expect.element(page.getByText('老板工作台')).toBeVisible();
  const button = page.getByRole('button', { name: '切换岗位' });
  if (!canSwitch) return expect(button.query()).toBeNull();
  await button.click();
  expect(switchRole).toHaveBeenCalledOnce();
});
