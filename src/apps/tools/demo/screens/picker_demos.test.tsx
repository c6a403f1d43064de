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

const field = (text: string) => page.getByRole('button', { name: text });

test('pickers open at their value or default, and fields show the confirmed value', async () => {
  open(DemoPickerScreen);
  await field('请选择时间').click();
  await page.getByText('确认').click();
  await expect.element(field('周三 下午')).toBeVisible();
  await field('请选择所在地区').click();
  turn('第1列', 1);
  await expect.element(page.getByRole('slider', { name: '第3列' })).toHaveTextContent('鼓楼区');
  await page.getByText('确认').click();
  await expect.element(field('福建/福州/鼓楼区')).toBeVisible();
});

test('two date fields share one value', async () => {
  open(DemoDatePickerScreen);
  await field('2022/3').first().click();
  turn('月', 1);
  await page.getByText('确认').click();
  // Both month fields, and the field with the day "2022/4/26".
  await expect.poll(() => field('2022/4').elements().length).toBe(3);
});

test('the chosen region is shown level by level', async () => {
  open(DemoCascaderScreen);
  await field('请选择所在地区').first().click();
  await field('江苏省').last().click();
  await field('南京市').last().click();
  await expect.poll(() => field('江苏省/南京市').elements().length).toBe(2);
});

test('a popup with a request closes after the answer', async () => {
  open(DemoPopupScreen);
  await field('底部弹出').click();
  await page.getByRole('button', { name: '确定' }).click();
  await expect.element(page.getByRole('button', { name: '确定' })).toBeDisabled();
  await expectText('操作成功');
  await expect.element(page.getByText('Popup 内容')).not.toBeInTheDocument();
});
