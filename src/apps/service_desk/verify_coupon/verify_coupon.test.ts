import dayjs from 'dayjs';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { paged, refuse } from '#host/backend/area.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import {
  answerWith,
  glance,
  holdRequests,
  loseContact,
  lost,
  offline,
  openMiniApp,
  playHost,
  press,
  putAway,
  seen,
} from '#host/testing.tsx';

const code = page.getByLabelText('券号', { exact: true });
const shop = page.getByRole('radio', { name: '禾贝古墩店' });

async function find(text: string) {
  await code.fill(text);
  await press('验证');
}

test('a coupon whose answer got lost is used up once, in the chosen shop', async () => {
  const { backend, requests } = playHost();
  const uses = () => requests.filter(({ method }) => method === 'PUT').map(({ body }) => body);
  const comeRound = loseContact(backend, /^PUT/);
  await openMiniApp('VerifyCouponApp');
  await find(' DQ 20001 ');
  await press('确认核销');
  await press('确认');
  await seen('请选择核销门店');
  expect(uses()).toEqual([]);
  await shop.click();
  await press('确认');
  await readLost();

  comeRound();
  await press('确认核销');
  await expect.element(shop).toBeChecked();
  await press('确认');
  await seen('核销成功');
  expect(uses()).toEqual([
    expect.objectContaining({ id: 20001, type: 'coupon', code: 'DQ20001', shop_id: 102 }),
  ]);
  await press('确认');
  await expect.element(code).toHaveValue('');
});

/** Reads that nobody knows whether it was used up, and goes back to it. */
async function readLost() {
  await seen('没有收到核销结果');
  await press('知道了');
  await press('返回');
}

/** Uses up the coupon in the first shop. */
async function verify() {
  await press('确认核销');
  await shop.click();
  await press('确认');
}

test('who may work elsewhere the next day chooses the shop anew', async () => {
  playHost();
  await openMiniApp('VerifyCouponApp');
  await find('DQ20003');
  await verify();
  await seen('核销成功');
  await press('确认');
  putAway(18);
  await find('DQ20004');
  await press('确认核销');
  await expect.element(shop).not.toBeChecked();
});

test('who has just used up a coupon reads that it was him, also where the program ended before he saw it', async () => {
  const { backend } = playHost();
  const again = async () => {
    await openMiniApp('VerifyCouponApp');
    await find('DQ20001');
  };
  await again();
  await verify();
  await seen('核销成功');
  await glance();
  pressBackKey();
  await expect.element(page.getByText('核销成功')).not.toBeInTheDocument();
  await expect.element(code).toHaveValue('');
  closeMiniApp();
  await again();
  await seen(/^您已于12-23 15:\d\d核销该券码。$/);
  closeMiniApp();

  const { request } = backend;
  playHost({ user: 'keeper' }).backend.request = request;
  await again();
  await seen('该券码已被核销。');
});

test('a use that the history has shown is no success of a later one', async () => {
  const { backend } = playHost();
  const comeRound = loseContact(backend, /^PUT/);
  await openMiniApp('VerifyCouponApp');
  await find('DQ20001');
  await verify();
  await readLost();
  comeRound();
  await press('销券历史');
  await expect.element(page.getByText('核销时间').first()).toBeVisible();
  await page.getByRole('button', { name: '返回' }).last().click();
  await verify();
  await press('知道了');
  await seen('该券码已被核销，不能重复使用');
});

test('a use that moved down while the history of a busy chain is read stands there once', async () => {
  const uses = Array.from({ length: 15 }, (_, index) => ({
    resource: { code: `DQ${7000 + index}` },
    at: `2026-12-23 1${Math.floor((59 - index) / 10)}:00:00`,
  }));
  const { requests } = playHost({
    answers: {
      'GET /coupons/used_histories.json': ({ query }) => {
        const shown = paged([...uses], query);
        if (query.page === '1') uses.unshift({ ...uses[0]!, resource: { code: 'DQ6999' } });
        return shown;
      },
    },
  });
  await openMiniApp('VerifyCouponApp');
  await press('销券历史');
  await seen('DQ7000');
  page.getByText('DQ7009').element().scrollIntoView();
  await seen('DQ7014');
  expect(requests.filter(({ path }) => /page=2/.test(path))).toHaveLength(1);
  expect(page.getByText('DQ7009').elements()).toHaveLength(1);
});

