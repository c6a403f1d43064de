/*
 * Drives the password form in a browser against a played host, whose back-end answers the POST
 * with whatever the test passes to `open`. Tests fill the two fields, and then look at the save
 * button, the shown message, the recorded requests or the calls to the host app. Where timing
 * matters, `holdRequests` keeps the answer back until the function that it returned is called.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { refuse } from '#host/backend/area.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { expectText, holdRequests, openMiniApp, playHost } from '#host/testing.tsx';

async function open(answer: () => unknown = () => ({ success: true })) {
  const host = playHost({ answers: { 'POST /velora_mobile/change_password.json': answer } });
  await openMiniApp('ChangePasswordApp');
  return host;
}

/**
 * One argument makes a matching pair, and a second one makes the fields differ. `fill` replaces
 * the former text, so a test can type again after a failure.
 */
async function type(newPassword: string, surePassword = newPassword) {
  await page.getByPlaceholder('新密码').fill(newPassword);
  await page.getByPlaceholder('确认密码').fill(surePassword);
}

const button = (name: string) => page.getByRole('button', { name });

test('after a new password is saved, the notice closes the mini app', async () => {
  const { requests, calls } = await open();
  await expect.element(button('保存')).toBeDisabled();
  await type('a1b2');
  await button('保存').click();
  await expectText('密码修改成功');
  expect(requests.at(-1)?.body).toEqual({ new_password: 'a1b2' });
  await button('知道了').click();
  expect(calls.at(-1)?.[0]).toBe('back');
});

test('a double press saves once', async () => {
  const { backend, requests } = await open();
  // Keeps the first save pending, so that the second press falls into it.
  const answer = holdRequests(backend, /^POST/);
  await type('a1b2');
  await button('保存').dblClick();
  answer();
  await expectText('密码修改成功');
  expect(requests).toHaveLength(1);
});

test('if the user leaves before the answer, the notice closes no other screen', async () => {
  const { backend, calls } = await open();
  const answer = holdRequests(backend, /^POST/);
  await type('a1b2');
  await button('保存').click();
  await expectText('保存中');
  // Leaves while the save is pending. The notice still shows, but pressing its button must not
  // send `back`, which would close whatever the host shows by then.
  closeMiniApp();
  answer();
  await button('知道了').click();
  await expect.element(button('知道了')).not.toBeInTheDocument();
  expect(calls).toEqual([]);
});

// Both pairs are long enough to enable the button, so the press reaches the later rules. The
// second pair matches, which leaves only the rule about the initial password.
test.each([
  ['abc1', 'abc2', '您输入的“新密码”和“确认密码”不符!'],
  ['908172', '908172', '新密码不能为初始化密码908172!'],
])('%s with %s is not sent', async (newPassword, surePassword, message) => {
  const { requests } = await open();
  await type(newPassword, surePassword);
  await button('保存').click();
  await expectText(message);
  expect(requests).toEqual([]);
});

test('the confirmation needs four characters too', async () => {
  await open();
  await type('abcd', 'abc');
  await expect.element(button('保存')).toBeDisabled();
});

test.each([
  ['refused', () => ({ success: false, message: '密码过于简单' }), '密码过于简单'],
  ['refused without a reason', () => ({ success: false }), '网络连接异常'],
  ['without an answer', () => null, '没有收到结果，请核对后再试'],
  ['that fails', () => refuse(500, '服务器繁忙'), '服务器繁忙'],
])(
  'after a change %s, a message shows, and another password can be tried',
  async (_, answer, message) => {
    const { requests } = await open(answer);
    await type('a1b2');
    await button('保存').click();
    await expectText(message);
    await button('取消').click();
    // A failure keeps the typed text, so the user can correct it.
    await expect.element(page.getByPlaceholder('确认密码')).toHaveValue('a1b2');
    await type('c3d4');
    await button('保存').click();
    await expectText(message);
    expect(requests.map(({ body }) => body)).toEqual([
      { new_password: 'a1b2' },
      { new_password: 'c3d4' },
    ]);
  },
);
