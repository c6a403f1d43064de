import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { refuse } from '#host/backend/area.ts';
import { managedShops } from '#host/backend/managed_shops.ts';
import {
  answerWith,
  glance,
  loseContact,
  lost,
  offline,
  openMiniApp,
  playHost,
  press,
  putAway,
  seen,
} from '#host/testing.tsx';

const name = page.getByLabelText('门店简称');
const shop = (text: string) => page.getByRole('link', { name: text, exact: true });

async function openForm(nickname: string) {
  await shop(nickname).click();
  await press('修改门店信息');
}

test('a shop that fails to load is never shown, nor edited, as the one before it', async () => {
  const { backend, requests } = playHost();
  await openMiniApp('ShopManageApp');
  await openForm('文新店');
  await expect.element(name).toHaveValue('文新店');
  await press('返回');
  await shop('古墩店').click();
  const comeRound = answerWith(backend, /^GET .*shops\/\d+\.json/, () => ({
    status: 422,
    body: { message: '门店正在迁移' },
  }));
  await press('修改门店信息');
  await seen(/门店正在迁移/);
  await expect.element(name).not.toBeInTheDocument();
  comeRound();
  await press(/重新加载|重试|再试/);
  await expect.element(name).toHaveValue('古墩店');
  await name.fill('古墩路店');
  await press('保存');
  await expect.element(shop('古墩路店')).toBeVisible();
  await expect.element(shop('文新店')).toBeVisible();
  const saved = requests.filter(({ method }) => method === 'PUT');
  expect(saved.map(({ path }) => path)).toEqual(['/retailers/hebei001/shops/102.json']);
});

test('a new shop whose answer got lost is there once, with what was corrected since and a colleague’s manager', async () => {
  const { backend } = playHost();
  const comeRound = loseContact(backend, /^POST/);
  await openMiniApp('ShopManageApp');
  await press('新建门店');
  await press('保存');
  await seen('请填写门店简称');
  await press('知道了');
  await name.fill('拱宸店');
  await press('保存');
  await seen(/没有收到结果/);
  await press('确认');
  comeRound();
  const made = () => managedShops(backend.db).filter(({ nickname }) => nickname === '拱宸店');
  const manager_id = backend.db.world.staff[0]!.id;
  made()[0]!.manager_id = manager_id;
  const { code } = made()[0]!;
  await page.getByLabelText('详细地址').fill('桥弄街 8 号');
  await press('保存');
  await press('是');
  await expect.element(shop('文新店')).toBeVisible();
  expect(made()).toEqual([expect.objectContaining({ address: '桥弄街 8 号', manager_id, code })]);
});

test('a shop that a colleague creates under the same name is neither taken for one’s own nor overwritten', async () => {
  const { backend } = playHost();
  answerWith(backend, /^POST/, async (ask, wanted) => {
    const { shop: sent } = wanted.body as { shop: object };
    await ask({ ...wanted, body: { shop: { ...sent, address: '运河路 1 号' } } });
    return lost;
  });
  await openMiniApp('ShopManageApp');
  await press('新建门店');
  await name.fill('闲林店');
  await page.getByLabelText('详细地址').fill('桥弄街 8 号');
  await press('保存');
  await seen(/闲林店，直营，100m²，运河路 1 号\n这是之前提交的吗/);
  await press('不是');
  await seen(/没有收到结果/);
  const made = managedShops(backend.db).filter(({ nickname }) => nickname === '闲林店');
  expect(made.map(({ address }) => address)).toEqual(['运河路 1 号']);
});

test('a new shop that may exist is not created a second time under another name, one that got no connection is', async () => {
  const { backend } = playHost();
  const isThere = (wanted: string) =>
    managedShops(backend.db).some(({ nickname }) => nickname === wanted);
  answerWith(backend, /^POST/, () => offline, 1);
  await openMiniApp('ShopManageApp');
  const create = async (nickname: string) => {
    await name.fill(nickname);
    await press('保存');
  };
  await press('新建门店');
  await create('拱宸店');
  await seen(/没有收到结果/);
  await press('确认');
  await create('拱辰店');
  await expect.poll(() => isThere('拱辰店')).toBe(true);

  let posts = 0;
  answerWith(backend, /^POST/, () => {
    posts++;
    return lost;
  });
  await press('新建门店');
  await create('闲林店');
  await seen(/没有收到结果/);
  await press('确认');
  await create('闲霖店');
  await seen(/的提交没有收到结果，请稍后再试/);
  expect(posts).toBe(1);
});