test.each([
  ['再提交一份', 2],
  ['不用了', 1],
])(
  'a coupon that is good several times is not given away for its use of the last visit: %s',
  async (choice, count) => {
    const { backend, requests } = playHost();
    const comeRound = loseContact(backend, /^PUT/);
    await openMiniApp('VerifyCouponApp');
    await find('DQ20001');
    await verify();
    await readLost();
    comeRound();
    await find('DQ20001');
    await verify();
    await seen(/现在查到：\nDQ20001 .*\n还要再提交一份吗/);
    await press(choice);
    const sent = () => requests.filter(({ method }) => method === 'PUT');
    if (count === 1) {
      await seen('没有再次提交');
      await expect.element(page.getByText('没有再次提交')).not.toBeInTheDocument();
      await expect.element(page.getByText(/核销成功/)).not.toBeInTheDocument();
    }
    await expect.poll(sent).toHaveLength(count);
    if (count === 2) await press('知道了');
  },
);

test('who takes over the phone hears of the use that got no answer, before he uses the coupon up again', async () => {
  loseContact(playHost().backend, /^PUT/);
  await openMiniApp('VerifyCouponApp');
  await find('DQ20001');
  await verify();
  await seen('没有收到核销结果');
  await press('知道了');
  closeMiniApp();

  const at = dayjs().format('YYYY-MM-DD HH:mm:ss');
  const use = {
    resource: { code: 'DQ20001' },
    in: { name: '禾贝古墩店' },
    by: { name: '陈国栋' },
    at,
  };
  const { requests } = playHost({
    user: 'keeper',
    answers: {
      'GET /coupons/used_histories.json': ({ query }) => {
        // The other shops of a chain have used up more meanwhile than a page shows.
        const others = { ...use, resource: { code: 'DQ7' } };
        const all = query.only_self === '1' ? [] : [...Array(300).fill(others), use];
        return paged(all, query);
      },
    },
  });
  await openMiniApp('VerifyCouponApp');
  // His own uses don't show it.
  await press('销券历史');
  await seen('暂无销券历史');
  await page.getByRole('button', { name: '返回' }).last().click();
  await find('DQ20001');
  await verify();
  await seen(/现在查到：\nDQ20001 .*陈国栋\n还要再提交一份吗/);
  await press('不用了');
  await seen('没有再次提交');
  expect(requests.filter(({ method }) => method === 'PUT')).toEqual([]);
});

test('who took the same coupon at another desk is asked about, not taken for this one', async () => {
  const { backend } = playHost();
  answerWith(backend, /^PUT/, async (ask, wanted) => {
    await ask({ ...wanted, body: { ...(wanted.body as object), shop_id: 103 } });
    return lost;
  });
  await openMiniApp('VerifyCouponApp');
  await find('DQ20001');
  await verify();
  await seen(/DQ20001.*\n这是之前提交的吗？/);
  await press('不是');
  await seen('没有收到核销结果');
  await press('知道了');
});

test.each([
  ['never leaves', false],
  ['arrives just before the next one', true],
])('goods are handed out at the next press where the first %s', async (_, isLate) => {
  const { backend } = playHost();
  let arrive: (() => Promise<unknown>) | undefined;
  answerWith(backend, /^PUT/, async (ask) => {
    if (arrive) {
      if (isLate) await arrive();
      return ask();
    }
    arrive = ask;
    return lost;
  });
  await openMiniApp('VerifyCouponApp');
  await page.getByRole('tab', { name: '提货券' }).click();
  await find('TH30001');
  await verify();
  await readLost();
  await press('确认核销');
  await press('确认');
  await seen('核销成功');
});

