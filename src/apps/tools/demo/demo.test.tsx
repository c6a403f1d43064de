/*
 * Drives the demo app in a real browser. One test is generated per catalogue group, and it opens
 * and closes that group's demos in turn; two more tests pin down what the back button does on a
 * demo and on the home screen. Exits are observed through a mocked `BackHandler.exitApp`.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '#components/testing.tsx';
import { BackHandler } from '#shell/services/device.ts';
import { DemoCatalogue } from './catalogue';
import DemoApp from './root';

/**
 * More than one mounted screen can hold a button of this name, so the last match is taken.
 */
const back = () => page.getByRole('button', { name: '返回' }).last();

test.each(DemoCatalogue)(
  'each demo of $title opens with its title, and the back button closes it',
  async (group) => {
    draw(<DemoApp />);
    await page.getByRole('tab', { name: group.title }).click();
    for (const { title } of group.items) {
      await page.getByRole('button', { name: title }).click();
      await expect.element(page.getByRole('heading', { name: title })).toBeVisible();
      await back().click();
      // Waits until the demo is gone, so that the next turn of the loop finds its button on the
      // home screen.
      await expect.element(page.getByRole('heading', { name: title })).not.toBeInTheDocument();
    }
  },
  60_000,
);

test('a double press on the back button of a demo does not close the mini app', async () => {
  const leave = vi.spyOn(BackHandler, 'exitApp').mockImplementation(() => {});
  draw(<DemoApp />);
  await page.getByRole('button', { name: 'Button 按钮' }).click();
  const title = page.getByRole('heading', { name: 'Button 按钮' });
  await expect.element(title).toBeVisible();
  // If the second press reached the home screen's own back button, it would call `exitApp`.
  await back().dblClick();
  await expect.element(title).not.toBeInTheDocument();
  expect(leave).not.toHaveBeenCalled();
});

test('the back button of the home screen closes the mini app', async () => {
  const leave = vi.spyOn(BackHandler, 'exitApp').mockImplementation(() => {});
  draw(<DemoApp />);
  await back().click();
  expect(leave).toHaveBeenCalledOnce();
});
