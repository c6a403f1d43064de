import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { closeMiniApp } from './browser/play_host.ts';
import { glance, loseContact, openMiniApp, playHost, press, seen } from './testing.tsx';

async function write(text: string) {
  await press('新建备忘项');
  await page.getByPlaceholder(/^请输入备忘项内容/).fill(text);
  await press('提交');
  await press('确定');
}

test.each(['android', 'ios'] as const)('a test on %s may end with a question', async (platform) => {
  const { backend } = playHost({ platform });
  await openMiniApp('ShopMemorandumApp');
  const comeRound = loseContact(backend, /^POST/);
  await write('搬花篮');
  await seen(/没有收到结果/);
  await press('确认');
  closeMiniApp();
  comeRound();
  await openMiniApp('ShopMemorandumApp');
  await write('搬两个花篮');
  await seen(/还要再提交一份吗/);
});

async function beginAnew() {
  playHost();
  await openMiniApp('ShopMemorandumApp');
  await glance();
  await glance();
  expect(page.getByRole('alertdialog').elements()).toEqual([]);
}

test('the next one begins with nothing on its phone', beginAnew);

test('a test may end before its user hears how it went', async () => {
  const { backend } = playHost();
  await openMiniApp('ShopMemorandumApp');
  loseContact(backend, /^POST/);
  await write('搬花篮');
});

test('nor does the next one hear of it', beginAnew);