test('goods whose handing out got no answer are handed out, also if their code is looked up again', async () => {
  const { backend, requests } = playHost();
  const comeRound = loseContact(backend, /^PUT/);
  await openMiniApp('VerifyCouponApp');
  await page.getByRole('tab', { name: '提货券' }).click();
  await find('TH30001');
  await verify();
  await readLost();
  comeRound();
  await press('验证');
  await seen(/^\d\d-\d\d \d\d:\d\d的核销没有收到结果，如顾客还没有领取，请再次确认核销。/);
  await press('确认核销');
  await press('确认');
  await seen('核销成功');
  expect(requests.filter(({ method }) => method === 'PUT')).toHaveLength(1);
});

test.each(['android', 'ios'] as const)(
  'after a second without network a coupon is used up at the next press (%s)',
  async (platform) => {
    const { backend } = playHost({ platform });
    await openMiniApp('VerifyCouponApp');
    await find('DQ20001');
    await press('确认核销');
    await shop.click();
    answerWith(backend, /^PUT/, () => offline, 1);
    await press('确认');
    await readLost();
    await press('确认核销');
    await press('确认');
    await seen('核销成功');
  },
);

test('proofs of two retailers with the same number are two', async () => {
  const used: string[] = [];
  let isLost = true;
  playHost({
    answers: {
      'GET /coupons/coupon_info.json': ({ query: { code } }) => ({
        records: [{ id: 1, code, order: { scene: 'di' } }],
      }),
      'GET /coupons/used_histories.json': () => {
        if (used.length && isLost) refuse(504, '');
        const items = used.map((code) => ({ resource: { code }, at: '2024-05-01 10:00:00' }));
        return { items, total: items.length };
      },
      'PUT /coupons/delete_coupon.json': ({ body }) => {
        used.push(body.code);
        return isLost ? refuse(504, '') : { resource: { code: body.code } };
      },
    },
  });
  await openMiniApp('MultipleRetailerVerifyCouponApp');
  await find('TH1');
  await press('确认核销');
  await press('确认');
  await readLost();
  isLost = false;
  await find('TH2');
  await press('确认核销');
  await press('确认');
  await seen('核销成功');
  expect(used).toEqual(['TH1', 'TH2']);
});

test('what a used coupon is answered with says nothing of its use', async () => {
  playHost({ answers: { 'PUT /coupons/delete_coupon.json': () => ({ resource: 'DQ20001' }) } });
  await openMiniApp('VerifyCouponApp');
  await find('DQ20001');
  await press('确认核销');
  await shop.click();
  await press('确认');
  await seen('核销成功');
  await expect.element(page.getByText('券名称').nth(1)).not.toBeInTheDocument();
});

test('a coupon is used up also while the history can’t be read, and once', async () => {
  const { backend, requests } = playHost();
  const loseFirst = async (ask: () => Promise<unknown>) => {
    await ask();
    return lost;
  };
  answerWith(backend, /^PUT/, loseFirst, 1);
  const bringBack = answerWith(backend, /used_histories/, () => ({ status: 500, body: '' }));
  await openMiniApp('VerifyCouponApp');
  await find('DQ20001');
  await verify();
  await readLost();
  bringBack();
  await press('确认核销');
  await press('确认');
  await seen('核销成功');
  expect(requests.filter(({ method }) => method === 'PUT')).toHaveLength(1);
});

test('a refused coupon is never taken for used, and stays for another try', async () => {
  playHost();
  await openMiniApp('VerifyCouponApp');
  await find('DQ20002');
  await seen('该券码已被核销。');
  await press('确认核销');
  await shop.click();
  await press('确认');
  await expect.element(page.getByText('核销失败').first()).toBeVisible();
  await press('知道了');
  await seen('该券码已被核销，不能重复使用');
  await press('返回');
  await seen('该券码已被核销。');
});

test('what was looked up for another tab never shows', async () => {
  const { backend } = playHost();
  const answer = holdRequests(backend, /TH30001/);
  await openMiniApp('VerifyCouponApp');
  await page.getByRole('tab', { name: '提货券' }).click();
  await find('TH30001');
  await seen('验证中...');
  await page.getByRole('tab', { name: '兑换券' }).click();
  answer();
  await find('DQ20001');
  await seen('洗澡兑换券');
  await expect.element(page.getByText('TH30001')).not.toBeInTheDocument();
});

