import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import type { Backend } from '#host/backend/index.ts';
import { managedShops } from '#host/backend/managed_shops.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import {
  answerWith,
  glance,
  loseAnswers,
  loseContact,
  lost,
  openMiniApp,
  playHost,
  press,
  seen,
} from '#host/testing.tsx';

const person = (name: string) => page.getByRole('link', { name: `姓名：${name}` });
const field = (label: string) => page.getByLabelText(label, { exact: true });

/** Opens the form of a member of the staff. */
async function openStaff(name: string) {
  await openMiniApp('StaffManageApp');
  await person(name).click();
  await press('修改员工信息');
}

async function saveStaff() {
  await press('保存信息');
  await press('确定');
}

/** Goes back to the form with the shops that were ticked. */
async function saveShops() {
  const save = page.getByRole('button', { name: '保存信息' });
  await save.last().click();
  await expect.poll(() => save.elements().length).toBe(1);
}

test('a number that is taken is told with its owner, and the form keeps what was typed', async () => {
  const { backend } = playHost();
  await openMiniApp('StaffManageApp');
  await press('添加员工');
  await press('ERP中选择');
  await page.getByRole('radio', { name: /杨晓彤/ }).click();
  await seen('不能重复注册');
  await page.getByRole('radio', { name: /余晓月/ }).click();
  await expect.element(field('工号')).toHaveValue('N901');
  await field('手机号').fill('13805713507');
  await page.getByRole('checkbox', { name: '法人' }).click();
  await saveStaff();
  await seen(/工号\/手机号冲突/);
  await seen('13805713507');
  await press('我知道了');
  await expect.element(field('姓名')).toHaveValue('余晓月');
  await field('手机号').fill('13905710001');
  await saveStaff();
  await expect.element(person('陈国栋')).toBeVisible();
  const { staff } = backend.db.world;
  expect(staff.at(-1)).toMatchObject({ no: 'N901', roles: ['region_legal_person'] });
});

test('a wrong number is told once, also where the press that leaves its field saves', async () => {
  playHost();
  await openMiniApp('StaffManageApp');
  await press('添加员工');
  await field('姓名').fill('余晓月');
  await field('工号').fill('N902');
  await field('手机号').fill('123');
  await press('保存信息');
  await seen('请输入有效的手机号码');
  await press('知道了');
  await glance();
  await glance();
  await expect.element(page.getByRole('alertdialog')).not.toBeInTheDocument();
});

test('an edit that is refused is no success, and goes to the account that it shows', async () => {
  const { requests, backend } = playHost();
  const refusal = { success: false, staff: [{ nick_name: '旧账号', no: 'N1' }] };
  answerWith(backend, /^PUT/, () => ({ status: 200, body: refusal }), 1);
  await openMiniApp('StaffManageApp');
  await person('许文静').click();
  await seen('岗位：超级管理员');
  await press('返回');
  await person('何佳敏').click();
  await press('修改员工信息');
  await field('姓名').fill('何敏');
  await saveStaff();
  await seen('旧账号');
  await press('我知道了');
  await expect.element(field('姓名')).toHaveValue('何敏');
  await saveStaff();
  await expect.element(person('何敏')).toBeVisible();
  expect(requests.filter(({ method }) => method === 'PUT').map(({ path }) => path)).toEqual([
    '/staffs/504.json',
  ]);
});

test('correcting a name gives back no right that a colleague has just taken away', async () => {
  const { backend, requests } = playHost();
  const account = backend.db.world.staff.find(({ nick_name }) => nick_name === '何佳敏')!;
  account.roles.push('region_boss');
  await openStaff('何佳敏');
  await field('姓名').fill('何敏');
  const [taken] = account.roles.splice(0, 1);
  await saveStaff();
  await expect.element(person('何敏')).toBeVisible();
  expect(account.roles).not.toContain(taken);
  const sent = requests.find(({ method }) => method === 'PUT');
  expect(sent?.body).toMatchObject({ staff: { user_id: account.id, nick_name: '何敏' } });
});

async function leaveAndComeBack(requests: { method: string; path: string }[]) {
  await press('更多操作：何佳敏');
  await press('禁用');
  await press('确定');
  await expect.element(person('何佳敏')).not.toBeInTheDocument();
  await page.getByRole('tab', { name: '已禁用' }).click();
  await press('更多操作：何佳敏');
  await press('激活');
  await expect.element(person('何佳敏')).not.toBeInTheDocument();
  const changes = requests.filter(({ method }) => method === 'PUT').map(({ path }) => path);
  expect(changes).toEqual(['/staffs/504/disable.json', '/staffs/504/enable.json']);
}

test('guides keep their role here; others can leave and come back', async () => {
  const { requests } = playHost();
  await openMiniApp('StaffManageApp');
  await press('更多操作：杨晓彤');
  await press('禁用');
  await seen(/您所经营的会员未分配/);
  await press('知道了');
  await person('杨晓彤').click();
  await press('修改员工信息');
  await page.getByRole('checkbox', { name: '导购', exact: true }).click();
  await seen(/暂不支持对导购岗位进行操作/);
  await press('知道了');
  await press('返回');
  await press('返回');
  await leaveAndComeBack(requests);
});

