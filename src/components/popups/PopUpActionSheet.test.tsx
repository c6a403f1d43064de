/*
 * Opens the action sheet with a short and a long list and follows a choice to the callback and the
 * closing. Three options stay below the scrolling limit and show their tips, twenty exceed it.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { drawForRef } from '../testing';
import { PopUpActionSheet, type PopUpActionSheetRef } from './PopUpActionSheet';

/**
 * Codes follow the index, so `currentRole="r1"` selects the second of three options.
 */
const roles = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    role_name: `岗位${index}`,
    role_code: `r${index}`,
    tip: `门店${index}`,
  }));

test('choosing a role reports it and closes the sheet', async () => {
  const selectFn = vi.fn();
  const options = roles(3);
  const sheet = await drawForRef<PopUpActionSheetRef>((ref) => (
    <PopUpActionSheet
      ref={ref}
      options={options}
      currentRole="r1"
      selectFn={selectFn}
      height={75 * options.length}
    />
  ));
  sheet.show();
  await expect
    .element(page.getByRole('button', { name: '岗位1' }))
    .toHaveAttribute('aria-selected', 'true');
  await expect.element(page.getByText('门店2')).toBeVisible();
  await page.getByText('岗位2').click();
  // One call with one argument, the chosen option. No wait is needed because `selectFn` runs
  // within the press, before the sheet has gone.
  expect(selectFn.mock.calls).toEqual([[options[2]]]);
  await expect.element(page.getByText('岗位2')).not.toBeInTheDocument();
});

test('a long list of roles scrolls, and the cancel button stays visible', async () => {
  const sheet = await drawForRef<PopUpActionSheetRef>((ref) => (
    <PopUpActionSheet ref={ref} options={roles(20)} />
  ));
  sheet.show();
  await page.getByText('岗位19').click();
  await expect.element(page.getByText('岗位19')).not.toBeInTheDocument();
  // Opened again because choosing a role closed the sheet, and the cancel button needs its own
  // check.
  sheet.show();
  // Only short lists show the tips.
  expect(page.getByText('门店0').query()).toBeNull();
  await page.getByText('取消').click();
  await expect.element(page.getByText('取消')).not.toBeInTheDocument();
});
