import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { turn } from '#components/picker/testing.ts';
import { type Area, refuse } from '#host/backend/area.ts';
import { notesOf } from '#host/backend/areas/members.ts';
import { glance, loseAnswers, openMiniApp, playHost, press, seen } from '#host/testing.tsx';
import { withSaved } from './member';

const name = page.getByLabelText('会员姓名');
const SAVE = 'PUT /members/:id.json';

/** Opens the profile as a link to one member does. */
async function open(answers?: Area, memberNo = '9002') {
  const host = playHost({ user: 'guide', answers });
  await openMiniApp('MemberContributeApp', { memberNo });
  const saves = () => host.requests.filter(({ method }) => method === 'PUT');
  return { ...host, saves };
}

test('a correction is sent once, under the id for saving, and shows in the profile at once', async () => {
  const { saves, requests } = await open();
  await press('校正会员信息');
  await name.fill('周小满');
  await page.getByRole('button', { name: '保存' }).dblClick();
  await seen('保存成功');
  await press('确定');
  await seen('会员名: 周小满');
  expect(saves()).toMatchObject([
    { path: '/members/49002.json', body: { id: 49002, member: { name: '周小满' } } },
  ]);
  expect(requests.filter(({ path }) => path.startsWith('/members/list_style'))).toHaveLength(1);
});

test('what was typed survives a refused save', async () => {
  await open({ [SAVE]: () => refuse(422, '会员正在合并') });
  await press('校正会员信息');
  await name.fill('周小满');
  await press('保存');
  await seen('会员正在合并');
  await press('确定');
  await expect.element(name).toHaveValue('周小满');
  await expect.element(page.getByRole('button', { name: '保存', exact: true })).toBeVisible();
});

test('after a lost answer the next correction begins with what was saved, and undoes nothing', async () => {
  const { backend, saves } = await open();
  loseAnswers(backend, /^PUT/, 1);
  await press('校正会员信息');
  await name.fill('周小满');
  await press('保存');
  await seen(/没有收到结果/);
  await press('确定');
  await expect.element(name).toHaveValue('周小满');
  await page.getByRole('button', { name: '返回' }).last().click();
  await seen('会员名: 周小满');
  await press('校正会员信息');
  await page.getByLabelText('备注信息').fill('爱喝安朵');
  await press('保存');
  await seen('保存成功');
  expect(saves().at(-1)?.body).toMatchObject({ member: { name: '周小满', remark: '爱喝安朵' } });
});

test('what a colleague has corrected meanwhile stays; of the same field the user hears', async () => {
  const { backend, saves } = await open();
  const correct = async (changes: object) => {
    const { body } = await backend.request({ method: 'GET', path: '/members/9002.json' } as any);
    const member = { ...(body as object), ...changes };
    const request = { method: 'PUT', path: '/members/49002.json', body: { id: 49002, member } };
    expect((await backend.request(request as any)).status).toBe(200);
  };
  const remark = page.getByLabelText('备注信息');
  const openForm = async () => {
    await press('校正会员信息');
    await remark.fill('爱喝安朵');
  };
  await openForm();
  await correct({ name: '周小满' });
  await press('保存');
  await seen('保存成功');
  await press('确定');
  await seen('会员名: 周小满');
  expect(saves().at(-1)?.body).toMatchObject({ member: { name: '周小满', remark: '爱喝安朵' } });

  await press('校正会员信息');
  await remark.fill('对牛奶过敏');
  await correct({ remark: '周末来' });
  await press('保存');
  await seen(/“备注信息”刚刚被他人修改/);
  await press('确认');
  await page.getByRole('button', { name: '返回' }).last().click();
  await press('校正会员信息');
  await expect.element(remark).toHaveValue('周末来');
});

test('a baby’s sex and birthday come from one of two people', async () => {
  const { backend, requests } = playHost({ user: 'guide' });
  const member = backend.db.world.members.find(({ id }) => id === 9002)!;
  await openMiniApp('MemberContributeApp', { memberNo: '9002' });
  await press('校正会员信息');
  await press(/宝宝性别/);
  await page.getByRole('slider', { name: '宝宝性别' }).click();
  turn('宝宝性别', 1);
  await press('确定');
  await glance();
  member.baby.birthday = '2026-03-08';
  await press('保存');
  await seen(/“宝宝生日”刚刚被他人修改/);
  expect(requests.filter(({ method }) => method === 'PUT')).toEqual([]);
});

test('two people who add a brand each don’t give a member more than the form allows', async () => {
  const { backend, requests } = playHost({ user: 'guide' });
  const saves = () => requests.filter(({ method }) => method === 'PUT');
  const member = backend.db.world.members.find(({ id }) => id === 9002)!;
  const { brands } = notesOf(backend.db, member);
  brands.milk_powder = ['安朵', '贝恩'];
  await openMiniApp('MemberContributeApp', { memberNo: '9002' });
  await press('校正会员信息');
  await press(/奶粉品牌/);
  await page.getByRole('checkbox', { checked: false }).first().click();
  await press('确认');
  await glance();
  brands.milk_powder = [...brands.milk_powder, '初芽'];
  await press('保存');
  await seen(/刚刚被他人修改.*最多只能各选择3项/s);
  expect(saves()).toEqual([]);
});