test('whose status was not told is what the tab says', async () => {
  const { backend, requests } = playHost();
  answerWith(backend, /staffs\/index_with_roles/, async (ask) =>
    JSON.parse(JSON.stringify(await ask()).replace(/"status":"(un)?active",/g, '')),
  );
  await openMiniApp('StaffManageApp');
  await expect.element(person('何佳敏')).toBeVisible();
  expect(page.getByText('已禁用').elements()).toHaveLength(1);
  await leaveAndComeBack(requests);
});

test('who has just become a guide isn’t disabled: the members would have nobody', async () => {
  const { backend, requests } = playHost();
  await openMiniApp('StaffManageApp');
  await press('更多操作：何佳敏');
  backend.db.world.staff
    .find(({ nick_name }) => nick_name === '何佳敏')!
    .roles.push('shopping_consultant');
  await press('禁用');
  await press('确定');
  await seen(/您所经营的会员未分配/);
  expect(requests.filter(({ method }) => method === 'PUT')).toEqual([]);
});

test('a guide gets another shop only once it is clear that his members stay', async () => {
  const { requests } = playHost();
  const isSent = () => requests.some(({ method }) => method === 'PUT');
  await openStaff('杨晓彤');
  await press('导购管理门店 选择门店');
  await page.getByRole('checkbox', { name: '未来店' }).click();
  await saveShops();
  await press('保存信息');
  await seen(/其经营的会员不会随之转移/);
  await press('取消');
  expect(isSent()).toBe(false);
  await saveStaff();
  await expect.poll(isSent).toBe(true);
});

/** Ties a role of the form to one more shop. */
async function tieTo(role: string, shop: string) {
  await press(`${role}管理门店 选择门店`);
  await page.getByRole('checkbox', { name: shop }).click();
  await saveShops();
  await glance();
}

test('who goes back from many ticked shops is asked before they are lost', async () => {
  playHost();
  await openStaff('何佳敏');
  await press('收银员管理门店 选择门店');
  const names = ['古墩店', '翠苑店', '江南店', '长河店', '临平店', '良渚店', '未来店'];
  for (const name of names) await page.getByRole('checkbox', { name }).click();
  pressBackKey();
  await press('继续填写');
  await saveShops();
  for (const name of names) await seen(name);
});

test('shops that were ticked and not saved outlive the program, until who ticked them goes back', async () => {
  playHost();
  const open = async () => {
    await openMiniApp('StaffManageApp');
    await press('添加员工');
  };
  await open();
  await field('姓名').fill('余晓月（周一至周五在古墩店，周末在未来店）');
  await page.getByRole('checkbox', { name: '收银员' }).click();
  await press('收银员管理门店 选择门店');
  await page.getByRole('checkbox', { name: '古墩店' }).click();
  await page.getByRole('checkbox', { name: '未来店' }).click();
  closeMiniApp();
  await open();
  const shop = (name: string) => page.getByRole('checkbox', { name });
  await expect.element(shop('古墩店')).toBeChecked();
  await expect.element(shop('未来店')).toBeChecked();

  await press('收银员管理门店 选择门店');
  await shop('翠苑店').click();
  pressBackKey();
  await expect.element(shop('翠苑店')).not.toBeInTheDocument();
  await expect.element(shop('未来店')).toBeChecked();
});

test('a shop that was given without an answer is taken back after a restart, and a colleague’s stays', async () => {
  const { backend, requests } = playHost();
  const path = '/staffs/504.json';
  const shopsOf = ({ body }: any): string[] => body.staff.auth_backend_roles.front[0].shops;
  const saves = () => requests.filter(({ method }) => method === 'PUT');
  await openStaff('何佳敏');
  await tieTo('收银员', '未来店');
  loseAnswers(backend, /^PUT/, 1);
  await saveStaff();
  await seen(/没有收到结果/);
  await press('确认');
  await page.getByRole('checkbox', { name: '未来店' }).click();
  const [first] = saves();
  const given = shopsOf(first);
  const [colleagues] = managedShops(backend.db).filter(({ code }) => !given.includes(code));
  const body = structuredClone(first!.body);
  shopsOf({ body }).push(colleagues!.code);
  await backend.request({ method: 'PUT', path, body });
  // Phones may end the program more than once.
  for (const _ of [1, 2]) {
    closeMiniApp();
    await openStaff('何佳敏');
    await expect.element(page.getByRole('checkbox', { name: '未来店' })).not.toBeInTheDocument();
  }
  await saveStaff();
  await expect.element(person('何佳敏')).toBeVisible();
  expect(shopsOf(saves().at(-1))).toEqual([given[0], colleagues!.code]);
});

