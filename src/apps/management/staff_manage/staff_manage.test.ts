/*
 * Runs the staff mini app in a browser against a sample back-end and checks what the user sees,
 * which requests are sent and what ends up in the database. Each test starts its own host with
 * `playHost` before it opens the app. Requests are then held, refused or failed to show which data
 * comes from the store and which from a new answer. Most checks wait for the page, so a check that
 * something is absent needs a step before it that proves the page has moved on.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { pressBackKey } from '#host/browser/react_native.ts';
import {
  clearList,
  expectText,
  holdRequests,
  interceptRequests,
  offline,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
} from '#host/testing.tsx';

const person = (name: string) => page.getByRole('link', { name: `姓名：${name}` });
const field = (label: string) => page.getByLabelText(label, { exact: true });

/**
 * Goes through the detail screen, so the account is already loaded when the form opens. The host
 * has to be started before.
 */
async function openFormOf(name: string) {
  await openMiniApp('StaffManageApp');
  await person(name).click();
  await press('修改员工信息');
}

/**
 * The first press only brings up the question; the request goes out with the second one.
 */
async function saveStaff() {
  await press('保存信息');
  await press('确定');
}

test('a taken phone number shows the account that has it, and the form stays filled in', async () => {
  const { backend } = playHost();
  await openMiniApp('StaffManageApp');
  await press('添加员工');
  await press('ERP中选择');
  // This guide already has an account and is turned down, so the choice of the next guide is the
  // one that fills in the form.
  await page.getByRole('radio', { name: /杨晓彤/ }).click();
  await expectText('不能重复注册');
  await page.getByRole('radio', { name: /余晓月/ }).click();
  await expect.element(field('工号')).toHaveValue('N901');
  await field('手机号').fill('13805713507');
  await page.getByRole('checkbox', { name: '法人' }).click();
  await saveStaff();
  await expectText(/工号\/手机号冲突/);
  await expectText('13805713507');
  await press('我知道了');
  await expect.element(field('姓名')).toHaveValue('余晓月');
  await field('手机号').fill('13905710001');
  await saveStaff();
  // The list of staff is shown again.
  await expect.element(person('陈国栋')).toBeVisible();
  // The back-end appends new accounts, so the last one is the account just created.
  const { staff } = backend.db.world;
  expect(staff.at(-1)).toMatchObject({ no: 'N901', roles: ['region_legal_person'] });
});

test('pressing save right after typing an invalid phone shows one message, not two', async () => {
  playHost();
  await openMiniApp('StaffManageApp');
  await press('添加员工');
  await field('姓名').fill('余晓月');
  await field('工号').fill('N902');
  await field('手机号').fill('123');
  await press('保存信息');
  await expectText('请输入有效的手机号码');
  await press('知道了');
  // Long enough for a second message to appear.
  await pauseBetweenPresses();
  await pauseBetweenPresses();
  // This check passes as soon as no dialog is open, so without the two pauses it could succeed
  // before a second message had time to appear.
  await expect.element(page.getByRole('alertdialog')).not.toBeInTheDocument();
});

test('without the shops everybody but a shop manager can be saved', async () => {
  const { backend } = playHost();
  // Only the request for all shops at once has this limit. The paged search behind the list of
  // shops still works, so a shop can be chosen although the form doesn't know the managers.
  const endFailures = interceptRequests(backend, /limit=9999/, () => offline);
  await openMiniApp('StaffManageApp');
  await press('添加员工');
  await field('姓名').fill('余晓月');
  await field('工号').fill('N902');
  await field('手机号').fill('13905710001');
  await page.getByRole('checkbox', { name: '法人' }).click();
  await press('保存信息');
  // The question has appeared, which proves that this role can be saved without the shops.
  // Cancelling keeps the form open for the next role.
  await press('取消');
  await page.getByRole('checkbox', { name: '店长' }).click();
  await expectText('重新加载');
  await press('店长管理门店 选择门店');
  await page.getByRole('checkbox', { name: '未来店' }).click();
  const save = page.getByRole('button', { name: '保存信息' });
  await save.last().click();
  await expect.poll(() => save.elements().length).toBe(1);
  await pauseBetweenPresses();
  endFailures();
  await press('保存信息');
  await expectText('正在获取门店，请稍后再试');
  // That press has also loaded the shops.
  await expect.element(page.getByRole('checkbox', { name: '未来店' })).toBeChecked();
  // The shops are known now, so the question can name the one that has a manager. The new account
  // has no id yet, so any manager counts as somebody else.
  await press('保存信息');
  await expectText(/^未来店已有店长岗位/);
});

