/*
 * Opens dialogs through `Notification` in a browser, finds them by their role, presses buttons by
 * their label and compares what the promises resolve with. All dialogs share one queue in the
 * module, so a test has to answer each dialog it opens, or those of later tests would never
 * appear. `Platform` is changed in place and keeps its last value after a test.
 */
import { Alert, Platform } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { changeAppState } from '#host/browser/app_state.ts';
import { expectText, press } from '#host/testing.tsx';
import { Notification } from './notification';

const dialogs = () =>
  page
    .getByRole('alertdialog')
    .elements()
    .map((dialog) => dialog.querySelector('p')?.textContent);

test('an alert resolves when it is closed, and a question resolves with the answer', async () => {
  const alert = Notification.alert({ title: '注意', message: '库存不足', okText: '好' });
  await expectText('注意');
  await press('好');
  expect(await alert).toBe(true);
  for (const [button, isAgreed] of [
    ['取消', false],
    ['确认', true],
  ] as const) {
    // Cancel has index 0 and the confirming button index 1, and only index 1 counts as agreement.
    const answer = Notification.confirm('删除吗？');
    await press(button);
    expect(await answer).toBe(isAgreed);
  }
  const choices = ['大屏播放', '手机播放'];
  for (const [button, chosen] of [
    ['手机播放', '手机播放'],
    ['取消', undefined],
  ] as const) {
    // The second choice has index 1. Cancel comes after the choices at index 2, where `choices`
    // has no entry, so the result is undefined.
    const answer = Notification.choose({ message: '播放吗？', choices });
    await press(button);
    expect(await answer).toBe(chosen);
  }
});

test.each(['android', 'ios'] as const)(
  'dialogs on %s are shown one after the other',
  async (OS) => {
    Object.assign(Platform, { OS });
    // 三 joins the queue only after 一 is answered. By then 二 is already waiting, so the order is 一,
    // 二, 三.
    const first = Notification.alert('一').then(() => Notification.confirm('三'));
    const second = Notification.confirm('二');
    await expect.poll(dialogs).toEqual(['一']);
    // The second press of a double press doesn't answer the next question.
    await page.getByRole('button', { name: '知道了' }).dblClick();
    await expect.poll(dialogs).toEqual(['二']);
    await press('取消');
    expect(await second).toBe(false);
    await expect.poll(dialogs).toEqual(['三']);
    await press('确认');
    expect(await first).toBe(true);
  },
);

test('a dialog that Android has dropped is shown again when the user returns', async () => {
  Object.assign(Platform, { OS: 'android' });
  const alert = vi.spyOn(Alert, 'alert');
  changeAppState('background');
  const answer = Notification.confirm('付款成功了吗？');
  // Even the first dialog opens in a promise callback, so the call has to be awaited before the
  // list can be checked for being empty.
  await expect.poll(() => alert.mock.calls.length).toBe(1);
  expect(dialogs()).toEqual([]);
  changeAppState('active');
  await expect.poll(dialogs).toEqual(['付款成功了吗？']);
  await press('确认');
  expect(await answer).toBe(true);
  // An answered dialog isn't shown again.
  changeAppState('background');
  changeAppState('active');
  // The two calls are the dropped dialog and its second copy. A press ends the `AppState`
  // subscription, so this last return adds no third.
  expect(alert).toHaveBeenCalledTimes(2);
  alert.mockRestore();
});
