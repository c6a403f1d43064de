import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import { answerWith, glance, playHost, press, seen } from '#host/testing.tsx';
import { SceneStack } from '#shell/router/router.ts';
import type { Consignee } from './records';
import { button, holdIntervals, openCheckout, sentTo } from './testing';

afterEach(() => vi.restoreAllMocks());

test('addresses that could not be loaded are not taken for missing ones', async () => {
  const played = playHost();
  const comesRound = answerWith(played.backend, /GET .*consignees/, () => ({
    status: 500,
    body: {},
  }));
  await openCheckout(played);
  await seen('收货地址加载失败，点此重新加载');
  await press('提交订单');
  await seen(/^收货地址加载失败$/);
  await press('知道了');
  comesRound();
  await press('收货地址加载失败，点此重新加载');
  await seen(/文新路/);
});

test('an address that was removed has no successor', async () => {
  const played = playHost();
  await openCheckout(played);
  await button(/文新路/).click();
  await button(/^编辑.*文新路/).click();
  await press('删除');
  await press('确认');
  await expect.element(button('保存地址')).not.toBeInTheDocument();
  await button('返回').last().click();
  await seen('请选择收货地址');
  await press('提交订单');
  await seen('请先选择收货地址');
});

test('an address that a colleague has just moved is not removed with its old place', async () => {
  const played = playHost();
  await openCheckout(played);
  await button(/文新路/).click();
  await button(/^编辑.*文新路/).click();
  const addresses = played.backend.db.table<Consignee[]>('eos_consignees', () =>
    expect.unreachable(),
  );
  const address = addresses.find((one) => one.address.includes('文新路'))!;
  address.address = '桥弄街 8 号';
  await press('删除');
  await seen(/是否确认删除该收货地址[\s\S]*文新路/);
  await press('确认');
  await seen(/刚刚被他人修改/);
  await press('确认');
  expect(addresses).toContain(address);
  await press('删除');
  await seen(/是否确认删除该收货地址[\s\S]*桥弄街/);
  await press('确认');
  await expect.poll(() => addresses).not.toContain(address);
});

test.each([
  ['before his eyes', false],
  ['while he looks at another mini app', true],
])(
  'nothing is sent unseen to the place where a colleague has moved the address %s',
  async (_, isCovered) => {
    holdIntervals();
    const played = playHost();
    await openCheckout(played);
    await button(/^线下支付/).click();
    const addresses = played.backend.db.table<Consignee[]>('eos_consignees', () =>
      expect.unreachable(),
    );
    addresses.find((one) => one.address.includes('文新路'))!.address = '桥弄街 8 号';
    const close = isCovered ? new SceneStack([]).show() : undefined;
    vi.advanceTimersByTime(30_000);
    await seen('桥弄街 8 号');
    close?.();
    await press('提交订单');
    await seen('收货地址刚刚被他人修改，请核对后再提交');
    await press('知道了');
    const orders = () => sentTo(played, /POST .*eos\/orders$/);
    expect(orders()).toEqual([]);
    await press('提交订单');
    await expect.poll(orders).toMatchObject([{ consignee: { address: '桥弄街 8 号' } }]);
  },
);

test('who is asked about a changed address can go on with it', async () => {
  const played = playHost();
  await openCheckout(played);
  await button(/文新路/).click();
  await button(/^编辑.*文新路/).click();
  const phone = page.getByLabelText('手机号');
  await phone.fill('13600001111');
  pressBackKey();
  await seen('是否保存本次修改的信息？');
  await press('取消');
  await expect.element(phone).toHaveValue('13600001111');
  await glance();
  pressBackKey();
  await press('不保存');
  await expect.element(phone).not.toBeInTheDocument();
});

test('a corrected address outlives the program, until it is left', async () => {
  const played = playHost();
  const place = page.getByLabelText('详细地址');
  const edit = async () => {
    await openCheckout(played);
    await button(/文新路/).click();
    await button(/^编辑.*文新路/).click();
  };
  await edit();
  await place.fill('桥弄街 8 号');
  closeMiniApp();
  await edit();
  await expect.element(place).toHaveValue('桥弄街 8 号');
  pressBackKey();
  await press('不保存');
  await button(/^编辑.*文新路/).click();
  await glance();
  await expect.element(place).toHaveValue(expect.stringContaining('文新路'));
});

test('a corrected number does not go to the place where a colleague has moved the address', async () => {
  const played = playHost();
  await openCheckout(played);
  await button(/文新路/).click();
  await button(/^编辑.*文新路/).click();
  await page.getByLabelText('手机号').fill('13600001111');
  const addresses = played.backend.db.table<Consignee[]>('eos_consignees', () =>
    expect.unreachable(),
  );
  const address = addresses.find((one) => one.address.includes('文新路'))!;
  address.address = '桥弄街 8 号';
  await press('保存地址');
  await seen(/刚刚被他人修改/);
  await press('确认');
  expect(address.phone).not.toBe('13600001111');
});
