/*
 * Runs the mini app in a browser against a simulated host and back-end, and drives it through the
 * same labels and buttons that a user sees. Each test starts its own host with `playHost`, then
 * checks the screen, the recorded requests or the back-end's data. Faults are set up with helpers
 * such as `interceptRequests`, which must be called before the press that sends the request in
 * question.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { managedShops } from '#host/backend/managed_shops.ts';
import {
  clearList,
  expectText,
  holdRequests,
  interceptRequests,
  loseAnswers,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
  timedOut,
  waitForLateAnswer,
} from '#host/testing.tsx';

/**
 * Locators look up their element at each use, so these can be shared by tests and by screens that
 * are opened later.
 */
const nameField = page.getByLabelText('门店简称');
const shop = (text: string) => page.getByRole('link', { name: text, exact: true });

test('the form of a shop that failed to load never shows the previous shop', async () => {
  const { backend, requests } = playHost();
  await openMiniApp('ShopManageApp');
  await shop('文新店').click();
  await press('修改门店信息');
  await expect.element(nameField).toHaveValue('文新店');
  await press('返回');
  await shop('古墩店').click();
  // The failure starts after the second shop's detail has been asked for, so that screen can still
  // offer its button. The form then has no fresh record, while the first shop's record has already
  // been shown in a form.
  const stopFailing = interceptRequests(backend, /^GET .*shops\/\d+\.json/, () => ({
    status: 422,
    body: { message: '门店正在迁移' },
  }));
  await press('修改门店信息');
  await expectText(/门店正在迁移/);
  await expect.element(nameField).not.toBeInTheDocument();
  stopFailing();
  await press('重新加载');
  await expect.element(nameField).toHaveValue('古墩店');
  await nameField.fill('古墩路店');
  await press('保存');
  await expect.element(shop('古墩路店')).toBeVisible();
  await expect.element(shop('文新店')).toBeVisible();
  // The path proves that the edit went to the second shop. A form filled from the wrong record
  // could otherwise overwrite the first one.
  const saved = requests.filter(({ method }) => method === 'PUT');
  expect(saved.map(({ path }) => path)).toEqual(['/retailers/hebei001/shops/102.json']);
});

test('a failed save keeps the form of a new shop, and the next press sends it again', async () => {
  const { backend, requests } = playHost();
  // The last argument limits the failure to one request, so the second attempt reaches the
  // back-end.
  interceptRequests(backend, /^POST/, () => ({ status: 500, body: { message: '系统繁忙' } }), 1);
  await openMiniApp('ShopManageApp');
  await press('新建门店');
  // The form itself refuses the empty name. Had it sent a request, the message of the failing
  // back-end would show instead.
  await press('保存');
  await expectText('请填写门店简称');
  await press('知道了');
  await nameField.fill('拱宸店');
  await press('保存');
  await expectText(/系统繁忙/);
  await press('确认');
  await expect.element(nameField).toHaveValue('拱宸店');
  // Without the old requests, the first entry is the one sent by the next press.
  clearList(requests);
  await press('保存');
  await expect.element(shop('文新店')).toBeVisible();
  expect(requests[0]?.method).toBe('POST');
  // Exactly one shop proves that the failed attempt left nothing behind and that the second one
  // wasn't sent twice.
  expect(managedShops(backend.db).filter(({ nickname }) => nickname === '拱宸店')).toHaveLength(1);
});

test('after a refusal another receiving account can be chosen', async () => {
  const { backend } = playHost();
  // Just the first change is refused, so the second account goes through on the same screen.
  interceptRequests(backend, /^PUT/, () => ({ status: 422, body: { message: '账户已停用' } }), 1);
  await openMiniApp('ShopManageApp');
  await page.getByRole('button', { name: '门店聚合收款码' }).first().click();
  await page.getByText('更改收款账户>').click();
  await page.getByRole('radio').first().click();
  await expectText('账户已停用');
  await press('确认');
  await page.getByRole('radio').nth(1).click();
  await expectText(/聚合收款账户： 何丽娟/);
});

