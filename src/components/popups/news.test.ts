/*
 * Opens `UniPayApp` in the host and checks where news of finished payments comes up: in a toast
 * for a moment, or in a dialog that stays until it is read.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { openMiniApp, playHost, press, seen } from '#host/testing.tsx';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { tellNews, tellUntilRead } from './news';

test('of two payments that end at the same moment both are told', async () => {
  playHost();
  await openMiniApp('UniPayApp');
  await seen('收银门店');
  tellNews('之前的¥12.50收款成功');
  tellNews('之前的¥66.00收款失败');
  // The second call shows both texts in a new toast. The first toast's `onClose` then finds a
  // longer list in `news` and leaves it alone.
  await expect.element(page.getByRole('alert')).toHaveTextContent(/12.50收款成功\s*之前的¥66.00/);
});

test('what a question of the phone would hide is told once that is answered', async () => {
  playHost();
  await openMiniApp('UniPayApp');
  await seen('收银门店');
  void Notification.confirm('您确认核销吗？');
  tellNews('之前的¥12.50收款成功');
  await press('取消');
  const news = page.getByRole('alertdialog');
  await expect.element(news).toHaveTextContent('之前的¥12.50收款成功');
  await press('知道了');
});

test('while something is being sent its toast stays, which takes all presses', async () => {
  playHost();
  await openMiniApp('UniPayApp');
  await seen('收银门店');
  Toast.loading('正在开通...');
  tellNews('之前的¥199.00收款成功');
  await expect.element(page.getByRole('alertdialog')).toHaveTextContent('之前的¥199.00收款成功');
  await press('知道了');
  // One toast shows at a time, so news told in a toast would have ended this one.
  await expect.element(page.getByRole('alert')).toHaveTextContent('正在开通...');
});

test('what has to be read comes up under nobody’s fingers: no digit of the next amount is missing', async () => {
  playHost();
  await openMiniApp('UniPayApp');
  for (const key of ['清空', '1']) await press(key);
  // Keys were pressed just before, so the dialog holds back and the 2 still reaches the amount.
  void tellUntilRead('之前的¥66.00收款失败');
  await press('2');
  await seen(/^12$/);
  await seen('之前的¥66.00收款失败');
  // As after a restart, when several are asked after.
  for (const amount of ['7.00', '8.00']) void tellUntilRead(`之前的¥${amount}收款失败`);
  // Both texts came while the first dialog was pending or open, so the next one shows them
  // together.
  await press('知道了');
  await seen(/¥7.00收款失败\s之前的¥8.00收款失败/);
  await press('知道了');
});
