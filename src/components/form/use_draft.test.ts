/*
 * Types a memo and checks what the form holds when it is opened again. One test imitates a program
 * that was ended: it copies the stored drafts before the close and writes them back before the
 * next start. The other leaves the form, then submits it, and expects an empty one both times.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { expectText, openMiniApp, playHost, press } from '#host/testing.tsx';

const text = page.getByPlaceholder('请输入备忘项内容, 最多100个字...');
const openForm = async () => {
  await openMiniApp('ShopMemorandumApp');
  await press('新建备忘项');
  await expect.element(text).toBeVisible();
};

test('a note is restored after the phone has ended the program', async () => {
  playHost();
  await openForm();
  await text.fill('搬花篮');
  // Only the drafts are copied, so nothing else that the app has stored is put back.
  const draftKeys = (await AsyncStorage.getAllKeys()).filter((key) => key.startsWith('draft/'));
  const drafts = await AsyncStorage.multiGet(draftKeys);
  closeMiniApp();
  // Closing deletes the draft, but a program that the phone ends can't do so.
  await AsyncStorage.multiSet(drafts as [string, string][]);
  await openForm();
  await expect.element(text).toHaveValue('搬花篮');
});

test('the draft of a note that was left or saved is deleted', async () => {
  playHost();
  await openForm();
  await text.fill('搬花篮');
  await press('关闭');
  await press('新建备忘项');
  await expect.element(text).toHaveValue('');
  await text.fill('搬花篮');
  await press('提交');
  await press('确定');
  // The next form opens only once the save has succeeded, which is when the draft has to be gone.
  await expectText('创建成功');
  await press('新建备忘项');
  await expect.element(text).toHaveValue('');
});