test('a new shop that may exist is named before another form creates it under a corrected name', async () => {
  const { backend } = playHost();
  const comeRound = loseContact(backend, /^POST/);
  const fillIn = async (nickname: string) => {
    await press('新建门店');
    await name.fill(nickname);
    await press('保存');
  };
  await openMiniApp('ShopManageApp');
  const before = managedShops(backend.db).length;
  await fillIn('拱宸店');
  await seen(/没有收到结果/);
  await press('确认');
  comeRound();
  await press('返回');
  await fillIn('拱辰店');
  await seen(/现在查到：\n拱宸店.*\n这次要提交的是：\n拱辰店.*\n还要再提交一份吗/);
  await press('不用了');
  await seen(/之前的提交已经成功/);
  expect(managedShops(backend.db)).toHaveLength(before + 1);
});

test('what a colleague changes while a form is open stays, and his name for the shop is told first, also the next day', async () => {
  const { backend } = playHost();
  await openMiniApp('ShopManageApp');
  await openForm('文新店');
  const address = page.getByLabelText('详细地址');
  await address.fill('桥弄街 8 号');
  const [own] = managedShops(backend.db);
  const other = backend.db.world.staff.find(({ id }) => id !== own!.manager_id)!;
  own!.manager_id = other.id;
  await press('保存');
  await expect.element(shop('古墩店')).toBeVisible();
  expect(own).toMatchObject({ manager_id: other.id, address: '桥弄街 8 号' });

  await openForm('文新店');
  await name.fill('文新路店');
  backend.db.world.shops[0]!.nickname = '文新一店';
  putAway(20);
  await glance();
  await expect.element(name).toHaveValue('文新路店');
  await press('保存');
  await seen(/“门店简称”刚刚被他人修改/);
  await press('确认');
  await expect.element(name).toHaveValue('文新路店');
  expect(managedShops(backend.db)[0]!.nickname).toBe('文新一店');
});

test('no shop stands in a street of one region and in another region', async () => {
  const { backend } = playHost();
  await openMiniApp('ShopManageApp');
  await openForm('文新店');
  await page.getByLabelText('详细地址').fill('桥弄街 8 号');
  const [own] = managedShops(backend.db);
  Object.assign(own!, { province_id: '310000', city_id: '310100', area_id: '310101' });
  const { address } = own!;
  await press('保存');
  await seen(/“门店地址”刚刚被他人修改/);
  expect(managedShops(backend.db)[0]!.address).toBe(address);
});

test('a shop that lost its name meanwhile isn’t saved without one', async () => {
  const { backend, requests } = playHost();
  await openMiniApp('ShopManageApp');
  await openForm('文新店');
  await page.getByLabelText('详细地址').fill('桥弄街 8 号');
  backend.db.world.shops[0]!.nickname = '';
  await press('保存');
  await seen(/刚刚被他人修改.*请填写门店简称/s);
  expect(requests.filter(({ method }) => method === 'PUT')).toEqual([]);
});

test('a receiving account that a colleague has just set is shown before it is replaced', async () => {
  const { backend } = playHost();
  await openMiniApp('ShopManageApp');
  await page.getByRole('button', { name: '门店聚合收款码' }).first().click();
  await page.getByText('更改收款账户>').click();
  await glance();
  const [own, next] = managedShops(backend.db);
  own!.account_id = next!.account_id;
  await page.getByRole('radio').first().click();
  await seen(/文新店，法人陈国栋，账户尾号\d{4}$/);
  await press('确认');
  await seen(/收款账户已有变动/);
  expect(own!.account_id).toBe(next!.account_id);
  await press('确认');
  await seen(/聚合收款账户： 何丽娟/);
  await page.getByText('更改收款账户>').click();
  await page.getByRole('radio').first().click();
  await press('确认');
  await seen(/聚合收款账户： 陈国栋/);
});

