import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { drawScenes } from '../testing';
import { IdentityNavigation } from './IdentityNavigation';

test.each([
  [true, undefined, true],
  [true, 'home', true],
  [true, 'workbench', false],
  [true, 'superBoss', false],
  [false, undefined, false],
])('with several posts: %s, opened from %s, posts can be switched: %s', async (...row) => {
  const [hasSeveral, source, canSwitch] = row;
  const change = vi.fn();
  drawScenes([
    {
      key: 'home',
      hideNavBar: true,
      screen: () => (
        <IdentityNavigation
          pageTitle="老板工作台"
          checkoutIdentity={hasSeveral}
          source={source}
          callback={change}
        />
      ),
    },
  ]);
  await expect.element(page.getByText('老板工作台')).toBeVisible();
  const button = page.getByRole('button', { name: '切换岗位' });
  if (!canSwitch) return expect(button.query()).toBeNull();
  await button.click();
  expect(change).toHaveBeenCalledOnce();
});