test('a manager whom a colleague has just given the shop is not replaced unseen', async () => {
  const { backend, requests } = playHost();
  const shop = managedShops(backend.db).find(({ nickname }) => nickname === '未来店')!;
  await openStaff('何佳敏');
  await page.getByRole('checkbox', { name: '店长', exact: true }).click();
  await tieTo('店长', '未来店');
  shop.manager_id = 502;
  await saveStaff();
  await seen(/未来店刚刚换了店长/);
  expect(requests.filter(({ method }) => method === 'PUT')).toEqual([]);
});

test('a guide whom a colleague moves meanwhile doesn’t get two shops', async () => {
  const { backend, requests } = playHost();
  await openStaff('杨晓彤');
  await tieTo('导购', '未来店');
  backend.db.world.guides.find(({ name }) => name === '杨晓彤')!.shop_id = 102;
  await saveStaff();
  await seen(/刚刚被他人修改.*导购只能关联一家门店/s);
  expect(requests.filter(({ method }) => method === 'PUT')).toEqual([]);
});

test('a manager whom two people take one shop each from doesn’t get all of them', async () => {
  const { backend, requests } = playHost();
  const [first, second] = managedShops(backend.db);
  const manager = backend.db.world.staff.find(({ id }) => id === first!.manager_id)!;
  second!.manager_id = manager.id;
  await openStaff(manager.nick_name);
  await tieTo('店长', second!.nickname);
  first!.manager_id = 502;
  await saveStaff();
  await seen(/刚刚被他人修改.*岗位未关联门店/s);
  expect(requests.filter(({ method }) => method === 'PUT')).toEqual([]);
});

/** Sends a new cashier of one shop. */
async function addCashier(no: string) {
  await openMiniApp('StaffManageApp');
  await press('添加员工');
  await field('姓名').fill('余晓月');
  await field('工号').fill(no);
  await field('手机号').fill('13905710001');
  await page.getByRole('checkbox', { name: '收银员' }).click();
  await tieTo('收银员', '未来店');
  await press('保存信息');
  await seen(`余晓月（工号${no}，手机号13905710001）`);
  await press('确定');
}

test.each([
  ['N901', 'other rights', { backend: ['region_boss'], front: [] }],
  [
    'N902',
    'another shop',
    { backend: [], front: [{ role_code: 'region_cashier', shops: ['S001'] }] },
  ],
])(
  'account %s, which a colleague added with %s, is not taken for one’s own',
  async (no, _, rights) => {
    const { backend } = playHost();
    answerWith(backend, /^POST/, async (ask, wanted) => {
      const { staff } = wanted.body as { staff: object };
      await ask({ ...wanted, body: { staff: { ...staff, auth_backend_roles: rights } } });
      return lost;
    });
    await addCashier(no);
    await seen(/余晓月，工号N90.*这是之前提交的吗/s);
    await press('不是');
    await seen(/没有收到结果/);
    await expect.element(field('姓名')).toHaveValue('余晓月');
  },
);

test('what a colleague has changed about a new account stays when its name is corrected', async () => {
  const { backend, requests } = playHost();
  const comeRound = loseContact(backend, /^POST/);
  await addCashier('N903');
  await seen(/没有收到结果/);
  comeRound();
  await page.getByRole('button', { name: '确认' }).click();
  const made = backend.db.world.staff.find(({ no }) => no === 'N903')!;
  made.roles = ['region_boss'];
  await field('姓名').fill('余小月');
  await saveStaff();
  await press('是');
  await expect.poll(() => made.nick_name).toBe('余小月');
  expect(made.roles).toEqual(['region_boss']);
  expect(requests.filter(({ method }) => method === 'POST')).toHaveLength(1);
});

/** Nobody hears whether the account was added, and the mini app is closed. */
async function leaveUnheard(backend: Backend, no: string) {
  const comeRound = loseContact(backend, /^POST/);
  await addCashier(no);
  await seen(/没有收到结果/);
  await page.getByRole('button', { name: '确认' }).click();
  pressBackKey();
  await press('离开');
  closeMiniApp();
  comeRound();
}

test('a new account that may exist is named before another form adds it under a corrected number', async () => {
  const { backend, requests } = playHost();
  await leaveUnheard(backend, 'N904');
  await addCashier('N905');
  await seen(/余晓月，工号N904.*这次要提交的是：\n余晓月，工号N905/s);
  await press('不用了');
  await seen(/之前的提交已经成功/);
  expect(requests.filter(({ method }) => method === 'POST')).toHaveLength(1);
});

test('who wants no second account and has changed nothing isn’t told of changes, though a shop has another manager', async () => {
  const { backend } = playHost();
  await leaveUnheard(backend, 'N906');
  managedShops(backend.db)[0]!.manager_id = 502;
  await addCashier('N906');
  await press('不用了');
  await seen('没有再次提交');
});

test('a role that comes without its name leaves the form readable', async () => {
  const nameless = { code: 'shopping_consultant' };
  playHost({ answers: { 'GET /staffs/roles.json': () => ({ front: [nameless], backend: [] }) } });
  await openStaff('杨晓彤');
  await seen('管理门店');
  expect(document.body.textContent).not.toContain('undefined');
});
