import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { refuse } from '#host/backend/area.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { expectText, openMiniApp, playHost, press } from '#host/testing.tsx';

test('a refresh enters the account that was registered in the meantime', async () => {
  const { calls } = playHost();
  await openMiniApp('HalfLoginApp', { phone: '13805713507' });
  await expectText('手机号13805713507还没有注册');
  await press('已注册账号，立即刷新');
  await expect.poll(() => calls).toMatchObject([['processAction', { action: 'EnterApp' }]]);
});

test('a log-out closes the customer-service chat first', async () => {
  const { calls } = playHost();
  await openMiniApp('HalfLoginApp');
  await expectText('手机号还没有注册');
  await press('换个账号登录');
  await expect
    .poll(() => calls)
    .toEqual([
      ['chat', { entry: false }],
      ['processAction', { action: 'Logout' }],
    ]);
});

test.each([
  ['已注册账号，立即刷新', 'refresh_login_info', '', '刷新失败'],
  ['换个账号登录', 'half_logout', '', '切换账户失败'],
  ['换个账号登录', 'half_logout', '请稍后再试', '请稍后再试'],
])('%s: a refusal of %s (%j) is told, and changes nothing', async (name, call, message, told) => {
  const { calls } = playHost({
    answers: { [`POST /velora_mobile/${call}.json`]: () => refuse(422, message) },
  });
  await openMiniApp('HalfLoginApp');
  await press(name);
  await expectText(told);
  expect(calls).toEqual([]);
});

test('a log-out without an answer does not block the next mini app', async () => {
  playHost({ answers: { 'POST /velora_mobile/half_logout.json': () => new Promise(() => {}) } });
  await openMiniApp('HalfLoginApp');
  await press('换个账号登录');
  await expectText('加载中...');
  closeMiniApp();
  await openMiniApp('ChangePasswordApp');
  await page.getByPlaceholder('新密码').click();
});