test('a receiving account that was set without an answer is known at the next press, and no other overtakes it', async () => {
  const { backend } = playHost();
  await openMiniApp('ShopManageApp');
  await page.getByRole('button', { name: '门店聚合收款码' }).first().click();
  await page.getByText('更改收款账户>').click();
  await glance();
  let arrive: (() => Promise<unknown>) | undefined;
  answerWith(backend, /^PUT/, (ask) => {
    arrive = ask;
    return lost;
  });
  const choose = async (index: number) => {
    await page.getByRole('radio').nth(index).click();
    await press('确认');
  };
  await choose(1);
  await seen(/没有收到结果/);
  await press('确认');
  const late = arrive!;
  arrive = undefined;
  await choose(0);
  await seen(/没有收到结果，请稍后再试/);
  await press('确认');
  expect(arrive).toBeUndefined();
  await late();
  await choose(1);
  await seen(/聚合收款账户： 何丽娟/);
  expect(arrive).toBeUndefined();
});

test('a licence names a new shop, and what was typed before stays', async () => {
  playHost();
  await openMiniApp('ShopManageApp');
  await press('新建门店');
  await page.getByLabelText('详细地址').fill('桥弄街 8 号');
  await press('选择营业执照');
  await expect
    .element(page.getByRole('radio', { name: /禾贝文新店/ }))
    .toHaveAttribute('aria-disabled', 'true');
  await page.getByRole('radio', { name: '禾贝拱宸店' }).click();
  await expect.element(name).toHaveValue('禾贝拱宸店');
  await expect.element(page.getByLabelText('详细地址')).toHaveValue('桥弄街 8 号');
});

test('the payment codes are those of the shop in the title, with its new account', async () => {
  const { backend } = playHost();
  await openMiniApp('ShopManageApp');
  await page.getByRole('button', { name: '门店聚合收款码' }).nth(1).click();
  await seen('门店简称： 古墩店');
  const codes = () => [...document.querySelectorAll('img')].map(({ src }) => src);
  const [own] = codes();
  expect(own).toBeTruthy();
  await press('返回');
  await page.getByRole('button', { name: '门店聚合收款码' }).first().click();
  await seen('门店简称： 文新店');
  expect(codes()).not.toContain(own);
  await seen(/聚合收款账户： 陈国栋/);
  await page.getByText('更改收款账户>').click();
  await page.getByRole('radio').nth(1).click();
  await press('取消');
  await page.getByRole('radio').nth(1).click();
  await press('确认');
  await seen(/聚合收款账户： 何丽娟/);
  answerWith(backend, /shops\/\d+\.json/, () => lost);
  await page.getByText('更改收款账户>').click();
  await page.getByRole('radio').first().click();
  await press('确认');
  await seen(/网络不给力/);
  await expect.element(page.getByText(/聚合收款账户： 何丽娟/)).not.toBeInTheDocument();
  expect(codes()).toEqual([]);
});

test('the payment code of a shop that was left is offered to nobody', async () => {
  const picture = Promise.withResolvers<void>();
  const { backend, calls } = playHost();
  await openMiniApp('ShopManageApp');
  await page.getByRole('button', { name: '门店聚合收款码' }).first().click();
  const isAsked = vi.fn();
  answerWith(backend, /^/, async (ask) => {
    isAsked();
    await picture.promise;
    return ask();
  });
  await page.getByRole('button', { name: '微信分享' }).first().click();
  await expect.poll(() => isAsked.mock.calls.length).toBe(1);
  await press('返回');
  await glance();
  picture.resolve();
  await glance();
  expect(calls.filter(([ability]) => ability === 'shareToWeChat')).toEqual([]);
});

test('a shop opens again, and a refusal is told', async () => {
  playHost({
    answers: {
      'POST /retailers/:org/shops/134/operations.json': () => refuse(422, '执照已过期'),
    },
  });
  await openMiniApp('ShopManageApp');
  await page.getByRole('tab', { name: '已闭店' }).click();
  await press('更多操作：星桥店');
  await press('开店');
  await seen('执照已过期');
  await press('确认');
  await press('更多操作：大关店');
  // The sheet calls the shop as its row does.
  await expect.element(page.getByText('大关店', { exact: true }).nth(1)).toBeVisible();
  await press('开店');
  await expect.element(shop('大关店')).not.toBeInTheDocument();
  await page.getByRole('tab', { name: '已上线' }).click();
  await expect.element(shop('大关店')).toBeVisible();
});