test('the filter and the form show the roles and shops that were loaded before', async () => {
  const { backend } = playHost();
  await openMiniApp('StaffManageApp');
  await person('何佳敏').click();
  await expectText('关联门店：');
  await expectText(/文新店/);
  // These requests stay unanswered from here on, so the roles and shops checked below can only
  // come from what was loaded before.
  holdRequests(backend, /roles\.json|shop_choice/);
  await press('修改员工信息');
  await expect.element(page.getByRole('checkbox', { name: '文新店' })).toBeChecked();
  await press('返回');
  await press('返回');
  await press('岗位：全部');
  await expect.element(page.getByRole('radio', { name: '法人' })).toBeVisible();
});

test('a refused edit shows the conflict, and the next press saves the same account', async () => {
  const { requests, backend } = playHost();
  // The refusal comes with status 200, so `success: false` is what marks it. `conflictsOf` then
  // reads the accounts to show from `staff`.
  const refusal = { success: false, staff: [{ nick_name: '旧账号', no: 'N1' }] };
  const endRefusals = interceptRequests(backend, /^PUT/, () => ({ status: 200, body: refusal }));
  await openMiniApp('StaffManageApp');
  // Another account is loaded first. It must not be the one that is saved.
  await person('许文静').click();
  await expectText('岗位：超级管理员');
  await press('返回');
  await person('何佳敏').click();
  await press('修改员工信息');
  await field('姓名').fill('何敏');
  await saveStaff();
  await expectText('旧账号');
  await press('我知道了');
  await expect.element(field('姓名')).toHaveValue('何敏');
  endRefusals();
  await saveStaff();
  await expect.element(person('何敏')).toBeVisible();
  // The refused request isn't listed, because `interceptRequests` answered it.
  expect(requests.filter(({ method }) => method === 'PUT').map(({ path }) => path)).toEqual([
    '/staffs/504.json',
  ]);
});

test('accounts can be disabled and activated again, except those of guides', async () => {
  const { backend, requests } = playHost();
  await openMiniApp('StaffManageApp');
  await press('更多操作：杨晓彤');
  await press('禁用');
  await expectText(/您所经营的会员未分配/);
  await press('知道了');
  await person('杨晓彤').click();
  await press('修改员工信息');
  await page.getByRole('checkbox', { name: '导购', exact: true }).click();
  await expectText(/暂不支持对导购岗位进行操作/);
  await press('知道了');
  await press('返回');
  await press('返回');

  // With the lists held back, the account can only vanish because the store drops it itself, not
  // because a new list arrived without it.
  const loadLists = holdRequests(backend, /^GET/);
  await press('更多操作：何佳敏');
  await press('禁用');
  await press('确定');
  await expect.element(person('何佳敏')).not.toBeInTheDocument();
  loadLists();
  await page.getByRole('tab', { name: '已禁用' }).click();
  await press('更多操作：何佳敏');
  await press('激活');
  await expect.element(person('何佳敏')).not.toBeInTheDocument();
  // Only the account 504 may appear here: the attempt to disable the guide must not have sent
  // anything.
  const changes = requests.filter(({ method }) => method === 'PUT').map(({ path }) => path);
  expect(changes).toEqual(['/staffs/504/disable.json', '/staffs/504/enable.json']);
});

test('the shops of a role change only when they are saved', async () => {
  const { requests } = playHost();
  await openFormOf('何佳敏');
  const shop = page.getByRole('checkbox', { name: '未来店' });
  await press('收银员管理门店 选择门店');
  await shop.click();
  pressBackKey();
  await expect.element(shop).not.toBeInTheDocument();
  await pauseBetweenPresses();

  await press('收银员管理门店 选择门店');
  // The shop is unchecked again after the back key, so this click checks it. Had the first click
  // been kept, this one would uncheck it and the check below would fail.
  await shop.click();
  // The list of shops covers the form. Both have a save button.
  const save = page.getByRole('button', { name: '保存信息' });
  await save.last().click();
  // The count falls from two to one when the list has closed; only then does the name of the
  // button mean the one of the form.
  await expect.poll(() => save.elements().length).toBe(1);
  await pauseBetweenPresses();
  await expect.element(shop).toBeChecked();
  await press('保存信息');
  // Emptied between the question and its confirmation, so that the first entry below is the first
  // request the confirmation causes.
  clearList(requests);
  await press('确定');
  await expect.element(person('何佳敏')).toBeVisible();
  // The account is saved at once. The lists are loaded again after that.
  expect(requests[0]?.method).toBe('PUT');
});

test('the form shows a role without a name', async () => {
  // The catalogue requires only the code of a role, so a name may be missing in a valid answer.
  const nameless = { code: 'shopping_consultant' };
  playHost({ answers: { 'GET /staffs/roles.json': () => ({ front: [nameless], backend: [] }) } });
  await openFormOf('杨晓彤');
  await expectText('管理门店');
  expect(document.body.textContent).not.toContain('undefined');
});
