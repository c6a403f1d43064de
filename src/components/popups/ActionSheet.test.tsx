import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { pressBackKey } from '#host/browser/react_native.ts';
import { drawForRef } from '../testing';
import { Text } from '../text/Text';
import { ActionSheet, type ActionSheetProps } from './ActionSheet';
import { AlertPopup, type AlertPopupRef } from './AlertPopup';
import type { PopupRef } from './Popup';

const choice = (name: string) => page.getByRole('button', { name });

async function open(props: ActionSheetProps) {
  const sheet = await drawForRef<PopupRef>((ref) => <ActionSheet ref={ref} {...props} />);
  sheet.show();
  await expect.element(choice(props.actions![0]!.name)).toBeVisible();
}

test('an action sheet stays open after a choice', async () => {
  const onSelect = vi.fn();
  const actions = [{ name: '一' }, { name: '二', id: 2 }];
  await open({ actions, onSelect });
  await choice('二').click();
  expect(onSelect.mock.calls).toEqual([[actions[1]]]);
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

test('only the cancel entry calls `onCancel`', async () => {
  const onCancel = vi.fn();
  await open({ actions: [{ name: '一' }], cancelText: '取消', onCancel });
  await choice('取消').click();
  expect(onCancel).toHaveBeenCalledOnce();
  await expect.element(choice('一')).not.toBeInTheDocument();
});

test('an alert shows only its latest items, and stays open when one of its buttons is pressed', async () => {
  const alert = await drawForRef<AlertPopupRef>((ref) => <AlertPopup ref={ref} />);
  alert.show({ title: '提示', content: '支付失败', confirm: '重试', cancel: '取消' });
  await expect.element(page.getByText('支付失败')).toBeVisible();
  await choice('取消').click();
  const confirmFn = vi.fn();
  alert.show({ content: () => '金额不对', confirm: '确定', confirmFn });
  await choice('确定').click();
  expect(confirmFn).toHaveBeenCalledOnce();
  expect(page.getByText('提示').query()).toBeNull();
  expect(choice('取消').query()).toBeNull();
  await choice('关闭').click();
  await expect.element(page.getByText('金额不对')).not.toBeInTheDocument();
  alert.show({ content: '余额不足' });
  await expect.element(page.getByText('余额不足')).toBeVisible();
  pressBackKey();
  await expect.element(page.getByText('余额不足')).not.toBeInTheDocument();
});

test('an alert shows its whole content when a keyboard leaves little space', async () => {
  const { innerWidth, innerHeight } = window;
  onTestFinished(() => page.viewport(innerWidth, innerHeight));
  await page.viewport(320, 315);
  const alert = await drawForRef<AlertPopupRef>((ref) => <AlertPopup ref={ref} />);
  const content = () => <Text style={{ height: 90 }}>调整后实付</Text>;
  alert.show({ title: '订单改价', content, confirm: '确认', cancel: '取消' });
  await expect.element(page.getByText('调整后实付')).toBeInViewport({ ratio: 0.9 });
});
