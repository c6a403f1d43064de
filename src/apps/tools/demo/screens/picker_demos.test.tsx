/*
 * Runs the picker, date, cascader and popup demos in a browser and checks what their fields and
 * buttons show afterwards. Each test draws one screen with `open`, finds controls by their
 * accessible names, and waits for the result.
 */
import type { ComponentType } from 'react';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { turn } from '#components/picker/testing.ts';
import { drawScenes } from '#components/testing.tsx';
import { expectText } from '#host/testing.tsx';
import { DemoCascaderScreen } from './DemoCascaderScreen';
import { DemoDatePickerScreen } from './DemoDatePickerScreen';
import { DemoPickerScreen } from './DemoPickerScreen';
import { DemoPopupScreen } from './DemoPopupScreen';

const open = (screen: ComponentType<{ title: string }>) =>
  drawScenes([{ key: 'demo', screen, hideNavBar: true, props: { title: '演示' } }]);

/**
 * A string also matches part of a name, so one text can find several buttons. The tests then
 * choose with `first` or `last`.
 */
const button = (text: string | RegExp) => page.getByRole('button', { name: text });

test('pickers open at their value or default, and fields show the confirmed value', async () => {
  open(DemoPickerScreen);
  await button('请选择时间').click();
  // Confirms without turning a column, so the field must take the value that the picker opened
  // with.
  await page.getByText('确认').click();
  await expect.element(button('周三 下午')).toBeVisible();
  await button('请选择所在地区').click();
  turn('第1列', 1);
  // Waits until the third column has followed the change in the first one. Confirming earlier
  // could pick up the old district.
  await expect.element(page.getByRole('slider', { name: '第3列' })).toHaveTextContent('鼓楼区');
  await page.getByText('确认').click();
  await expect.element(button('福建/福州/鼓楼区')).toBeVisible();
});

test('both fields for a month show the month that is chosen in one of them', async () => {
  open(DemoDatePickerScreen);
  await button('2022/3').first().click();
  turn('月', 1);
  await page.getByText('确认').click();
  // The `$` leaves out names that go on after the month, such as `2022/4/1`.
  await expect.poll(() => button(/2022\/4$/).elements().length).toBe(2);
});

test('a region is chosen level by level', async () => {
  open(DemoCascaderScreen);
  await button('请选择所在地区').first().click();
  await button('江苏省').last().click();
  await button('南京市').last().click();
  // Another field has shown this region from the start.
  await expect.poll(() => button('江苏省/南京市').elements().length).toBe(2);
});

test('the button of a popup is busy while it submits, and then the popup closes', async () => {
  open(DemoPopupScreen);
  await button('底部弹出').click();
  await page.getByRole('button', { name: '确定' }).click();
  await expect.element(page.getByRole('button', { name: '确定' })).toBeDisabled();
  await expectText('操作成功');
  await expect.element(page.getByText('Popup 内容')).not.toBeInTheDocument();
});
