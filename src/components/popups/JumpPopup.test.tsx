/*
 * Checks that `JumpPopup` changes page only after its closing has finished. The popup is opened
 * twice: the first button closes it without a jump, the second hides it with a `url`.
 */
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Page } from '#shell/services/page.ts';
import { draw } from '../testing';
import { JumpPopup, type JumpPopupRef } from './JumpPopup';

const accountsUrl = '/rn.html?app=RetailerServiceFeeAccounts';

test('hiding with a `url` opens that page once the popup has left the window', async () => {
  const content = page.getByText('余额不足');
  // The position is measured inside the mock, at the moment of the call, because the content is
  // removed soon afterwards. A top at or below `innerHeight` means that nothing of it is in view.
  const jump = vi.spyOn(Page, 'jump').mockImplementation(() => {
    expect(content.element().getBoundingClientRect().top).toBeGreaterThanOrEqual(innerHeight);
  });
  const popup = createRef<JumpPopupRef>();
  const confirm = () => popup.current!.hide({ url: accountsUrl });
  draw(<JumpPopup ref={popup} content="余额不足" confirmText="前往充值" confirm={confirm} />);
  await expect.poll(() => popup.current).toBeTruthy();

  popup.current!.show();
  await page.getByRole('button', { name: '知道了' }).click();
  await expect.element(content).not.toBeInTheDocument();
  expect(jump).not.toHaveBeenCalled();

  popup.current!.show();
  await page.getByRole('button', { name: '前往充值' }).click();
  // Polled, since the jump waits for the end of the closing animation.
  await expect.poll(() => jump.mock.calls).toEqual([[accountsUrl]]);
});
