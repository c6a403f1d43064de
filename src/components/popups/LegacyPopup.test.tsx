/*
 * Checks when `LegacyPopup` runs the callbacks given to its hide methods. An open popup must first
 * leave the window, with or without an animation, while a closed one runs the callback
 * immediately. Both tests start from `open`, which resolves once the content is visible.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { drawForRef } from '../testing';
import { Text } from '../text/Text';
import { LegacyPopup, type LegacyPopupRef } from './LegacyPopup';

const content = page.getByText('内容');

async function open() {
  const popup = await drawForRef<LegacyPopupRef>((ref) => (
    <LegacyPopup ref={ref} title="说明" modalStyle={{ justifyContent: 'flex-end' }}>
      <Text>内容</Text>
    </LegacyPopup>
  ));
  popup.show();
  await expect.element(content).toBeVisible();
  return popup;
}

test.each(['hide', 'hideWithoutAnimation'] as const)(
  '`%s` runs its callback once the popup has left the window',
  async (method) => {
    // The callback returns the position it sees, so the value can be read from the mock's results
    // after the content has gone.
    const popup = await open();
    // The popup is still drawn then, below the window.
    const callback = vi.fn(() => content.element().getBoundingClientRect().top);
    popup[method](callback);
    await expect.element(content).not.toBeInTheDocument();
    expect(callback).toHaveBeenCalledOnce();
    const topWhenCalled = callback.mock.results[0]!.value;
    expect(topWhenCalled).toBeGreaterThanOrEqual(innerHeight);
  },
);

test("the callback runs at once when the popup isn't open", async () => {
  const popup = await open();
  // The box stands at the lower edge of the window.
  const aboveBox = { x: 195, y: 500 };
  // Closes the popup without going through the ref, so the later `hide` meets one that is already
  // gone.
  await page.getByRole('button', { name: '关闭弹层' }).click({ position: aboveBox });
  await expect.element(content).not.toBeInTheDocument();
  const callback = vi.fn();
  popup.hide(callback);
  // Asserted without waiting: with nothing drawn, `hide` calls the callback synchronously.
  expect(callback).toHaveBeenCalledOnce();
});
