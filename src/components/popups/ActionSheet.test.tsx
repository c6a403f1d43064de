/*
 * Draws action sheets in a browser and presses their entries as a user would, finding them by
 * their button name. Each test goes through `open`, which shows the sheet by its ref and returns
 * once the first entry is visible. The tests then check the calls that the owner receives and
 * whether the entries remain on the page.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { drawForRef } from '../testing';
import { ActionSheet, type ActionSheetProps } from './ActionSheet';
import type { PopupRef } from './Popup';

const choice = (name: string) => page.getByRole('button', { name });

async function open(props: ActionSheetProps) {
  const sheet = await drawForRef<PopupRef>((ref) => <ActionSheet ref={ref} {...props} />);
  sheet.show();
  // Needs at least one action, as the name of the first one tells when the sheet is open.
  await expect.element(choice(props.actions![0]!.name)).toBeVisible();
}

test('an action sheet stays open after a choice', async () => {
  const onSelect = vi.fn();
  const actions = [{ name: '一' }, { name: '二', id: 2 }];
  await open({ actions, onSelect });
  await choice('二').click();
  expect(onSelect.mock.calls).toEqual([[actions[1]]]);
  // Gives a sheet that was closing time to disappear. Without the pause, the next check could pass
  // while the entry is still on its way out.
  await new Promise((resolve) => setTimeout(resolve, 500));
  await expect.element(choice('二')).toBeVisible();
});

test('with `closeOnPressAction` a choice hides the sheet, and calls `callback` before `onSelect`', async () => {
  const calls: string[] = [];
  await open({
    actions: [{ name: '一', callback: () => calls.push('callback') }],
    closeOnPressAction: true,
    onSelect: () => calls.push('onSelect'),
  });
  await choice('一').click();
  expect(calls).toEqual(['callback', 'onSelect']);
  await expect.element(choice('一')).not.toBeInTheDocument();
});

test('disabled and busy entries take no presses', async () => {
  await open({
    actions: [
      { name: '一', disabled: true },
      { name: '二', loading: true },
    ],
  });
  await expect.element(choice('一')).toBeDisabled();
  await expect.element(choice('二')).toBeDisabled();
});

test('the cancel entry hides the sheet and calls `onCancel`', async () => {
  const onCancel = vi.fn();
  await open({ actions: [{ name: '一' }], cancelText: '取消', onCancel });
  await choice('取消').click();
  expect(onCancel).toHaveBeenCalledOnce();
  await expect.element(choice('一')).not.toBeInTheDocument();
});