test('nobody leaves the form while it is being saved, and then only the form', async () => {
  let answer = () => {};
  const { saves } = await open({
    [SAVE]: ({ body }) =>
      new Promise((done) => {
        answer = () => done(body.member);
      }),
  });
  await press('校正会员信息');
  await name.fill('周小满');
  await press('保存');
  await expect.poll(() => saves().length).toBe(1);
  await page.getByRole('button', { name: '返回' }).last().click();
  await glance();
  await expect.element(name).toHaveValue('周小满');
  answer();
  await seen('保存成功');
  await press('确定');
  await seen('会员名: 周小满');
  await expect.element(name).not.toBeInTheDocument();
});

test('of a member’s activity the lists that came are shown, and the others asked for again', async () => {
  let fails = true;
  await open(
    {
      'GET /members/favorite_products.json': () =>
        fails
          ? refuse(500, '服务器忙')
          : [{ name: '安朵米粉', images: '', order_num: 2, total_quantity: 3 }],
    },
    '9034',
  );
  const retry = page.getByRole('button', { name: '加载失败，点击重新加载' });
  await expect.element(retry).toBeInTheDocument();
  await expect.element(page.getByText(/^订单号/).first()).toBeInTheDocument();
  fails = false;
  await retry.click();
  await expect.element(page.getByText('安朵米粉')).toBeInTheDocument();
  await expect.element(retry).not.toBeInTheDocument();
});

test('a birthday that came with a time is edited as a day', async () => {
  await open({
    'GET /members/:no.json': () => ({ member_no: '9002', birthday: '2024-05-01 00:00:00' }),
  });
  await press('校正会员信息');
  await expect
    .element(page.getByRole('button', { name: '宝宝生日' }))
    .toHaveTextContent(/^2024-05-01$/);
});

test('long lists open and close; each tab keeps how far it is open', async () => {
  await open({}, '9034');
  const orders = page.getByText(/^订单号/);
  await expect.poll(() => orders.elements().length).toBe(3);
  await page.getByRole('button', { name: '展开更多' }).first().click();
  await expect.poll(() => orders.elements().length).toBe(10);
  await page.getByRole('tab', { name: '投保记录' }).click();
  await page.getByRole('tab', { name: '购买历史' }).click();
  await expect.poll(() => orders.elements().length).toBe(10);
});

test('somebody who is no member of all channels has no profile, and loads no longer', async () => {
  await open({ 'GET /members/:no.json': () => ({ name: '周佳敏' }) });
  const text = page.getByText('当前会员不是全渠道会员，所以相关详情信息无法显示');
  await expect.element(text.first()).toBeVisible();
  expect(page.getByText('加载中...').query()).toBeNull();
});

test('a profile with gaps shows what there is', async () => {
  await open({
    'GET /members/:no.json': () => ({
      member_no: '9002',
      name: '周佳敏',
      group_tags: [null, { code: 'RFM', name: '会员价值', items: [null, { label: '高价值' }] }],
    }),
    'GET /members/member_with_coupons.json': () => ({ coupons: [null, { name: '满减券' }] }),
    'GET /members/favorite_products.json': () => [{ name: '安朵米粉', total_quantity: 3 }],
  });
  await seen('会员名: 周佳敏');
  await seen('高价值');
  await expect.element(page.getByText('满减券')).toBeInTheDocument();
  await expect.element(page.getByText('购买数量：3件')).toBeInTheDocument();
  expect(page.getByText(/共买了|最后购买时间/).elements()).toEqual([]);
});

test('a member number from a link can’t address anything else', async () => {
  const { requests } = await open({}, '../shops?x=1&member_no=9002');
  await seen(/会员不存在/);
  expect(requests.map(({ path }) => path)).toContain(
    '/members/..%2Fshops%3Fx%3D1%26member_no%3D9002.json?member_no=..%2Fshops%3Fx%3D1%26member_no%3D9002',
  );
});

const brands = { milk_powder: [], diaper: [] };
const shown = { tl_id: 1, birthday: '2024-01-01', baby_birthday: '2024-01-01 08:00', brands };
test.each([
  ['a new birthday is the one that shows', { ...shown, birthday: '2024-02-02' }, '2024-02-02'],
  ['an old one stays as it came', { ...shown }, shown.baby_birthday],
  [
    'another member’s leaves it alone',
    { ...shown, tl_id: 2, birthday: '2020-02-02' },
    shown.baby_birthday,
  ],
])('%s', (_, saved, birthday) => {
  expect(withSaved(shown, saved).baby_birthday).toBe(birthday);
});
