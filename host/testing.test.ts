/*
 * Leaves dialogs open in one test and checks that the next finds none, so the order of the tests
 * matters.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { Utils } from '#shell/common/utils.ts';
import { Notification } from '#shell/services/notification.ts';
import { expectText, playHost } from './testing.tsx';

test.each(['android', 'ios'] as const)(
  'a test on %s can end with open dialogs',
  async (platform) => {
    playHost({ platform });
    for (const text of ['保存成功', '还有一份报告']) void Notification.alert(text);
    await expectText('保存成功');
  },
);

test('the next test starts without dialogs', async () => {
  // A dialog left by the test above would open within this time.
  await Utils.delay(1000);
  // Looks just once, because polling would also accept a dialog that closes later.
  expect(page.getByRole('alertdialog').elements()).toEqual([]);
});
