/*
 * Runs the half-login screen in a browser with a play host, which records the calls to the host
 * and can replace single answers of the back-end. Both buttons are tried with a success and with a
 * refusal, and the last test leaves a log-out pending.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { refuse } from '#host/backend/area.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { expectText, openMiniApp, playHost, press } from '#host/testing.tsx';

test('after the account was registered, a refresh enters the app', async () => {
  const { calls } = playHost();
  await openMiniApp('HalfLoginApp', { phone: '13805713507' });
  await expectText('手机号13805713507还没有注册');
  await press('已注册账号，立即刷新');
  await expect.poll(() => calls).toMatchObject([['processAction', { action: 'EnterApp' }]]);
});

test('a log-out hides the customer-service chat', async () => {
  const { calls } = playHost();
  await openMiniApp('HalfLoginApp');
  await expectText('手机号还没有注册');
  await press('换个账号登录');
  // `toEqual` compares the whole list in order: the chat entry is hidden before the host is told
  // to log out.
  await expect
    .poll(() => calls)
    .toEqual([
      ['chat', { entry: false }],
      ['processAction', { action: 'Logout' }],
    ]);
});

// An empty refusal falls back to the button's own text, while a message from the back-end is shown
// as it is.
test.each([
  ['已注册账号，立即刷新', 'refresh_login_info', '', '刷新失败'],
  ['换个账号登录', 'half_logout', '', '切换账户失败'],
  ['换个账号登录', 'half_logout', '请稍后再试', '请稍后再试'],
])(
  '%s: after a refusal of %s (%j) a message shows, and the account stays',
  async (name, call, message, shown) => {
    const { calls } = playHost({
      answers: { [`POST /velora_mobile/${call}.json`]: () => refuse(422, message) },
    });
    await openMiniApp('HalfLoginApp');
    await press(name);
    await expectText(shown);
    // The chat isn't hidden either, because that step waits for a successful log-out.
    expect(calls).toEqual([]);
  },
);

test('a log-out without an answer does not block the next mini app', async () => {
  // This promise never settles, so the loading text is still up when the mini app closes.
  playHost({ answers: { 'POST /velora_mobile/half_logout.json': () => new Promise(() => {}) } });
  await openMiniApp('HalfLoginApp');
  await press('换个账号登录');
  await expectText('加载中...');
  closeMiniApp();
  await openMiniApp('ChangePasswordApp');
  // A click needs a field that nothing covers, so it fails if the loading layer outlives its mini
  // app.
  await page.getByPlaceholder('新密码').click();
});