test('what was found for one code is not offered under another', async () => {
  playHost();
  await openMiniApp('VerifyCouponApp');
  await find('DQ20001');
  await seen('洗澡兑换券');
  await code.fill('DQ20003');
  await expect.element(page.getByRole('button', { name: '确认核销' })).not.toBeInTheDocument();
});

test.each([
  ['nobody knows', 'XX1', '查询不到信息,请检查手机号或者券号是否正确。'],
  ['the server refuses', 'refused', '券号无效'],
  // It may well be good.
  ['nobody answers for', 'timeout', '网络不给力'],
])('a code that %s', async (_, text, told) => {
  const { backend } = playHost();
  answerWith(backend, /refused/, () => ({ status: 200, body: { error: 1, result: 'E17' } }));
  answerWith(backend, /timeout/, () => lost);
  await openMiniApp('VerifyCouponApp');
  await find(text);
  await seen(told);
});

test('who looks after several shops hands out an order where he works', async () => {
  const items = [
    { id: 108, name: '禾贝未来店' },
    { id: 101, name: '禾贝文新店' },
  ];
  const { requests } = playHost({ answers: { 'GET /shops.json': () => ({ items, total: 2 }) } });
  await openMiniApp('MultipleRetailerVerifyCouponApp');
  await find('TH30001');
  await press('确认核销');
  await seen(/禾贝文新店/);
  await press('确认');
  await seen('核销成功');
  expect(requests.find(({ method }) => method === 'PUT')?.body).toMatchObject({ shop_id: 101 });
});

test('across retailers a phone finds the orders, and only those for the desk are handed out', async () => {
  const { backend, requests } = playHost();
  await openMiniApp('MultipleRetailerVerifyCouponApp');
  await find('TH30003');
  await seen('当前订单不支持扫码核销。');
  await expect.element(page.getByRole('button', { name: '确认核销' })).toBeDisabled();
  const { body } = await backend.request({
    method: 'GET',
    path: '/coupons/coupon_info.json?code=TH30001&type=proof',
  });
  const [{ phone }] = (body as { records: { phone: string }[] }).records as [{ phone: string }];
  await find(phone);
  await seen('TH30001');
  await page.getByRole('button', { name: '确认核销' }).first().click();
  await seen(/^您确认核销吗？\s.+，券号TH30001，¥[\d,]+\.\d\d$/);
  await press('确认');
  await seen('核销成功');
  expect(requests.at(-1)!.body).toMatchObject({ type: 'proof', multiple_retailer: '1' });
});

test('an answer that says nothing of a proof’s use hands out nothing', async () => {
  playHost({ answers: { 'PUT /coupons/delete_coupon.json': () => null } });
  await openMiniApp('MultipleRetailerVerifyCouponApp');
  await find('TH30001');
  await press('确认核销');
  await press('确认');
  await press('知道了');
  await seen('没有收到核销结果');
});

test('goods whose price was not told don’t count as free', async () => {
  const order_items = [{ price: 80, num: 1 }, { num: 1 }];
  playHost({
    answers: {
      'GET /coupons/coupon_info.json': () => ({
        records: [{ id: 1, code: 'TH9', order: { scene: 'di', order_items } }],
      }),
    },
  });
  await openMiniApp('MultipleRetailerVerifyCouponApp');
  await find('TH9');
  await press('确认核销');
  await seen(/^您确认核销吗？\s.+，券号TH9$/);
});

test('a proof without its order is not handed out', async () => {
  playHost({
    answers: { 'GET /coupons/coupon_info.json': () => ({ records: [{ id: 1, code: 'TH9' }] }) },
  });
  await openMiniApp('MultipleRetailerVerifyCouponApp');
  await find('TH9');
  await seen('当前订单不支持扫码核销。');
  await expect.element(page.getByRole('button', { name: '确认核销' })).toBeDisabled();
});

test('without a shop nothing is sent', async () => {
  const { requests } = playHost({ answers: { 'GET /shops.json': () => ({ items: [] }) } });
  await openMiniApp('MultipleRetailerVerifyCouponApp');
  await find('TH30001');
  await press('确认核销');
  await seen('请选择核销门店');
  expect(requests.some(({ method }) => method === 'PUT')).toBe(false);
});
