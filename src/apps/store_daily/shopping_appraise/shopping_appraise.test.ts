import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import {
  expectText,
  interceptRequests,
  openMiniApp,
  playHost,
  press,
  timedOut,
} from '#host/testing.tsx';

const fields = page.getByPlaceholder('请输入评价回复...');
const sends = page.getByRole('button', { name: '发送回复' });

test('a failed reply stays typed, and the next press sends it', async () => {
  const { backend, requests } = playHost({ user: 'keeper' });
  await openMiniApp('ShoppingAppraiseApp');
  await expect.element(fields.first()).toBeVisible();
  let isBroken = true;
  interceptRequests(backend, /^PUT/, async (ask) => {
    if (!isBroken) {
      const { status, body }: any = await ask();
      return { status, body: { ...body, id: String(body.id) } };
    }
    isBroken = false;
    return timedOut;
  });

  await sends.first().click();
  await expectText('回复内容不能为空');
  await fields.first().fill('谢谢');
  await fields.nth(1).fill('给别人的');
  await page
    .getByRole('button', { name: /^感谢支持/ })
    .first()
    .click();
  await sends.first().click();
  await expectText('网络不给力');
  await press('确认');
  await expect.element(fields.first()).toHaveValue('感谢支持，欢迎下次再来哟！~');

  await sends.first().click();
  await expectText(`${backend.user.staff.name}回复: 感谢支持，欢迎下次再来哟！~`);
  await expect.element(fields.first()).toHaveValue('给别人的');
  const replies = requests.filter(({ method }) => method === 'PUT').map(({ body }) => body);
  expect(replies).toEqual([{ context: '感谢支持，欢迎下次再来哟！~' }]);
});

test.each(['android', 'ios'] as const)(
  'on %s it works for the signed-in shop',
  async (platform) => {
    const { requests, backend } = playHost({ platform, user: 'keeper' });
    await openMiniApp('ShoppingAppraiseApp');
    await expect.element(fields.first()).toBeVisible();
    await press('评价统计');
    await expectText('导购接待评价');
    const shops = requests.map(({ path }) => /shop_id=(\d*)/.exec(path)?.[1]);
    expect(new Set(shops)).toEqual(new Set([String(backend.user.staff.shop_id)]));
  },
);

test('without a shop no appraisals are loaded', async () => {
  const { backend, requests } = playHost({ user: 'keeper' });
  backend.user.staff.shop_id = 0;
  await openMiniApp('ShoppingAppraiseApp');
  await expectText(/您没有可管理的门店/);
  await expect.element(page.getByRole('button', { name: '评价统计' })).not.toBeInTheDocument();
  expect(requests).toEqual([]);
});