test.each([
  ['a change', false],
  ['a lost answer to a change', true],
])(
  'after %s the former account no longer shows, even if the shop fails to load',
  async (_, isLost) => {
    const { backend } = playHost();
    await openMiniApp('ShopManageApp');
    await page.getByRole('button', { name: '门店聚合收款码' }).first().click();
    await page.getByText('更改收款账户>').click();
    // The payment screen has loaded by now, so the failure hits the reload after the change. The
    // former record is then all the screen could show, and it must offer a retry instead.
    const stopFailing = interceptRequests(backend, /^GET .*shops\/\d+\.json/, () => timedOut);
    // The change does take effect in the back-end, as the last check of the test shows, but the
    // app sees a failed save.
    if (isLost) loseAnswers(backend, /^PUT/);
    await page.getByRole('radio').nth(1).click();
    // A successful save leaves the picker by itself. After a failed one the message has to be
    // confirmed and the picker left by hand.
    if (isLost) {
      await press('确认');
      await press('返回');
    }
    const retry = page.getByRole('button', { name: '重新加载' });
    await expect.element(retry).toBeVisible();
    await expect.element(page.getByText(/聚合收款账户：|下载/)).not.toBeInTheDocument();
    stopFailing();
    await retry.click();
    await expectText(/聚合收款账户： 何丽娟/);
  },
);

test('choosing a licence fills in the name of a new shop and keeps the other fields', async () => {
  playHost();
  await openMiniApp('ShopManageApp');
  await press('新建门店');
  // Filled in before the licence is chosen, to show that the returning name leaves the other
  // fields alone.
  await page.getByLabelText('详细地址').fill('桥弄街 8 号');
  await press('选择营业执照');
  // This licence already belongs to a shop.
  await expect
    .element(page.getByRole('radio', { name: /禾贝文新店/ }))
    .toHaveAttribute('aria-disabled', 'true');
  await page.getByRole('radio', { name: '禾贝拱宸店' }).click();
  await expect.element(nameField).toHaveValue('禾贝拱宸店');
  await expect.element(page.getByLabelText('详细地址')).toHaveValue('桥弄街 8 号');
});

test('each shop shows its own payment codes', async () => {
  playHost();
  await openMiniApp('ShopManageApp');
  await page.getByRole('button', { name: '门店聚合收款码' }).nth(1).click();
  await expectText('门店简称： 古墩店');
  const codes = () => [...document.querySelectorAll('img')].map(({ src }) => src);
  const [secondShopCode] = codes();
  // Without this check the last expectation would also pass if the second shop had shown no
  // picture.
  expect(secondShopCode).toBeTruthy();
  await press('返回');
  await page.getByRole('button', { name: '门店聚合收款码' }).first().click();
  await expectText('门店简称： 文新店');
  expect(codes()).not.toContain(secondShopCode);
});

test('a payment code is not shared if the user has left the shop meanwhile', async () => {
  // Keeps the conversion of the picture unanswered until the test resolves it, so the user can
  // leave in between.
  const picture = Promise.withResolvers<void>();
  const { requests, calls } = playHost({
    answers: {
      'POST /api/vireon/api/open/transfer_to_base64.json': async () => {
        await picture.promise;
        return { data: 'x' };
      },
    },
  });
  await openMiniApp('ShopManageApp');
  await page.getByRole('button', { name: '门店聚合收款码' }).first().click();
  await page.getByRole('button', { name: '微信分享' }).first().click();
  // Waits until the conversion has been asked for. Leaving earlier would not test an answer that
  // arrives late.
  await expect.poll(() => requests.at(-1)!.path).toMatch(/transfer_to_base64/);
  await press('返回');
  await pauseBetweenPresses();
  picture.resolve();
  // Gives the late answer time to cause a share. Checked at once, the empty list of calls would
  // prove nothing.
  await waitForLateAnswer();
  expect(calls.filter(([ability]) => ability === 'shareToWeChat')).toEqual([]);
});

test('a closed shop can be opened again, and a refusal is shown', async () => {
  const { backend } = playHost();
  // Refuses one request, so the first shop stays closed and the second can be opened.
  interceptRequests(backend, /^POST/, () => ({ status: 422, body: { message: '执照已过期' } }), 1);
  await openMiniApp('ShopManageApp');
  await page.getByRole('tab', { name: '已闭店' }).click();
  await press('更多操作：星桥店');
  await press('开店');
  await expectText('执照已过期');
  await press('确认');
  await press('更多操作：大关店');
  // The name stands in the list, and again in the opened sheet.
  await expect.element(page.getByText('大关店', { exact: true }).nth(1)).toBeVisible();
  // With the lists held back, the shop can disappear only because the app removes it by itself
  // after the save, not because a new list arrived.
  const loadLists = holdRequests(backend, /^GET/);
  await press('开店');
  await expect.element(page.getByText('大关店', { exact: true })).not.toBeInTheDocument();
  loadLists();
  // The other tab asks the back-end for its list, which shows that the shop was really opened
  // there.
  await page.getByRole('tab', { name: '已上线' }).click();
  await expect.element(shop('大关店')).toBeVisible();
});
